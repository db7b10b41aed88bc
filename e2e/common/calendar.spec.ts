/*
 * Drives the calendar fields of a workbench page under a set clock: a range, a day that has to lie
 * within that range, and a month. The clock is set before the page opens, so the page starts on
 * that day. The tests read each choice back from the field's own button.
 */
import { chooseDays } from '../support/calendar.ts';
import { type App, expect, test } from '../support/test.ts';

const field = (app: App, name: string) => app.top.locator('workbench-calendar').getByRole('button', { name });
const button = (app: App, name: string) => app.dialog.getByRole('button', { name, exact: true });

// At 23:00 on 10 March here, universal time already reads 02:00 on 11 March. Without a fixed zone
// the local day would depend on the machine.
test.use({ timezoneId: 'America/Sao_Paulo' });

test.beforeEach(async ({ app, page }) => {
  // Late in the evening, when it is tomorrow in universal time.
  await page.clock.setSystemTime('2026-03-10T23:00:00-03:00');
  await app.openWorkbench('look');
});

test('a range is two taps in either order, from today on', async ({ app }) => {
  await field(app, 'Period').click();
  for (const name of ['9 de março', 'Anterior', 'Confirmar']) await expect(button(app, name)).toBeDisabled();
  await app.checkAccess();
  // The later day is tapped first, yet the field shows the earlier one in front.
  await chooseDays(app, '2027-01-31', '2026-03-10');
  await expect(field(app, 'Period')).toContainText('2026-03-10 / 2027-01-31');
});

test('a first day alone is a range, and a former choice outside the bounds cannot be confirmed', async ({
  app,
}) => {
  await field(app, 'Day within it').click();
  await chooseDays(app, '2026-03-24');
  await field(app, 'Period').click();
  await chooseDays(app, '2026-03-12');
  await expect(field(app, 'Period')).toContainText('2026-03-12 / 2026-03-12');

  await field(app, 'Day within it').click();
  // The range now ends on 12 March, which leaves the stored 24 March outside.
  for (const name of ['13 de março', 'Confirmar']) await expect(button(app, name)).toBeDisabled();
  await button(app, '12 de março').click();
  // Closing drops the tapped day.
  await button(app, 'Fechar').click();
  await app.seeNoDialog();
  await expect(field(app, 'Day within it')).toContainText('2026-03-24');
});

test("a month is chosen by its name in the page's language", async ({ app }) => {
  await field(app, 'Month').click();
  await expect(button(app, 'april')).toBeDisabled();
  await button(app, 'february').click();
  await button(app, 'Confirmar').click();
  await expect(field(app, 'Month')).toContainText('2026-02');
});
