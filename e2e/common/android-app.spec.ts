/*
 * Runs the app in a phone-sized page with prepared answers for its native plugins, and attaches a
 * picked PDF to a new manual.
 */
import { readFileSync } from 'node:fs';
import { playAndroidApp } from '../support/android-app.ts';
import { expect, PHONE, test } from '../support/test.ts';

test.use(PHONE);

test('the Android app reaches the server by its own client, and a file can be attached', async ({
  app,
  page,
}) => {
  const guide = readFileSync('server/files/documents/guia-de-montagem.pdf', 'base64');
  const file = { name: 'Guia.pdf', mimeType: 'application/pdf', data: guide };
  // The answers are in place before the app opens, so its first plugin calls already find them.
  await playAndroidApp(page, {
    'App.addListener': '1',
    'App.getLaunchUrl': {},
    'FilePicker.pickFiles': { files: [file] },
  });
  await app.open('admin');
  await app.see('HomePage');
  await app.goTo('ManualsCreatePage');
  await app.top.getByRole('button', { name: 'Incluir anexo' }).click();
  await app.notice.acknowledge('Anexo adicionado');
  await expect(app.top).toContainText('Guia.pdf');
});
