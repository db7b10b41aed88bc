/*
 * Measures in the browser how much of a chart's canvas has a given colour.
 */
import type { Locator } from '@playwright/test';

/**
 * Red, green and blue, in the order of the canvas's data.
 */
export const SUCCESS = [36, 200, 127];

/** The share of a chart's opaque pixels that have this colour, in percent. */
export function share(chart: Locator, color: number[]): Promise<number> {
  return chart.locator('canvas').evaluate((canvas: HTMLCanvasElement, color) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    let opaque = 0;
    let coloured = 0;
    for (let pixel = 0; pixel < data.length; pixel += 4) {
      // Blended edges count in neither number.
      if (data[pixel + 3] !== 255) continue;
      opaque++;
      if (color.every((part, at) => data[pixel + at] === part)) coloured++;
    }
    // Without opaque pixels this gives 0, not NaN.
    return Math.round((100 * coloured) / (opaque || 1));
  }, color);
}
