import { Canvas, FabricImage, type FabricObject, Point, Rect, type Textbox } from 'fabric';
import type { Size } from '../picture';
import { broughtInside, type DrawingArea, fitArea } from './drawing-geometry';
import { BY_CORNER, SHARP } from './marks';
import type { TextLayout } from './text-layout';

/** Added to the export's sides (pixels), which the browser cuts to whole numbers: 2999.9999 must not lose a row. */
const ROUNDING_ROOM = 0.01;

/** The canvas of one screen, with its drawing area. Marks keep their places in `size`, however large it is shown. */
export class DrawingSurface {
  readonly canvas: Canvas;
  /** All of the surface until a picture is fitted. */
  area: DrawingArea;
  /** The one added last. */
  textbox?: Textbox;

  private readonly typingPlace = document.createElement('div');

  constructor(
    element: HTMLCanvasElement,
    readonly size: Size,
    exportSize: Size,
  ) {
    this.area = fitArea(exportSize, size);
    this.canvas = new Canvas(element, { ...size, selection: false, controlsAboveOverlay: true });
    this.canvas.on('before:path:created', ({ path }) =>
      path.set({ ...SHARP, selectable: false, evented: false }),
    );
    // A text is typed into an unseen field, which gets the focus only inside the dialog and must not scroll it.
    this.typingPlace.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden';
    this.canvas.wrapperEl.append(this.typingPlace);
  }

  /** Makes the picture the background, in the middle of an area that is exported in `exportSize`. */
  fit(picture: HTMLImageElement, exportSize: Size): void {
    this.area = fitArea(exportSize, this.size);
    const { multiplier, ...rectangle } = this.area;
    this.canvas.set({
      // A JPEG would show black where the picture is transparent.
      backgroundColor: 'white',
      backgroundImage: new FabricImage(picture, {
        left: this.size.width / 2,
        top: this.size.height / 2,
        scaleX: 1 / multiplier,
        scaleY: 1 / multiplier,
      }),
      clipPath: new Rect({ ...rectangle, ...BY_CORNER, strokeWidth: 0 }),
    });
    this.showIn({ width: this.canvas.width, height: this.canvas.height });
  }

  /** Shows the drawing area as large as the room allows. */
  showIn(room: Size): void {
    const shown = fitArea(this.area, room);
    const zoom = 1 / shown.multiplier;
    const [left, top] = [shown.left - this.area.left * zoom, shown.top - this.area.top * zoom];
    this.canvas.setDimensions(room);
    this.canvas.setViewportTransform([zoom, 0, 0, zoom, left, top]);
    this.canvas.renderAll();
    // A stroke under way lies on a second canvas, which the library does not clip. A mask still takes presses beside it.
    this.canvas.upperCanvasEl.style.mask = `linear-gradient(black 0 0) center / ${shown.width}px ${shown.height}px no-repeat`;
  }

  /** Adds the mark selected, ready to be moved. */
  place(mark: FabricObject): void {
    this.canvas.isDrawingMode = false;
    this.canvas.add(mark);
    this.canvas.setActiveObject(mark);
    this.canvas.requestRenderAll();
  }

  placeText(box: Textbox, layout: TextLayout): void {
    this.textbox = box;
    box.set({ ...layout, hiddenTextareaContainer: this.typingPlace });
    this.bringInside(box);
    this.place(box);
  }

  /** The drawing area as a JPEG data URL. */
  export(): string {
    const { clipPath, viewportTransform } = this.canvas;
    const { left, top, width, height, multiplier } = this.area;
    const spare = ROUNDING_ROOM / multiplier;
    // The clip would darken the edge.
    this.canvas.set({ clipPath: undefined, viewportTransform: [1, 0, 0, 1, 0, 0] });
    try {
      const region = { left, top, width: width + spare, height: height + spare };
      return this.canvas.toDataURL({ ...region, multiplier, format: 'jpeg', quality: 1 });
    } finally {
      this.canvas.set({ clipPath });
      this.canvas.setViewportTransform(viewportTransform);
    }
  }

  /** A layout from a larger screen would cut the text off, on the card that is saved too. */
  bringInside(box: Textbox): void {
    box.setCoords();
    const bounds = box.getBoundingRect();
    const { left, top, width, height } = broughtInside(bounds, this.size);
    if (left === bounds.left && top === bounds.top && width === bounds.width) return;
    const scale = width / bounds.width;
    box.set({ scaleX: box.scaleX * scale, scaleY: box.scaleY * scale });
    box.setPositionByOrigin(new Point(left + width / 2, top + height / 2), 'center', 'center');
    box.setCoords();
  }
}
