/*
 * Drives a browser through writing or editing an announcement, from the list or an empty wizard to
 * publication. The class keeps only the app and acts on whatever page is on top, so a test must
 * call its methods in the order of the screens: open, write, attach, next, publish. Opening the
 * wizard and moving on end with a wait for what should then be shown, so that the next call finds
 * its controls.
 */
import { readFileSync } from 'node:fs';
import type { Locator } from '@playwright/test';
import { chooseDays } from './calendar.ts';
import { chooseFiles, type SentFile } from './files.ts';
import { samplePhoto } from './manual-wizard.ts';
import { chooseHour } from './pickers.ts';
import { pressAndWait } from './press.ts';
import { type App, expect } from './test.ts';

type Card = 'Vídeo' | 'Áudio' | 'Anexo';

/**
 * Both paths are relative to the working directory, so the tests have to start at the root of the
 * repository.
 */
export const AUDIO = 'server/files/audio/recado.mp3';
export const DOCUMENT = 'server/files/documents/comunicado.pdf';
/** One that the test's browser can play, under a name that the wizard takes. */
export const film = (name: string) => ({
  name,
  mimeType: 'video/mp4',
  buffer: readFileSync('server/files/videos/treinamento.webm'),
});

/** The announcement wizard as a test drives it. */
export class AnnouncementWizard {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get subject(): Locator {
    return this.app.top.getByRole('textbox', { name: 'Assunto' });
  }

  get message(): Locator {
    return this.app.top.getByRole('textbox', { name: 'Mensagem' });
  }

  get steps(): Locator {
    return this.app.top.locator('pm-wizard-steps').getByRole('button');
  }

  /**
   * A string matches any part of the button's name, whatever its case; a pattern narrows that.
   */
  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  card(kind: Card): Locator {
    // The start and the bracket are fixed: "Anexo" finds "Anexo (2)", but not "Remover Anexo (2)".
    return this.button(new RegExp(`^${kind} \\(`));
  }

  async openNew(): Promise<void> {
    await this.app.open('admin');
    await this.app.goTo('AnnouncementsCreatePage');
    await expect(this.message).toBeVisible();
  }

  /** From the first page of head office's list. */
  async openStored(titleBegins: string, tab: 'Ativos' | 'Rascunhos'): Promise<void> {
    await this.openList(tab);
    await this.edit(titleBegins);
  }

  async openList(tab: 'Ativos' | 'Rascunhos'): Promise<void> {
    await this.app.open('admin');
    await this.app.goTo('AnnouncementsListingAdmPage');
    await this.app.chooseTab(tab);
  }

  /** From the list that shows the announcement. */
  async edit(titleBegins: string): Promise<void> {
    // The text may stand anywhere in the card, and the click fails if two cards contain it.
    const card = this.app.top.locator('card-listing', { hasText: titleBegins });
    await card.getByRole('button', { name: 'Mais opções' }).click();
    await this.app.sheet.choose('Editar comunicado');
    await expect(this.message).toBeVisible();
    await this.seeStep('Conteúdo');
  }

  /** Fills in what is required: days are "2026-03-05", and the hours 09:00 and 18:00. */
  async write(subject: string, firstDay: string, lastDay: string): Promise<void> {
    await this.subject.fill(subject);
    await this.message.fill('Leiam com atenção.');
    // The answers follow in a fixed order: the days, then the first hour, then the last.
    await this.button('Início').click();
    await chooseDays(this.app, firstDay, lastDay);
    await chooseHour(this.app, '09');
    await chooseHour(this.app, '18');
  }

  async chooseCover(photo: string): Promise<void> {
    const { app } = this;
    await this.button('Selecionar imagem').click();
    // The tap is handed over as a function because the wait for the file chooser has to begin
    // before it.
    await chooseFiles(app.page, () => app.sheet.choose(/galeria/), samplePhoto(photo));
    await expect(app.dialog.locator('.cropper-crop-box')).toBeVisible();
    await pressAndWait(app.dialog.getByRole('button', { name: 'Salvar' }));
  }

  /** Chooses a file, and closes the notice that tells what came of it. */
  async attach(kind: Card, file: string | SentFile, told = 'Anexo adicionado.'): Promise<void> {
    await chooseFiles(this.app.page, () => this.card(kind).click(), file);
    await this.app.notice.acknowledge(told);
  }

  /**
   * Takes the name of the step that it arrives at, not of the one it leaves.
   */
  async next(step: string): Promise<void> {
    await this.button('Avançar').click();
    await this.seeStep(step);
  }

  /** Until it is shown and no loading notice covers it. */
  async seeStep(step: string): Promise<void> {
    await expect(this.app.top.locator('[aria-current="step"]')).toContainText(step);
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }

  async publish(): Promise<void> {
    // Exact, because a plain string would also match a longer name with "Publicar" in it.
    await this.app.top.getByRole('button', { name: 'Publicar', exact: true }).click();
    // The button only brings up a question, whose answer has the same name.
    await this.app.notice.answer('Publicar');
  }
}
