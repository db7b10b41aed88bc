/*
 * Plays double clicks and held keys in halves, to check that the second half does no harm once the
 * first has moved things on. One draft passes through a calendar, a change of step and the choice
 * of a group, and is then saved.
 */
import { AnnouncementWizard } from '../support/announcement-wizard.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { Recipients } from '../support/recipients.ts';
import { expect, test } from '../support/test.ts';

test('a double click or a held key does what one press does, and a double click turns a calendar by two months', async ({
  app,
  page,
  server,
}) => {
  /** It comes when the first half has done its work, and hits what lies under the pointer by then. */
  const secondHalf = async () => {
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
  };
  const draft = sampleAnnouncement(server, 'Novo uniforme');
  const wizard = new AnnouncementWizard(app);
  await wizard.openStored('Novo uniforme', 'Rascunhos');

  await wizard.button('Início').click();
  const turn = (name: string) => app.dialog.getByRole('button', { name, exact: true }).click();
  const month = app.dialog.locator('pm-calendar .title');
  const shown = (await month.textContent())!;
  // Both halves turn the calendar, so one step back must not yet show the month it began with, and
  // two must.
  await turn('Avançar');
  await secondHalf();
  await turn('Anterior');
  await expect(month).not.toHaveText(shown);
  await turn('Anterior');
  await expect(month).toHaveText(shown);
  await page.keyboard.press('Escape');
  await app.seeNoDialog();

  await wizard.button('Avançar').focus();
  await page.keyboard.down('Enter');
  await wizard.seeStep('Lojas');
  // Playwright sends a second down without an up as the repeat of a held key. It must not press
  // anything in the step just reached.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  // A group that the draft lacks, so that finding it there at the end proves the choice.
  const group = server.world.networks[0].groups.find((one) => !draft.groups.includes(one))!;
  await new Recipients(app.top).choose(group.name);
  await secondHalf();
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O comunicado foi atualizado.');
  expect(draft.groups).toContain(group);
});
