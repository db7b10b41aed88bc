import type { Locator } from '@playwright/test';
import { Gallery } from '../../e2e/support/gallery.ts';
import { expect, PHONE } from '../../e2e/support/test.ts';
import type { ServerGalleryRow } from '../../src/interfaces/gallery/server-media.ts';
import type { Bench } from './support/bench.ts';

/** All on one page, so that it is not the paging that holds them back. */
const PHOTOS = 100;
/** Chromium fetches a lazy photo up to 2500 px ahead: with the screen's own height, so many of the lowest cards. */
const NEAR = 13;

/** A phone's gallery loads only the photos near the screen, and stands still while they arrive. */
export default async function measureGallery(bench: Bench): Promise<void> {
  const app = await bench.newWindow(PHONE);
  const gallery = new Gallery(app);
  // The samples share a few files, so each photo gets an address of its own.
  await app.page.route('**/views/spaces/medias/**', async (route) => {
    const url = new URL(route.request().url());
    url.searchParams.set('size', String(PHOTOS));
    const json: { data: ServerGalleryRow[] } = await (await route.fetch({ url: url.href })).json();
    const data = json.data.map((row) => ({
      ...row,
      medias: row.medias!.map((media) => ({ ...media, image: `${media.image}?star=${media.id}` })),
    }));
    await route.fulfill({ json: { ...json, data } });
  });
  const loaded = new Set<string>();
  let gate = Promise.withResolvers<void>();
  await app.page.route(/\?star=/, async (route) => {
    loaded.add(route.request().url());
    await gate.promise;
    await route.continue();
  });

  /** Lets the waiting photos through, and tells by how many pixels any tile has moved or grown for them. */
  const arrive = async (awaited: Locator): Promise<number> => {
    const edges = () =>
      gallery.tiles.evaluateAll((tiles) =>
        tiles.flatMap((tile) => {
          const { top, bottom, left } = tile.getBoundingClientRect();
          return [top, bottom, left];
        }),
      );
    const before = await edges();
    gate.resolve();
    await expect(awaited).toContainClass('shown');
    await expect.poll(() => app.top.locator('pm-photo-tile.shown').count()).toBe(loaded.size);
    gate = Promise.withResolvers();
    return Math.max(...(await edges()).map((edge, index) => Math.abs(edge - before[index])));
  };

  await gallery.openStrips();
  await gallery.openPage();
  await expect(gallery.tiles).toHaveCount(PHOTOS);
  const movedInFeed = await arrive(gallery.tiles.first());
  bench.report(`Loaded by a gallery of ${PHOTOS}`, loaded.size, 'photos', { atMost: NEAR });
  bench.report('Its feed moves while they arrive', movedInFeed, 'px', { atMost: 0 });

  const inFeed = [...loaded];
  await app.top.getByRole('button', { name: 'Ver em grade' }).click();
  await app.top.locator('pm-grid-gallery').waitFor();
  await expect.poll(() => loaded.size).toBeGreaterThan(inFeed.length);
  bench.report('Its grid moves while they arrive', await arrive(gallery.tiles.nth(inFeed.length)), 'px', {
    atMost: 0,
  });
}
