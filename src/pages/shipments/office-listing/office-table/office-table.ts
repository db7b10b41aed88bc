/*
 * Supplies the desktop table with the listing and the actions, and prepares amounts for display.
 * Sorting, paging and filtering are state of the listing it is given, so the table can be created
 * anew without losing them.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CountComponent } from '@/components/count/count.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { LessTextPipe } from '@/pipes/less-text.pipe';
import type { OfficeActions } from '../office-actions';
import type { OfficeListing } from '../office-listing';
import { receivedShare } from '../received-share';

/** One page of the shipments, sorted by any of its columns. */
@Component({
  selector: 'office-table',
  imports: [
    CommonEmptyListingComponent,
    CountComponent,
    CurrencyFormatPipe,
    DateFormatPipe,
    IonIcon,
    LessTextPipe,
    ListStateComponent,
    ProgressBarComponent,
    SortHeaderComponent,
    TableComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './office-table.html',
  styleUrl: './office-table.scss',
})
export class OfficeTable {
  readonly listing = input.required<OfficeListing>();
  readonly actions = input.required<OfficeActions>();

  /**
   * Held as a field because the template cannot call an imported function directly.
   */
  protected readonly receivedShare = receivedShare;

  /** The server groups the digits with commas. */
  protected amountOf(totalAmount: string | null): string {
    // Every comma has to go, not just the first, for the text to be readable as a number:
    // "1,234,567.89" becomes "1234567.89". The point is left alone, so the decimals survive.
    return String(totalAmount).replaceAll(',', '');
  }
}
