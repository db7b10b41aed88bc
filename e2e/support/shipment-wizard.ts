import type { Locator } from '@playwright/test';
import dayjs from 'dayjs';
import { chooseDays } from './calendar.ts';
import { chooseHour } from './pickers.ts';
import { pressAndWait } from './press.ts';
import { ShipmentLists } from './shipment-lists.ts';
import { sampleShipment } from './shipments.ts';
import { type App, expect } from './test.ts';

type Step = 'Descrição' | 'Lojas' | 'itens' | 'Publicado';

/** The shipment wizard as a test drives it. */
export class ShipmentWizard {
  private readonly app: App;
  private showsHint = true;

  constructor(app: App) {
    this.app = app;
  }

  get name(): Locator {
    return this.app.top.getByRole('textbox', { name: 'Nome do envio' });
  }

  get grid(): Locator {
    return this.app.top.locator('shipment-quantity-table');
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  step(name: Step): Locator {
    return this.app.top.locator('pm-wizard-steps').getByRole('button', { name });
  }

  /** By the item's place and that of the row as it is shown, from 0. */
  cell(column: number, row: number): Locator {
    return this.grid.locator(`#quantity-${column}-${row}`);
  }

  async openNew(): Promise<void> {
    await this.app.open('admin');
    await this.app.goTo('ChecklistCreatePage');
    await this.seeEditor();
  }

  /** From head office's list. With `failing` its load is not waited for. */
  async openStored(name: string, { failing = false } = {}): Promise<void> {
    const lists = new ShipmentLists(this.app);
    await lists.open('admin');
    if (sampleShipment(this.app.server.world.networks[0], name).status === 'RS') {
      await lists.chooseTab('Rascunho');
      await lists.openShipment(name);
    } else {
      await lists.choose(name, 'Editar envio');
    }
    if (!failing) await this.seeEditor();
  }

  /** The one with the fewest stores, from the workbench: a phone's list shows no drafts. */
  async openDraft(): Promise<void> {
    await this.app.openWorkbench('library');
    await this.button('Wizard').click();
    await this.seeEditor();
  }

  /** Fills in what is required: the first carrier, and from two days ahead at 09:00 to five days ahead at 18:00. */
  async describe(name: string): Promise<void> {
    await this.name.fill(name);
    await this.app.top.locator('shipment-description-step ion-select').click();
    await this.app.page.getByRole('radio').first().click();
    await pressAndWait(this.app.page.getByRole('button', { name: 'Ok', exact: true }));
    await this.button('Data de início').click();
    await chooseDays(this.app, ...[2, 5].map((days) => dayjs().add(days, 'day').format('YYYY-MM-DD')));
    await chooseHour(this.app, '09');
    await chooseHour(this.app, '18');
  }

  async next(step: Step): Promise<void> {
    await this.button('Avançar').click();
    await this.seeStep(step);
  }

  async jumpTo(step: Step): Promise<void> {
    await this.step(step).click();
    await this.seeStep(step);
  }

  /** Until it is shown and nothing covers it. The stores' hint is closed for good. */
  async seeStep(step: Step): Promise<void> {
    await expect(this.app.top.locator('[aria-current="step"]')).toContainText(step);
    if (step === 'Lojas' && this.showsHint) {
      this.showsHint = false;
      await this.app.notice.shown.getByRole('checkbox', { name: 'Não mostrar novamente.' }).check();
      await this.app.notice.answer('Fechar');
    }
    await this.settle();
  }

  async settle(): Promise<void> {
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }

  /** Adds the library's first items to a grid that has none. */
  async takeFromLibrary(count: number): Promise<void> {
    await this.button('Biblioteca').click();
    const boxes = this.app.top.locator('[pm-item-row] [type="checkbox"]');
    for (let row = 0; row < count; row++) await boxes.nth(row).check();
    await this.app.top.locator('footer').getByRole('button').last().click();
    await expect(this.cell(count - 1, 0)).toBeVisible();
    await this.settle();
  }

  async publish(): Promise<void> {
    await this.button(/^Publicar$/).click();
    await this.app.notice.answer('Confirmar');
  }

  private async seeEditor(): Promise<void> {
    await expect(this.app.top.getByRole('textbox', { name: 'Descrição' })).toBeVisible();
    await this.settle();
  }
}
