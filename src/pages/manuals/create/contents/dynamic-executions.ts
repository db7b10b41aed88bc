import { inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { DynamicSpace } from '@/interfaces/manuals/dynamic-space';
import type { Manual } from '@/interfaces/manuals/manual';
import type { SpaceGroup } from '@/interfaces/manuals/manual-space';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { EditedManual } from '../edited-manual';

/** Named sets of the manual's spaces, of which each store sets up one. */
export class DynamicExecutions {
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly executions = signal<readonly DynamicSpace[]>([]);

  readonly dynamicSpaces = this.executions.asReadonly();

  constructor(
    private readonly manual: EditedManual,
    private readonly spacesManual: () => readonly SpaceEntry[],
  ) {}

  fill({ dynamicSpace }: Manual): void {
    this.executions.set(dynamicSpace);
  }

  /** Those that were known stay where they cannot be read. */
  async load(): Promise<void> {
    const stored = await this.manuals.getManual(this.manual.storedId).catch(() => undefined);
    if (stored) this.fill(recordOf(stored));
  }

  /** A space belongs to one at most. */
  executionOf(space: SpaceEntry): DynamicSpace | undefined {
    return this.executions().find(({ spaces }) => spaces.some(({ id }) => id === space.id));
  }

  /** The group's stores would find a single space of all executions, and have nothing to choose. */
  hasInvalidDynamicExecution({ id }: SpaceGroup): boolean {
    return this.members().filter((space) => space.appliesTo(id)).length === 1;
  }

  showAlertInvalidDynamicExecution({ groupName }: SpaceGroup): void {
    const text = escapeMarkup(groupName) + this.translate.instant('common.invalid_dynamic_execution_message');
    this.notice.showFeedback(this.translate.instant('common.attention'), text, 'warning');
  }

  async addDynamicSpace(): Promise<void> {
    const choice = await this.ask({ spaceName: '', spaces: [] });
    if (!choice) return;
    await this.change(async (manualId) => {
      const added = recordOf(await this.manuals.addDynamicSpace(manualId, choice.name, choice.spaceIds));
      this.executions.update((all) => [...all, added]);
    });
  }

  async editDynamicSpace(execution: DynamicSpace): Promise<void> {
    const name = signal(execution.spaceName);
    const spaceIds = signal(idsOf(execution));
    const record = new EditedRecord(name, spaceIds);
    const choice = await this.ask(execution);
    if (!choice) return;
    name.set(choice.name);
    spaceIds.set(choice.spaceIds);
    await this.change(async (manualId) => {
      if (choice.delete) {
        await this.manuals.deleteDynamicSpace(execution.id);
        this.executions.update((all) => all.filter((one) => one !== execution));
      } else {
        const { dynamicSpace } = recordOf(await this.manuals.getManual(manualId));
        const stored = dynamicSpace.find(({ id }) => id === execution.id) ?? execution;
        record.follow([name, stored.spaceName]);
        record.follow([spaceIds, idsOf(stored)]);
        const changed = recordOf(await this.manuals.updateDynamicSpace(execution.id, name(), spaceIds()));
        this.executions.update((all) => all.map((one) => (one === execution ? changed : one)));
      }
    });
  }

  /** With a space the server deletes an execution that is left with a single one. */
  spaceRemoved(space: SpaceEntry, deletedId?: number | ''): void {
    this.executions.update((all) =>
      all
        .filter(({ id }) => id !== deletedId)
        .map((one) => ({ ...one, spaces: one.spaces.filter(({ id }) => id !== space.id) })),
    );
  }

  /** What the server has shows after a failure: the change may be stored, and only its answer lost. */
  private async change(work: (manualId: number) => Promise<void>): Promise<void> {
    await this.manual.change(async (manualId) => {
      try {
        await work(manualId);
      } catch (error) {
        await this.load();
        throw error;
      }
    });
  }

  private members(): readonly SpaceEntry[] {
    return this.spacesManual().filter((space) => this.executionOf(space));
  }

  private async ask({ spaceName, spaces }: Omit<DynamicSpace, 'id'>) {
    const result = await this.navigation.openDialog('DynamicSpacesFilterModal', {
      items: this.spacesManual(),
      filterItems: spaces.map(({ id }) => id),
      disabledItems: this.members().map(({ id }) => id),
      dynamicSpaceName: spaceName,
    });
    const spaceIds = result?.items?.map(({ id }) => Number(id)) ?? [];
    return result && { name: result.dynamicSpaceName ?? '', spaceIds, delete: result.delete };
  }
}

function idsOf({ spaces }: DynamicSpace): readonly number[] {
  return spaces.map(({ id }) => id);
}
