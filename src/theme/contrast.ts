/** The least contrast at which small letters can be read. */
const READABLE = 4.5;

const WHITE = '#ffffff';
const INK = '#1e2834';
const BLACK = '#000000';

/**
 * The colour for letters on a ground that comes with the data: the wished one where it can be read there, else white
 * or dark. On a ground that is not written as "#rgb" or "#rrggbb" the wish is trusted.
 */
export function readableOn(ground: string, wished?: string): string {
  const groundLight = luminance(ground);
  if (groundLight === undefined) return wished || INK;
  const isReadable = (colour: string) => {
    const light = luminance(colour);
    if (light === undefined) return false;
    return (Math.max(light, groundLight) + 0.05) / (Math.min(light, groundLight) + 0.05) >= READABLE;
  };
  // Where neither white nor ink can be read, black always can.
  return [wished ?? '', WHITE, INK].find(isReadable) ?? BLACK;
}

/** From 0 for black to 1 for white, as WCAG counts it. */
function luminance(colour: string): number | undefined {
  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(colour.trim())?.[1];
  if (!digits) return undefined;
  const value = parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16);
  const linear = (shift: number) => {
    const part = ((value >> shift) & 0xff) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(16) + 0.7152 * linear(8) + 0.0722 * linear(0);
}

/** Whether colours that lie on each other, some of them translucent, are dark together. */
export function isDark(colours: readonly string[]): boolean {
  const [red, green, blue] = painted(colours);
  return 0.3 * red + 0.59 * green + 0.11 * blue < 128;
}

/** Whether a colour on white is none: black, white or between them. */
export function isGrey(colour: string): boolean {
  const parts = painted(['white', colour]);
  return Math.max(...parts) - Math.min(...parts) < 16;
}

let pixel: CanvasRenderingContext2D | undefined;

/** Red, green and blue, from 0 to 255. */
function painted(colours: readonly string[]): number[] {
  // A long text has thousands of colours, which a graphics card would give back one by one.
  pixel ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  pixel.clearRect(0, 0, 1, 1);
  for (const colour of colours) {
    pixel.fillStyle = colour;
    pixel.fillRect(0, 0, 1, 1);
  }
  return [...pixel.getImageData(0, 0, 1, 1).data.slice(0, 3)];
}
