import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { EntryTileComponent } from '@/components/manuals/entry-tile/entry-tile.component';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import type { DetailPhotoEntry, SpacePhotoEntry } from '@/util/manuals/photo-entries';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { withLineBreaks } from '@/util/markup/line-breaks';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { type StoredTask, TaskEditor } from './task-editor';
import { type CardContent, TextCard } from './text-card';

/** Only a text card that was written on gives more than the spaces. */
export interface SpacePhotosResult extends Partial<CardContent> {
  readonly spacesManual: readonly SpaceEntry[];
  /** The instructions of a new card; those of an existing task are in its entry. */
  readonly orientation?: string;
}

/**
 * One task with its instructions and detail photos. Photos are saved at once; instructions and the text card by the
 * opener, which passes `backdropDismiss: false`. It closes without a result when the task is deleted or given up.
 */
@Component({
  selector: 'modal-space-photos',
  imports: [
    DialogFrame,
    EntryTileComponent,
    IonIcon,
    PhotoGridComponent,
    PhotoTileComponent,
    TextCard,
    TranslatePipe,
  ],
  providers: [TaskEditor],
  templateUrl: './space-photos.modal.html',
  styleUrl: './space-photos.modal.scss',
})
export class SpacePhotosModal {
  readonly manualId = input.required<number>();
  readonly spaces = input.required<readonly SpaceEntry[]>();
  readonly indexSpace = input.required<number>();
  /** A new text card has neither. */
  readonly indexPhoto = input<number>();
  readonly photo = input<SpacePhotoEntry>();
  /** The task is only shown. */
  readonly active = input(false);
  readonly isTextResource = input(false);

  readonly dialog = inject<DialogRef<SpacePhotosResult>>(DialogRef);
  protected readonly editor = inject(TaskEditor);
  private readonly viewer = inject(PhotoswipeService);
  private readonly card = viewChild<TextCard>('card');
  private readonly editing = new Action();

  private readonly orientation = signal('');
  private readonly chosenDetail = signal<DetailPhotoEntry | null>(null);

  /** A card that is only shown is its stored picture. */
  protected readonly editsCard = computed(() => this.isTextResource() && !this.active());
  /** The task whose photos can be changed. */
  protected readonly task = computed((): StoredTask | undefined => {
    const entry = this.photo();
    const id = entry?.id();
    if (!entry || !id || this.active()) return undefined;
    return { manualId: this.manualId(), space: this.spaces()[this.indexSpace()], id, entry };
  });
  /** The one that is shown in place of the task, for as long as the task has it. */
  protected readonly detail = computed(() =>
    this.photo()
      ?.details()
      .find((one) => one === this.chosenDetail()),
  );
  private readonly shown = computed(() => this.detail() ?? this.photo());
  protected readonly photoBg = computed(() => this.shown()?.url() ?? '');
  private readonly shownOrientation = computed(() => this.shown()?.orientation ?? this.orientation);
  protected readonly instructions = computed(() => withLineBreaks(this.shownOrientation()()));

  constructor() {
    onBackButton(() => this.closeModal());
  }

  protected writeInstructions(text: string): void {
    this.shownOrientation().set(text);
  }

  protected selectMainPhoto(): void {
    this.chosenDetail.set(null);
  }

  protected selectPhoto(detail: DetailPhotoEntry): void {
    const task = this.task();
    if (task && detail.error()) void this.editor.photoErrorOptions(task, detail);
    else this.chosenDetail.set(detail);
  }

  protected openImage(): void {
    void this.viewer.openImage([{ src: this.photoBg() }]);
  }

  protected change(task: StoredTask): void {
    const detail = this.detail();
    void this.editing.run(() =>
      detail ? this.editor.changeDetailOptions(task, detail) : this.editor.changeMainPhoto(task),
    );
  }

  protected draw(task: StoredTask): void {
    const detail = this.detail();
    void this.editing.run(() =>
      detail ? this.editor.editDetailSpace(task, detail) : this.editor.editMainPhoto(task),
    );
  }

  protected remove(task: StoredTask): void {
    const detail = this.detail();
    void this.editing.run(async () => {
      if (detail) await this.editor.deletePhotoDetail(task, detail);
      else if (await this.editor.deleteMainPhoto(task)) await this.dialog.close();
    });
  }

  protected cancel(): void {
    void this.dialog.close();
  }

  protected closeModal(): void {
    const card = this.card()?.read();
    const spacesManual = this.spaces();
    if (card) void this.dialog.close({ spacesManual, ...card, orientation: this.orientation() });
    else if (this.photo()) void this.dialog.close({ spacesManual });
    else this.cancel();
  }
}
