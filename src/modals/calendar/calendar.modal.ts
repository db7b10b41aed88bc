/*
 * Keeps a selection in two steps: `begun` holds a first tapped day, and `value` a whole range.
 * `tapped` merges them, `summary` puts the result into words, and `choice` withholds it when it
 * breaks the bounds.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs/esm';
import { CalendarComponent, type CalendarMode } from '@/components/calendar/calendar.component';
import type { DateRange } from '@/util/dates/days';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** A day, a range of days or a month is tapped and then confirmed. Opened through `CalendarService`. */
@Component({
  selector: 'modal-calendar',
  imports: [CalendarComponent, DialogFrame, TranslatePipe],
  templateUrl: './calendar.modal.html',
  styleUrl: './calendar.modal.scss',
})
export class CalendarModal {
  readonly mode = input.required<CalendarMode>();
  readonly selected = input<DateRange>();
  readonly earliest = input<Dayjs>();
  readonly latest = input<Dayjs>();
  readonly locale = input('pt-br');
  readonly dialog = inject<DialogRef<DateRange>>(DialogRef);

  /**
   * Starts from the opener's selection, can be overwritten by `choose`, and is set back if the
   * input changes.
   */
  protected readonly value = linkedSignal(this.selected);
  /** A first day alone is a range of that day. */
  protected readonly begun = signal<Dayjs | undefined>(undefined);
  /**
   * A begun day wins over the range held before.
   */
  private readonly tapped = computed(() => {
    const day = this.begun();
    return day ? { from: day, to: day } : this.value();
  });

  /** What was selected before may lie outside today's bounds. */
  protected readonly choice = computed(() => {
    const range = this.tapped();
    const unit = this.mode() === 'month' ? 'month' : 'day';
    // Bounds are inclusive and compared by whole days or months. With `earliest` on the 10th, a
    // range from the 10th passes and one from the 9th doesn't; in month mode both pass.
    const isOutside =
      range && (this.earliest()?.isAfter(range.from, unit) || this.latest()?.isBefore(range.to, unit));
    return isOutside ? undefined : range;
  });

  protected readonly summary = computed(() => {
    const range = this.tapped();
    if (!range) return '';
    const pattern = this.mode() === 'month' ? 'MM/YYYY' : 'DD/MM/YYYY';
    // The set drops a repeated text, so a single day or month is written once and not as a range.
    return [...new Set([range.from.format(pattern), range.to.format(pattern)])].join(' – ');
  });

  /**
   * `begun` has to be cleared, or `tapped` would go on giving the first day instead of this range.
   */
  protected choose(range: DateRange): void {
    this.begun.set(undefined);
    this.value.set(range);
  }
}
