import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Locator } from '@playwright/test';
import { AnnouncementWizard } from '../../e2e/support/announcement-wizard.ts';
import { dayFromToday } from '../../e2e/support/calendar.ts';
import { Recipients } from '../../e2e/support/recipients.ts';
import { type App, saveData } from '../../e2e/support/test.ts';
import { MEGABYTE, SAMPLE_FILES } from '../../server/uploads.ts';
import type { Bench } from './support/bench.ts';
import { usedMemoryWithContents } from './support/memory.ts';

/** In MB. The application itself sets no limit. */
const FILM_SIZE = 30;
/** In kB: room for the scripts that are first run meanwhile, and a tenth of one copy of the film. */
const ALLOWED_GROWTH = 3000;
/** A name that only the editor's library has. */
const EDITOR_MARK = 'ProseMirror-focused';

export default async function measureAnnouncementWizard(bench: Bench): Promise<void> {
  await measureEditor(bench);
  const folder = await mkdtemp(join(tmpdir(), 'pelomar-'));
  try {
    await measureAttachment(bench, await writeLargeFilm(folder));
  } finally {
    await rm(folder, { recursive: true });
  }
}

/** Who only lists and reads announcements does not load the editor. */
async function measureEditor(bench: Bench): Promise<void> {
  const app = await bench.newWindow();
  await saveData(app.page);
  const scripts: Promise<Buffer>[] = [];
  app.page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body());
  });
  const editorSize = async () => {
    await app.page.waitForLoadState('networkidle');
    const editor = (await Promise.all(scripts)).filter((script) => script.includes(EDITOR_MARK));
    return editor.reduce((sum, script) => sum + gzipSync(script).length, 0) / 1000;
  };

  await app.open('admin');
  await app.goTo('AnnouncementsListingAdmPage');
  await app.top.getByRole('button', { name: 'Treinamento' }).click();
  await app.see('AnnouncementListingStoreDetailPage');
  bench.report('Editor loaded to list and read announcements', await editorSize(), 'kB', { atMost: 0 });
  await app.goTo('AnnouncementsCreatePage');
  await new AnnouncementWizard(app).message.waitFor();
  bench.report('Editor loaded by their wizard', await editorSize(), 'kB', { atLeast: 1 });
}

async function measureAttachment(bench: Bench, film: string): Promise<void> {
  const app = await bench.newWindow({ forMemory: true, reducedMotion: 'reduce' });
  const wizard = new AnnouncementWizard(app);
  await wizard.openNew();
  await wizard.write('Filme longo', dayFromToday(2), dayFromToday(5));
  const before = await usedMemoryWithContents(app.page);
  const growth = async () => (await usedMemoryWithContents(app.page)) - before;

  bench.report(`Choosing a film of ${FILM_SIZE} MB`, await timed(() => wizard.attach('Vídeo', film)), 'ms');
  // The bound shows that the figures below would see a copy.
  bench.report('Held while it waits', await growth(), 'kB', { atLeast: FILM_SIZE * 1000 });
  bench.report('Sending it', await createDraft(app), 'ms');
  bench.report('Held once it is sent', await growth(), 'kB', { atMost: ALLOWED_GROWTH });

  await new Recipients(app.top).choose(app.server.world.networks[0].groups[0].name);
  await wizard.next('Revisar e publicar');
  const preview = app.top.locator('pm-announcement-preview video');
  bench.report('Playing its first second in the preview', await timed(() => play(preview)), 'ms');
  await wizard.publish();
  await app.notice.acknowledge('O comunicado foi publicado.');
  bench.report('Left after the wizard', await growth(), 'kB', { atMost: ALLOWED_GROWTH });
}

/** The sample film with zeros behind its end, which a player passes over. */
async function writeLargeFilm(folder: string): Promise<string> {
  const content = Buffer.alloc(FILM_SIZE * MEGABYTE);
  (await readFile(join(SAMPLE_FILES, 'videos/treinamento.webm'))).copy(content);
  const path = join(folder, 'Filme.mp4');
  await writeFile(path, content);
  return path;
}

/** Gives the time of the upload as the browser took it: its driver is much slower, for it copies the body. */
async function createDraft(app: App): Promise<number> {
  const wizard = new AnnouncementWizard(app);
  const sent = app.page.waitForResponse(/\/attach$/, { timeout: 120_000 });
  await app.page.evaluate(() => performance.clearResourceTimings());
  await wizard.button('Avançar').click();
  await sent;
  await app.notice.acknowledge('O comunicado foi criado.');
  await wizard.seeStep('Lojas');
  return app.page.evaluate((url) => performance.getEntriesByName(url)[0].duration, (await sent).url());
}

/** The film plays on, so that the wizard is left in the middle of it. */
function play(player: Locator): Promise<void> {
  return player.evaluate(async (video: HTMLVideoElement) => {
    await video.play();
    while (video.currentTime < 1) await new Promise(requestAnimationFrame);
  });
}

async function timed(work: () => Promise<void>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
