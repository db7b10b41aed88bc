/*
 * Takes a carrier's user from the list of shipments through the registration of one delivery. A
 * test opens the page, enters the receiver and signs, in calls of their own so that it can leave
 * one out, and confirms last.
 */
import type { Locator } from '@playwright/test';
import { DrawingPad } from './drawing-pad.ts';
import { pressAndWait } from './press.ts';
import { ShipmentLists } from './shipment-lists.ts';
import type { App } from './test.ts';

/** The carrier's registration of a delivery as a test drives it. */
export class DeliveryPage {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** From the carrier's list of shipments. */
  async open(shipment: string, storeName: string): Promise<void> {
    const lists = new ShipmentLists(this.app);
    await lists.openDeliveries(shipment, 'Registrar entrega');
    await lists.openStore(storeName);
    await this.app.see('DeliveryCreatePage');
  }

  button(name: string): Locator {
    return this.app.top.getByRole('button', { name, exact: true });
  }

  /**
   * Part of a label is enough, so a name must fit only one text box of the page.
   */
  field(name: string): Locator {
    return this.app.top.getByRole('textbox', { name });
  }

  /** All of a delivery but its signature. */
  async enterReceiver(): Promise<void> {
    await this.button('Entregue').click();
    await this.field('Nota fiscal').fill('4711');
    await this.field('Nome completo').fill('Ana Prado');
    await this.field('Documento').fill('12.345.678-9');
    await this.field('Telefone').fill('11987654321');
    await this.app.top.getByRole('checkbox').check();
  }

  async sign(): Promise<void> {
    await this.button('Assinatura').click();
    const pad = new DrawingPad(this.app);
    // The default stroke runs from 60 pixels left of the middle to 60 right of it.
    await pad.stroke();
    await pad.save();
  }

  async confirmDelivery(): Promise<void> {
    // This asks for consent in a dialog, and the second button gives it.
    await this.button('Confirmar').click();
    await pressAndWait(this.app.dialog.getByRole('button', { name: 'Eu Confirmo' }));
  }
}
