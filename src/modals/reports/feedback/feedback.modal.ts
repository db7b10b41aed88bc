/*
 * Collects a grade and a comment and hands both to the reports service. The result of the sending
 * decides what follows: after a success the thanks page opens and the dialog closes, otherwise the
 * dialog stays open with both entries kept, so the user can try again.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarChoiceComponent } from '@/components/star-choice/star-choice.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Characters. */
const LONGEST_COMMENT = 500;

/** Takes what the user thinks of the photo reports. */
@Component({
  selector: 'modal-feedback',
  imports: [DialogFrame, PMIcon, StarChoiceComponent, TranslatePipe],
  templateUrl: './feedback.modal.html',
  styleUrl: './feedback.modal.scss',
})
export class FeedbackModal {
  readonly dialog = inject<DialogRef<Record<string, never>>>(DialogRef);

  private readonly reports = inject(ReportFiltersService);
  private readonly navigation = inject(NavigationService);
  protected readonly sending = new Action({ coversScreen: true });

  /**
   * Zero means that no star is chosen yet, which is why canSend asks for more than zero.
   */
  protected readonly grade = signal(0);
  protected readonly commentText = signal('');
  /**
   * Both are needed: a grade of 4 with an empty comment is not enough.
   */
  protected readonly canSend = computed(() => this.grade() > 0 && this.commentText().length > 0);
  protected readonly longest = LONGEST_COMMENT;

  protected async send(): Promise<void> {
    const isSent = await this.sending.run(() => this.reports.saveFeedback(this.grade(), this.commentText()));
    if (!isSent) return;
    // The dialog closes after the push has settled; if the push throws, it stays open.
    await this.navigation.push('ThanksByFeedbackPage');
    await this.dialog.close({});
  }
}
