/*
 * Shows the head of the follow-up and opens a sheet with the actions for its manual. The options
 * come from the shared actions service, which receives the manual for each of them; this component
 * only fixes their order and passes a deletion on to its parent.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ManualPeriodComponent } from '@/components/manuals/manual-period/manual-period.component';
import { ManualStatusComponent } from '@/components/manuals/manual-status/manual-status.component';
import { ManualTitleComponent } from '@/components/manuals/manual-title/manual-title.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';

/** A manual's name, period and status, with what head office can do with it. */
@Component({
  selector: 'follow-up-summary',
  imports: [IonIcon, ManualPeriodComponent, ManualStatusComponent, ManualTitleComponent, TranslatePipe],
  templateUrl: './follow-up-summary.html',
  host: { class: 'pm-stack' },
})
export class FollowUpSummary {
  readonly manual = input.required<Manual>();
  /**
   * Emitted from the callback given to the delete option. Leaving the page or refreshing a list is
   * up to the parent.
   */
  readonly onDeleted = output();

  private readonly sheets = inject(OptionSheetService);
  protected readonly actions = inject(ManualActionsService);

  /**
   * The manual is read once, so all options and the title concern the same record even if a
   * refresh replaces the input while the sheet is open.
   */
  protected async presentOptions(): Promise<void> {
    const { actions } = this;
    const manual = this.manual();
    await this.sheets.choose(
      [
        actions.attachmentsOption(manual),
        actions.shareOption(manual),
        actions.editOption(manual),
        actions.deleteOption(manual, () => this.onDeleted.emit()),
        actions.dailyProgressOption(manual),
        actions.fiveStarsReportOption(manual),
      ],
      { title: { plain: manual.manualName } },
    );
  }
}
