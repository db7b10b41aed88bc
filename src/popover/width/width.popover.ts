/*
 * Shows one button for each brush width that `DrawingService` offers, with a bar previewing it in
 * the current brush colour. A tap stores the width in that service, which keeps the choice, and
 * closes the dialog without a result.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DrawingService } from '@/util/photos/drawing/drawing.service';

/** The widths of the drawing dialog's brush. */
@Component({
  selector: 'popover-width',
  imports: [TranslatePipe],
  template: `
    <h2 class="pm-unseen">{{ 'drawing.width' | translate }}</h2>
    @for (width of drawing.brushWidths; track width.value) {
      <button
        type="button"
        class="pm-icon-button"
        [attr.aria-label]="width.value + ' px'"
        [attr.aria-pressed]="width.value === drawing.brushWidth()"
        (click)="setWidth(width.value)"
      >
        <span [style.width]="width.size" [style.background]="drawing.brushColor()"></span>
      </button>
    }
  `,
  styleUrl: '../brush-choice.scss',
  host: { style: '--columns: 4' },
})
export class WidthPopover {
  readonly dialog = inject(DialogRef);
  protected readonly drawing = inject(DrawingService);

  /**
   * Takes `width.value`, the number that `brushWidth()` is compared with; `width.size` serves just
   * to draw the preview.
   */
  protected setWidth(value: number): void {
    this.drawing.changeBrushWidth(value);
    void this.dialog.close();
  }
}
