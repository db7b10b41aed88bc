import { computed, signal } from '@angular/core';
import type { ShownPeriod } from '@/components/period-fields/period-fields.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Checklist } from '@/interfaces/shipments/checklist';
import { PeriodDialogs } from '@/util/calendar/period-dialogs';
import { dayjs } from '@/util/dates/dates';
import { isStartAtHand } from '@/util/dates/durations';
import { timeOf, writeDateTime, writeNow } from '@/util/dates/local-date-time';
import type { EditedShipment } from '../edited-shipment';

/** When the shipment starts and ends. */
export class Period implements ShownPeriod {
  private readonly dialogs = new PeriodDialogs({
    start: 'Selecione a hora de início:',
    end: 'Selecione a hora de término:',
  });
  private startHour = timeOf(dayjs());
  private endHour = this.startHour;

  /** As they are sent: the days alone when the last choice was left before its end hour. */
  readonly startDate = signal('');
  readonly endDate = signal('');
  readonly startDateDisplay = computed(() => display(this.startDate()));
  readonly endDateDisplay = computed(() => display(this.endDate()));

  constructor(private readonly edited: EditedShipment) {}

  fill({ startDate, endDate }: Checklist): void {
    this.startDate.set(startDate);
    this.endDate.set(endDate);
    this.startHour = timeOf(startDate);
    this.endHour = timeOf(endDate);
  }

  disabledStartDate(): boolean {
    const code = this.edited.checklistData()?.status.code;
    if (code === ChecklistStatusEnum.FINISHED) return true;
    return code === ChecklistStatusEnum.ACTIVE && isStartAtHand(this.startDate());
  }

  openCalendar(): Promise<void> {
    return this.disabledStartDate() ? this.openEndCalendar() : this.openFullCalendar();
  }

  private async openFullCalendar(): Promise<void> {
    const hours = { startHour: this.startHour, endHour: this.endHour };
    const chosen = await this.dialogs.askPeriod({ selected: null, earliest: writeNow(), ...hours });
    if (!chosen) return;
    const { startDay, startHour, endDay, endHour } = chosen;
    this.startHour = startHour ?? this.startHour;
    this.startDate.set(endHour ? writeDateTime(startDay, this.startHour) : startDay);
    this.takeEnd(endDay, endHour);
  }

  private async openEndCalendar(): Promise<void> {
    const [start, now] = [this.startDate(), writeNow()];
    const earliest = start > now ? start : now;
    const chosen = await this.dialogs.askEnd({ start, end: this.endDate(), earliest, endHour: this.endHour });
    if (chosen) this.takeEnd(chosen.endDay, chosen.endHour);
  }

  private takeEnd(day: string, hour: string | null): void {
    this.endHour = hour ?? this.endHour;
    this.endDate.set(hour ? writeDateTime(day, hour) : day);
  }
}

/** A day without a time is shown without one. */
function display(date: string): string {
  return date && dayjs(date).format(date.includes(':') ? 'DD/MM/YYYY - HH:mm' : 'DD/MM/YYYY');
}
