/*
 * Drives the workbench page of notices in a browser and checks what each kind of overlay says, how
 * it closes and what it hands back to its opener. A test presses a workbench button by its
 * accessible name, works the overlay that appears and then reads the workbench's output. Answers
 * are appended to that output in order, so an expected text also holds the answers of earlier
 * steps in the same test. The workbench is opened anew before each test, which is why the lists
 * start empty. The group at the end runs with the phone settings, where some of the same openers
 * behave differently.
 */
import type { Page } from '@playwright/test';
import { pressTwice } from '../support/press.ts';
import { expect, PHONE, test } from '../support/test.ts';

/**
 * The name has to match as a whole: without `exact`, 'confirmation' would also find 'closable
 * confirmation', and Playwright refuses to click when a locator finds two elements.
 */
const open = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * The same action under a second name, so that a test reads `open` for a button of the workbench
 * and `press` for one inside the overlay.
 */
const press = open;

/** Where no dialog lies. */
const clickOutside = (page: Page) => page.mouse.click(5, 5);

/** What the opener was told, in order. */
const answers = (page: Page) => page.locator('workbench-telling output');

test.beforeEach(({ app }) => app.openWorkbench('notices'));

test('the desktop tells in dialogs that Escape and a click outside close', async ({ app, page }) => {
  const feedback = page.getByRole('dialog', { name: 'Saved' });
  await open(page, 'feedback');
  await expect(app.dialog).toContainText('The manual is saved.');
  // The focus lies on the dialog itself, not on its button, so a single Tab has to lead to the
  // close button.
  await expect(feedback).toBeFocused();
  await app.checkAccess();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Fechar' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(feedback).toBeHidden();

  await open(page, 'message');
  // The message must show its markup characters as written. Taken as HTML, `<b>` would become an
  // element and be missing from the text.
  await expect(app.dialog).toContainText('1 < 2 & <b>3</b>');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await open(page, 'picture');
  await expect(page.getByRole('dialog', { name: 'Done' })).toBeFocused();
  await clickOutside(page);
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('what happens again while its notice closes is told again', async ({ page }) => {
  // `includeHidden` lets the locator find the opener even while an open dialog hides the page
  // behind it from assistive technology.
  const opener = page.getByRole('button', { name: 'feedback', exact: true, includeHidden: true });
  await opener.click();
  await expect(page.getByRole('dialog', { name: 'Saved' })).toBeFocused();
  await opener.evaluate(async (button: HTMLElement) => {
    const notice = document.querySelector('ion-modal')!;
    // The click is queued as a task of its own when the closing is announced, so the listeners of
    // `willDismiss` are done first and the notice is asked for again while the old one is on its
    // way out.
    notice.addEventListener('willDismiss', () => setTimeout(() => button.click()));
    await notice.dismiss();
  });
  // The `dismiss` above was awaited, so a focused dialog at this point is a second one and not the
  // first still showing.
  await expect(page.getByRole('dialog', { name: 'Saved' })).toBeFocused();
});

test('a key that is pressed twice closes a notice, and does not press its opener', async ({ app, page }) => {
  // The clock has to be installed before the notice opens, or timers that the page sets while
  // opening it would run outside the test's control.
  await page.clock.install();
  await open(page, 'feedback');
  await expect(page.getByRole('dialog', { name: 'Saved' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Fechar' })).toBeFocused();
  // Jumps ahead and stops the time there, so that both presses of Enter fall into one frozen
  // moment and no delay in the page can elapse between them. The minute of margin keeps the target
  // ahead of the page's own clock, which cannot be moved back.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await page.clock.resume();
  // Had the second Enter reached the opener, to which the focus may return, a new dialog would be
  // open here.
  await app.seeNoDialog();
});

test('the desktop closes a question by no click outside and answers once it is closed', async ({
  app,
  page,
}) => {
  const question = page.getByRole('dialog', { name: 'Delete the page?' });
  await open(page, 'confirmation');
  await expect(app.dialog.getByRole('textbox')).toBeFocused();
  await expect(app.dialog).toContainText('Type <b>excluir</b> below.');
  // This click must change nothing: the next line still needs the field of the same question.
  await clickOutside(page);
  await app.dialog.getByRole('textbox').fill('apagar');
  await press(page, 'Delete');
  await expect(question).toBeHidden();
  // The desktop question closes and hands over whatever was typed, although 'apagar' is not the
  // word that it asks for. On the phone the same word leaves it open, as the last test shows.
  await expect(answers(page)).toHaveText('{"confirm":"apagar"}');

  await open(page, 'closable confirmation');
  await expect(app.dialog.getByRole('textbox')).toBeFocused();
  await clickOutside(page);
  await expect(question).toBeHidden();

  await open(page, 'choice');
  await press(page, 'No');
  await open(page, 'choice');
  await press(page, 'Yes');
  // The closable question that was clicked away has added nothing: the list goes straight from the
  // first answer to those of the two choices.
  await expect(answers(page)).toHaveText('{"confirm":"apagar"}, "back", "yes"');
});

test('leaving unfinished work is asked with what is left', async ({ app, page }) => {
  await open(page, 'checkout with 5 tasks');
  // The expected text has no spaces because it is compared with the text content, which joins
  // neighbouring elements with nothing between them.
  await expect(app.dialog).toContainText('Faltam5Tarefas');
  await app.checkAccess();
  await press(page, 'Voltar às tarefas');
  await open(page, 'checkout with 5 tasks');
  await press(page, 'Sair mesmo assim');
  await open(page, 'checkout when done');
  await press(page, 'Enviar manual');
  await open(page, 'leave form');
  await expect(app.dialog).toContainText('Faltam3Perguntas');
  await expect(page.getByRole('dialog')).toBeFocused();
  await clickOutside(page);
  // One entry for each of the four dialogs: going back to the tasks gives false, leaving anyway
  // true, sending the manual false, and the click outside `null`.
  await expect(answers(page)).toHaveText('false, true, false, null');
});

test('a toast whose code did not come before the line went is told in a dialog', async ({ app, page }) => {
  // The page has to be complete before the route below is set, since from then on its own scripts
  // would fail to load as well.
  await expect(page.getByRole('heading', { name: 'Notices' })).toBeVisible();
  await page.route('**/*.js', (route) => route.abort());
  await open(page, 'toast with button');
  await app.notice.acknowledge('Stays until read');
});

test('each loading notice stays until its own opener closes it', async ({ page }) => {
  await open(page, 'two loadings');
  await expect(page.getByRole('dialog', { name: 'Second' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Second' })).toBeHidden();
  // The two end one after the other: the first still shows when the second has gone, and then goes
  // without further input from the test.
  await expect(page.getByRole('dialog', { name: 'First' })).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'First' })).toBeHidden();
});

test('the page can be read again after two overlays have closed together', async ({ page }) => {
  await open(page, 'two loadings that end together');
  await expect(answers(page)).toContainText('ended');
  // A role locator passes over what is hidden from assistive technology, so finding the heading
  // proves that the page behind the overlays has been given back.
  await expect(page.getByRole('heading', { name: 'Notices' })).toBeVisible();
});

test('an alert shows the template that its opener names, and its events leave it open', async ({
  app,
  page,
}) => {
  await open(page, 'alert with all');
  await expect(page.getByRole('dialog', { name: 'Change the filter?' })).toBeFocused();
  await expect(app.dialog).toContainText('Os filtros já escolhidos serão apagados. Quer continuar?');
  await expect(app.dialog.getByText('link', { exact: true })).not.toHaveAttribute('href');
  await app.checkAccess();
  await press(page, 'Do not change');

  await open(page, 'alert with blocks');
  // Tags and braces inside a value are plain data: they are shown as written, neither rendered nor
  // filled in a second time.
  await expect(app.dialog.getByRole('definition').first()).toHaveText(
    'Answers that <b>arrived</b> {{ data.title }}',
  );
  await press(page, 'Fechar');

  await open(page, 'alert with events');
  // This button must report its event and leave the alert open, or there would be no `Close` to
  // press next.
  await press(page, 'TESTE');
  await press(page, 'Close');
  // In order: 'Do not change' gives the first entry, 'Fechar' in the alert with blocks gives
  // nothing, and the last alert gives two, one for its event and one for closing.
  await expect(answers(page)).toHaveText('{"navigate":true}, nothing, "teste", {"confirm":true}');

  // Has to be in place before the alert asks for its template, which is answered from here with
  // one conditional paragraph and one that is shown regardless.
  await page.route('**/assets/templates/alerts/no-such-file.html', (route) =>
    route.fulfill({
      body: '<p data-if="data.data">Never</p><p>{{ data.title }} <icon-danger></icon-danger></p>',
    }),
  );
  await open(page, 'alert without its template');
  // The text must equal the title alone, so the paragraph with `data-if` has to be gone
  // altogether, and the icon may add no text.
  await expect(app.dialog.locator('pm-dynamic-template')).toHaveText('Missing');
  await expect(app.dialog.locator('icon-danger svg')).toBeVisible();
});

test('a small dialog answers with what its opener gave it', async ({ app, page }) => {
  await open(page, 'type delete');
  await expect(page.getByRole('dialog', { name: 'Of type delete' })).toBeFocused();
  await app.checkAccess();
  await press(page, 'Go on');
  await expect(answers(page)).toHaveText('{"confirm":true,"type":"delete","data":{"id":7}}');

  await open(page, 'type status_change');
  await press(page, 'Cancel and return');
  await open(page, 'type leave');
  await press(page, 'Leave anyway');
  await open(page, 'information');
  await expect(page.getByRole('dialog', { name: 'Quality' })).toBeFocused();
  await clickOutside(page);
  // Anchored at the end only, as the answer of the first dialog stands before these. Cancelling
  // and leaving both give `close`, leaving adds `linkClick`, and a click outside gives nothing.
  await expect(answers(page)).toHaveText(/, {"close":true}, {"close":true,"linkClick":true}, nothing$/);

  await open(page, 'type stars');
  await press(page, '3 de 5 estrelas');
  await press(page, '1 de 5 estrelas');
  // The later choice replaces the earlier one, even a lower one: after three stars and then one, a
  // single star is lit.
  await expect(app.dialog.locator('.lit')).toHaveCount(1);
  await press(page, 'Fechar');
  await expect(page.getByText('Votes: 1')).toBeVisible();

  await open(page, 'file import');
  await page.getByLabel('Não mostrar novamente.').check();
  await press(page, 'Fechar');
  await expect(answers(page)).toHaveText(/, {"close":true,"checked":true}$/);
});

test('a banner takes clicks anywhere but on its close button, and makes room for the menu', async ({
  app,
  page,
}) => {
  const report = page.getByRole('alert').filter({ hasText: 'The report is ready' });
  await open(page, 'report ready');
  await app.checkAccess();
  await report.getByRole('button', { name: 'Fechar' }).click();
  await expect(report).toBeHidden();
  await open(page, 'report ready');
  await report.getByText('download').click();
  await expect(report).toBeHidden();
  // The opener can tell the two ways out apart: the close button gives "closed", a click on the
  // banner's text "clicked".
  await expect(answers(page)).toHaveText('"closed", "clicked"');

  // Measures once and returns a plain number, so the comparisons below do not retry: the strip
  // must already be in its final place when it is found.
  const left = (name: string) =>
    page
      .getByRole('alert')
      .filter({ hasText: name })
      .locator('.strip')
      .evaluate((strip) => strip.getBoundingClientRect().left);
  // The menu is pinned first, so that both banners are laid out beside it. Their strips must start
  // at the same distance from the left edge of the window.
  await open(page, 'pin the menu');
  await open(page, 'deadline over');
  expect(await left('Evaluation blocked')).toBe(316);
  await app.checkAccess();
  await open(page, 'want to help');
  expect(await left('Want to help')).toBe(316);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('an alert closes by its button, help by a tap outside', async ({ app, page }) => {
    await open(page, 'feedback');
    await app.checkAccess();
    // The alert has to survive this tap, for the next line presses its button.
    await clickOutside(page);
    await press(page, 'Ok');
    await expect(page.getByRole('dialog')).toBeHidden();

    await open(page, 'help');
    // A dialog that is still coming in takes no tap outside; `shown` waits for that.
    await expect(app.notice.shown.getByText('Second')).toHaveCSS('color', 'rgb(198, 35, 35)');
    await clickOutside(page);
    await expect(page.getByText('Second')).toBeHidden();
  });

  test('a card fits the narrowest screen, and a long text scrolls between its head and its foot', async ({
    app,
    page,
  }) => {
    await page.setViewportSize({ width: 360, height: 640 });
    await open(page, 'confirm');
    // On a screen 360 pixels wide, a card of 325 leaves 35 for both sides together.
    expect((await app.notice.shown.locator('pm-dialog').boundingBox())?.width).toBe(325);
    await app.notice.answer('Cancelar');

    await open(page, 'photo help');
    // A ratio of 1 asks for the whole element to be in view. Heading and button both pass only if
    // the long text between them pushes neither off the 640 pixels of height.
    await expect(app.dialog.getByRole('heading')).toBeInViewport({ ratio: 1 });
    await expect(app.dialog.getByRole('button', { name: 'Fechar' })).toBeInViewport({ ratio: 1 });
    await app.checkAccess();
  });

  test('a question stays open while its answer is refused, and hears a quick second press once', async ({
    page,
  }) => {
    const question = page.getByRole('dialog', { name: 'Delete the page?' });
    await open(page, 'confirmation');
    await page.getByRole('textbox').fill('apagar');
    await press(page, 'Delete');
    // The opener hears the wrong word too; its refusal is what keeps the question open, as the
    // next line checks.
    await expect(answers(page)).toHaveText('{"confirm":"apagar"}');
    await expect(question).toBeVisible();
    await page.getByRole('textbox').fill('excluir');
    await pressTwice(page.getByRole('button', { name: 'Delete' }));
    await expect(question).toBeHidden();
    // Three presses make two entries: one for the wrong word, and one for the right word although
    // its button was pressed twice.
    await expect(answers(page)).toHaveText('{"confirm":"apagar"}, {"confirm":"excluir"}');
  });
});
