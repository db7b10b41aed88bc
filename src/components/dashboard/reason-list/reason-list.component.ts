/*
 * Lists the reasons it is given, numbered from 1, and turns a tap on a photo into a navigation to
 * the page of that reason. The rows come in through `reasons`, while `list` supplies the state of
 * the load, so both inputs must belong to the same load. The kind in `type` picks the message for
 * an empty list and travels on with the navigation.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type { DashReasonItem } from '@/interfaces/dashboard/dash-reason-item';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { REASON_TEXTS } from '@/util/dashboard/reasons';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { PagedList } from '@/util/paged-list/paged-list';
import { NoTasksCardComponent } from '../no-tasks-card/no-tasks-card.component';
import { ReasonComponent } from '../reason/reason.component';

/** The reasons of one kind in a store's report. A photo leads to the evaluations that carry its reason. */
@Component({
  selector: 'pm-reason-list',
  imports: [ListStateComponent, NoTasksCardComponent, ReasonComponent, TranslatePipe],
  template: `
    @if (reasons().length) {
      <ol class="pm-card pm-grid">
        @for (reason of reasons(); track $index) {
          <li>
            <pm-dash-reason
              [index]="$index + 1"
              [reason]="reason"
              (clickPhotoReason)="goToReasonRework($event, reason)"
            />
          </li>
        }
      </ol>
    }
    <pm-list-state [list]="list()" [rows]="reasons()">
      <pm-no-tasks-card [message]="messageEmpty() | translate" />
    </pm-list-state>
  `,
  styleUrl: './reason-list.component.scss',
})
export class ReasonListComponent {
  readonly type = input.required<DashReasonStatus>();
  /**
   * Kept apart from `list`, which may be a `LatestLoad<unknown>` and then tells the type checker
   * nothing of reasons.
   */
  readonly reasons = input.required<readonly DashReasonItem[]>();
  /** Where they come from. */
  readonly list = input.required<PagedList<DashReasonItem> | LatestLoad<unknown>>();
  /**
   * Not shown here, just handed to the page that opens, which may therefore receive null or
   * undefined.
   */
  readonly userStore = input<ReportStore | null>();

  private readonly navigation = inject(NavigationService);
  protected readonly messageEmpty = computed(() => REASON_TEXTS[this.type()].messageEmpty);

  /**
   * `index` is the photo's place within the reason, not the rank of the reason, which the template
   * counts separately.
   */
  protected goToReasonRework(index: number, reason: DashReasonItem): void {
    const [userStore, type] = [this.userStore(), this.type()];
    void this.navigation.push('ReworkReasonPage', { userStore, reason, type, index });
  }
}
