import { type Canvas, PatternBrush } from 'fabric';

/** A square picture that is repeated; `paint` finds the brush's colour set as the fill. */
interface Tile {
  readonly side: number;
  readonly paint: (tile: CanvasRenderingContext2D) => void;
}

/** The width of a square of 10 pixels that stands on its corner. */
const DIAMOND = 10 * Math.SQRT2;

export const TILES = {
  hline: { side: 10, paint: (tile) => tile.fillRect(0, 2.5, 10, 5) },
  vline: { side: 10, paint: (tile) => tile.fillRect(2.5, 0, 5, 10) },
  square: { side: 12, paint: (tile) => tile.fillRect(0, 0, 10, 10) },
  diamond: {
    side: DIAMOND + 5,
    paint: (tile) => {
      tile.translate(DIAMOND / 2, DIAMOND / 2);
      tile.rotate(Math.PI / 4);
      tile.fillRect(-5, -5, 10, 10);
    },
  },
} satisfies Record<string, Tile>;

/** Fills its strokes with a tile in its own colour. */
export class TileBrush extends PatternBrush {
  constructor(
    canvas: Canvas,
    private readonly tile: Tile,
  ) {
    super(canvas);
  }

  override getPatternSrc(): HTMLCanvasElement {
    const picture = document.createElement('canvas');
    picture.width = picture.height = this.tile.side;
    const context = picture.getContext('2d')!;
    context.fillStyle = this.color;
    this.tile.paint(context);
    return picture;
  }
}
