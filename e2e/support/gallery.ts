import type { Locator } from '@playwright/test';
import { type StarPhoto, starPhotosBySpace } from '../../server/company/gallery/gallery.ts';
import type { Manual } from '../../server/company/manuals/manual.ts';
import { sampleExecution } from './manuals.ts';
import { requestsTo } from './requests.ts';
import { StorePages } from './store-pages.ts';
import { type App, expect } from './test.ts';

/** The five-star gallery of the sample store's approved manual, as a test drives it. */
export class Gallery {
  readonly manual: Manual;
  /** Its first space, whose photos fill many pages. */
  readonly space: { readonly name: string; readonly photos: readonly StarPhoto[] };
  private readonly app: App;
  private readonly store: StorePages;

  constructor(app: App) {
    this.app = app;
    this.store = new StorePages(app);
    this.manual = sampleExecution(app.server.world.networks[0], 'AP').manual;
    const [{ space, photos }] = starPhotosBySpace(this.manual);
    this.space = { name: space.space.name, photos };
  }

  /** Those of the gallery page, in either view. */
  get tiles(): Locator {
    return this.app.top.locator('pm-photo-tile');
  }

  /** The photo that the viewer shows, as a page or as a dialog. */
  get slide(): Locator {
    return this.app.page.locator('body:not([data-changing]) pm-gallery-slides .swiper-slide:not([inert])');
  }

  /** Signs the store in and shows the strips on the manual's page. */
  async openStrips(): Promise<void> {
    await this.store.openListing();
    await this.store.card(this.manual).getByRole('button', { name: 'Galeria 5' }).click();
    await this.store.settle(this.app.top.locator('pm-gallery-photo').nth(1));
  }

  /** From the strips, the gallery page of one of them. */
  async openPage(title = this.space.name): Promise<void> {
    await this.app.top.locator('pm-section-header').getByRole('button', { name: title }).click();
    await expect(this.app.top.locator('pm-task-card')).toBeVisible();
    await this.store.settle(this.tiles.first());
  }

  /** What the page's requests for the space's photos have asked so far. */
  asked(): string[] {
    return requestsTo(this.app.server, 'GET /views/spaces/medias/:id/:spaceId').map(({ query }) =>
      [query.get('page'), query.get('search')].join(' ').trim(),
    );
  }
}
