import { Directive, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { sameId } from '@/interfaces/filter-id';
import { AlertService } from '@/util/alert/alert.service';
import type { FilterItem } from '@/util/filters/filter-item';
import { AbstractFilterModal } from './abstract-filter.modal';

/**
 * A filter dialog whose opener drops other filters when it gets another choice: the dialog asks before it hands that
 * over. Leaving it changes nothing.
 */
@Directive()
export abstract class SingleFilterModal<Item extends FilterItem> extends AbstractFilterModal<Item> {
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);

  /** The key of the question whether to take another one. */
  protected abstract readonly question: string;

  protected override async apply(): Promise<void> {
    if (!this.isReplacing() || (await this.confirmChange())) super.apply();
  }

  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }

  private isReplacing(): boolean {
    const [before] = this.given();
    const [now] = this.filters();
    return !!before && !!now && !sameId(before.id, now.id);
  }

  private async confirmChange(): Promise<boolean> {
    const text = (key: string): string => this.translate.instant(key);
    const answer = await this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/Danger',
      title: text(this.question),
      template: 'photo-report-change-filters-template',
      actionLabel: text('photos_report.to_change'),
      actionIcon: 'icon-check-checkbox',
      actionClasses: 'default',
      footerLink: text('photos_report.no_back'),
    });
    return !!answer?.confirm;
  }
}
