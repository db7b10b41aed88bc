/*
 * Checks that a page left open overnight shows in the morning what is true by then. Each entry of
 * the two tables gives a way to open a page, the text it shows in the evening, a change made
 * directly in the server's data and the text to expect afterwards; `declareNights` turns each
 * entry into one test. Because the change bypasses the page, only a refresh of its own can bring
 * the new text. Two further tests cover a first request that is lost on waking up, and a choice
 * that must outlive the refresh.
 */
import { evaluate, sendToStore } from '../../server/company/evaluation/evaluating.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { notify } from '../../server/company/notifications/notifications.ts';
import { AnnouncementReader } from '../support/announcement-reader.ts';
import { openResults, sampleAnnouncement } from '../support/announcements.ts';
import { ChatList, Chats } from '../support/chat.ts';
import { FormLists } from '../support/form-lists.ts';
import { sampleForm } from '../support/forms.ts';
import { sentIn } from '../support/manuals.ts';
import { filterRow } from '../support/pickers.ts';
import { requestsTo } from '../support/requests.ts';
import { returnAt } from '../support/return-at.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { sampleShipment } from '../support/shipments.ts';
import { StorePages } from '../support/store-pages.ts';
import { TaskPage } from '../support/task-page.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

/**
 * The result is awaited and then dropped, so a step may be asynchronous or as short as a single
 * assignment.
 */
type Step = (app: App) => unknown;

/**
 * One page and its night. `page` becomes part of the test's title, so it has to be unique within
 * its table.
 */
interface Night {
  readonly page: string;
  readonly open: Step;
  /** What the page says in the evening. */
  readonly evening: string | RegExp;
  /** What colleagues do meanwhile; on some pages the new day alone makes the difference. */
  readonly overnight?: Step;
  /**
   * Must not match what the page already shows in the evening, or the test would pass without any
   * refresh.
   */
  readonly morning: string | RegExp;
}

/** The store's work that `sentIn` has made is rejected and given back. */
function sendBack({ server }: App): void {
  const [network] = server.world.networks;
  // Takes the first manual and the first store of the first network, so the work that `sentIn`
  // makes has to lie there; otherwise the lookup gives nothing and the next line throws.
  const execution = manualsOf(network).all[0].executions.get(network.stores[0].id)!;
  for (const answer of execution.work.evidences)
    evaluate(answer, execution.store.supervisor, { action: 'RP', text: null, reasons: [] });
  // Comes after each answer has its verdict, so that the work goes back to the store with the
  // rejections on it.
  sendToStore(execution);
}

const rename = (app: App, name: string, newName: string) => {
  const shipment = sampleShipment(app.server.world.networks[0], name);
  // Spreads the present settings into the new ones, so that the name is the only thing changed.
  shipment.revise({ ...shipment.settings, name: newName });
};

const ON_A_PHONE: readonly Night[] = [
  {
    page: "a carrier's list",
    open: (app) => new ShipmentLists(app).open('transportadora'),
    evening: 'Kit volta às aulas',
    overnight: (app) => rename(app, 'Kit volta às aulas', 'Kit de verão'),
    morning: 'Kit de verão',
  },
  {
    page: "a store's manual",
    open: async (app) => {
      const { execution } = sentIn(app);
      const store = new StorePages(app);
      await store.openListing();
      await store.openManual(execution.manual);
    },
    evening: 'AGUARDANDO APROVAÇÃO',
    overnight: sendBack,
    morning: 'REFAZER',
  },
  {
    page: "a store's tasks",
    open: (app) => new TaskPage(app).openAsStore(sentIn(app).execution),
    evening: 'Aguardando aprovação',
    // Changes two things at once, the verdict and the task's instructions. The morning pattern
    // wants both, in this order, and its `s` flag lets the dot run across the line breaks between
    // them.
    overnight: (app) => {
      sendBack(app);
      const [manual] = manualsOf(app.server.world.networks[0]).all;
      manual.outline.spaces[0].tasks[0].orientation = 'Três manequins';
    },
    morning: /Reprovado.*Três manequins/s,
  },
  {
    page: 'an announcement',
    open: (app) => new AnnouncementReader(app).open('loja', 'Metas'),
    evening: /metas do mês/i,
    overnight: (app) => (sampleAnnouncement(app.server, 'Metas').title = 'Novas metas'),
    morning: /novas metas/i,
  },
  {
    page: 'the conversations',
    // Nobody acts overnight here. The message stays the same, but its time turns from a clock time
    // such as 21:40 into a distance in hours or a day; both patterns allow for a 1 standing
    // between text and time.
    open: async (app) => {
      const chats = new Chats(app.server);
      chats.say(chats.create(['admin', 'loja'], { name: 'Vitrines' }), 'admin', 'Boa noite');
      await app.open('loja');
      await new ChatList(app).open();
    },
    evening: /Boa noite\s+(1\s+)?\d\d:\d\d/,
    morning: /Boa noite\s+(1\s+)?\d+ (dia|horas)/,
  },
];

const ON_THE_DESKTOP: readonly Night[] = [
  {
    page: "the evaluator's page",
    open: (app) => new TaskPage(app).openAs('aprovador', sentIn(app).execution),
    evening: 'Aguardando aprovação',
    overnight: sendBack,
    morning: 'Reprovado',
  },
  {
    page: 'the results of a daily checklist',
    open: async (app) => {
      const form = sampleForm(app.server, 'begun');
      // With a repetition of one day the count starts again overnight. The evening pattern asks
      // for a count above zero, and the `\b` in the morning one keeps '10 / 500' from passing as
      // 0.
      form.daysRepetition = 1;
      const lists = new FormLists(app);
      await lists.openListing('admin');
      await lists.openDetails(form.name);
    },
    evening: /[1-9]\d* \/ 500/,
    morning: /\b0 \/ 500/,
  },
  {
    page: 'the results of an announcement',
    open: async (app) => {
      await openResults(app, 'Metas');
      // Until then the page shows the title that the list has given it.
      await expect.poll(() => requestsTo(app.server, 'GET /announcements/:id/view')).toHaveLength(1);
    },
    evening: /metas do mês/i,
    overnight: (app) => (sampleAnnouncement(app.server, 'Metas').title = 'Novas metas'),
    morning: /novas metas/i,
  },
  {
    page: 'the notifications',
    open: async (app) => {
      await app.open('admin');
      await app.goTo('NotificationsPage');
    },
    evening: 'Há lojas esperando avaliação',
    overnight: ({ server }) => {
      const [network] = server.world.networks;
      notify(network, network.people, 'ManualEndNotification', { title: 'Escrito à noite' });
    },
    morning: 'Escrito à noite',
  },
];

function declareNights(nights: readonly Night[]): void {
  for (const { page, open, evening, overnight, morning } of nights) {
    test(`${page} left open overnight says in the morning what is true by then`, async ({ app }) => {
      await open(app);
      // Compares the text as rendered, so letter case and line breaks count as they appear on the
      // screen.
      await expect(app.top).toContainText(evening, { useInnerText: true });
      // The page must have finished loading before the data changes; otherwise a late evening
      // request could already bring the morning's text.
      await expect(app.page.locator('ion-loading')).toHaveCount(0);
      // Entries without this step rely on the passing of time alone.
      await overnight?.(app);
      await returnAt(app.page, 8, 1);
      await expect(app.top).toContainText(morning, { useInnerText: true });
    });
  }
}

test.describe('on the desktop', () => declareNights(ON_THE_DESKTOP));

test.describe('on a phone', () => {
  test.use(PHONE);
  declareNights(ON_A_PHONE);

  test('a phone that has no line yet as it wakes up tries again by itself', async ({ app, server }) => {
    const lists = new ShipmentLists(app);
    await lists.open('transportadora');
    rename(app, 'Kit volta às aulas', 'Kit de verão');
    // Set only after the list has loaded, so that the request lost is the first one made on waking
    // up.
    server.next('GET /checklists/supplier/list', { drop: true });
    await returnAt(app.page, 8, 1);
    await expect(lists.row('Kit de verão')).toBeVisible();
    // One request for opening the list, one that was dropped, and the repetition that brought the
    // new name.
    expect(requestsTo(server, 'GET /checklists/supplier/list')).toHaveLength(3);
  });
});

test('what was chosen or typed is still there after a long pause', async ({ app, page, server }) => {
  // Picks a published manual with at least one execution in status 'AP'; the test depends on the
  // sample data holding such a manual.
  const { settings } = manualsOf(server.world.networks[0])
    .publishedFor(null)
    .find(({ executions }) => executions.values().some(({ status }) => status === 'AP'))!;
  await app.open('admin');
  await app.goTo('PhotosReportDesktopPage');
  await app.top.getByRole('button', { name: 'Selecionar manual' }).click();
  await filterRow(app.dialog, settings.name).click();
  await app.dialog.getByRole('button', { name: 'Salvar' }).click();
  await app.seeNoDialog();
  await expect(app.top).toContainText(settings.name);
  await returnAt(page, 8, 1);
  // The second request proves that the page did refresh. Without it, finding the chosen manual
  // still in place would say nothing.
  await expect.poll(() => requestsTo(server, 'GET /report/types')).toHaveLength(2);
  await expect(app.top).toContainText(settings.name);
});
