/*
 * Drives the table of stores in the workbench in its two forms: paged by numbers in a wide window,
 * and growing as it is scrolled on a phone. Both tests work on the same 45 rows and find them by
 * their row headers, so counting the names counts the rows.
 */
import { expect, PHONE, test } from '../support/test.ts';

test('a table is sorted by its head, which stays in sight, and paged by numbers', async ({ app }) => {
  await app.openWorkbench('look');
  const table = app.top.getByRole('group', { name: 'Lojas' });
  const names = table.getByRole('rowheader', { name: 'Loja' });
  const head = table.getByRole('columnheader', { name: 'Loja' });

  // Pages hold 20 rows, so the third begins at 41 and has only 5 of the 45 left.
  await table.getByRole('button', { name: '3', exact: true }).click();
  await expect(names).toHaveCount(5);
  await expect(table).toContainText(/41 - 45\s+de 45 lojas/);

  await head.getByRole('button').click();
  await expect(head).toHaveAttribute('aria-sort', 'descending');
  await expect(names.first()).toHaveText('Loja 145');
  await table.getByRole('button', { name: 'Qualidade' }).click();
  // A single text is expected of a single element, so this also fails if the former column keeps
  // its `aria-sort`.
  await expect(table.locator('[aria-sort]')).toHaveText('Qualidade');
  await expect(table.locator('[aria-sort]')).toHaveAttribute('aria-sort', 'ascending');

  await names.last().evaluate((cell) => cell.scrollIntoView({ block: 'center' }));
  await expect(names.first()).not.toBeInViewport();
  await expect(head).toBeInViewport();

  await app.chooseTab('Fechadas');
  await expect(table.getByRole('status')).toHaveText('Nada encontrado');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a wide table scrolls under its head and its first column, and grows at its end', async ({ app }) => {
    await app.openWorkbench('look');
    const table = app.top.getByRole('group', { name: 'Lojas' });
    const names = table.getByRole('rowheader', { name: 'Loja' });
    const quality = table.getByRole('columnheader', { name: 'Qualidade' });

    await expect(table).toHaveAttribute('tabindex', '0');
    await table.scrollIntoViewIfNeeded();
    await expect(quality).not.toBeInViewport();
    // Each scroll to the far corner brings the next rows: 20, then 40, then all 45.
    for (const shown of [20, 40]) {
      await expect(names).toHaveCount(shown);
      await table.evaluate((box) => box.scrollTo(box.scrollWidth, box.scrollHeight));
    }
    await expect(names).toHaveCount(45);
    await expect(quality).toBeInViewport();
    // Row 39 was near the end before the last five came. Its name still in sight shows that the
    // growth did not move the view, and that the first column stays although the table is scrolled
    // to the right.
    await expect(names.nth(38)).toBeInViewport({ ratio: 0.9 });
  });
});
