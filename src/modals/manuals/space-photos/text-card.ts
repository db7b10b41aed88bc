import { afterNextRender, Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DrawingService } from '@/util/photos/drawing/drawing.service';

export interface CardContent {
  /** The card as a JPEG data URL. */
  readonly drawing: string;
  readonly summaryText: string;
  readonly metadata: string;
}

/** The same on every screen, so that a card which is only opened and closed is stored as it was. */
const SIZE = { width: 320, height: 240 };
const EXPORT_SIZE = { width: 960, height: 720 };

const LOOK = {
  backgroundColor: '#66ccff',
  fontColor: '#1e2834',
  fontFamily: 'Open Sans',
  fontSize: 18,
  fontWeight: 'bold',
};
/** Wide enough for a sentence, which grows downwards. */
const NEW_LAYOUT = JSON.stringify({ left: 30, top: 90, width: 260 });

/** The card of a task without a photo, on which its text is typed and arranged. */
@Component({
  selector: 'pm-text-card',
  imports: [TranslatePipe],
  template: `
    <div data-repeats><canvas #canvas></canvas></div>
    <button type="button" class="pm-button quiet small" (click)="editText()">
      {{ 'common.edit_text' | translate }}
    </button>
  `,
  styleUrl: './text-card.scss',
})
export class TextCard {
  readonly summaryText = input<string | null>();
  readonly metadata = input<string | null>();

  private readonly drawing = inject(DrawingService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly placeholder: string = inject(TranslateService).instant('common.insert_your_text_here');
  private readonly lifetime = new Lifetime();
  private isDrawn = false;
  /** How a stored card was opened. */
  private opened?: string;

  constructor() {
    afterNextRender(async () => {
      // The library keeps the widths that it has measured, those of a stand-in font too.
      await document.fonts.load(`${LOOK.fontWeight} 1em "${LOOK.fontFamily}"`).catch(console.debug);
      if (!this.lifetime.hasEnded) this.draw();
    });
  }

  /** Nothing while the card is not drawn yet, and of a stored one that was only looked at. */
  read(): CardContent | undefined {
    if (!this.isDrawn) return undefined;
    this.drawing.activeMove();
    this.drawing.bringTextInside();
    const metadata = this.write();
    if (metadata === this.opened) return undefined;
    const text = this.drawing.textboxContent;
    const isWritten = text !== this.placeholder;
    // The stores would take the invitation to write for their task.
    if (!isWritten) this.drawing.removeMarks();
    return { drawing: this.drawing.getAsImage(), summaryText: isWritten ? text : '', metadata };
  }

  protected editText(): void {
    if (this.isDrawn) this.drawing.editText();
  }

  private draw(): void {
    const { drawing, host } = this;
    this.lifetime.hold(() => drawing.create(this.canvas().nativeElement, SIZE, { exportSize: EXPORT_SIZE }));
    drawing.setBackgroundColor(LOOK.backgroundColor);
    drawing.addText(this.summaryText() || this.placeholder, {
      ...LOOK,
      metadata: this.metadata() || NEW_LAYOUT,
    });
    // On a part of the invitation, such as a double-clicked word, typing would leave the rest of it.
    drawing.canvas.on('text:selection:changed', ({ target }) => {
      if (target.text === this.placeholder && target.getSelectedText() !== target.text) target.selectAll();
    });
    drawing.canvas.on('text:changed', () => drawing.bringTextInside());
    // The card is hidden, and so without a size, whenever a drawing dialog above it has the service.
    this.lifetime.observeSize(host, (room) => drawing.resize(room));
    this.isDrawn = true;
    if (this.summaryText() || this.metadata()) this.opened = this.write();
  }

  /** The text with its layout. */
  private write(): string {
    return JSON.stringify(this.drawing.getTextBoxToObject());
  }
}
