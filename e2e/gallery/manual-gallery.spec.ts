/*
 * Checks the gallery of five-star photos on a manual's page, from the store's side in the browser
 * and from head office's side through the API. Tests that start at the manual enter by
 * openGallery, after any change to the server's world or its queued answers. The last test opens
 * no page: it reads the PDF documents that the server hands out and counts their pictures.
 */
import { galleryOf, starPhotosBySpace, starPhotosIn } from '../../server/company/gallery/gallery.ts';
import type { Manual } from '../../server/company/manuals/manual.ts';
import type { GalleryReaction, ServerGalleryRow } from '../../src/interfaces/gallery/server-media.ts';
import { Api } from '../support/api.ts';
import { sampleExecution } from '../support/manuals.ts';
import { StorePages } from '../support/store-pages.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const SPACES = 'GET /views/spaces/like/:id';

/**
 * Goes from the listing through the manual's card to its gallery, and returns once the first part
 * of the section has settled, so that callers can look at once.
 */
async function openGallery(app: App, manual: Manual): Promise<StorePages> {
  const store = new StorePages(app);
  await store.openListing();
  await store.card(manual).getByRole('button', { name: 'Galeria 5' }).click();
  await store.settle(app.top.locator('pm-gallery-section > *').first());
  return store;
}

onDesktopAndPhone(() => {
  test('a store likes the best photo, and head office sees who did', async ({ app, server }) => {
    const { manual, store } = sampleExecution(server.world.networks[0], 'AP');
    const office = await Api.signIn(server, 'admin');
    const best = async () =>
      (await office.data<ServerGalleryRow[]>('GET', `/views/top/likes/${manual.id}`))[0].medias![0];
    const { id, like, views } = await best();
    await openGallery(app, manual);
    await app.see('ManualsStoresViewDetailPage');
    const topTen = app.top.locator('pm-gallery-photo').first().getByRole('listitem');
    await expect(topTen).toHaveCount(10);

    await topTen.first().getByRole('button', { name: 'Curtir foto' }).click();
    // A like from the strip also counts as a view, so both numbers rise by one: 57 views and 12
    // likes become 58 and 13. Without Number(), a count held as text would become 571.
    await expect(topTen.first().locator('pm-photo-counts > span')).toHaveText([
      `${Number(views) + 1}`,
      `${Number(like) + 1}`,
    ]);
    // myStoreLike is 0 because head office is asking, not the store that liked.
    await expect.poll(best).toMatchObject({ id, like: Number(like) + 1, myStoreLike: 0 });
    const [newest] = await office.data<GalleryReaction[]>('GET', `/views/reaction/${id}?view=like`);
    expect(newest).toMatchObject({ user: { userName: store.responsible.userName }, like: 1 });

    await app.top.getByRole('button', { name: 'Top 10 em curtidas' }).click();
    await app.see('ManualsFiveStarGalleryPage');
  });
});

test('a store hears once that its photo has risen into the top ten, and is led to it', async ({
  app,
  server,
}) => {
  const [network] = server.world.networks;
  const execution = sampleExecution(network, 'AP');
  const gallery = galleryOf(network);
  const [photo] = starPhotosIn(execution);
  // Takes back the likes on the photo, then lets the first 80 stores like it. Run twice, it lifts
  // the photo into the top ten twice, yet only one unread notice may come of it.
  const fallAndRise = () => {
    for (const { user } of gallery.reactionsTo(photo)) gallery.react(photo, user, false);
    for (const { responsible } of network.stores.slice(0, 80)) gallery.react(photo, responsible, true);
  };
  await app.open('loja');
  await app.see('HomeStorePage');
  fallAndRise();
  fallAndRise();

  await app.top.getByRole('button', { name: /^Notificações/ }).click();
  const news = app.top
    .locator('notification-item', { hasText: 'Não lida' })
    .getByRole('button', { name: 'dez mais curtidas' });
  await expect(news).toHaveCount(1);
  await news.click();
  await expect(app.top.locator('pm-gallery-photo').getByRole('listitem').first()).toContainText(
    /Sua loja.* 80 $/,
  );
});

test('further spaces skip none after a failure', async ({ app, server }) => {
  const { manual } = sampleExecution(server.world.networks[0], 'AP');
  const rows = Array.from({ length: 2 }, (_, id) => ({ id: -id, space: 'Outro', totalBySpace: 12 }));
  // The first page is made up and says that one more follows, the request for page 2 is refused,
  // and the retry gets the server's own answer.
  server.next(SPACES, { body: { data: rows, meta: { current_page: 1, last_page: 2 } } });
  server.next(SPACES, { status: 500 });
  const store = await openGallery(app, manual);
  await expect(store.button('Outro (0/12)')).toHaveCount(2);
  const more = app.top.locator('pm-gallery-section').getByRole('button', { name: 'Ver mais' });
  await more.click();
  await more.click();
  await store.settle(app.top.locator('pm-gallery-section').filter({ hasNotText: /Ver mais|Carregando/ }));
  const asked = requestsTo(server, SPACES);
  // A page counter raised before the failure was known would give '3' at the end and lose the
  // spaces of page 2.
  expect(asked.map(({ query }) => query.get('page'))).toEqual(['1', '2', '2']);
});

test('a manual without five stars says that they will come', async ({ app, server }) => {
  const { manual } = sampleExecution(server.world.networks[0], 'EM');
  for (const execution of manual.executions.values()) {
    for (const evidence of execution.work.evidences) evidence.vote = 0;
  }
  await openGallery(app, manual);
  await expect(app.top).toContainText('Execuções 5 estrelas');
});

test('the guide shows a manual as it stands, and the five-star report all its photos', async ({ server }) => {
  const { manual } = sampleExecution(server.world.networks[0], 'AP');
  const office = await Api.signIn(server, 'admin');
  // Counts the image objects in the raw text of the PDF; undefined, not 0, comes back when there
  // are none.
  const picturesIn = async (address: string) =>
    (await (await fetch(address)).text()).match(/\/Subtype \/Image/g)?.length;

  const { path } = await office.answer<{ path: string }>('GET', `/report/practical/stars/${manual.id}`);
  // A picture shared by several photos is expected in the file once, hence the Set: three photos
  // with two addresses count as 2.
  const starred = starPhotosBySpace(manual).flatMap(({ photos }) => photos.map(({ picture }) => picture.url));
  expect(await picturesIn(path)).toBe(new Set(starred).size);

  const { manualPDF } = await office.data<{ manualPDF: { url: string } }>('GET', `/manuals/${manual.id}/get`);
  const before = (await picturesIn(manualPDF.url))!;
  const { world } = server;
  const unreadable = world.uploads.store(Buffer.from('GIF89a'), '.gif').url;
  manual.edit((outline) => {
    for (const url of [world.file('photos/text-card.jpg'), unreadable]) {
      outline.addTask(outline.spaces[0], {
        picture: { url, width: 4, height: 3 },
        createdAt: manual.createdAt,
      });
    }
  });
  // The same address is fetched again and shows the edited manual: the readable picture adds one,
  // and the file with nothing but a GIF header is left out without spoiling the document.
  expect(await picturesIn(manualPDF.url)).toBe(before + 1);
});
