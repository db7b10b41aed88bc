import type { CDPSession, Page } from '@playwright/test';
import { SheetPage } from '../../e2e/support/sheet-page.ts';
import { PHONE, saveData } from '../../e2e/support/test.ts';
import type { Form } from '../../server/company/forms/form.ts';
import { formsOf } from '../../server/company/forms/forms.ts';
import type { QuestionOutline } from '../../server/company/forms/samples/outline.ts';
import { writeSampleForm } from '../../server/company/forms/samples/sample-forms.ts';
import { FormsEnum } from '../../src/Enums/forms.enum.ts';
import type { Bench } from './support/bench.ts';
import { median } from './support/median.ts';

const SHORT = 10;
const LONG = 200;
/** What the long sheet may cost, in percent of the short one. */
const ALLOWED = 150;
const ROUNDS = 5;
/** The choices among the first ten questions. Each is ticked once, so each tick moves the counters. */
const TICKED = [2, 3, 4, 7, 8, 9];

/** Required questions of each kind, in turn. */
const KINDS: readonly Omit<QuestionOutline, 'text'>[] = [
  { kind: FormsEnum.SMALL_TEXT },
  {},
  { mayNotApply: true },
  { takesPhotos: true },
  { kind: FormsEnum.BIG_TEXT },
];

type Costs = Record<'key' | 'tick', number[]>;

/** What a key and a tick cost in a long sheet against a short one, with all questions in one category. */
export default async function measureAnswerSheet(bench: Bench): Promise<void> {
  const [short, long] = [SHORT, LONG].map((count) => ({ form: writeForm(bench, count), costs: noCosts() }));
  const app = await bench.newWindow(PHONE);
  const { page } = app;
  // Code that comes ahead of its use would count too.
  await saveData(page);
  const sheet = new SheetPage(app);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });

  // In turns, so that a busy machine slows both. Nothing is saved: each round begins with an empty sheet.
  for (let round = 0; round < ROUNDS; round++) {
    for (const { form, costs } of [short, long]) {
      await app.open('loja');
      await sheet.openFromHome(form);
      await app.top.locator('ion-spinner').first().waitFor({ state: 'detached' });
      for (const number of TICKED) {
        const option = sheet.option(`Pergunta ${number}?`, 'Sim');
        await option.scrollIntoViewIfNeeded();
        const { x, y, width, height } = (await option.boundingBox())!;
        costs.tick.push(
          await costOf(page, session, () => page.touchscreen.tap(x + width / 2, y + height / 2)),
        );
      }
      await sheet.field('Pergunta 1?').focus();
      for (const key of 'vitrine')
        costs.key.push(await costOf(page, session, () => page.keyboard.press(key)));
      await app.top.getByText(form === short.form ? '60,00%' : '3,00%').waitFor();
    }
  }

  for (const press of ['key', 'tick'] as const) {
    const [inShort, inLong] = [short, long].map(({ costs }) => median(costs[press]));
    bench.report(`A ${press} in a sheet of ${SHORT} questions`, inShort, 'µs');
    bench.report(`A ${press} in one of ${LONG}, against that`, (100 * inLong) / inShort, '%', {
      atMost: ALLOWED,
    });
  }
}

function noCosts(): Costs {
  return { key: [], tick: [] };
}

function writeForm({ server: { world } }: Bench, count: number): Form {
  const questions = Array.from({ length: count }, (_, index) => ({
    ...KINDS[index % KINDS.length],
    text: `Pergunta ${index + 1}?`,
  }));
  const sample = { name: `Com ${count} perguntas`, outline: [[{ topic: 'Limpeza', questions }]] };
  const form = writeSampleForm(world.networks[0], sample, world);
  formsOf(world.networks[0]).unshift(form);
  return form;
}

/** The main thread's work for one press, with the frame that shows it, in microseconds. */
async function costOf(page: Page, session: CDPSession, press: () => Promise<void>): Promise<number> {
  const worked = async () => {
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1e6;
  };
  const before = await worked();
  await press();
  return (await worked()) - before;
}
