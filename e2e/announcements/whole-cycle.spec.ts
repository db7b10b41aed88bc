/*
 * Takes one announcement through three windows on the same server: an administrator writes and
 * publishes it, a store on a phone reads it with proof, and a second administrator window checks
 * the results and the exported report. The steps have to run in this order, because the store
 * finds by TITLE what the first step published, and the report shows the proof that the second
 * step left. STRESSED is typed in bold by the author and looked for in a strong element both in
 * the preview and in the store's copy.
 */
import { readFileSync } from 'node:fs';
import { readSheet } from 'read-excel-file/node';
import { onDay } from '../../server/company/dates.ts';
import { AnnouncementReader } from '../support/announcement-reader.ts';
import { AnnouncementWizard, AUDIO, DOCUMENT, film } from '../support/announcement-wizard.ts';
import { openResults } from '../support/announcements.ts';
import { dayFromToday } from '../support/calendar.ts';
import { Recipients } from '../support/recipients.ts';
import { ANIMATED, type App, DESKTOP, expect, PHONE, test } from '../support/test.ts';

const TITLE = 'Semana do linho';
const STRESSED = 'Montem antes de abrir.';

async function writeAndPublish(admin: App, group: string): Promise<void> {
  const wizard = new AnnouncementWizard(admin);
  // An announcement cannot be made to start in the past, so this window lives a day earlier than the others.
  await admin.page.clock.install({ time: new Date(onDay(-1, '07:00')) });
  await wizard.openNew();
  // Yesterday to three days ahead: the announcement has already begun when the store looks for it
  // today.
  await wizard.write(TITLE, dayFromToday(-1), dayFromToday(3));
  // The caret goes to a new line under the text that write has left, and bold is switched on
  // before typing, so STRESSED alone is emphasised.
  await wizard.message.press('End');
  await wizard.message.press('Enter');
  await wizard.button('Negrito').click();
  await wizard.message.pressSequentially(STRESSED);
  await wizard.chooseCover('window-1');
  await wizard.attach('Vídeo', film('Montagem.mp4'));
  await wizard.attach('Áudio', AUDIO);
  await wizard.attach('Anexo', DOCUMENT);
  await wizard.button('Avançar').click();
  await admin.notice.acknowledge('O comunicado foi criado.');
  await wizard.seeStep('Lojas');
  await new Recipients(admin.top).choose(group);
  await wizard.next('Revisar e publicar');

  const preview = new AnnouncementReader(admin);
  await preview.seeBadges('default', 'default', 'default');
  // A readyState of 4 means that enough has loaded to play through, yet the preview must not start
  // by itself.
  await expect(preview.video).toHaveJSProperty('readyState', 4);
  await expect(preview.video).toHaveJSProperty('paused', true);
  await expect(admin.top.locator('pm-announcement-preview .pm-markup strong')).toHaveText(STRESSED);
  expect((await preview.download()).suggestedFilename()).toMatch(/^\d+\.pdf$/);
  await admin.checkAccess();
  await wizard.publish();
  await admin.notice.acknowledge('O comunicado foi publicado.');
}

test.use(ANIMATED);

test('an announcement is written, read with proof and measured, each step on its own screen', async ({
  app: author,
  openWindow,
  server,
}) => {
  const [{ groups, stores }] = server.world.networks;
  const [own] = stores;
  // The report is later expected to have one row for each store of this group. If no group held
  // the store, the assertion would hide it and group.name would fail.
  const group = groups.findLast((one) => one.stores.includes(own))!;
  await test.step('an administrator writes and publishes it', () => writeAndPublish(author, group.name));

  await test.step('the store watches, listens and downloads, and only then can confirm', async () => {
    const store = await openWindow('loja', PHONE);
    const reader = new AnnouncementReader(store);
    // Full screen is entered and left asynchronously, which is why callers poll this.
    const isFullScreen = () => store.page.evaluate(() => document.fullscreenElement !== null);
    await store.top.getByRole('button', { name: /^Notificações/ }).click();
    await reader.slowMediaDown();
    await store.top.locator('notification-item', { hasText: TITLE }).getByRole('button').first().click();

    await expect.poll(isFullScreen).toBe(true);
    // Native controls come only after the first full viewing, so nothing can be skipped before
    // that.
    await expect(reader.video).toHaveJSProperty('controls', false);
    await reader.playThrough(reader.video);
    await expect.poll(isFullScreen).toBe(false);
    await expect(reader.video).toHaveJSProperty('controls', true);
    await reader.seeBadges('default', 'green', 'default');
    await expect(store.top.locator('pm-announcement-body .pm-markup strong')).toHaveText(STRESSED);

    await reader.confirmButton.click();
    // The video is proved by now, so the audio and the document are the two still pending.
    await expect(reader.pending).toHaveCount(2);
    await reader.listen();
    const file = await reader.download();
    expect(readFileSync(await file.path())).toEqual(readFileSync(DOCUMENT));
    await reader.seeBadges('green', 'green', 'green');
    await reader.confirm();
    await reader.button('Voltar').click();
    await store.see('NotificationsPage');
  });

  await test.step('head office sees that this store alone has read it, and exports that', async () => {
    const office = await openWindow('admin', DESKTOP);
    await openResults(office, TITLE);
    await expect(office.top.locator('pm-announcement-card img').first()).toHaveAttribute('src', /\.jpg$/);
    await office.chooseTab('Lojas');
    await office.top.getByRole('textbox').fill(own.name);
    await office.top.getByRole('button', { name: 'Filtrar' }).click();
    const row = office.top.locator('tbody tr', { hasText: own.name });
    await expect(row.locator('.pm-chip')).toHaveText('Lido');
    // An array is compared badge by badge, so there must be exactly three.
    await expect(row.locator('pm-media-badge')).toHaveClass(['green', 'green', 'green']);

    // The wait starts before the click, or the download could be missed.
    const saving = office.page.waitForEvent('download');
    await office.top.getByRole('button', { name: 'Exportar relatório' }).click();
    // The header row is dropped.
    const [, ...rows] = await readSheet(await (await saving).path());
    expect(rows).toHaveLength(group.stores.length);
    const read = rows.filter((cells) => cells.includes('Lido'));
    // One row alone is marked as read, and its last three cells hold the proof.
    expect(read.map((cells) => [cells[1], ...cells.slice(-3)])).toEqual([[own.name, 100, 100, 100]]);
  });
});
