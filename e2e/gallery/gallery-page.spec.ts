/*
 * Drives the gallery pages and the photo viewer in a browser against a test server, checking both
 * what is shown and which requests were sent. Where a test queues an answer or holds a request
 * back, it does so before the click that sends it, since later would be too late. gallery.asked()
 * lists the pages fetched for a space in order, such as '2' or, within a search, '1 São'. Expected
 * totals come from the server's own world.
 */
import { galleryOf } from '../../server/company/gallery/gallery.ts';
import { notify } from '../../server/company/notifications/notifications.ts';
import { Gallery } from '../support/gallery.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const PHOTOS = 'GET /views/spaces/medias/:id/:spaceId';
const TOP_TEN = 'GET /views/top/likes/:id';
/**
 * Sent for a view as well as for a like: opening a photo posts likes as false, pressing the heart
 * posts it as true.
 */
const LIKE = 'POST /views/add/:id';
const REACTIONS = 'GET /views/reaction/:id';

test('on the desktop a space grows by its button, and the viewer goes on beyond it', async ({
  app,
  server,
}) => {
  const gallery = new Gallery(app);
  const { name, photos } = gallery.space;
  await gallery.openStrips();
  await gallery.openPage();
  await app.see('ManualsFiveStarGalleryPage');

  server.next(PHOTOS, { status: 500 });
  const more = app.top.getByRole('button', { name: 'Ver mais' });
  await more.click();
  // Waits until the refused request for page 2 has reached the server; the next click has to ask
  // for page 2 again, not for page 3.
  await expect.poll(() => gallery.asked()).toHaveLength(2);
  await more.click();
  await expect(app.top.getByRole('heading', { name: `${name} (20/${photos.length})` })).toBeVisible();

  const { userName } = server.world.networks[0].stores[0].responsible;
  server.next(LIKE, { delay: 300 });
  await gallery.tiles.last().getByRole('button', { name }).click();
  await expect(gallery.slide).toHaveText(`20/${photos.length}`);
  const reactions = app.dialog.locator('pm-five-star-reactions li');
  await expect(reactions.first()).toContainText(userName);
  await app.checkAccess();

  // The failure is queued only now, after the view of this photo was posted, so that it falls on
  // the like.
  server.next(LIKE, { status: 500 });
  const { letGo } = await hold(app.page, '**/views/add/*');
  const heart = app.dialog.getByRole('button', { name: 'Curtir foto' });
  await heart.click();
  // While the like is held the list of reactions is gone; when the refusal arrives it must come
  // back, or a failed like would leave the viewer without it.
  await expect(app.dialog.locator('pm-five-star-reactions')).toHaveCount(0);
  letGo();
  await expect(reactions.first()).toBeVisible();

  await app.dialog.getByRole('button', { name: 'Avançar' }).click();
  await expect(gallery.slide).toHaveText(`21/${photos.length}`);
  await heart.click();
  await expect(reactions.first()).toContainText(userName);
  await expect(reactions.first().getByRole('img', { name: 'Curtiu' })).toBeVisible();
  expect(gallery.asked()).toEqual(['1', '2', '2', '3']);
  // Indexes start at zero: photos[19] is the twentieth photo, where the viewer opened, and
  // photos[20] the twenty-first. Each gives a view first and then a like, and the refused like is
  // still among the requests.
  const [before, after] = [photos[19], photos[20]].map(({ evidence }) => evidence.id);
  expect(
    requestsTo(app.server, LIKE).map(({ path, body }) => [Number(path.split('/').at(-1)), body.likes]),
  ).toEqual([
    [before, false],
    [before, true],
    [after, false],
    [after, true],
  ]);

  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await app.seeNoDialog();
  // The page that the viewer fetched stays with the viewer: the list behind it keeps its 20 tiles.
  await expect(gallery.tiles).toHaveCount(20);
  await expect(gallery.tiles.last().getByRole('button', { pressed: true })).toBeVisible();
});

test('a viewer that was handed less than a page skips no photo and shows none twice', async ({
  app,
  server,
}) => {
  const gallery = new Gallery(app);
  // The route must stand before the strips load. It passes the request on and cuts the first space
  // in the real answer to 3 photos, so that the viewer starts with less than a full page of 10.
  await app.page.route('**/views/spaces/like/*', async (route) => {
    const json = await (await route.fetch()).json();
    json.data[0].medias.length = 3;
    await route.fulfill({ json });
  });
  await gallery.openStrips();
  await app.top
    .locator('pm-gallery-photo')
    .nth(1)
    .getByRole('button', { name: gallery.space.name })
    .last()
    .click();
  await app.dialog.getByRole('button', { name: 'Avançar' }).click();
  await expect(gallery.slide).toHaveText(/^4\//);
  // Page 1 brings the three known photos again with seven new ones. Ten marks show that they were
  // merged; plain appending would give 13.
  await expect(app.dialog.locator('.marks button')).toHaveCount(10);
  const fourth = gallery.space.photos[3];
  await expect
    .poll(() => galleryOf(server.world.networks[0]).reactionsTo(fourth)[0].user.email)
    .toBe('loja@pelomar.example');
  // With 3 photos in hand the next one needed is the fourth, which is on page 1. Asking for page 2
  // would go on at photo 11 and skip 4 to 10.
  expect(gallery.asked()).toEqual(['1']);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a space is searched, scrolled and seen as a grid, which the next page remembers', async ({ app }) => {
    const gallery = new Gallery(app);
    const { name, photos } = gallery.space;
    const store = photos[40].evidence.execution.store.name;
    await gallery.openStrips();
    await gallery.openPage();
    await app.see('ManualsFiveStarGalleryPage');

    await app.top.getByRole('button', { name: 'Buscar' }).click();
    await app.top.getByRole('textbox').fill(store);
    await app.top.getByRole('textbox').press('Enter');
    await expect(app.top.locator('pm-photo-feed-gallery').first()).toContainText(store);
    await app.top.getByRole('button', { name: 'Buscar', expanded: true }).click();
    await expect(app.top.getByRole('heading', { name: `${name} (10/${photos.length})` })).toBeVisible();
    await app.top.locator('pm-list-state').scrollIntoViewIfNeeded();
    await expect(gallery.tiles).toHaveCount(20);
    expect(gallery.asked()).toEqual(['1', `1 ${store}`, '1', '2']);

    await app.top.getByRole('button', { name: 'Ver em grade' }).click();
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await gallery.openPage('Top 10 em curtidas');
    await expect(app.top.locator('pm-grid-gallery pm-photo-tile')).toHaveCount(10);
    await expect(app.top.getByRole('button', { name: 'Buscar' })).toHaveCount(0);
    expect(gallery.asked()).toHaveLength(4);
  });

  test('the viewer of a search result goes on within that search', async ({ app }) => {
    const gallery = new Gallery(app);
    const { name, photos } = gallery.space;
    await gallery.openStrips();
    await gallery.openPage();
    await app.top.getByRole('button', { name: 'Buscar' }).click();
    await app.top.getByRole('textbox').fill('São');
    await app.top.getByRole('textbox').press('Enter');
    const heading = app.top.getByRole('heading', { name: `${name} (10/` });
    // The heading of the unfiltered list also shows 10 photos, so the test waits for the total to
    // change before reading it; otherwise found could hold the total of the whole space.
    await expect(heading).not.toContainText(`/${photos.length})`);
    const [, found] = /\/(\d+)\)/.exec(await heading.innerText())!;

    // Without scrolling, which would bring the second page itself.
    await gallery.tiles.nth(8).getByRole('button', { name }).dispatchEvent('click');
    await expect(gallery.slide).toHaveText(`9/${found}`);
    // Standing on the ninth of ten loaded photos is enough to make the viewer fetch ahead, and the
    // search term goes with the request.
    await expect.poll(() => gallery.asked()).toEqual(['1', '1 São', '2 São']);
  });

  test('the top ten are swiped, and the reactions to one are read to their end', async ({
    app,
    page,
    server,
  }) => {
    const gallery = new Gallery(app);
    const stored = galleryOf(server.world.networks[0]);
    const [, second] = stored.topTen(gallery.manual);
    await gallery.openStrips();
    await gallery.openPage('Top 10 em curtidas');
    await gallery.tiles.first().getByRole('button').first().click();
    await app.see('ManualsFiveStarGaleryDetailsPage');
    // A drag made before the swiper is ready would be lost.
    await expect(app.top.locator('.swiper-initialized')).toBeVisible();
    await page.mouse.move(340, 400);
    await page.mouse.down();
    await page.mouse.move(40, 400, { steps: 8 });
    await page.mouse.up();
    await expect(app.top).toContainText(/2 de 10 fotos.*2º/);
    await expect.poll(() => requestsTo(app.server, LIKE)).toHaveLength(2);

    await app.top.getByRole('button', { name: 'Ver quem reagiu' }).click();
    await app.see('ManualsFiveStarGaleryReactionsPage');
    const rows = app.top.getByRole('listitem');
    // Each try scrolls the end of the list into view, which brings further pages, until the rows
    // match the reactions stored for the second photo.
    await expect(async () => {
      await app.top.locator('pm-list-state').evaluate((end) => end.scrollIntoView());
      expect(await rows.count()).toBe(stored.reactionsTo(second).length);
    }).toPass();
    // The first request carries no page parameter. Only three are compared, as their full number
    // depends on how many reactions the photo has.
    expect(
      requestsTo(app.server, REACTIONS)
        .slice(0, 3)
        .map(({ query }) => query.get('page')),
    ).toEqual([null, '1', '2']);

    // Answers are used in the order queued: the tab's first request fails and the retry gets an
    // empty last page.
    server.next(REACTIONS, { status: 500 });
    server.next(REACTIONS, { body: { data: [], current_page: 1, last_page: 1 } });
    await app.chooseTab('Curtidas');
    await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.top).toContainText('Nenhuma curtida ainda');
    expect(String(requestsTo(app.server, REACTIONS).at(-1)!.query)).toBe('view=like');

    await app.top.getByRole('button', { name: 'Voltar' }).click();
    // On return the viewer begins at the first photo again, not at the second.
    await expect(app.top).toContainText(/1 de 10 fotos.*1º/);
    expect(gallery.asked()).toEqual([]);
  });
});

onDesktopAndPhone(() => {
  test('a like that is still on its way arrives before the photos are listed anew', async ({
    app,
    page,
    server,
    isMobile,
  }) => {
    const gallery = new Gallery(app);
    const [network] = server.world.networks;
    const { name, photos } = gallery.space;
    // One that the store has seen, so that the viewer sends nothing but the like.
    galleryOf(network).react(photos[0], network.stores[0].responsible, false);
    await gallery.openStrips();
    // A phone lists the photos on the return to their page, the desktop's strips come anew as the viewer closes.
    if (isMobile) await gallery.openPage();
    const list = isMobile ? PHOTOS : TOP_TEN;
    const shown = isMobile ? gallery.tiles : app.top.locator('pm-gallery-photo').nth(1);
    await shown.getByRole('button', { name }).first().click();
    await expect(gallery.slide).toHaveText(/^1\//);

    const { letGo } = await hold(page, '**/views/add/*');
    const viewer = isMobile ? app.top : app.dialog;
    await viewer.getByRole('button', { name: 'Curtir foto' }).click();
    // The viewer is left while the like is still held, which gives the new listing the chance to
    // overtake it.
    await viewer.getByRole('button', { name: isMobile ? 'Voltar' : 'Fechar' }).click();
    await app.seeNoDialog();
    await expect(page).toHaveURL(isMobile ? /ManualsFiveStarGalleryPage/ : /ManualsStoresViewDetailPage/);
    await expect(app.top).toBeVisible();
    letGo();
    await expect.poll(() => requestsTo(server, LIKE)).toHaveLength(1);
    await expect.poll(() => requestsTo(server, list)).toHaveLength(2);
    // Of likes and listings the last to arrive must be the listing. Were it the like, the photos
    // on screen would show counts from before it.
    expect(server.received.findLast(({ endpoint }) => endpoint === LIKE || endpoint === list)!.endpoint).toBe(
      list,
    );
  });

  test('the home congratulates a store once, and leads it to the gallery', async ({ app, server }) => {
    const [network] = server.world.networks;
    notify(network, [network.stores[0].responsible], 'EvidenceInTopNotification', {
      title: 'Top 10',
      body: 'Já são 40 curtidas, parabéns',
      manual_id: new Gallery(app).manual.id,
    });
    await app.open('loja');
    await expect(app.dialog.locator('b')).toHaveText('parabéns!');
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Ver galeria' }).click();
    await expect(app.top.locator('pm-gallery-photo').first()).toBeVisible();
    expect(requestsTo(app.server, 'PUT /notifications/:id/read')).toHaveLength(1);
  });
});
