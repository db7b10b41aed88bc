import { Component, computed, input, output } from '@angular/core';
import { CalendarBlackIcon } from '@/icons/icons/calendar-black.icon';
import { RightIcon } from '@/icons/icons/right.icon';
import type { ManualSummary } from '@/interfaces/manuals/manual-summary';
import { dayjs } from '@/util/dates/dates';
import type { Tone } from '@/theme/tone';
import { formatDay } from '@/util/dates/days';

const BADGE_TONES: Partial<Record<string, Tone>> = { green: 'success', red: 'danger' };

/** A manual in a line: cover, name and period. A list that has chosen it gives it the class `selected`. */
@Component({
  selector: 'pm-manual-info',
  imports: [CalendarBlackIcon, RightIcon],
  templateUrl: './manual-info.component.html',
  styleUrl: './manual-info.component.scss',
})
export class ManualInfoComponent<Summary extends ManualSummary = ManualSummary> {
  readonly manual = input.required<Summary>();
  /** The period ends with the manual, and not with the stores' deadline. */
  readonly isAdm = input(false);
  readonly clickable = input(false);
  readonly onClick = output<Summary>();

  /** A date that is missing or unreadable is left out. */
  protected readonly period = computed(() => {
    const { start, end, endstore } = this.manual();
    return [start, this.isAdm() ? end : endstore].map(formatPublicatedAt).filter(Boolean).join(' - ');
  });
  protected readonly badge = computed(() => {
    const { status } = this.manual();
    return status?.badgeColor ? { title: status.badgeTitle, tone: BADGE_TONES[status.badgeColor] } : null;
  });
}

function formatPublicatedAt(date: string | null): string {
  const day = dayjs(date ?? null);
  return day.isValid() ? formatDay(day) : '';
}
