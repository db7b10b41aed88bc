import type { Locator } from '@playwright/test';
import { ShipmentLists } from './shipment-lists.ts';
import { type App, expect } from './test.ts';

/** A store's receipt of a shipment as a test drives it. */
export class ReceiptPage {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get cards(): Locator {
    return this.app.top.locator('[receipt-card]');
  }

  /** Signs the sample store in and goes through its list. */
  async open(shipment: string): Promise<void> {
    const lists = new ShipmentLists(this.app);
    await lists.open('loja');
    await lists.openShipment(shipment);
    await expect(this.cards.first()).toBeVisible();
  }

  /** One of the page, or of the card at that place, counted from 0. */
  button(name: string | RegExp, place?: number): Locator {
    const within = place === undefined ? this.app.top : this.cards.nth(place);
    return within.getByRole('button', { name, exact: true });
  }

  /** Presses buttons of a card, one after the other. */
  async press(place: number, ...names: (string | RegExp)[]): Promise<void> {
    for (const name of names) await this.button(name, place).click();
  }

  async save(outcome = 'Tudo salvo!'): Promise<void> {
    await this.button('Salvar').click();
    await this.app.notice.answer('Confirmar');
    await this.app.notice.acknowledge(outcome);
  }
}
