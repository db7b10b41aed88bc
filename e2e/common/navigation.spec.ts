/*
 * Exercises how pages and dialogs are stacked, and how that stack keeps in step with the browser's
 * history. Most tests use sample pages of the workbench, which write what happens to them into a
 * log, so that the order of events can be compared as one text. Others hold back or cut off the
 * scripts that a page or dialog needs, to see what becomes of an opening that is late or fails.
 * The last ones leave the workbench for the real application, with typed addresses, e-mailed links
 * and the back button.
 */
import type { Page } from '@playwright/test';
import { hold } from '../support/requests.ts';
import { App, expect, test } from '../support/test.ts';

/** What the samples have reported, in order. */
const log = (page: Page) => page.getByRole('status').last();

/** Presses buttons of the page on top, one after the other. */
async function press(app: App, ...names: readonly string[]): Promise<void> {
  // Each name is looked up on the page that is on top at that moment, so one call can press a
  // button on a page that the press before has opened.
  for (const name of names) await app.top.getByRole('button', { name, exact: true }).click();
}

test.beforeEach(async ({ app }) => {
  // This runs before the tests of the groups below as well, ahead of any set-up of their own.
  await app.openWorkbench('navigation');
  // Some tests cut the line next.
  await expect(app.top.getByRole('button', { name: 'Open page 1' })).toBeVisible();
});

test('pages beneath stay alive, keep the focus and hear of leaving and returning', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await app.top.getByLabel('Note').fill('kept');
  await app.top.getByRole('button', { name: 'Open page 2' }).click();
  // All sample pages share this address, so the headings, not the address, tell them apart.
  await expect(page).toHaveURL(/#\/SamplePage$/);
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeFocused();

  await app.top.getByRole('button', { name: 'Back' }).click();
  // The focus returns to the button that opened the upper page, so a keyboard user goes on where
  // they left off.
  await expect(app.top.getByRole('button', { name: 'Open page 2' })).toBeFocused();
  await expect(app.top.getByLabel('Note')).toHaveValue('kept');
  // The page beneath hears `leave` when it is covered and `enter` when it is uncovered, but it is
  // not built anew: the note typed into it is still there.
  await expect(log(page)).toHaveText('enter 1, leave 1, enter 2, leave 2, enter 1');
});

test('a dialog answers its opener and the page beneath does not hear of it', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  // Waiting for this entry first keeps the page's own arrival apart from what the dialog may
  // cause.
  await expect(log(page)).toHaveText('enter 1');
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await page.getByRole('button', { name: 'Blue' }).click();
  // A `leave 1` or a second `enter 1` would stand here if the dialog counted as a page.
  await expect(log(page)).toHaveText('enter 1, answer blue');
});

test('a page opened from a dialog shows above it, and going back finds the dialog as it was', async ({
  app,
  page,
}) => {
  const dialog = page.getByRole('dialog');
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await app.dialog.getByRole('button', { name: 'Open page 1' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  // The dialog is hidden while the page is open but not closed, as its opener has no answer yet.
  await expect(dialog).toBeHidden();

  await app.top.getByRole('button', { name: 'Back' }).click();
  await app.dialog.getByRole('button', { name: 'Blue' }).click();
  // Only the end is compared, because the page opened in between has added its own entries.
  await expect(log(page)).toHaveText(/answer blue$/);
});

test("the browser's back button closes the dialog first, then leaves one page at a time", async ({
  app,
  page,
}) => {
  await app.top.getByRole('button', { name: 'Open page 1' }).click();
  await app.top.getByRole('button', { name: 'Open page 2' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeVisible();
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();

  // Two pages and a dialog are three steps in the history, so three steps back lead to the
  // workbench, the dialog going first.
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeVisible();
  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  await expect(page).toHaveURL(/#\/HomePage$/);
});

test('a page that closes itself late takes its own dialog along, and nothing else', async ({ app, page }) => {
  await press(app, 'Open page 1', 'Open dialog');
  // Page 1 closes itself while its own dialog is open above it, so both must go and leave the
  // workbench.
  await app.dialog.getByRole('button', { name: 'Fail the first' }).click();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  await app.seeNoDialog();

  // This time the dialog belongs to page 2. Page 1 is taken out from beneath, and what lies above
  // it stays open and usable.
  await press(app, 'Open page 1', 'Open page 2', 'Open dialog');
  await app.dialog.getByRole('button', { name: 'Fail the first' }).click();
  // Once it is gone there is nothing left for it to close.
  await app.dialog.getByRole('button', { name: 'Fail the first' }).click();
  await app.dialog.getByRole('button', { name: 'Blue' }).click();
  await expect(app.top.getByRole('heading', { name: 'Page 2' })).toBeVisible();
  // With page 1 gone, a single step back leads from page 2 to the workbench.
  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  // The history must have shrunk along with the stack: its state is back at depth 0, with no step
  // left over from the closed page. It is polled because the browser moves through its history
  // asynchronously.
  await expect.poll(() => page.evaluate(() => history.state)).toEqual({ depth: 0 });
});

test('going back to the root enters no page on the way, and whoever waits for a page hears of its end', async ({
  app,
  page,
}) => {
  await press(app, 'Open and wait', 'Open page 2', 'Open page 3', 'To the root');
  // After `enter 3` the pattern allows nothing but `leave` entries before `returned`, so an `enter
  // 2` or `enter 1` on the way down fails it.
  await expect(log(page)).toHaveText(/enter 3, (leave \d, )+returned$/);
  await press(app, 'Open and wait', 'Start again');
  // A new root removes the page instead of returning from it, and the waiting opener is told
  // `gone` so that it does not wait for ever.
  await expect(log(page)).toHaveText(/enter 1, leave 1, gone$/);
});

test.describe('a page with unsaved work', () => {
  test.beforeEach(async ({ app }) => {
    await press(app, 'Open page 1');
    await app.top.getByLabel('Unsaved').check();
  });

  // Each way is a function because it is walked twice in a test, first to stay and then to leave.
  const WAYS_OUT: Record<string, (app: App) => Promise<unknown>> = {
    'its own button': (app) => press(app, 'Back'),
    "the browser's back button": (app) => app.page.goBack(),
    'a new root': (app) => press(app, 'Start again'),
    'the way to the root': (app) => press(app, 'To the root'),
  };

  for (const [way, leave] of Object.entries(WAYS_OUT)) {
    test(`asks before it is left by ${way}`, async ({ app, page }) => {
      await leave(app);
      await app.dialog.getByRole('button', { name: 'Stay' }).click();
      await app.seeNoDialog();
      await expect(app.top.getByLabel('Unsaved')).toBeChecked();
      // The browser's back button changes the address before the question can be asked, so staying
      // has to restore it as well.
      await expect(page).toHaveURL(/#\/SamplePage$/);

      // Having chosen to stay once must not switch off the question for the next attempt.
      await leave(app);
      await app.dialog.getByRole('button', { name: 'Leave' }).click();
      await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
      await expect(page).toHaveURL(/#\/HomePage$/);
    });
  }

  // The work is unsaved here too, but a question would keep the page of an ended session open, so
  // the login must come without one.
  test('does not hold up the end of the session', async ({ app, page }) => {
    await press(app, 'End the session');
    await expect(page).toHaveURL(/#\/LoginPage$/);
  });
});

test('a double tap opens one dialog', async ({ app, page }) => {
  await app.top.getByRole('button', { name: 'Open dialog' }).dblclick();
  await page.getByRole('button', { name: 'Blue' }).click();
  // Both taps ask for the dialog and both get an answer: one `none` without a dialog of its own,
  // the other `blue` from the one that is open.
  await expect(log(page)).toHaveText('answer none, answer blue');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a dialog that arrives after its page was replaced does not open', async ({ app, page }) => {
  // The code of the dialog is loaded when it is first asked for, so holding the scripts delays its
  // opening.
  const { letGo } = await hold(page, '**/*.js');
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  // A loading notice may cover the button by now.
  await page.getByText('Start again').dispatchEvent('click');
  letGo();
  // The opener still gets its answer, `none`, although the dialog was not shown.
  await expect(log(page)).toHaveText('answer none');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a dialog whose code is late holds up no other', async ({ app, page }) => {
  // Only the first script is held; those asked for afterwards come through, so another dialog can
  // overtake the first.
  const { letGo } = await hold(page, '**/*.js', { times: 1 });
  await app.top.getByRole('button', { name: 'Open dialog' }).click();
  // A loading notice may cover the buttons by now.
  for (const name of ['account', 'Change password']) {
    await page.getByText(name, { exact: true }).dispatchEvent('click');
  }
  // One modal stands while the first is still waiting for its code. Its release brings the number
  // to two, so the late one is not lost either.
  await expect(page.locator('ion-modal')).toBeVisible();
  letGo();
  await expect(page.locator('ion-modal')).toHaveCount(2);
});

test('a page whose code is late does not hold up the end of the session', async ({ app, page }) => {
  // The scripts are not released in this test: the session has to end without them.
  await hold(page, '**/*.js');
  await press(app, 'Open page 1');
  // A loading notice may cover the button by now.
  await page.getByText('End the session').dispatchEvent('click');
  await app.notice.acknowledge('Sua sessão expirou');
  await app.see('LoginPage');
});

test('what did not arrive is asked for again, and a reload is offered where the line is not at fault', async ({
  app,
  page,
}) => {
  const reload = app.notice.shown.getByRole('button', { name: 'Recarregar' });
  // Everything is cut off, not just the scripts, which is how a lost connection looks to the
  // application.
  await page.route('**/*', (route) => route.abort());
  // Two that fail together are asked about once.
  for (const name of ['Open page 1', 'Open dialog']) await page.getByText(name).dispatchEvent('click');
  await app.notice.answer('Fechar');
  // A failed attempt must not be remembered: pressing again asks for the code again.
  await press(app, 'Open dialog');
  // Each new try fails too and brings the same notice back. A reload is not offered, since without
  // a connection it would lose the page.
  for (let tries = 0; tries < 2; tries++) {
    await expect(app.notice.shown).toContainText('Não foi possível abrir esta tela');
    await expect(reload).toHaveCount(0);
    await app.notice.answer('Tentar novamente');
  }
  await app.notice.answer('Fechar');
  await page.unrouteAll();
  // Now only scripts fail while the server can be reached, so the line is not at fault and the
  // reload is offered.
  await page.route('**/*.js', (route) => route.abort());
  await press(app, 'Open dialog');
  await expect(reload).toBeVisible();
  await page.unrouteAll();
  await app.notice.answer('Tentar novamente');
  await app.dialog.getByRole('button', { name: 'Blue' }).click();
  // The two openings given up with `Fechar` answered `none`, and the third got its dialog by
  // trying again.
  await expect(log(page)).toHaveText('answer none, answer none, answer blue');
});

test('after a reload the back button closes what was opened since, and then leaves the application', async ({
  app,
  page,
}) => {
  await press(app, 'Open page 1', 'Open page 2', 'Open page 3');
  await expect(app.top.getByRole('heading', { name: 'Page 3' })).toBeVisible();
  await page.reload();
  // The stack does not survive the reload, so the section of the workbench is chosen anew before a
  // page is opened.
  await press(app, 'navigation', 'Open page 1');
  await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();

  await page.goBack();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
  // The three pages from before the reload have left no steps to walk through: the next one back
  // leads to the blank page on which the tab began.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a reload that crosses the opening of a dialog stays in the application', async ({ app, page }) => {
  for (let round = 0; round < 4; round++) {
    await press(app, 'Open dialog');
    // The reload does not wait for the dialog, so it can fall before, into or after the change of
    // the history. Four rounds give it several chances to hit a different moment.
    await page.reload();
    // This press is the check itself, as it finds its button only if the application is still on
    // the screen.
    await press(app, 'navigation');
  }
});

test.describe('a page that fails while it is built', () => {
  // The sample fails by reading `hint` from a record that it was not given, and the error is
  // expected to reach the console.
  test.use({ expectedErrors: [/reading 'hint'/] });

  test('leaves the present one as it was', async ({ app, page }) => {
    await app.top.getByRole('button', { name: 'Open page 1' }).click();
    await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
    await app.top.getByRole('button', { name: 'Open without record' }).click();
    await expect(page.getByText('Não foi possível abrir esta tela')).toBeVisible();
    await page.getByRole('button', { name: 'Fechar' }).click();
    // Opening and closing one more page shows that the failed one has left nothing behind in the
    // stack.
    await app.top.getByRole('button', { name: 'Open page 2' }).click();
    await app.top.getByRole('button', { name: 'Back' }).click();
    await expect(app.top.getByRole('heading', { name: 'Page 1' })).toBeVisible();
  });
});

test('an address typed into the browser opens its page in place of all that is open, an unknown one the home', async ({
  app,
  page,
}) => {
  await app.open('admin');
  await app.see('HomePage');
  await page.getByRole('button', { name: 'Sair' }).click();
  // An open dialog is part of what a typed address has to replace, so it must be there first.
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.evaluate(() => (location.hash = '#/UsersPage'));
  await app.see('UsersPage');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The login is treated like an unknown address here, because the user is already signed in.
  for (const address of ['#/NoSuchPage', '#/LoginPage']) {
    await page.evaluate((hash) => (location.hash = hash), address);
    await app.see('HomePage');
  }
});

test("the browser's back button leads from a module to the home, and only from there out", async ({
  app,
  page,
}) => {
  await app.open('admin');
  await app.see('HomePage');
  const menu = page.locator('pm-side-menu');
  await menu.getByRole('button', { name: 'Histórico de downloads' }).click();
  await app.see('DownloadHistoryPage');
  // Two modules are opened one after the other, yet one step back leads to the home and not to the
  // first of them.
  await menu.getByRole('button', { name: 'Comunicados' }).click();
  await expect(app.top.getByRole('button', { name: 'Treinamento' })).toBeVisible();
  // A loading notice keeps the press to itself.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await page.goBack();
  await app.see('HomePage');
  await page.goBack();
  // An address without a hash is one from before the application's own pages, so this step has
  // left it.
  await expect(page).not.toHaveURL(/#/);
});

test("the browser's back button leads from an e-mailed link to the home", async ({
  app,
  context,
  server,
}) => {
  await app.open('admin');
  await app.see('HomePage');
  for (const link of ['/PhotosReportPage/nada', '/#/DownloadPage/nada']) {
    // The new tab shares the sign-in through its context. It gets an `App` of its own, because the
    // one handed to the test drives the first tab.
    const window = new App(await context.newPage(), server);
    await window.page.goto(server.address + link);
    await expect(window.top).toBeVisible();
    await window.notice.acknowledge('Ops!');
    // The home was not visited in this tab, so the application itself has to put it beneath the
    // page of the link.
    await window.page.goBack();
    await window.see('HomePage');
    await window.page.goBack();
    await expect(window.page).toHaveURL('about:blank');
  }
});

test('an e-mailed link opens the download page with its hash, in both forms', async ({
  app,
  page,
  server,
}) => {
  // Links come with the page in the path or behind the `#`, and both have to end with the same
  // page and hash.
  for (const link of ['/DownloadPage/a1b2', '/#/DownloadPage/a1b2']) {
    await page.goto(server.address + link);
    await app.see('DownloadPage');
    await expect(page).toHaveURL(/DownloadPage\/a1b2$/);
  }
  // One that was cut in the middle of a sign still opens.
  await page.goto(`${server.address}/#/DownloadPage/a1%C3`);
  // `%C3` alone is the first half of a two-byte UTF-8 sign and cannot be decoded. It is kept as
  // plain text, so its percent sign is itself written as `%25` in the address.
  await expect(page).toHaveURL(/DownloadPage\/a1%25C3$/);
});
