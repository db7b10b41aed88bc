import { computed, inject, type Signal, signal } from '@angular/core';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreSpace } from '@/interfaces/manuals/manual-store-space';
import { ALL_SPACE_STATUSES, type SpaceStatusCode } from '@/interfaces/manuals/status-codes';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { toggled } from '@/util/filters/toggled';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { AlternativeChoice } from '@/util/manuals/execution/alternative-choice';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

/** A dynamic execution of which the store has still to choose an alternative. */
export function awaitsChoice({ dynamicExecution, spaceSelected }: ManualStoreSpace): boolean {
  return dynamicExecution && !spaceSelected;
}

/** The spaces that the detail page lists, their filter, and the way into one. A field of that page. */
export class StoreSpaces {
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();

  private readonly alternative = new AlternativeChoice();
  /** Those of the last request. */
  private listStatusFilter = ALL_SPACE_STATUSES;

  readonly reading = new LatestLoad(() => this.getSpacesByStatus());
  /** Unknown until they have been read once. */
  readonly spaces = this.reading.value;
  /** The tiles that are pressed, in the order of their choice. */
  readonly selectedStatusFilter = signal<readonly SpaceStatusCode[]>([]);
  /** The id of the space that was opened last. */
  readonly spaceSelected = signal<number | null>(null);
  /** The store has tried to send or to leave, and is shown what is still to do. */
  readonly highlightPending = signal(false);
  /** The open tasks of the listed spaces; a choice that is still to make counts as one. */
  readonly remainsToBeDone = computed(() =>
    (this.spaces() ?? []).reduce(
      (sum, space) => sum + (awaitsChoice(space) ? 1 : Number(space.remainingItems) || 0),
      0,
    ),
  );

  constructor(
    private readonly manual: Signal<Manual>,
    private readonly storeId: Signal<number>,
  ) {}

  /** Those that the pressed tiles name; without any, all. */
  async getSpaces(): Promise<void> {
    const chosen = this.selectedStatusFilter();
    this.listStatusFilter = chosen.length ? chosen : ALL_SPACE_STATUSES;
    await this.notice.whileLoading(() => this.reading.reload());
  }

  filterStoresByStatus(status: SpaceStatusCode): Promise<void> {
    this.selectedStatusFilter.update((chosen) => toggled(chosen, status));
    return this.getSpaces();
  }

  /** Marks what is still to do. A pressed tile could hide it, and keep it out of the count. */
  async showPending(): Promise<void> {
    this.highlightPending.set(true);
    if (!this.selectedStatusFilter().length) return;
    this.selectedStatusFilter.set([]);
    await this.getSpaces();
  }

  async goToSpace(listed: ManualStoreSpace): Promise<void> {
    this.spaceSelected.set(listed.id);
    this.highlightPending.set(false);
    const space = awaitsChoice(listed) ? await this.chooseAlternative(listed) : listed;
    if (!space || this.lifetime.hasEnded) return;
    await this.navigation.push('ManualsStoresViewSpacePage', {
      manual: this.manual(),
      space,
      status: this.listStatusFilter,
      dynamicExecutionPreview: null,
    });
  }

  /** The entry with the choice that the server has taken; nothing without one. */
  private async chooseAlternative(entry: ManualStoreSpace): Promise<ManualStoreSpace | undefined> {
    const choice = await this.navigation.openDialog('DynamicExecutionModal', {
      manual: this.manual(),
      space: entry,
      status: this.listStatusFilter,
      navigate: true,
    });
    if (!choice) return undefined;
    const { spaceSelected } = choice;
    const work = { manual: this.manual(), storeId: this.storeId() };
    let chosen: ManualStoreSpace | undefined;
    await this.alternative.send(work, entry, spaceSelected, ({ spaceName, remainingItems }) => {
      chosen = { ...entry, spaceSelected, spaceSelectedName: spaceName, remainingItems };
      // The list has been read anew if the store has looked at an alternative meanwhile.
      this.reading.update((spaces) =>
        spaces.map((one) => (awaitsChoice(one) && one.id === entry.id ? chosen! : one)),
      );
    });
    return chosen;
  }

  private async getSpacesByStatus(): Promise<readonly ManualStoreSpace[]> {
    const { data, dynamicSpaces } = await this.manuals.getSpaces(
      this.manual().id,
      this.storeId(),
      this.listStatusFilter,
    );
    return [...(data ?? []), ...(dynamicSpaces ?? [])].sort((one, other) => one.order - other.order);
  }
}
