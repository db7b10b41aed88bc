/*
 * Prepares one task for its card: the icon, the time line, whether comments belong to it and
 * whether a press leads anywhere. All of this is derived from the `task` input, while
 * `TaskOpenerService` decides on access and does the opening.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, input, type Type } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { TaskCardComponent } from '@/components/task-card/task-card.component';
import { CommentIcon } from '@/icons/icons/comment.icon';
import { TaskAnnouncementIcon } from '@/icons/icons/task-announcement.icon';
import { TaskChecklistIcon } from '@/icons/icons/task-checklist.icon';
import { TaskManualIcon } from '@/icons/icons/task-manual.icon';
import { TaskShippingIcon } from '@/icons/icons/task-shipping.icon';
import { TimeCircleIcon } from '@/icons/icons/time-circle.icon';
import type { DashTaskType } from '@/interfaces/dashboard/dash-task';
import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';
import { TaskOpenerService } from '@/util/dashboard/task-opener.service';
import { formatDay } from '@/util/dates/days';
import { deadlineText } from './deadline-text';

const ICONS: Partial<Record<DashTaskType, Type<unknown>>> = {
  MANUAL: TaskManualIcon,
  ANNOUNCEMENT: TaskAnnouncementIcon,
  CHECKLIST: TaskShippingIcon,
  SHIPPING: TaskChecklistIcon,
};

/** A task in a store's report, which a press opens in its module where the user may. */
@Component({
  selector: 'pm-dash-task-card',
  imports: [CommentIcon, CountComponent, NgComponentOutlet, TaskCardComponent, TimeCircleIcon, TranslatePipe],
  templateUrl: './dash-task-card.component.html',
  styleUrl: './dash-task-card.component.scss',
})
export class DashTaskCardComponent {
  readonly task = input.required<DashTaskItem>();
  /** It opens head office's pages. */
  readonly isAdm = input(false);

  private readonly opener = inject(TaskOpenerService);
  private readonly translate = inject(TranslateService);

  /**
   * Takes the same task and `isAdm` as `goToTask`, so that what the card promises and what a press
   * attempts rest on the same facts.
   */
  protected readonly leadsOn = computed(() => this.opener.mayOpen(this.task(), { isAdm: this.isAdm() }));
  /**
   * Undefined for a type that has no entry in `ICONS`.
   */
  protected readonly icon = computed(() => ICONS[this.task().type]);
  protected readonly hasComments = computed(() => ['MANUAL', 'SHIPPING'].includes(this.task().type));
  /** What is finished is neither late nor has any time left. */
  protected readonly time = computed(() => {
    // A closed task shows its date alone. Without a date, closed or not, it falls to
    // `deadlineText`, which gives "-" for null. An open task due in 25 hours gets the text for one
    // day remaining.
    const { dateTime, status } = this.task();
    return status === 'CLOSE' && dateTime ? formatDay(dateTime) : deadlineText(dateTime, this.translate);
  });

  protected goToTask(): void {
    // The result is not awaited, so the card does not wait for the page to open.
    void this.opener.goToTask(this.task(), { isAdm: this.isAdm() });
  }
}
