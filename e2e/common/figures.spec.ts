import type { Locator } from '@playwright/test';
import { expect, test } from '../support/test.ts';

const SUCCESS = [36, 200, 127];

/** The share of a chart's opaque pixels that have this colour, in percent. */
function share(chart: Locator, color: number[]): Promise<number> {
  return chart.locator('canvas').evaluate((canvas: HTMLCanvasElement, color) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    const pixels = Array.from({ length: data.length / 4 }, (_, at) => data.subarray(4 * at, 4 * at + 4));
    const opaque = pixels.filter((pixel) => pixel[3] === 255);
    const coloured = opaque.filter((pixel) => color.every((part, at) => pixel[at] === part));
    return Math.round((100 * coloured.length) / (opaque.length || 1));
  }, color);
}

test('a chart draws its figures and tells them, switches a slice off and follows new figures', async ({
  app,
}) => {
  await app.openWorkbench('look');
  const chart = app.top.locator('pm-chart').first();
  await expect.poll(() => share(chart, SUCCESS)).toBeGreaterThan(50);
  await expect(chart.getByRole('row', { name: 'Aprovadas 96' })).toBeAttached();
  await expect(app.top.getByRole('row', { name: '03/03 31 44,79%' })).toBeAttached();
  await app.checkAccess();

  await chart.getByRole('button', { name: '96 Aprovadas' }).click();
  await expect.poll(() => share(chart, SUCCESS)).toBe(0);

  await app.top.getByRole('button', { name: '18 Atrasadas' }).click();
  await expect(chart.getByRole('button', { name: '4 Aprovadas', pressed: true })).toBeVisible();
  await expect.poll(async () => Math.round((await share(chart, SUCCESS)) / 10)).toBe(2);
});
