/*
 * Calls the notice service in its many forms: feedback, help, toasts, confirmations, leave
 * questions and loadings. Simple cases call the service straight from the record of callbacks,
 * while those with handlers or several steps go through private methods. Where a notice has an
 * answer to give, it ends up in the shared answer log, either from a handler or after an awaited
 * promise.
 */
import { Component, inject } from '@angular/core';
import { NoticeService } from '@/util/notice/notice.service';
import { Actions } from './actions';
import { Answers } from './answers';

@Component({
  selector: 'workbench-notices',
  imports: [Actions],
  template: `<workbench-actions title="Notices" [actions]="notices" />`,
})
export class Notices {
  private readonly notice = inject(NoticeService);
  private readonly answers = inject(Answers);

  /**
   * Arrow functions keep `this` bound to the component, although the button list calls them as
   * members of the record.
   */
  protected readonly notices: Readonly<Record<string, () => void>> = {
    feedback: () => this.notice.showFeedback('Saved', 'The manual is <b>saved</b>.', 'success'),
    error: () => this.notice.showError(),
    unauthorized: () => this.notice.showUnauthorized(),
    // Mixes a bare < and & with a tag, which shows whether the message is taken as text or as
    // markup.
    message: () => this.notice.showMessage('Plain', '1 < 2 & <b>3</b>'),
    help: () => this.notice.showHelp('Help', '<p>First</p><p style="color: rgb(198, 35, 35)">Second</p>'),
    'photo help': () => this.notice.showPhotoHelp('Instructions', LONG_TEXT),
    'large photo help': () => this.notice.showPhotoHelp('Instructions', LONG_TEXT, true),
    picture: () => this.notice.showImageFeedback('Done', 'assets/imgs/hand-point-down.svg'),
    toast: () => this.notice.showToast('Copied <b>', 1500),
    'toast with button': () => this.notice.showToastWithButton('Stays until read'),
    confirmation: () => this.confirm(),
    'closable confirmation': () => this.confirm(true),
    checkbox: () => this.askAgain(),
    choice: () => void this.choose(),
    'checkout with 5 tasks': () =>
      void this.notice.showCheckoutConfirmation(5, (leaves) => this.answers.note(leaves)),
    'checkout when done': () =>
      void this.notice.showCheckoutConfirmation(0, (leaves) => this.answers.note(leaves)),
    'leave form': () => void this.notice.showFormLeaveConfirmation(3, (leaves) => this.answers.note(leaves)),
    'two loadings': () => this.loadTwice(),
    'two loadings that end together': () => void this.loadTogether(),
  };

  private confirm(enableBackdropDismiss?: boolean): void {
    this.notice.showConfirmation({
      title: 'Delete the page?',
      message: 'Type <b>excluir</b> below.',
      enableBackdropDismiss,
      inputs: [{ name: 'confirm', placeholder: 'excluir' }],
      buttons: [
        { text: 'Cancel', value: 'back', role: 'cancel' },
        {
          text: 'Delete',
          value: 'confirm',
          // The data is keyed by the input's name, so the typed text is under 'confirm', which has
          // nothing to do with the button's value of the same spelling. The comparison is exact:
          // excluir gives true, Excluir or an empty box gives false. The note comes first, so
          // attempts that give false are logged too.
          handler: (data) => {
            this.answers.note(data);
            return data['confirm'] === 'excluir';
          },
        },
      ],
    });
  }

  private askAgain(): void {
    this.notice.showConfirmation({
      title: 'Approve?',
      inputs: [
        {
          name: 'doNotShow',
          type: 'checkbox',
          label: 'Do not ask again',
          checked: true,
          // Notes that the box changed, not its new state.
          handler: () => this.answers.note('changed'),
        },
      ],
      buttons: [{ text: 'Approve', value: 'confirm' }],
    });
  }

  private async choose(): Promise<void> {
    const answer = await this.notice.showAlert({
      icon: 'warning',
      title: 'Delete the item?',
      text: 'It <b>cannot</b> be brought back.',
      buttons: { back: { text: 'No' }, confirm: { text: 'Yes', value: 'yes' } },
    });
    this.answers.note(answer);
  }

  /**
   * Opens both loadings before waiting for either, waits until both are shown, then dismisses them
   * in the same turn. 'ended' is logged only after both dismissals have resolved, so its absence
   * tells that one of them did not finish.
   */
  private async loadTogether(): Promise<void> {
    const both = [this.notice.showLoading('First'), this.notice.showLoading('Second')];
    await Promise.all(both.map(({ shown }) => shown));
    await Promise.all(both.map((loading) => loading.dismiss()));
    this.answers.note('ended');
  }

  /** The first is closed a while after the second. */
  private loadTwice(): void {
    const first = this.notice.showLoading('First');
    const second = this.notice.showLoading('Second');
    // Both delays count from the click: 'Second' goes after about 1000 ms, and 'First' stays alone
    // for about another 1000 ms. Each handle dismisses its own loading, so the order of closing
    // need not match the order of opening.
    setTimeout(() => void second.dismiss(), 1000);
    setTimeout(() => void first.dismiss(), 2000);
  }
}

/**
 * Declared below the class, which works because the callbacks read it on a click, after the module
 * has been evaluated.
 */
const LONG_TEXT = '<p>Put the poster beside the entrance, at eye level.</p>'.repeat(20);
