import { AxeBuilder } from '@axe-core/playwright';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { type LocalServer, startServer } from '../../server/server.ts';
import type { PageName } from '../../src/util/navigation/page-types.ts';
import { Notices } from './notices.ts';
import { OptionSheet } from './option-sheet.ts';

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

  /** Opens the application, signed in as the sample user `login` ("loja", "admin" and so on) or as nobody. */
  async open(login?: string): Promise<void> {
    if (login) await this.signIn(login);
    await this.page.goto(this.server.address);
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

  /** The page on top of the stack; those beneath are still there, unseen. None while the navigation is at work. */
  get top(): Locator {
    return this.settled.locator('ion-nav > .ion-page:not(.ion-page-hidden):not(.ion-page-invisible)').last();
  }

  /** The content of the dialog on top. None while the navigation is at work, so `seeNoDialog` checks for its absence. */
  get dialog(): Locator {
    return this.settled.locator(SHOWN_DIALOG).last();
  }

  /** Waits until no dialog is shown, nor on its way. */
  async seeNoDialog(): Promise<void> {
    await expect(this.settled.filter({ hasNot: this.page.locator(SHOWN_DIALOG) })).toBeAttached();
  }

  async checkAccess(): Promise<void> {
    // One run for the page and its own frames: by default a blank page opens to join the results.
    const { violations } = await new AxeBuilder({ page: this.page }).setLegacyMode().analyze();
    const serious = violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, help, nodes }) => `${id}: ${help}\n${nodes.map(({ html }) => `  ${html}`).join('\n')}`);
    expect(serious, 'axe').toEqual([]);
  }

  private get settled(): Locator {
    return this.page.locator('body:not([data-changing])');
  }

  /** Puts a session on the device, as a sign-in leaves it. */
  private async signIn(login: string): Promise<void> {
    const answer = await this.page.request.post(`${this.server.address}/api/login`, {
      data: { email: `${login}@pelomar.example`, password: 'pelomar', regid: null, language: 'pt-br' },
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

/**
 * Each test has a local server and an application of its own. What the page reports as an error, a breach of
 * the content policy included, fails the test; `expectedErrors` names the failures that a test provokes.
 */
export const test = base.extend<{ server: LocalServer; app: App; expectedErrors: RegExp[] }>({
  expectedErrors: [[], { option: true }],

  // eslint-disable-next-line no-empty-pattern
  server: async ({}, use) => {
    const server = await startServer({ quiet: true, records: true });
    await use(server);
    await server.close();
  },

  app: async ({ page, server, expectedErrors }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));
    page.on('console', (message) => {
      // A refused request is the application's matter; what it makes of it is what a test looks at.
      const isRequest = message.text().startsWith('Failed to load resource');
      if (message.type() === 'error' && !isRequest) errors.push(message.text());
    });
    await use(new App(page, server));
    const unexpected = errors.filter((error) => !expectedErrors.some((expected) => expected.test(error)));
    expect(unexpected, 'errors on the page').toEqual([]);
  },
});
