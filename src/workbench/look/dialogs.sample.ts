/*
 * Hands one record of labelled functions to the openers component, which gets from it what it can
 * start. The functions call the alert, notice, question and option sheet services or the side
 * panel, and those that ask something return the promise of the answer. Two questions can be
 * reached in two ways: the plain confirmation also from within the loading notice, and the typed
 * deletion also from the option sheet.
 */
import { Component, inject } from '@angular/core';
import { AlertService } from '@/util/alert/alert.service';
import { SidePanel } from '@/util/dialog/side-panel';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { Openers } from '../openers';

/**
 * The angle brackets belong to the name: as text it reads in full, while markup would swallow
 * "<de>". It is therefore passed as { plain: ... }, unlike the "common." keys beside it.
 */
const MANUAL = 'Vitrine <de> verão';

/** The questions and option sheets that pages ask for with one call, and the panel beside a page. */
@Component({
  selector: 'workbench-dialogs-sample',
  imports: [Openers],
  template: `<workbench-openers [dialogs]="dialogs" />`,
})
export class DialogsSample {
  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly sheet = inject(OptionSheetService);
  private readonly panel = new SidePanel();

  protected readonly dialogs = {
    'option sheet': () => this.offerOptions(),
    confirmation: () => this.confirm(),
    'confirmation while loading': () => this.notice.whileLoading(() => this.confirm()),
    'typed deletion': () => this.confirmDeletion(),
    notification: () =>
      this.alerts.notify({
        type: 'delete',
        title: 'common.want_delete_reason',
        message: { plain: MANUAL },
        button: 'common.delete_reason',
      }),
    'panel of manuals': () => this.panel.open('ManualFilterDesktopModal', { saveAndCloseButtons: true }),
    'panel of spaces': () =>
      this.panel.open('PhotosReportSpaceFilterDesktopModal', { saveAndCloseButtons: true }),
    'close the panel': () => this.panel.close(),
  };

  /**
   * The handlers return a string, a promise of a string or a promise of a boolean, hence
   * choose<unknown>. Sharing opens a second sheet from within the first, and deletion a question.
   */
  private offerOptions(): Promise<unknown> {
    return this.sheet.choose<unknown>(
      [
        { text: 'common.edit_manual', icon: 'create-outline', handler: () => 'edit' },
        { text: 'common.duplicate_manual', icon: 'copy-outline', when: false, handler: () => 'duplicate' },
        { text: 'common.share_manual', icon: 'share-social-outline', handler: () => this.offerSharing() },
        {
          text: 'common.delete_manual',
          icon: 'trash-outline',
          destructive: true,
          handler: () => this.confirmDeletion(),
        },
      ],
      { title: { plain: MANUAL } },
    );
  }

  private offerSharing(): Promise<string | undefined> {
    return this.sheet.choose([
      { text: 'E-mail', icon: 'mail-outline', handler: () => 'mail' },
      { text: 'Whatsapp', icon: 'logo-whatsapp', handler: () => 'whatsapp' },
    ]);
  }

  private confirm(): Promise<boolean> {
    return this.questions.confirm({
      title: 'common.confirm_selection',
      message: 'common.confirm_selection_message',
      picture: 'assets/imgs/image-modal-5-star.svg',
      confirm: 'common.send',
    });
  }

  /**
   * The word to type is given as a key, the same one that labels the delete entry of the option
   * sheet, so a new text for that key changes both.
   */
  private confirmDeletion(): Promise<boolean> {
    return this.questions.confirmByTyping({
      title: 'common.delete_manual_confirm',
      word: 'common.delete_manual',
      notDeleted: 'common.manual_not_deleted',
    });
  }
}
