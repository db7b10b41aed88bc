/*
 * Gives the filter fields their access to the listing and fills in the period from a calendar. The
 * values live in the filters of the listing, not here, so they outlast this component and go into
 * the next request whoever starts it.
 */
import { Component, inject, input } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import { FilterBtnIcon } from '@/icons/icons/filter-btn.icon';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { CalendarService } from '@/util/calendar/calendar.service';
import type { OfficeListing } from '../office-listing';

/** Narrows the table by a text, a carrier and a period. */
@Component({
  selector: 'filter-bar',
  imports: [
    CloseBtnIcon,
    DateFieldComponent,
    DateFormatPipe,
    FilterBtnIcon,
    IonSelect,
    IonSelectOption,
    SelectBoxDirective,
    TranslatePipe,
  ],
  templateUrl: './filter-bar.html',
  styleUrl: './filter-bar.scss',
  host: { role: 'search', class: 'pm-toolbar' },
})
export class FilterBar {
  readonly listing = input.required<OfficeListing>();

  private readonly calendar = inject(CalendarService);

  protected async openCalendar(): Promise<void> {
    // Resolves once the user is done with the calendar. Without a result the period chosen before
    // stays as it is.
    const days = await this.calendar.chooseRange();
    if (!days) return;
    const { startDateFilter, endDateFilter } = this.listing().filters;
    // Setting the two days loads nothing by itself. The rows follow when the listing next asks for
    // a page, for example through its filter(), which also marks the filter as active and starts
    // from page 1.
    startDateFilter.set(days.from);
    endDateFilter.set(days.to);
  }
}
