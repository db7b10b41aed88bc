import { computed, signal } from '@angular/core';
import type { ManualSpace, SpaceGroup } from '@/interfaces/manuals/manual-space';
import type { SpacePhotoEntry } from './photo-entries';

/** A space of the manual that is being written. The wizard and its dialogs hold the same object. */
export class SpaceEntry {
  readonly id: number;
  readonly spaceName: string;
  /** Unknown until they have been read. */
  readonly groups = signal<readonly SpaceGroup[] | undefined>(undefined);
  /** Its tasks, in their order. */
  readonly photos = signal<readonly SpacePhotoEntry[]>([]);
  /** False for a stored space until they have been read. */
  readonly hasTasksRead = signal(true);

  /** Its tasks and their detail photos. */
  readonly entries = computed(() => this.photos().flatMap((task) => [task, ...task.details()]));
  /** Something was written on them that the server lacks. */
  readonly isUnsent = computed(() => this.entries().some((entry) => entry.isUnsent()));
  /** The failed uploads among them. */
  readonly errors = computed(() => this.entries().filter((entry) => entry.needsAttention()).length);

  constructor({ id, spaceName }: ManualSpace) {
    this.id = id;
    this.spaceName = spaceName;
  }

  appliesTo(groupId: number): boolean {
    return !!this.groups()?.some(({ id }) => id === groupId);
  }
}
