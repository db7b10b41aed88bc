/*
 * Opens variants of the alert modal, from a bare title to templates with data, and records what
 * each one resolved with. The record of callbacks goes to the shared button list; a click builds a
 * config, awaits the alert service and passes the result to the answer log. That log is provided
 * in root, so results from here mix with those of the other notice components in the order they
 * arrive.
 */
import { Component, inject } from '@angular/core';
import type { AlertModalConfig } from '@/interfaces/alert-modal-config';
import { AlertService } from '@/util/alert/alert.service';
import { Actions } from './actions';
import { Answers } from './answers';

@Component({
  selector: 'workbench-alert-dialogs',
  imports: [Actions],
  template: `<workbench-actions title="Dialogs" [actions]="dialogs" />`,
})
export class AlertDialogs {
  private readonly alerts = inject(AlertService);
  private readonly answers = inject(Answers);

  protected readonly dialogs = {
    'plain alert': () => this.alert({ title: 'Plain', actionLabel: 'Close' }),
    'alert with all': () =>
      this.alert({
        title: 'Change the filter?',
        headerIcon: 'Iconly/Light/Danger',
        message: 'A text with <b>markup</b> and a <a href="javascript:alert(1)">link</a>',
        template: 'photo-report-change-filters-template',
        actionLabel: 'Change',
        actionIcon: 'icon-check-checkbox',
        actionClasses: 'default',
        footerLink: 'Do not change',
      }),
    'alert with blocks': () =>
      this.alert({
        title: 'Stores',
        headerIcon: 'Iconly/Light/Info Circle',
        template: 'infos-in-blocks',
        data: {
          class: 'resume-modal',
          blocks: [
            { title: 'Sent', description: 'Answers that <b>arrived</b> {{ data.title }}' },
            { title: 'Late', description: 'Answers that arrived after the deadline of the manual' },
          ],
        },
        actionLabel: 'Close',
        actionIcon: 'Iconly/Light/Close Square',
        actionClasses: 'default',
      }),
    'alert with picture': () =>
      this.alert({
        title: 'With photos',
        template: 'photo-report-config',
        data: { image: 'assets/imgs/star.svg', description: 'One <b>photo</b> on each page' },
        actionLabel: 'Close',
      }),
    'alert with events': () =>
      this.alert({
        title: 'Events',
        template: 'default',
        // Notes only the type of the event; the result of the dialog itself is noted separately by
        // alert().
        handler: ({ type }) => this.answers.note(type),
        actionLabel: 'Close',
      }),
    'alert without its template': () =>
      this.alert({ title: 'Missing', template: 'no-such-file', actionLabel: 'Close' }),
    confirm: () => void this.confirm(),
  };

  /**
   * The entry appears when the modal's promise resolves, not when the button is pressed. An
   * undefined result is logged as 'nothing', because JSON.stringify has no text for it.
   */
  private async alert(config: AlertModalConfig): Promise<void> {
    this.answers.note(await this.alerts.showAlertModal(config));
  }

  private async confirm(): Promise<void> {
    const config: AlertModalConfig = {
      title: 'Delete the segment?',
      headerIcon: 'Iconly/Light/Delete - Big',
      message: '"South"',
      actionLabel: 'Deletar',
      actionIcon: 'Iconly/Light/20/Delete',
      actionClasses: 'red-button',
    };
    // Takes the same config type as alert() but goes through the confirm and cancel variant; its
    // result lands in the same log.
    this.answers.note(await this.alerts.showConfirmCancelModal(config));
  }
}
