import type { Locator } from '@playwright/test';

export const SUCCESS = [36, 200, 127];

/** The share of a chart's opaque pixels that have this colour, in percent. */
export function share(chart: Locator, color: number[]): Promise<number> {
  return chart.locator('canvas').evaluate((canvas: HTMLCanvasElement, color) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    const pixels = Array.from({ length: data.length / 4 }, (_, at) => data.subarray(4 * at, 4 * at + 4));
    const opaque = pixels.filter((pixel) => pixel[3] === 255);
    const coloured = opaque.filter((pixel) => color.every((part, at) => pixel[at] === part));
    return Math.round((100 * coloured.length) / (opaque.length || 1));
  }, color);
}
