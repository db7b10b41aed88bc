import type { Locator } from '@playwright/test';
import type { Form } from '../../server/company/forms/form.ts';
import { FormsEnum } from '../../src/Enums/forms.enum.ts';
import { chooseDays } from './calendar.ts';
import { FormLists } from './form-lists.ts';
import { pressAndWait } from './press.ts';
import { chooseHour, tick } from './pickers.ts';
import { type App, expect } from './test.ts';

/** The form wizard as a test drives it. */
export class FormWizard {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name, exact: true });
  }

  field(name: string): Locator {
    return this.app.top.getByRole('textbox', { name });
  }

  /** The panel of a question or of a subcategory. */
  panel(name: string): Locator {
    return this.app.top.getByRole('group', { name });
  }

  async openNew(): Promise<void> {
    await this.app.open('admin');
    await this.app.goTo('FormCreatePage');
  }

  /** From head office's list: a draft, or an active form outside its hours. */
  async openStored(form: Form): Promise<void> {
    await new FormLists(this.app).openListing('admin');
    if (form.status === FormsEnum.DRAFT) await this.app.chooseTab('Rascunhos');
    await this.edit(form);
  }

  /** From the list that shows the form. */
  async edit({ name }: Form): Promise<void> {
    await new FormLists(this.app).showOptions(name);
    await this.app.sheet.choose('Editar checklist');
  }

  /** From the workbench: no page offers to edit a form that the stores are answering. */
  async openRunning({ name }: Form): Promise<void> {
    await this.app.openWorkbench('forms');
    await this.button(name).click();
  }

  /** Fills in what the first step requires: the day is "2026-03-05", the hours have two digits, and it repeats weekly. */
  async describe(name: string, day: string, hours = ['09', '18']): Promise<void> {
    await this.field('Nome do checklist').fill(name);
    await this.button(/^Data de início/).click();
    await chooseDays(this.app, day);
    await this.field('Início').click();
    for (const hour of hours) await chooseHour(this.app, hour);
    await this.app.top.locator('ion-select').click();
    await this.app.page.getByRole('radio', { name: 'Semanal' }).click();
    await pressAndWait(this.app.page.getByRole('button', { name: 'Ok', exact: true }));
  }

  async goTo(step: string): Promise<void> {
    await this.app.top.locator('pm-wizard-steps').getByRole('button', { name: step }).click();
    await this.seeStep(step);
  }

  async seeStep(step: string): Promise<void> {
    await expect(this.app.top.locator('[aria-current="step"]')).toContainText(step);
  }

  async addCategories(...names: string[]): Promise<void> {
    await this.button('Adicionar categoria').click();
    await tick(this.app, ...names);
  }

  /** Chooses an entry in the menu of the category that is shown. */
  async addToCategory(entry: 'Adicionar pergunta' | 'Adicionar subcategoria'): Promise<void> {
    await this.button(/^Adicionar em/).click();
    await this.app.sheet.choose(entry);
  }

  /** In the dialog of a new question; gives its panel. */
  async ask(question: string, type: string): Promise<Locator> {
    await this.app.dialog.getByRole('textbox').fill(question);
    await this.app.dialog.getByRole('radio', { name: type }).check();
    await pressAndWait(this.app.dialog.getByRole('button', { name: 'Confirmar' }));
    return this.panel(question);
  }
}
