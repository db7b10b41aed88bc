import type { Locator } from '@playwright/test';
import { type App, expect } from './test.ts';

/** The lists of shipments of head office, the carrier and a store, on either platform, as a test drives them. */
export class ShipmentLists {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** The cards, or the rows of the table. */
  get rows(): Locator {
    return this.app.top.locator(
      '[pm-shipment-card], [delivery-card], :is(office-table, store-table) tbody tr',
    );
  }

  get more(): Locator {
    return this.app.top.getByRole('button', { name: 'Ver mais' });
  }

  row(name: string): Locator {
    return this.rows.filter({ hasText: name });
  }

  /** Signs a sample user in and waits for the first page of their list. */
  async open(login: string): Promise<void> {
    await this.app.open(login);
    if (login !== 'transportadora') {
      await this.app.goTo(login === 'loja' ? 'ChecklistListingStorePage' : 'ChecklistListingAdmPage');
    }
    await this.settle();
  }

  async chooseTab(title: string): Promise<void> {
    await this.afterLoad(() => this.app.chooseTab(title));
  }

  /** Presses a shipment of the tab that is shown, on whichever page it stands. */
  async openShipment(name: string): Promise<void> {
    await (await this.find(name)).getByRole('button', { name, exact: true }).click();
  }

  /** Chooses an entry of a shipment's options. */
  async choose(name: string, entry: string): Promise<void> {
    await (await this.find(name)).getByRole('button', { name: 'Opções' }).click();
    await this.app.sheet.choose(entry);
  }

  /** From the carrier's list, through a shipment's delivery menu, to its stores. */
  async openDeliveries(name: string, entry: 'Registrar entrega' | 'Ver lojas'): Promise<void> {
    await this.choose(name, 'Entregas');
    await this.afterLoad(() => this.app.top.getByRole('button', { name: entry }).click());
  }

  /** Presses the arrow of one of those stores. */
  async openStore(storeName: string): Promise<void> {
    await (
      await this.find(storeName)
    )
      .getByRole('button', { name: `Avançar: ${storeName}`, exact: true })
      .click();
  }

  /** Does something that loads the list, and waits for the new rows. */
  async afterLoad(press: () => Promise<void>): Promise<void> {
    await Promise.all([this.app.page.waitForResponse(/\/api\/checklists[^?]*\?.*page=/), press()]);
    await this.settle();
  }

  /**
   * Presses the button of a page that covers the list. Unlike the browser's, which does nothing while a loading notice
   * is shown, it waits.
   */
  async goBack(): Promise<void> {
    await this.afterLoad(() => this.app.top.getByRole('button', { name: 'Voltar' }).click());
  }

  /** Pages on until the row is listed. */
  async find(name: string): Promise<Locator> {
    await this.settle();
    const next = this.more.or(
      this.app.top.locator('footer-pagination').getByRole('button', { name: 'Avançar' }),
    );
    while (!(await this.row(name).count()) && (await next.count())) {
      const before = await this.rows.last().innerText();
      await next.click();
      await expect(this.rows.last()).not.toHaveText(before, { useInnerText: true });
    }
    return this.row(name);
  }

  private async settle(): Promise<void> {
    await expect(
      this.app.top.locator('pm-list-state, pm-common-empty-listing, delivery-list').first(),
    ).toBeAttached();
    await expect(this.app.top.locator('pm-loading')).toHaveCount(0);
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }
}
