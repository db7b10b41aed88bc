import { Injectable, signal } from '@angular/core';
import {
  type BaseBrush,
  type Canvas,
  type FabricObject,
  PatternBrush,
  PencilBrush,
  SprayBrush,
  Textbox,
} from 'fabric';
import type { Stop } from '@/util/lifetime/lifetime';
import { loadPicture, type Size } from '../picture';
import { anchorOf, overlap, textPlace } from './drawing-geometry';
import { DrawingSurface } from './drawing-surface';
import { arrow, circle, nextColoring, pastedPicture, square, textBox, type TextLook } from './marks';
import { readTextLayout } from './text-layout';
import { TileBrush, TILES } from './tile-brush';

export type BrushType = 'Pencil' | 'Spray' | 'texture' | keyof typeof TILES;

export interface TextOptions extends Partial<TextLook> {
  /** An earlier `getTextBoxToObject` as JSON text: the box stands as it did then. */
  readonly metadata?: string | null;
}

const SIGNATURE_WIDTH = 3;

/**
 * Draws on the surface that was created last and has not ended: a text card's is the current one again when the
 * drawing dialog above it has closed. The brush's colour and width carry over from one drawing to the next.
 * Whoever imports this loads the drawing library.
 */
@Injectable({ providedIn: 'root' })
export class DrawingService {
  private surfaces: readonly DrawingSurface[] = [];
  private readonly color = signal('#000000');
  private readonly width = signal(5);

  readonly brushColor = this.color.asReadonly();
  readonly brushWidth = this.width.asReadonly();

  // prettier-ignore
  readonly brushColors: readonly string[] = [
    '#66ccff', '#ecf0f1', '#95a5a6', '#bdc3c7', '#7f8c8d', '#000000', '#f1a9a0', '#d2527f', '#f1c40f',
    '#f39c12', '#e67e22', '#d35400', '#e74c3c', '#c0392b', '#6d4C41', '#3e2723', '#1abc9c', '#16a085',
    '#2ecc71', '#27ae60', '#3498db', '#2980b9', '#34495e', '#2c3e50', '#9b59b6', '#8e44ad',
  ];

  /** Each with the size of the dot that stands for it. */
  readonly brushWidths = [
    { value: 3, size: '10px' },
    { value: 5, size: '20px' },
    { value: 10, size: '25px' },
    { value: 15, size: '30px' },
  ] as const;

  readonly brushTypes = [
    { value: 'Pencil', label: 'Pincel' },
    { value: 'Spray', label: 'Spray' },
  ] as const;

  get canvas(): Canvas {
    return this.surface.canvas;
  }

  /** The present text of the box that was added last. */
  get textboxContent(): string {
    return this.surface.textbox?.text ?? '';
  }

  private get surface(): DrawingSurface {
    const surface = this.surfaces.at(-1);
    if (!surface) throw new Error('There is no surface to draw on');
    return surface;
  }

  /** Begins a surface with free drawing on, and returns its end: `lifetime.hold(() => drawing.create(…))`. */
  create(element: HTMLCanvasElement, size: Size, { signatureMode = false, exportSize = size } = {}): Stop {
    const surface = new DrawingSurface(element, size, exportSize);
    this.surfaces = [...this.surfaces, surface];
    if (signatureMode) this.width.set(SIGNATURE_WIDTH);
    this.changeBrushType('Pencil');
    this.enableDrawing();
    return () => {
      this.surfaces = this.surfaces.filter((other) => other !== surface);
      void surface.canvas.dispose();
    };
  }

  /** Follows a change of the room on the screen; the marks and the export stay as they are. */
  resize(room: Size): void {
    this.surface.showIn(room);
  }

  /** The export has the picture's own size unless `area` gives another. False when the picture did not load. */
  addBackgroundImage(imageSrc: string, area: Partial<Size> = {}): Promise<boolean> {
    return this.withPicture(imageSrc, (surface, picture) =>
      surface.fit(picture, {
        width: Math.round(area.width || picture.naturalWidth),
        height: Math.round(area.height || picture.naturalHeight),
      }),
    );
  }

  setBackgroundColor(color: string): void {
    this.canvas.backgroundColor = color;
    this.refresh();
  }

  changeBrushColor(color: string): void {
    this.color.set(color);
    this.dipBrushes();
  }

  changeBrushWidth(width: number): void {
    this.width.set(width);
    this.dipBrushes();
  }

  changeBrushType(type: BrushType): void {
    const brushes: Record<BrushType, () => BaseBrush> = {
      Pencil: () => new PencilBrush(this.canvas),
      Spray: () => new SprayBrush(this.canvas),
      hline: () => this.getHLinePatternBrush(),
      vline: () => this.getVLinePatternBrush(),
      square: () => this.getSquarePatternBrush(),
      diamond: () => this.getDiamondPatternBrush(),
      texture: () => this.getTexturePatternBrush(),
    };
    this.canvas.freeDrawingBrush = brushes[type]();
    this.dipBrushes();
  }

  getHLinePatternBrush(): PatternBrush {
    return new TileBrush(this.canvas, TILES.hline);
  }

  getVLinePatternBrush(): PatternBrush {
    return new TileBrush(this.canvas, TILES.vline);
  }

  getSquarePatternBrush(): PatternBrush {
    return new TileBrush(this.canvas, TILES.square);
  }

  getDiamondPatternBrush(): PatternBrush {
    return new TileBrush(this.canvas, TILES.diamond);
  }

  getTexturePatternBrush(): PatternBrush {
    const brush = new PatternBrush(this.canvas);
    brush.source = Object.assign(new Image(), { src: 'assets/imgs/texture.svg' });
    return brush;
  }

  enableDrawing(): void {
    this.deselect();
    this.canvas.isDrawingMode = true;
  }

  disableDrawing(): void {
    this.canvas.isDrawingMode = false;
  }

  /** Lets the user pick and move everything but strokes. */
  activeMove(): void {
    this.deselect();
    this.disableDrawing();
  }

  /** The user edits the text in place. */
  addText(text: string, { metadata, ...wishes }: TextOptions = {}): void {
    const look: TextLook = {
      backgroundColor: 'white',
      fontColor: this.color(),
      fontFamily: 'Helvetica',
      fontSize: 22,
      fontWeight: 'normal',
      ...wishes,
    };
    const place = textPlace(this.surface.area, this.surface.size, look.fontSize);
    this.surface.placeText(textBox(place, text, look), readTextLayout(metadata));
  }

  /** Begins typing in the box that was added last. */
  editText(): void {
    const { textbox } = this.surface;
    if (!textbox) return;
    this.canvas.setActiveObject(textbox);
    textbox.enterEditing();
  }

  /** Moves and shrinks that box as far as the surface's edge would cut it. */
  bringTextInside(): void {
    const { textbox } = this.surface;
    if (textbox) this.surface.bringInside(textbox);
  }

  /** The box that was added last, as the library writes it down. */
  getTextBoxToObject(): object {
    return this.surface.textbox?.toObject() ?? {};
  }

  /** Gives the selected text its next colouring. */
  toggleTextBakground(): void {
    this.disableDrawing();
    const selected = this.canvas.getActiveObject();
    if (!(selected instanceof Textbox)) return;
    selected.set(nextColoring(selected.backgroundColor));
    this.refresh();
  }

  addSquare(): void {
    this.surface.place(square(anchorOf(this.surface.area), this.color()));
  }

  addCircle(): void {
    this.surface.place(circle(anchorOf(this.surface.area), this.color()));
  }

  addArrow(): void {
    this.surface.place(arrow(anchorOf(this.surface.area), this.color()));
  }

  /** False when the picture did not load. */
  addImage(imageSrc: string): Promise<boolean> {
    return this.withPicture(imageSrc, (surface, picture) =>
      surface.place(pastedPicture(anchorOf(surface.area), picture)),
    );
  }

  /** The surface takes strokes beside its picture too, where nothing of them is seen. */
  isOnPicture(mark: FabricObject): boolean {
    return overlap(mark.getBoundingRect(), this.surface.area);
  }

  /** Removes the newest mark; the background is none. */
  undo(): void {
    this.canvas.remove(...this.canvas.getObjects().slice(-1));
    this.refresh();
  }

  removeMarks(): void {
    this.canvas.remove(...this.canvas.getObjects());
    this.refresh();
  }

  /** Empties the surface, its background too. */
  reset(): void {
    this.canvas.clear();
  }

  refresh(): void {
    this.canvas.requestRenderAll();
  }

  /** A JPEG data URL. A camera's photo keeps the screen still for a moment: see `NoticeService.whileBusy`. */
  getAsImage(): string {
    return this.surface.export();
  }

  /** The screen's insets at the top and at the bottom together, in pixels. */
  getSafeArea(): number {
    const style = getComputedStyle(document.documentElement);
    const inset = (name: string) => parseFloat(style.getPropertyValue(name)) || 0;
    return inset('--ion-safe-area-top') + inset('--ion-safe-area-bottom');
  }

  /** Ends the editing of a text too, with which a phone's keyboard goes. */
  private deselect(): void {
    this.canvas.discardActiveObject();
    this.refresh();
  }

  private dipBrushes(): void {
    for (const { canvas } of this.surfaces) {
      Object.assign(canvas.freeDrawingBrush!, { color: this.color(), width: this.width() });
    }
  }

  /** The picture goes to the surface that asked for it, whichever is the current one when it has loaded. */
  private async withPicture(
    address: string,
    use: (surface: DrawingSurface, picture: HTMLImageElement) => void,
  ): Promise<boolean> {
    const { surface } = this;
    const picture = await loadPicture(address).catch(() => undefined);
    if (!picture || !this.surfaces.includes(surface)) return false;
    use(surface, picture);
    return true;
  }
}
