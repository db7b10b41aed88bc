import { Circle, FabricImage, type FabricObjectProps, Group, Rect, Textbox, Triangle } from 'fabric';
import { type Place, TEXT_WIDTH } from './drawing-geometry';

export interface TextLook {
  readonly backgroundColor: string;
  readonly fontColor: string;
  readonly fontFamily: string;
  readonly fontSize: number;
  readonly fontWeight: string;
}

const FRAME_COLOR = '#66ccff';
/** For a text whose ground has the frame's own colour. */
const OTHER_FRAME_COLOR = '#ccd3de';
const OUTLINE_WIDTH = 5;
const PICTURE_WIDTH = 100;

/** The library places an object by its centre unless told otherwise. */
export const BY_CORNER = { originX: 'left', originY: 'top' } as const;

/** The library's copy of an object has a limited size, which a large export would show as a blur. */
export const SHARP = { objectCaching: false } as const;

export function square(place: Place, color: string): Rect {
  return new Rect({ ...selectableAt(place), ...outline(color), width: 60, height: 60 });
}

export function circle(place: Place, color: string): Circle {
  return new Circle({ ...selectableAt(place), ...outline(color), radius: 30 });
}

/** Points to the right. */
export function arrow(place: Place, color: string): Group {
  const part = { ...BY_CORNER, ...SHARP, fill: color };
  const shaft = new Rect({ ...part, left: 0, top: 8, width: 150, height: OUTLINE_WIDTH, strokeWidth: 0 });
  const head = new Triangle({ ...part, left: 160, top: 0, width: 20, height: 20, angle: 90 });
  return new Group([shaft, head], selectableAt(place));
}

export function pastedPicture(place: Place, picture: HTMLImageElement): FabricImage {
  const scale = PICTURE_WIDTH / picture.naturalWidth;
  return new FabricImage(picture, { ...selectableAt(place), scaleX: scale, scaleY: scale });
}

export function textBox(place: Place, text: string, { fontColor, ...look }: TextLook): Textbox {
  return new Textbox(text, {
    ...selectableAt(place, look.backgroundColor === FRAME_COLOR ? OTHER_FRAME_COLOR : FRAME_COLOR),
    ...look,
    fill: fontColor,
    width: TEXT_WIDTH,
    textAlign: 'center',
    padding: 10,
  });
}

/** A text's colours go round: black on white, black alone, white on black. */
export function nextColoring(backgroundColor: string): { fill: string; backgroundColor: string } {
  if (backgroundColor === 'black') return { fill: 'black', backgroundColor: 'white' };
  if (backgroundColor === 'white') return { fill: 'black', backgroundColor: 'transparent' };
  return { fill: 'white', backgroundColor: 'black' };
}

function outline(color: string): Partial<FabricObjectProps> {
  return { stroke: color, strokeWidth: OUTLINE_WIDTH, fill: 'transparent' };
}

function selectableAt(place: Place, frameColor = FRAME_COLOR): Partial<FabricObjectProps> {
  return {
    ...place,
    ...BY_CORNER,
    ...SHARP,
    padding: 20,
    borderColor: frameColor,
    borderDashArray: [3, 3],
    cornerColor: frameColor,
    cornerStrokeColor: frameColor,
    cornerSize: 25,
    cornerStyle: 'circle',
    transparentCorners: false,
  };
}
