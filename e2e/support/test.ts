import {
  test as base,
  type BrowserContext,
  devices,
  expect,
  type Locator,
  type Page,
} from '@playwright/test';
import { type LocalServer, startServer } from '../../server/server.ts';
import type { Language } from '../../src/interfaces/account/user.ts';
import type { PageName } from '../../src/util/navigation/page-types.ts';
import { accessFaults } from './access.ts';
import { Notices } from './notices.ts';
import { OptionSheet } from './option-sheet.ts';
import { onPageError } from './page-errors.ts';

export { expect };

/** A phone's browser: the phone layout, nothing native. */
export const PHONE = {
  viewport: { width: 390, height: 844 },
  userAgent:
    'Mozilla/5.0 (Linux; Android 15; Pixel 7) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Mobile Safari/537.36',
  isMobile: true,
  hasTouch: true,
};

const SHOWN_DIALOG = 'ion-modal:not(.overlay-hidden)';

/** The desktop browser, which a test has unless it says otherwise. */
export const DESKTOP: Screen = {
  viewport: { width: 1440, height: 900 },
  userAgent: devices['Desktop Chrome'].userAgent,
  isMobile: false,
  hasTouch: false,
};

type Screen = typeof PHONE;

/** With animations, as people have them. Most tests go without, which takes a third off their time. */
export const ANIMATED = { contextOptions: { reducedMotion: 'no-preference' } } as const;

/** The application as a test drives it. */
export class App {
  readonly page: Page;
  readonly server: LocalServer;
  readonly notice: Notices;
  readonly sheet: OptionSheet;

  constructor(page: Page, server: LocalServer) {
    this.page = page;
    this.server = server;
    this.notice = new Notices(page);
    this.sheet = new OptionSheet(page);
  }

  /**
   * Opens the application, signed in as the sample user `login` ("loja", "admin" and so on) or as nobody, in
   * the user's language or another.
   */
  async open(login?: string, language?: Language): Promise<void> {
    if (login) await this.signIn(login, language);
    await this.page.goto(this.server.address);
  }

  /** Types the address of a page, once the application shows its first. */
  async goTo(name: PageName): Promise<void> {
    await expect(this.top).toBeVisible();
    await this.page.evaluate((hash) => (location.hash = hash), `#/${name}`);
    await expect(this.page).toHaveURL(new RegExp(`#/${name}$`));
  }

  /** Opens a section of the developers' page, signed in as an administrator. */
  async openWorkbench(section: string): Promise<void> {
    await this.page.goto(`${this.server.address}/workbench/`);
    await this.top.getByRole('button', { name: section }).click();
  }

  /** Waits until a page is shown and checks it for everybody's access. */
  async see(name: PageName): Promise<void> {
    await expect(this.page).toHaveURL(new RegExp(`#/${name}(/|$)`));
    await expect(this.top).toBeVisible();
    await this.checkAccess();
  }

  /**
   * The page on top of the stack; those beneath are still there, unseen. None while the navigation is at work, or a
   * home is loading.
   */
  get top(): Locator {
    return this.settled
      .locator('ion-nav > .ion-page:not(.ion-page-hidden, .ion-page-invisible, [aria-busy="true"])')
      .last();
  }

  /** The content of the dialog on top. None while the navigation is at work, so `seeNoDialog` checks for its absence. */
  get dialog(): Locator {
    return this.settled.locator(SHOWN_DIALOG).last();
  }

  /** Waits until no dialog is shown, nor on its way. */
  async seeNoDialog(): Promise<void> {
    await expect(this.settled.filter({ hasNot: this.page.locator(SHOWN_DIALOG) })).toBeAttached();
  }

  /** Presses a tab of the page on top. */
  async chooseTab(title: string): Promise<void> {
    await this.top.locator('ion-segment-button', { hasText: title }).click();
  }

  async checkAccess(): Promise<void> {
    // What begins to fade during the check lacks its contrast for a moment.
    await expect.poll(() => accessFaults(this.page), { message: 'access for everybody' }).toEqual([]);
  }

  private get settled(): Locator {
    return this.page.locator('body:not([data-changing])');
  }

  /** Puts a session on the device, as a sign-in leaves it. */
  private async signIn(login: string, language?: Language): Promise<void> {
    const answer = await this.page.request.post(`${this.server.address}/api/login`, {
      data: { email: `${login}@pelomar.example`, password: 'pelomar', regid: null, language },
    });
    const { data: user } = await answer.json();
    await this.page.goto(`${this.server.address}/favicon.svg`);
    await this.page.evaluate(
      (session) =>
        new Promise<void>((resolve, reject) => {
          const opening = indexedDB.open('__pelomar');
          opening.onupgradeneeded = () => opening.result.createObjectStore('keyvalue');
          opening.onerror = () => reject(opening.error);
          opening.onsuccess = () => {
            const work = opening.result.transaction('keyvalue', 'readwrite');
            for (const [key, value] of Object.entries(session)) work.objectStore('keyvalue').put(value, key);
            work.oncomplete = () => {
              opening.result.close();
              resolve();
            };
          };
        }),
      {
        current_user: user,
        current_permissions: user.permissions,
        current_modules: user.modules,
        current_photo: user.avatar?.url ?? null,
        current_user_token: user.token,
      },
    );
  }
}

interface Fixtures {
  server: LocalServer;
  app: App;
  /** Opens the application for another user of the same server, or for nobody, in a window with a session of its own. */
  openWindow: (login?: string, screen?: Screen) => Promise<App>;
  /** Whether a window asks its pages to save data: they fetch no code then before it is needed. */
  savesData: boolean;
  /** The failures that a test provokes. */
  expectedErrors: RegExp[];
  /** What the test's windows have reported so far. */
  pageErrors: string[];
}

/**
 * Each test has a local server and an application of its own. What a page reports as an error, a breach of
 * the content policy and a missing file included, fails the test.
 */
export const test = base.extend<Fixtures>({
  savesData: [true, { option: true }],
  expectedErrors: [[], { option: true }],

  context: async ({ context, savesData }, use) => {
    if (savesData) await saveData(context);
    await use(context);
  },

  // eslint-disable-next-line no-empty-pattern
  server: async ({}, use) => {
    const server = await startServer({ quiet: true, records: true });
    await use(server);
    await server.close();
  },

  // It names the server to end before it: a page that loses its server reports that too.
  pageErrors: async ({ expectedErrors, server: _server }, use) => {
    const errors: string[] = [];
    await use(errors);
    const unexpected = errors.filter((error) => !expectedErrors.some((expected) => expected.test(error)));
    expect(unexpected, 'errors on the page').toEqual([]);
  },

  app: async ({ page, server, pageErrors }, use) => {
    onPageError(page, server.address, (error) => pageErrors.push(error));
    await use(new App(page, server));
  },

  openWindow: async ({ browser, server, pageErrors }, use) => {
    const windows: BrowserContext[] = [];
    await use(async (login, screen) => {
      const context = await browser.newContext(screen);
      windows.push(context);
      await saveData(context);
      const app = new App(await context.newPage(), server);
      onPageError(app.page, server.address, (error) => pageErrors.push(error));
      await app.open(login);
      return app;
    });
    await Promise.all(windows.map((context) => context.close()));
  },
});

/** Asks the pages of a window to save data, as a user can in the browser's settings. */
export async function saveData(window: BrowserContext | Page): Promise<void> {
  await window.addInitScript(() => {
    const { connection } = navigator as unknown as { readonly connection: object };
    Object.defineProperty(connection, 'saveData', { value: true });
  });
}

/** Declares the same tests for both layouts. Where a step differs, a test asks the fixture `isMobile`. */
export function onDesktopAndPhone(declareTests: () => void): void {
  test.describe('on the desktop', declareTests);
  test.describe('on a phone', () => {
    test.use(PHONE);
    declareTests();
  });
}
