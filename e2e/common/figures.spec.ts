/*
 * Reads a chart from its drawing, through the share that SUCCESS has in it, and from the rows that
 * tell the same figures as text.
 */
import { share, SUCCESS } from '../support/charts.ts';
import { expect, test } from '../support/test.ts';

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
  // The new figures also bring back the slice that was just switched off.
  await expect(chart.getByRole('button', { name: '4 Aprovadas', pressed: true })).toBeVisible();
  // Accepts a share from 15 to just under 25.
  await expect.poll(async () => Math.round((await share(chart, SUCCESS)) / 10)).toBe(2);
});
