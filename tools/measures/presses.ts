/*
 * Measures how long users wait after a press, along roads of presses for several kinds of user,
 * and after typing the addresses of an administrator's pages. A road is taken in one window from
 * the home onwards, so a press may start where the last one ended. Roads and pages are repeated in
 * new windows, and the best times are reported. The clock runs only for the press or address
 * itself; the steps that lead to it are not timed.
 */
import type { Locator } from '@playwright/test';
import { DeliveryPage } from '../../e2e/support/delivery-page.ts';
import { FormLists } from '../../e2e/support/form-lists.ts';
import { FormWizard } from '../../e2e/support/form-wizard.ts';
import { sampleForm } from '../../e2e/support/forms.ts';
import { sampleExecution, sentIn } from '../../e2e/support/manuals.ts';
import { SheetPage } from '../../e2e/support/sheet-page.ts';
import { ShipmentLists } from '../../e2e/support/shipment-lists.ts';
import { StorePages } from '../../e2e/support/store-pages.ts';
import { TaskPage } from '../../e2e/support/task-page.ts';
import { type App, DESKTOP, PHONE } from '../../e2e/support/test.ts';
import type { PageName } from '../../src/util/navigation/page-types.ts';
import type { Bench } from './support/bench.ts';
import { codeLoadedAhead, moveServerAway, timeAddress, timePress } from './support/press.ts';

/** The best one counts: whatever else the machine does can only add to a time. */
const ROUNDS = 3;

/**
 * One timed step: "before" runs off the clock, then "button" is pressed and the time runs until
 * "wanted" is met.
 */
interface Press {
  readonly name: string;
  /** Leads to the button, if the last press has not. */
  readonly before?: (app: App) => Promise<unknown>;
  /**
   * A function, since the app of a round does not exist yet when the roads are listed.
   */
  readonly button: (app: App) => Locator;
  /** What the user waits for, as CSS. */
  readonly wanted: string;
  /** In milliseconds. */
  readonly atMost: number;
}

/**
 * The order of the presses is part of the road: moving or removing one can leave the next without
 * its starting page.
 */
interface Road {
  readonly login: string;
  readonly screen: typeof PHONE;
  readonly presses: readonly Press[];
}

/** Each begins on the user's home, and opens every page for the first time. */
const ROADS: readonly Road[] = [
  {
    login: 'loja',
    screen: PHONE,
    presses: [
      {
        name: 'Store, list > manual',
        before: (app) => app.goTo('ManualsStoresViewListingPage'),
        button: (app) =>
          new StorePages(app).wayTo(sampleExecution(app.server.world.networks[0], 'EM').manual),
        wanted: '[space-card]',
        atMost: 600,
      },
      {
        name: 'Store, manual > tasks of a space',
        // Has no "before": it starts on the manual that the previous press opened.
        button: (app) => new StorePages(app).spaces.first(),
        wanted: 'pm-manual-task h3',
        atMost: 500,
      },
      {
        name: 'Store, home > checklist',
        // Back to the home, since the last press ended inside a manual.
        before: (app) => app.goTo('HomeStorePage'),
        button: (app) => app.top.getByRole('button', { name: sampleForm(app.server, 'untouched').name }),
        wanted: 'pm-question-list',
        atMost: 450,
      },
      {
        name: 'Store, "Salvar" in a checklist > told',
        // Chooses an option that is not yet pressed, off the clock, so that the time covers the
        // saving alone.
        before: (app) => app.top.locator('pm-question-list [aria-pressed="false"]').first().click(),
        button: (app) => new SheetPage(app).button('Salvar'),
        wanted: 'ion-modal.notice',
        atMost: 650,
      },
    ],
  },
  {
    login: 'admin',
    screen: DESKTOP,
    presses: [
      {
        name: 'Head office, list > drafts',
        before: (app) => app.goTo('FormAdmListingPage'),
        button: (app) => app.top.locator('ion-segment-button', { hasText: 'Rascunhos' }),
        wanted: '[pm-form-card]',
        atMost: 200,
      },
      {
        name: 'Head office, draft > checklist wizard',
        // Opens the options of the draft, whose sheet holds the button to be timed.
        before: (app) => new FormLists(app).showOptions(sampleForm(app.server, 'draft').name),
        button: (app) => app.sheet.entries.filter({ hasText: 'Editar checklist' }),
        wanted: 'wizard-basic-data-step input',
        atMost: 700,
      },
      {
        name: 'Head office, wizard > next step',
        // Goes on in the wizard that the previous press opened.
        button: (app) => new FormWizard(app).button('Próximo'),
        wanted: 'wizard-stores-step pm-recipients li',
        atMost: 400,
      },
    ],
  },
  {
    login: 'aprovador',
    screen: DESKTOP,
    presses: [
      {
        name: "Evaluator, notification > a store's answers",
        before: async (app) => {
          sentIn(app);
          await app.goTo('NotificationsPage');
        },
        button: (app) => app.top.locator('notification-item').getByRole('button').first(),
        wanted: '.verdict',
        atMost: 800,
      },
      {
        // With the second for which the page shows each verdict.
        name: 'Evaluator, photo > approved',
        // The first button only asks for confirmation; the clock starts with the second, in the
        // notice. The exact name keeps out buttons whose names merely contain the word.
        before: (app) => new TaskPage(app).card.getByRole('button', { name: 'Aprovar', exact: true }).click(),
        button: (app) => app.notice.shown.getByRole('button', { name: 'Confirmar' }),
        wanted: '.verdict[aria-pressed="true"]',
        atMost: 1600,
      },
    ],
  },
  {
    login: 'transportadora',
    screen: PHONE,
    presses: [
      {
        name: 'Carrier, list > delivery',
        before: (app) => new ShipmentLists(app).openDeliveries('Kit volta às aulas', 'Registrar entrega'),
        button: (app) => new ShipmentLists(app).row('Em transporte').getByRole('button').first(),
        wanted: 'page-delivery-create .pm-card',
        atMost: 500,
      },
      {
        name: 'Carrier, delivery > registered',
        // Receiver, signature and the first confirmation are the user's own work and stay off the
        // clock, which times the final one in the dialog.
        before: async (app) => {
          const delivery = new DeliveryPage(app);
          await delivery.enterReceiver();
          await delivery.sign();
          await delivery.button('Confirmar').click();
        },
        button: (app) => app.dialog.getByRole('button', { name: 'Eu Confirmo' }),
        wanted: 'ion-modal.notice',
        atMost: 650,
      },
    ],
  },
  {
    login: 'diretor',
    screen: DESKTOP,
    presses: [
      {
        name: 'Reader of reports, menu > indicators',
        // Exact, because names are otherwise matched by part, and another entry containing this
        // word would make the locator ambiguous.
        before: (app) => menuOf(app).getByRole('button', { name: 'Manuais', exact: true }).click(),
        button: (app) => menuOf(app).getByRole('button', { name: 'Indicadores e ranking' }),
        wanted: 'pm-summary-tab canvas',
        atMost: 800,
      },
      {
        name: 'Reader of reports, filter > indicators',
        // The page and its dialog have buttons of the same name: this one opens the dialog, and
        // the one within the dialog is timed.
        before: (app) => app.top.getByRole('button', { name: 'Aplicar filtros' }).click(),
        button: (app) => app.dialog.getByRole('button', { name: 'Aplicar filtros' }),
        wanted: 'pm-summary-tab canvas',
        atMost: 500,
      },
    ],
  },
];

/** What a typed address opens for an administrator. */
const PAGES: readonly PageName[] = [
  'ProfilePage',
  'AnnouncementsCreatePage',
  'AnnouncementsListingAdmPage',
  'ChatListPage',
  'FormGroupChatPage',
  'DashReportPage',
  'ListingStoreDashPage',
  'ManualResultRankingPage',
  'EvaluationReasonsPage',
  'FormAdmListingPage',
  'FormCreatePage',
  'FormResultsPage',
  'ManualsCreatePage',
  'ManualsListingActivePage',
  'ManualsListingPage',
  'ManualsStoresViewListingPage',
  'NotificationsPage',
  'DownloadHistoryPage',
  'FeedbackPage',
  'PhotosReportDesktopPage',
  'PhotosReportPage',
  'ThanksByFeedbackPage',
  'AdvancedFiltersPage',
  'SegmentationPage',
  'UsersPage',
  'ChecklistCreatePage',
  'ChecklistListingAdmPage',
  'HomePage',
];

/**
 * Looked up from the whole page by its accessible name, so a renamed menu breaks the presses that
 * use it.
 */
const menuOf = ({ page }: App) => page.getByRole('navigation', { name: 'Menu principal' });

/** How long users wait for what they press, with animations on, a server 100 ms away and the code that is loaded ahead. */
export default async function measurePresses(bench: Bench): Promise<void> {
  for (const road of ROADS) {
    const rounds = await inRounds(() => takeRoad(bench, road));
    for (const [index, { name, atMost }] of road.presses.entries()) {
      // The best is taken press by press, perhaps from different rounds: 620 and 480, 590 and 510,
      // 600 and 470 are reported as 590 and 470.
      bench.report(name, Math.min(...rounds.map((times) => times[index])), 'ms', { atMost });
    }
  }
  // Here a round is summed first and the best whole round counts, so one slow page can spoil a
  // round. The limit of 12,500 ms leaves about 446 ms for each of the 28 pages.
  const together = (await inRounds(() => openPages(bench))).map((times) =>
    times.reduce((sum, time) => sum + time, 0),
  );
  const name = `Head office, ${PAGES.length} pages, each for the first time, together`;
  bench.report(name, Math.min(...together), 'ms', { atMost: 12_500 });
}

/**
 * Rounds run one after another, since two at once would slow each other down. The result has a row
 * per round, with the times in the order they were measured.
 */
async function inRounds(measure: () => Promise<number[]>): Promise<number[][]> {
  const rounds = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await measure());
  return rounds;
}

/**
 * Gives one time per press in the order of the road, on which the caller relies to match times
 * with names and limits by index.
 */
async function takeRoad(bench: Bench, { login, screen, presses }: Road): Promise<number[]> {
  const app = await openHome(bench, login, screen);
  const times = [];
  for (const { before, button, wanted } of presses) {
    await before?.(app);
    times.push(await timePress(button(app), wanted));
  }
  // Closed so that a finished round does not go on working beside the next one.
  await app.page.close();
  return times;
}

/**
 * Visits the pages in one window, so code that one page has loaded may already be there for the
 * next.
 */
async function openPages(bench: Bench): Promise<number[]> {
  const { page } = await openHome(bench, 'admin', DESKTOP);
  const times = [];
  for (const name of PAGES) times.push(await timeAddress(page, name));
  await page.close();
  return times;
}

/**
 * Brings a new window to the state from which the clocks may start: signed in, home shown, code
 * loaded ahead and the server moved away.
 */
async function openHome(bench: Bench, login: string, screen: typeof PHONE): Promise<App> {
  const app = await bench.newWindow(screen);
  await app.open(login);
  await app.top.waitFor();
  await codeLoadedAhead(app.page);
  // Comes last, so that neither the sign-in nor the loading ahead is slowed by the distance;
  // before the wait above, it would lengthen the preparation of each round.
  await moveServerAway(app.page);
  return app;
}
