import { inject, Injectable } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Asks the user for a time of day. */
@Injectable({ providedIn: 'root' })
export class TimepickerService {
  private readonly navigation = inject(NavigationService);

  /**
   * Times are texts "HH:mm". With `limitHourRange` only those from the start (the present time when it is left
   * empty) to the end (that of the day) can be chosen. Gives null when the user leaves without a choice.
   */
  async show(
    label: string,
    hourMinute: string,
    limitHourRange: boolean,
    startHourRange = '',
    endHourRange = '',
  ): Promise<string | null> {
    const params = { label, hourMinute, limitHourRange, startHourRange, endHourRange };
    const result = await this.navigation.openDialog('TimepickerModal', params);
    return result?.time ?? null;
  }
}
