import { Component, ElementRef, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The grip at the top of a sheet, the dialog, `main` or `footer` around it. The sheet follows the pointer; once let go
 * it takes its own height again, and whoever placed the grip enlarges, shrinks or closes it.
 */
@Component({
  selector: 'pm-pull-up',
  imports: [TranslatePipe],
  template: `
    <button
      type="button"
      [attr.aria-label]="'common.resize' | translate"
      [attr.aria-expanded]="maximized()"
      (pointerdown)="start($event)"
      (pointermove)="move($event)"
      (lostpointercapture)="end()"
      (click)="press()"
      (keydown.arrowUp)="isMaximized.emit(true)"
      (keydown.arrowDown)="isMaximized.emit(false)"
    ></button>
  `,
  styleUrl: './pull-up.component.scss',
})
export class PullUpComponent {
  /** Whether the sheet is enlarged. With it the grip also answers to a mere press. */
  readonly maximized = input<boolean>();
  /** The height that the sheet has just got, such as "320px". */
  readonly updateSize = output<string>();
  /** Whether the sheet was let go taller than it was before. */
  readonly isMaximized = output<boolean>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private initialHeight = 0;
  private wasDragged = false;

  protected start({ target, pointerId }: PointerEvent): void {
    (target as Element).setPointerCapture(pointerId);
    this.initialHeight = this.sheet.clientHeight;
    this.wasDragged = false;
  }

  protected move({ target, pointerId, clientY }: PointerEvent): void {
    if (!(target as Element).hasPointerCapture(pointerId)) return;
    const height = `${window.innerHeight - clientY}px`;
    this.sheet.style.height = height;
    this.updateSize.emit(height);
  }

  protected end(): void {
    const { clientHeight, style } = this.sheet;
    if (clientHeight === this.initialHeight) return;
    this.wasDragged = true;
    this.isMaximized.emit(clientHeight > this.initialHeight);
    style.height = '';
  }

  protected press(): void {
    const isMaximized = this.maximized();
    if (isMaximized !== undefined && !this.wasDragged) this.isMaximized.emit(!isMaximized);
    this.wasDragged = false;
  }

  private get sheet(): HTMLElement {
    return this.host.closest<HTMLElement>('pm-dialog, main, footer, body') ?? document.body;
  }
}
