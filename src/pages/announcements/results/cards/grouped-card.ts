import { computed, Directive, input, output, type Signal, signal } from '@angular/core';
import type { ShownProfile } from '@/components/info-profile/info-profile.component';
import type { AnnouncementStoreStatus } from '@/interfaces/announcements/announcement';
import type { ReadingFigures } from './card-data';

/** The stores of one group or person, added up: a row of the table on the desktop, a card on a phone. */
@Directive({ host: { '[class.pm-card]': 'isWeb() === "mobile"', '(click)': 'selectedCard($event)' } })
export abstract class GroupedCard {
  readonly isWeb = input.required<'web' | 'mobile'>();
  /** With the state whose count was pressed, if one was. */
  readonly onClick = output<AnnouncementStoreStatus | undefined>();

  protected abstract readonly figures: Signal<ReadingFigures>;
  protected abstract readonly name: Signal<string>;
  /** Shown in place of the name. */
  protected readonly profile: Signal<ShownProfile | null> = signal(null);

  protected readonly counts = computed(() => {
    const { notReadCount, openCount, readCount } = this.figures();
    return [
      { status: 'NV', count: notReadCount, title: 'common.not_open', tone: 'danger' },
      { status: 'AB', count: openCount, title: 'common.open', tone: 'warning' },
      { status: 'LD', count: readCount, title: 'common.read_part', tone: 'success' },
    ] as const;
  });

  protected selectedCard(event: Event, status?: AnnouncementStoreStatus): void {
    event.stopPropagation();
    this.onClick.emit(status);
  }
}
