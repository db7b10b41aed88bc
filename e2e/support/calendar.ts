import { expect, type Locator } from '@playwright/test';
import dayjs from 'dayjs';
import type { App } from './test.ts';

const MONTHS = Array.from({ length: 12 }, (_, month) =>
  new Date(2000, month).toLocaleString('pt-BR', { month: 'long' }),
);

/** As `chooseDays` takes it. */
export const dayFromToday = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/** Taps a month ("2026-03") in the open calendar dialog and confirms. */
export async function chooseMonth(app: App, text: string): Promise<void> {
  const dialog = app.page.locator('modal-calendar');
  const [year, month] = text.split('-').map(Number);
  await showYear(dialog, year);
  await dialog.getByRole('button', { name: MONTHS[month - 1], exact: true }).click();
  await dialog.getByRole('button', { name: 'Confirmar' }).click();
  await expect(dialog).toHaveCount(0);
}

/** Taps one day, or the first and the last of a range ("2026-03-05"), in the open calendar dialog and confirms. */
export async function chooseDays(app: App, ...days: string[]): Promise<void> {
  const dialog = app.page.locator('modal-calendar');
  const button = (name: string) => dialog.getByRole('button', { name, exact: true });
  const title = dialog.locator('pm-calendar .title');
  for (const [year, month, day] of days.map((text) => text.split('-').map(Number))) {
    if ((await title.textContent())?.trim() !== `${MONTHS[month - 1]} ${year}`) {
      await title.click();
      await showYear(dialog, year);
      await button(MONTHS[month - 1]).click();
    }
    await button(`${day} de ${MONTHS[month - 1]}`).click();
  }
  await button('Confirmar').click();
  await expect(dialog).toHaveCount(0);
}

/** Turns to it where the calendar shows the months of a year. */
async function showYear(dialog: Locator, year: number): Promise<void> {
  const title = dialog.locator('pm-calendar .title');
  await expect(title).toHaveText(/^\s*\d{4}\s*$/);
  const years = year - Number(await title.textContent());
  const turn = dialog.getByRole('button', { name: years > 0 ? 'Avançar' : 'Anterior', exact: true });
  for (let turns = 0; turns < Math.abs(years); turns++) await turn.click();
}
