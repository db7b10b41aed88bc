import type { Page } from '@playwright/test';
import type { SentFile } from './files.ts';

/** In the pixels of a picture. */
export type Spot = readonly [x: number, y: number];

/** The colours that tests tell apart in a JPEG, which keeps none exactly. */
const COLORS = {
  black: [0, 0, 0],
  white: [255, 255, 255],
  yellow: [255, 255, 0],
  green: [0, 255, 0],
  red: [231, 76, 60],
  sky: [102, 204, 255],
} as const;
const TOLERANCE = 12;

type ColorName = keyof typeof COLORS;

/** A photo of one colour, on which every mark shows. */
export async function plainPhoto(
  page: Page,
  width: number,
  height: number,
  color: ColorName = 'yellow',
): Promise<SentFile> {
  const photo = await page.evaluate(
    ({ size, fill }) => {
      const canvas = Object.assign(document.createElement('canvas'), size);
      const context = canvas.getContext('2d')!;
      context.fillStyle = fill;
      context.fillRect(0, 0, size.width, size.height);
      return canvas.toDataURL('image/jpeg');
    },
    { size: { width, height }, fill: `rgb(${COLORS[color].join()})` },
  );
  return { name: 'foto.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(photo.split(',')[1], 'base64') };
}

export function asDataUrl({ mimeType, buffer }: SentFile): string {
  return `data:${mimeType};base64,${buffer.toString('base64')}`;
}

/** A picture's size ("400 × 300") and the names of its colours at some spots; another colour comes as its numbers. */
export async function lookAt(
  page: Page,
  address: string,
  spots: readonly Spot[] = [],
): Promise<{ size: string; colors: string[] }> {
  const { size, pixels } = await page.evaluate(
    async ({ src, spots }) => {
      const picture = Object.assign(new Image(), { crossOrigin: 'anonymous', src });
      await picture.decode();
      const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
      context.drawImage(picture, 0, 0);
      const pixels = spots.map(([x, y]) => [...context.getImageData(x, y, 1, 1).data].slice(0, 3));
      return { size: `${picture.width} × ${picture.height}`, pixels };
    },
    { src: address, spots },
  );
  return { size, colors: pixels.map(nameOf) };
}

function nameOf(pixel: number[]): string {
  const isNear = (color: readonly number[]) =>
    color.every((part, i) => Math.abs(part - pixel[i]) <= TOLERANCE);
  return Object.entries(COLORS).find(([, color]) => isNear(color))?.[0] ?? pixel.join();
}
