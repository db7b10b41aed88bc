/*
 * Presents one evaluation as a summary of its manual, with a badge for the verdict, next to the
 * evaluator's comment with author and time. All of it is computed from the detail input, so moving
 * to another evaluation needs no more than a new input. A click on the manual opens it through the
 * task opener.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { BubbleComponent } from '@/components/conversation/bubble/bubble.component';
import { MessageRowComponent } from '@/components/conversation/message-row/message-row.component';
import { ManualInfoComponent } from '@/components/manuals/manual-info/manual-info.component';
import { LocationIcon } from '@/icons/icons/location.icon';
import { RefreshIcon } from '@/icons/icons/refresh.icon';
import { TimerIcon } from '@/icons/icons/timer.icon';
import type { DashReasonDetail } from '@/interfaces/dashboard/dash-reason';
import type { ManualSummary } from '@/interfaces/manuals/manual-summary';
import { TaskOpenerService } from '@/util/dashboard/task-opener.service';
import { formatSendDate } from '@/util/dates/send-date';

/** All that is known of one evaluation: its manual, what the evaluator wrote, and how often it took how long. */
@Component({
  selector: 'evaluation-details',
  imports: [
    BubbleComponent,
    LocationIcon,
    ManualInfoComponent,
    MessageRowComponent,
    RefreshIcon,
    TimerIcon,
    TranslatePipe,
  ],
  templateUrl: './evaluation-details.html',
  styleUrl: './evaluation-details.scss',
})
export class EvaluationDetails {
  readonly detail = input.required<DashReasonDetail>();
  /** Head office follows the manual in all stores, a store has its own part of it. */
  readonly isAdm = input(false);

  private readonly translate = inject(TranslateService);
  private readonly tasks = inject(TaskOpenerService);

  /**
   * Brings the manual into the shape that the shared manual view takes, with the verdict on this
   * evaluation as its status instead of the manual's own.
   */
  protected readonly manual = computed<ManualSummary>(() => {
    const { manual, comment } = this.detail();
    // Only the action 'AP' is shown as approved in green; every other action gets the red badge.
    const isApproved = comment.action === 'AP';
    return {
      id: manual.id,
      name: manual.manualName,
      photo: manual.manualCover?.at(0)?.url ?? null,
      start: manual.dtStart,
      end: manual.dtEnd,
      endstore: manual.dtStoreEnd,
      status: {
        badgeColor: isApproved ? 'green' : 'red',
        badgeTitle: this.translate.instant(
          isApproved ? 'common.approved_sing' : 'indicators.rejected',
        ) as string,
      },
    };
  });
  protected readonly author = computed(() => {
    const { userName, roleParentDesc } = this.detail().comment;
    // An empty role falls back as a missing one does: "Ana" without a role becomes "Ana -
    // Avaliador".
    return `${userName} - ${roleParentDesc || 'Avaliador'}`;
  });
  protected readonly time = computed(() => formatSendDate(this.detail().comment.dateComment));

  protected goToManual(): void {
    const { id, manualName: title } = this.detail().manual;
    // isAdm decides how the manual is opened, so whoever places this component has to set it for
    // head office; left out, it counts as a store.
    void this.tasks.goToTask({ id, title, type: 'MANUAL' }, { isAdm: this.isAdm() });
  }
}
