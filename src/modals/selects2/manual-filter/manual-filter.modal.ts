/*
 * Lets the user pick one manual and asks before a different one takes the place of the given one.
 * A pick is held in the filters until it is applied; applying compares it with the given manual
 * and closes through the base class, at once or after a yes. Leaving takes the other way out, with
 * null as the selection.
 */
import { Component, inject, input, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { sameId } from '@/components/filters/filter-item';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { IconToggleComponent } from '@/components/filters/icon-toggle/icon-toggle.component';
import {
  ManualFilterComponent,
  type ManualItem,
} from '@/components/filters/manual-filter/manual-filter.component';
import { AlertService } from '@/util/alert/alert.service';
import { periodUntilToday } from '@/util/dates/days';
import { PlatformService } from '@/util/platform/platform.service';
import { AbstractFilterModal } from '../abstract-filter.modal';

/** Chooses the manual of a report. Leaving it changes nothing. */
@Component({
  selector: 'modal-manual-filter',
  imports: [FilterFrameComponent, IconToggleComponent, ManualFilterComponent, TranslatePipe],
  templateUrl: './manual-filter.modal.html',
})
export class ManualFilterModal extends AbstractFilterModal<ManualItem> {
  readonly saveAndCloseButtons = input(false);

  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * The search starts open on the web and hidden elsewhere.
   */
  protected readonly isSearchShown = signal(this.isWeb);
  protected readonly dateRange = periodUntilToday('YEAR');

  /** After a clear the phone's opener keeps its manual; the web's reads the empty element and drops it. */
  protected choose(manual: ManualItem | null): void {
    // A manual gives [manual] on both platforms; a clear gives [null] on the web and [] on the
    // phone.
    this.filters.set(manual || this.isWeb ? [manual] : []);
  }

  protected async apply(): Promise<void> {
    // Has to be super's method: the override below is the way out that discards the pick. After a
    // no the dialog stays open with the pick kept.
    if (!this.isReplacing() || (await this.confirmChange())) super.closeModal();
  }

  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }

  private isReplacing(): boolean {
    const [before] = this.given();
    const [now] = this.filters();
    // Given 3 and picked 5 asks; 3 and 3, nothing given, or a cleared pick does not.
    return !!before && !!now && !sameId(before.id, now.id);
  }

  /** The opener drops the filters that depend on the manual. */
  private async confirmChange(): Promise<boolean> {
    const text = (key: string): string => this.translate.instant(key);
    const answer = await this.alerts.showAlertModal(
      {
        headerIcon: 'Iconly/Light/Danger',
        title: text('photos_report.change_manual'),
        message: `${text('common.action_will_reset_filters')}<br>${text('common.want_to_continue')}`,
        actionLabel: text('photos_report.to_change'),
        actionIcon: 'icon-check-checkbox',
        actionClasses: 'default',
        footerLink: text('photos_report.no_back'),
      },
      this.isWeb,
      this.isWeb ? '' : 'custom-modal-mobile',
    );
    // No answer at all counts as a no.
    return !!answer?.confirm;
  }
}
