/*
 * Puts the period picker into a sheet and offers its opener a typed DialogRef that closes with a
 * PeriodSelection. The opener must supply the PeriodFilter to work on, and the calendar signal
 * decides how the sheet moves.
 */
import { Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  type CalendarState,
  FiltersPeriodComponent,
  type PeriodSelection,
} from '@/components/filters/filters-period/filters-period.component';
import type { PeriodFilter } from '@/util/dates/period-filter';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** A sheet that closes with the first period that is chosen. */
@Component({
  selector: 'modal-dashboard-filters-period',
  imports: [DialogFrame, FiltersPeriodComponent, TranslatePipe],
  templateUrl: './filters-period.modal.html',
  styleUrl: './filters-period.modal.scss',
  host: {
    '[class.slide-in-bottom]': 'calendar() === true',
    '[class.slide-out-bottom]': 'calendar() === false',
  },
})
export class FiltersPeriodModal {
  readonly periodFilter = input.required<PeriodFilter>();
  readonly dialog = inject<DialogRef<PeriodSelection>>(DialogRef);

  /**
   * Three states: true slides the sheet in, false slides it out, and null, the start, sets neither
   * class, so nothing moves yet.
   */
  protected readonly calendar = signal<CalendarState>(null);
}
