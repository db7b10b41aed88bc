import type { Locator } from '@playwright/test';
import type { Manual } from '../../server/company/manuals/manual.ts';
import { type App, expect } from './test.ts';

/** Head office's list of manuals, the follow-up of one and its stores, as a test drives them. */
export class FollowUp {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get cards(): Locator {
    return this.app.top.locator('[office-card]');
  }

  get stores(): Locator {
    return this.app.top.locator('pm-store-table :is(tbody tr:not(.unfolded), li)');
  }

  get progressRows(): Locator {
    return this.app.top.locator('progress-rows li');
  }

  card({ settings }: Manual): Locator {
    const heading = this.app.page.getByRole('heading', { name: settings.name, exact: true });
    return this.cards.filter({ has: heading }).first();
  }

  counter(label: string): Locator {
    return this.app.top.locator('pm-store-counters button', { hasText: label });
  }

  /** Signs a sample user in and waits for the first page of the list. */
  async openListing(login: string): Promise<void> {
    await this.app.open(login);
    await this.app.goTo('ManualsListingActivePage');
    await this.settle(this.cards.first());
  }

  /** From the list. Whoever gives stars is told of the gallery at the first visit, which is left to the test. */
  async openManual(manual: Manual): Promise<void> {
    await this.card(manual).getByRole('button', { name: manual.settings.name, exact: true }).click();
    await this.settle(this.progressRows.first());
  }

  /** Chooses an entry of a card's option sheet. */
  async choose(manual: Manual, entry: string): Promise<void> {
    await this.card(manual).getByRole('button', { name: 'Opções' }).click();
    await this.app.sheet.choose(entry);
  }

  /** Enter spares the pause. */
  async search(text: string): Promise<void> {
    const box = this.app.top.getByRole('textbox', { name: 'Buscar' });
    await box.fill(text);
    await box.press('Enter');
  }

  async goBack(): Promise<void> {
    await this.app.top.getByRole('button', { name: 'Voltar' }).click();
  }

  /** Waits until something is shown, and nothing covers it. */
  async settle(shown: Locator): Promise<void> {
    await expect(shown).toBeVisible();
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }
}
