import type { Locator } from '@playwright/test';
import { fetchSheet } from './spreadsheets.ts';
import { type App, expect } from './test.ts';

/** The lists of forms and head office's pages about one form, as a test drives them. */
export class FormLists {
  readonly cards: Locator;
  /** The groups or the users of one form. */
  readonly progressCards: Locator;
  /** Stores, or the rounds of one store. */
  readonly rows: Locator;
  /** Above those rows, with their number. */
  readonly heading: Locator;

  private readonly app: App;

  constructor(app: App) {
    this.app = app;
    this.cards = app.top.locator('[pm-form-card]');
    this.progressCards = app.top.locator('[pm-progress-card]');
    this.rows = app.top.locator('pm-answer-list li');
    this.heading = app.top.locator('pm-answer-list h3');
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  card(name: string): Locator {
    return this.cards.filter({ hasText: name });
  }

  counter(label: 'Respondeu' | 'Não respondeu'): Locator {
    return this.app.top.locator('[pm-figure-tile]', { hasText: new RegExp(label) });
  }

  /** Head office's list, for a user who is not signed in yet. */
  async openListing(login: string): Promise<void> {
    await this.app.open(login);
    await this.app.goTo('FormAdmListingPage');
    await this.settle();
  }

  /** From head office's list. */
  async openDetails(name: string): Promise<void> {
    await this.button(name).click();
    await expect(this.counter('Respondeu')).toContainText(/\/ [1-9]/);
    await this.settle();
  }

  async showOptions(name: string): Promise<void> {
    await this.card(name).getByRole('button', { name: 'Mais opções' }).click();
  }

  async search(text: string): Promise<void> {
    const box = this.app.top.getByRole('textbox', { name: 'Pesquisar' });
    await box.fill(text);
    await box.press('Enter');
  }

  /** Chooses the export in the options that are open, and reads the spreadsheet that a new window is sent to. */
  async export(): Promise<string[][]> {
    const asked = this.app.page.context().waitForEvent('request', (one) => one.url().includes('.xlsx'));
    await this.app.sheet.choose('Exportar Respostas');
    return fetchSheet((await asked).url());
  }

  /** Waits until a page is there and its loading notice is gone. */
  async settle(): Promise<void> {
    await expect(this.app.top.getByRole('heading', { level: 1 })).toBeVisible();
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }
}
