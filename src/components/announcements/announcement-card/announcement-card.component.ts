/*
 * Prepares one announcement for its template: fixed descriptions of three rings and the
 * publication day as text. The class keeps no state and has no outputs, so what it shows follows
 * from the two inputs that the host must bind.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DonutGraphCardComponent } from '@/components/dashboard/donut-graph-card/donut-graph-card.component';
import { TaskCardComponent } from '@/components/task-card/task-card.component';
import { CalendarBlackIcon } from '@/icons/icons/calendar-black.icon';
import { TimeCircleIcon } from '@/icons/icons/time-circle.icon';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import { dayjs } from '@/util/dates/dates';

const RINGS = [
  { share: 'notOpenPercentage', title: 'announcement.not_open', color: 'red', hint: 'Não Aberto' },
  { share: 'openPercentage', title: 'common.open_plural', color: 'yellow', hint: 'Abertos' },
  { share: 'readPercentage', title: 'announcement.read_on_time', color: 'green', hint: 'Lido no Prazo' },
] as const;

/** One announcement in short; on the desktop with how fast and by how many it is being read. */
@Component({
  selector: 'pm-announcement-card',
  imports: [CalendarBlackIcon, DonutGraphCardComponent, TaskCardComponent, TimeCircleIcon, TranslatePipe],
  templateUrl: './announcement-card.component.html',
  styleUrl: './announcement-card.component.scss',
})
export class AnnouncementCardComponent {
  readonly announcement = input.required<AnnouncementCardData>();
  /**
   * Both values are non-empty strings and so truthy; this has to be compared with 'web', not
   * tested like the boolean `isWeb` of other components.
   */
  readonly isWeb = input.required<'web' | 'mobile'>();

  /**
   * A template reaches members of its class, not constants of the module.
   */
  protected readonly rings = RINGS;
  /**
   * Worked out again when the announcement is replaced; 5 March 2024 gives "05 Mar 2024" under an
   * English locale.
   */
  protected readonly formatPublicatedAt = computed(() =>
    dayjs(this.announcement().publicatedAt).format('DD MMM YYYY'),
  );
}
