/*
 * Shows one button for each brush colour that `DrawingService` offers and marks the current one as
 * pressed. A tap hands the colour to that service and then closes the dialog. The choice is kept
 * in the service, not here, so `close` is given no result.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DrawingService } from '@/util/photos/drawing/drawing.service';

/** The colours of the drawing dialog's brush. */
@Component({
  selector: 'popover-colors',
  imports: [TranslatePipe],
  template: `
    <h2 class="pm-unseen">{{ 'drawing.color' | translate }}</h2>
    @for (color of drawing.brushColors; track color) {
      <button
        type="button"
        class="pm-icon-button"
        [attr.aria-label]="color"
        [attr.aria-pressed]="color === drawing.brushColor()"
        (click)="setColor(color)"
      >
        <span [style.background]="color"></span>
      </button>
    }
  `,
  styleUrl: '../brush-choice.scss',
  host: { style: '--columns: 7' },
})
export class ColorsPopover {
  readonly dialog = inject(DialogRef);
  protected readonly drawing = inject(DrawingService);

  protected setColor(color: string): void {
    this.drawing.changeBrushColor(color);
    // Not awaited: nothing here depends on the dialog having closed.
    void this.dialog.close();
  }
}
