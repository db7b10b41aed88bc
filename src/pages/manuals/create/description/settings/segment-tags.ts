import { computed, inject, signal } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import type { Manual } from '@/interfaces/manuals/manual';
import { chosenSegments } from '@/interfaces/segments/segment-selection';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { SessionService } from '@/providers/session/session.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { EditedManual } from '../../edited-manual';

/**
 * The segments with which the manual is tagged. They are sent at once, or as soon as the manual exists; that the switch
 * is off counts from the manual's next save on.
 */
export class SegmentTags {
  private readonly navigation = inject(NavigationService);
  private readonly segments = inject(SegmentationService);
  private readonly session = inject(SessionService);
  private isSwitchedOff = false;

  readonly activateSegmentation = signal(false);
  readonly segmentationList = signal<readonly number[]>([]);
  private readonly record = new EditedRecord(this.segmentationList);
  readonly blocked = computed(() => this.session.user()?.roleParent !== RolesEnum.ADM);

  constructor(private readonly manual: EditedManual) {}

  fill({ id, segmentation }: Manual): void {
    this.activateSegmentation.set(segmentation);
    this.loadSegmentationManual(id).catch(() => undefined);
  }

  changeToggleSegmentation(isOn: boolean): void {
    this.activateSegmentation.set(isOn);
    this.isSwitchedOff = !isOn;
    if (isOn) void this.openModalSegmentation();
  }

  async openModalSegmentation(): Promise<void> {
    const before = this.segmentationList();
    const result = await this.navigation.openDialog('DefineSegmentationModal', {
      segmentationSelected: before,
      readonly: this.blocked(),
    });
    if (!result?.segmentations) return;
    this.segmentationList.set(chosenSegments(result.segmentations));
    await this.saveSegmentationManual(before);
  }

  /** After the save that has created the manual. */
  async sendKept(): Promise<void> {
    if (this.segmentationList().length && !this.isSwitchedOff) await this.saveSegmentationManual([]);
  }

  /** With each save of the manual. It asks for the tags, which may not have been read. */
  async removeSwitchedOff(manualId: number): Promise<void> {
    if (!this.isSwitchedOff) return;
    const tags = await this.segments.listSegmentationManual(manualId);
    if (tags.length) await this.segments.deleteSegmentationManual(manualId, tags);
    this.show([]);
    this.isSwitchedOff = false;
  }

  private async loadSegmentationManual(manualId: number): Promise<void> {
    this.show(await this.segments.listSegmentationManual(manualId));
  }

  private show(stored: readonly number[]): void {
    this.segmentationList.set(stored);
    this.record.add(this.segmentationList);
  }

  /**
   * Tags of a colleague stay. New ones come first, so that a manual never loses all. A failure shows only in the list,
   * which is then the server's, or where that cannot be read the one from `before`.
   */
  private async saveSegmentationManual(before: readonly number[]): Promise<void> {
    const manualId = this.manual.manualId();
    if (manualId === null) return;
    try {
      const stored = await this.segments.listSegmentationManual(manualId);
      this.record.follow([this.segmentationList, stored]);
      const chosen = this.segmentationList();
      const removed = stored.filter((id) => !chosen.includes(id));
      await this.segments.saveSegmentationManual(manualId, chosen);
      if (removed.length) await this.segments.deleteSegmentationManual(manualId, removed);
      this.show(chosen);
    } catch {
      await this.loadSegmentationManual(manualId).catch(() => this.segmentationList.set(before));
    }
  }
}
