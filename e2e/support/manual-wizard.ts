import type { Locator, Page } from '@playwright/test';
import type { Manual } from '../../server/company/manuals/manual.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { chooseDays } from './calendar.ts';
import { chooseFiles } from './files.ts';
import { FollowUp } from './follow-up.ts';
import { chooseHour, tick } from './pickers.ts';
import { pressAndWait } from './press.ts';
import { type App, expect } from './test.ts';

export const samplePhoto = (name: string) => `server/files/photos/${name}.jpg`;

interface Editing {
  readonly series?: boolean;
  readonly failing?: boolean;
}

/** The manual wizard as a test drives it. It puts the window's clock forward over the wizard's pauses, unless told not to. */
export class ManualWizard {
  private readonly app: App;
  private readonly clock: Page['clock'] | null;

  constructor(app: App, { skipsPauses = true } = {}) {
    this.app = app;
    this.clock = skipsPauses ? app.page.clock : null;
  }

  get name(): Locator {
    return this.app.top.getByRole('textbox', { name: 'Nome do manual' });
  }

  get spaceNames(): Locator {
    return this.app.top.locator('wizard-space-card h2');
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  space(name: string): Locator {
    return this.app.top.locator('wizard-space-card', { has: this.app.page.getByRole('heading', { name }) });
  }

  async openNew(): Promise<void> {
    await this.clock?.install();
    await this.app.open('admin');
    await this.app.goTo('ManualsCreatePage');
  }

  /** From head office's list, in which the manual must be the newest of its name and status. */
  async openStored(manualId: number, how?: Editing): Promise<void> {
    const manual = manualsOf(this.app.server.world.networks[0]).find(manualId);
    const list = new FollowUp(this.app);
    await this.clock?.install();
    await list.openListing('admin');
    if (manual.status === 'RS') await this.app.chooseTab('Rascunhos');
    await list.settle(list.card(manual));
    await this.edit(manual, how);
  }

  /** From the list that shows the manual. */
  async edit(manual: Manual, { series = false, failing = false }: Editing = {}): Promise<void> {
    await new FollowUp(this.app).choose(manual, series ? 'Editar recorrência' : 'Editar manual');
    if (failing) await this.app.notice.acknowledge('Algo deu errado');
    else await this.waitFor(this.app.top.getByRole('textbox', { name: 'Orientações gerais' }));
  }

  /** Fills in what the first step requires: days are "2026-03-05", and the hours 09:00 and 18:00. */
  async describe(name: string, firstDay: string, lastDay: string): Promise<void> {
    await this.name.fill(name);
    await this.button('Início').click();
    await chooseDays(this.app, firstDay, lastDay);
    await this.chooseHour('09');
    await this.chooseHour('18');
    await this.button('Selecionar imagem').click();
    await this.fromGallery(samplePhoto('window-1'));
    await expect(this.app.dialog.locator('.cropper-crop-box')).toBeVisible();
    await pressAndWait(this.app.dialog.getByRole('button', { name: 'Salvar' }));
  }

  async chooseHour(hour: string): Promise<void> {
    await this.waitFor(this.app.dialog.getByRole('button', { name: hour, exact: true }));
    await chooseHour(this.app, hour);
  }

  /** In the sheet that is open. */
  async fromGallery(files: string | string[]): Promise<void> {
    await chooseFiles(this.app.page, () => this.app.sheet.choose(/galeria/), files);
  }

  /** In the selection dialog that is open. */
  async tick(...names: string[]): Promise<void> {
    await tick(this.app, ...names);
  }

  async next(step: string): Promise<void> {
    await this.button('Avançar').click();
    await this.seeStep(step);
  }

  async goTo(step: string, { endsOn = step } = {}): Promise<void> {
    await this.app.top.locator('pm-wizard-steps').getByRole('button', { name: step }).click();
    await this.app.page.locator('ion-loading').waitFor();
    await this.seeStep(endsOn);
  }

  async seeStep(step: string): Promise<void> {
    await this.waitFor(this.app.top.locator('[aria-current="step"]', { hasText: step }));
  }

  /** Until it is shown and no loading notice covers it. */
  async waitFor(shown: Locator): Promise<void> {
    const { page } = this.app;
    await expect(async () => {
      await this.clock?.fastForward(2000);
      expect([await shown.isVisible(), await page.locator('ion-loading').count()]).toEqual([true, 0]);
    }).toPass({ intervals: [100] });
  }
}
