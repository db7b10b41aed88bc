import type { Locator } from '@playwright/test';
import type { Execution } from '../../server/company/manuals/execution.ts';
import type { NotificationContent } from '../../src/interfaces/notifications/user-notification.ts';
import { chooseFiles, type SentFile } from './files.ts';
import { pressAndWait } from './press.ts';
import { type App, expect } from './test.ts';

export const STORE_PHOTO = 'server/files/photos/stores/window-1-store.jpg';

/** A page that steps through a store's tasks, as a test drives it. */
export class TaskPage {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** The card on display. */
  get card(): Locator {
    return this.app.top.locator('.swiper-slide:not([inert]) pm-manual-task');
  }

  get answerButton(): Locator {
    return this.button('Responder à tarefa');
  }

  get sendButton(): Locator {
    return this.button('Enviar para avaliação');
  }

  get menuButton(): Locator {
    return this.card.getByRole('button', { name: 'Mais opções' });
  }

  get spaces(): Locator {
    return this.app.top.locator('pm-space-selector').getByRole('button');
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  /** Signs the sample store in and follows a notification to its page, on the first space unless `about` names one. */
  openAsStore(execution: Execution, about: Partial<NotificationContent> = {}): Promise<void> {
    return this.openAs('loja', execution, about);
  }

  /** The same for any sample user; head office comes to the evaluator's page. */
  async openAs(login: string, execution: Execution, about: Partial<NotificationContent> = {}): Promise<void> {
    const { app } = this;
    const title = 'Abra este manual';
    const type = about.evidence_id ? 'NewEvidenceCommentNotification' : 'NewResourceCommentNotification';
    const { manual, store } = execution;
    const user = [...manual.network.people, store.responsible].filter(({ email }) =>
      email.startsWith(`${login}@`),
    );
    execution.notify(user, type, { title, ...about });
    await app.open(login);
    await expect(app.top).toBeVisible();
    await app.page.goto(`${app.server.address}/#/NotificationsPage`);
    await this.button(title).first().click();
  }

  /** Waits until the card on display has this title, and nothing covers it. */
  async seeState(title: string | RegExp): Promise<void> {
    await expect(this.card.getByRole('heading', { level: 3 })).toHaveText(title);
    await expect(this.app.page.locator('ion-loading')).toHaveCount(0);
  }

  /** Answers the task on display from the gallery, and ends the comparison with `verdict`. */
  async sendPhoto(file: string | SentFile = STORE_PHOTO, verdict = 'Enviar'): Promise<void> {
    await this.answerButton.click();
    await chooseFiles(this.app.page, () => this.button('Escolher da galeria').click(), file);
    await this.endComparison(verdict);
  }

  async endComparison(verdict = 'Enviar'): Promise<void> {
    await pressAndWait(this.app.dialog.locator('modal-compare-photo').getByRole('button', { name: verdict }));
  }

  /** Opens the dialog of reasons for the task on display. */
  async askForReason(): Promise<void> {
    await this.answerButton.click();
    await this.button('Não se aplica').click();
  }
}
