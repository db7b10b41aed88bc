/*
 * Draws the rows of whichever progress list it is given and reports the one that is opened. The
 * grouping of the list selects the texts; loading and searching remain with the list itself.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { ManualProgressRow } from '@/interfaces/manuals/manual-follow-up';
import { CountedPipe } from '@/pipes/counted.pipe';
import { wholePercent } from '@/util/numbers/whole-percent';
import type { ProgressList } from '../progress-list';

/**
 * The keys are the groupings a ProgressList can have. A new grouping needs an entry here,
 * otherwise the lookup below no longer passes strict type checking.
 */
const TEXTS = {
  Group: { measure: 'common.completed', none: 'common.no_group_found' },
  Commercial: { measure: 'common.completed', none: 'common.no_commercial_found' },
  Supervisor: { measure: 'common.stores_assessed', none: 'common.no_vm_found' },
};

/** Groups or people, each with the share of their stores that are done. */
@Component({
  selector: 'progress-rows',
  imports: [
    AvatarComponent,
    CommonEmptyListingComponent,
    CountedPipe,
    IonIcon,
    ListStateComponent,
    ProgressBarComponent,
    TranslatePipe,
  ],
  templateUrl: './progress-rows.html',
  styleUrl: './progress-rows.scss',
})
export class ProgressRows {
  readonly list = input.required<ProgressList>();
  readonly onOpen = output<ManualProgressRow>();

  /**
   * Follows the input, so one instance can switch from groups to supervisors and change its
   * wording.
   */
  protected readonly texts = computed(() => TEXTS[this.list().by]);
  /**
   * Templates reach only members of the class, hence the field for an imported function.
   */
  protected readonly wholePercent = wholePercent;
}
