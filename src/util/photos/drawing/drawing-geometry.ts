import type { Size } from '../picture';

export interface Place {
  readonly left: number;
  readonly top: number;
}

/** The part of a surface that is shown and exported. */
export interface DrawingArea extends Place, Size {
  /** Pixels of the export for each pixel of the surface. */
  readonly multiplier: number;
}

export const TEXT_WIDTH = 100;

/** How far from the area's corner something new is put. */
const MARGIN = 20;

/** The largest area of the picture's shape in the middle of the surface; a small picture is enlarged. */
export function fitArea(picture: Size, surface: Size): DrawingArea {
  const fillsWidth = picture.width * surface.height >= picture.height * surface.width;
  const multiplier = fillsWidth ? picture.width / surface.width : picture.height / surface.height;
  // The side that fills the surface is not computed, so that its edge lies at exactly 0.
  const width = fillsWidth ? surface.width : picture.width / multiplier;
  const height = fillsWidth ? picture.height / multiplier : surface.height;
  return { left: (surface.width - width) / 2, top: (surface.height - height) / 2, width, height, multiplier };
}

/** Where a new shape or picture has its top left corner. */
export function anchorOf({ left, top }: Place): Place {
  return { left: left + MARGIN, top: top + MARGIN };
}

/** A new text stands at the anchor, but in the middle along each direction in which the area fills the surface. */
export function textPlace(area: Place, surface: Size, fontSize: number): Place {
  const anchor = anchorOf(area);
  return {
    left: area.left ? anchor.left : (surface.width - TEXT_WIDTH) / 2,
    top: area.top ? anchor.top : (surface.height - fontSize) / 2,
  };
}

export function overlap(one: Place & Size, other: Place & Size): boolean {
  return (
    one.left < other.left + other.width &&
    other.left < one.left + one.width &&
    one.top < other.top + other.height &&
    other.top < one.top + one.height
  );
}

/** The least change of a box, shrunk in proportion and moved, after which it lies within the surface. */
export function broughtInside(box: Place & Size, surface: Size): Place & Size {
  const scale = Math.min(1, surface.width / box.width, surface.height / box.height);
  const [width, height] = [box.width * scale, box.height * scale];
  return {
    left: Math.max(0, Math.min(box.left, surface.width - width)),
    top: Math.max(0, Math.min(box.top, surface.height - height)),
    width,
    height,
  };
}
