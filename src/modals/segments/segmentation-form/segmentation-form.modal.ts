import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type Segment, SegmentTexts } from '@/util/segments/segment';
import { AlertService } from '@/util/alert/alert.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { FormSegmentComponent } from './form-segment.component';
import { SegmentationLevelComponent } from './segmentation-level.component';

type Result = SegmentTexts | { readonly type: 'delete'; readonly segment: Segment };

/** Takes the texts of a new segment or of a stored one. Sending them, or deleting the segment, is for the opener. */
@Component({
  selector: 'segmentation-form-modal',
  imports: [DialogFrame, FormSegmentComponent, PMIcon, SegmentationLevelComponent, TranslatePipe],
  templateUrl: './segmentation-form.modal.html',
})
export class SegmentationFormModal {
  /** The one to edit. It changes as the user types, and stays so however the dialog is left. */
  readonly segmentation = input<Segment>();
  /** With these a new one begins: its creation has failed before. */
  readonly refused = input<SegmentTexts>();
  /** The way from the top level down to it. */
  readonly hierarchy = input<readonly Segment[]>([]);
  readonly dialog = inject<DialogRef<Result>>(DialogRef);

  private readonly alerts = inject(AlertService);

  protected readonly texts = computed(() => this.segmentation() ?? this.refused() ?? new SegmentTexts());
  protected readonly title = computed(() =>
    this.segmentation() ? 'segmentation.edit_segmentation' : 'segmentation.create_segmentation',
  );
  protected readonly valuesValid = computed(() => !!this.texts().name() && !!this.texts().description());

  protected async delete(segment: Segment): Promise<void> {
    const answer = await this.alerts.showConfirmCancelModal({
      headerIcon: 'Iconly/Light/Delete - Big',
      title: 'TEM CERTEZA QUE DESEJA DELETAR A SEGMENTAÇÃO:',
      message: `"${escapeMarkup(segment.name())}"`,
      actionLabel: 'Deletar',
      actionIcon: 'Iconly/Light/20/Delete',
      actionClasses: 'red-button',
    });
    if (answer?.confirm) await this.dialog.close({ type: 'delete', segment });
  }
}
