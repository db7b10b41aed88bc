import type { Locator } from '@playwright/test';
import type { Manual } from '../../server/company/manuals/manual.ts';
import { type App, expect } from './test.ts';

/** The store's list of manuals and the page of one, as a test drives them. */
export class StorePages {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get cards(): Locator {
    return this.app.top.locator('[manual-card], [draft-card]');
  }

  get spaces(): Locator {
    return this.app.top.locator('[space-card]');
  }

  card({ settings }: Manual): Locator {
    // One sample's name may be part of another's, and the card changes the letter case.
    const name = new RegExp(`^${settings.name}$`, 'i');
    return this.cards.filter({ has: this.app.page.getByRole('heading', { name }) }).first();
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  /** Signs a sample user in and waits for the first page of the list. */
  async openListing(login = 'loja'): Promise<void> {
    await this.app.open(login);
    await this.app.goTo('ManualsStoresViewListingPage');
    await this.settle(this.cards.first());
  }

  /** The button or the first counter of its card that leads to a manual. */
  wayTo(manual: Manual): Locator {
    return this.card(manual)
      .getByRole('button', { name: /^(Ver$|Continuar editando|[1-9])/ })
      .first();
  }

  /** From the list. */
  async openManual(manual: Manual): Promise<void> {
    await this.wayTo(manual).click();
    await this.settle(this.spaces.first());
  }

  /** Waits until something is shown, and nothing covers it. */
  async settle(shown: Locator): Promise<void> {
    await expect(shown).toBeVisible();
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }
}
