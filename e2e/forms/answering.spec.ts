/*
 * Plays stores that fill in, save and send a checklist sheet, mostly under failures: lost answers,
 * ended sessions, a second device, a phone put away. The tests hold the server's own form object,
 * so they can change it in mid-course and compare what the screen shows with what the server has
 * stored. SheetPage works the sheet, app.notice answers the messages above it, server.next or a
 * route spoils a request, and requestsTo tells which ones arrived. A fault must be in place before
 * the step that sends its request.
 */
import type { Route } from '@playwright/test';
import { questionsIn } from '../../server/company/forms/content.ts';
import { currentSheet, type Form } from '../../server/company/forms/form.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { chooseFiles } from '../support/files.ts';
import { sampleForm } from '../support/forms.ts';
import { InstalledApp, IPHONE } from '../support/installed-app.ts';
import { putAway, returnAt } from '../support/return-at.ts';
import { SheetPage } from '../support/sheet-page.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { signIn } from '../support/sign-in.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const SAVE = 'PUT /formStores/:id/answers';
const FINISH = 'PUT /formStores/:id/finish';
const UPLOAD = 'PUT /formStores/:id/answer/:questionId/evidences';

/**
 * Takes the first names of a fixed list, so files(1) is the same picture each time, and a count
 * above 3 still gives three.
 */
const files = (count: number) =>
  ['window-1', 'shelf-1', 'rack-1'].slice(0, count).map((name) => `server/files/photos/${name}.jpg`);

/** What the server holds of the store "loja", question by question. */
function stored(form: Form): (string | null)[] {
  // Looks at the first store only, and finds its current sheet anew at each call, so the result
  // follows the server from one assertion to the next. A question without an answer gives null.
  return questionsIn(form.sections).map((question) => currentSheet(form, form.stores[0])!.textOf(question));
}

async function open(app: App, form: Form): Promise<SheetPage> {
  const sheet = new SheetPage(app);
  await app.open('loja');
  await sheet.openFromHome(form);
  return sheet;
}

onDesktopAndPhone(() => {
  test('a store goes on with a sheet, sends it, and reads it afterwards', async ({ app, server }) => {
    const form = sampleForm(server, 'begun');
    const sheet = await open(app, form);
    await app.see('FormStoreDetailsPage');
    await expect(app.top).toContainText('50,00%');
    await expect(app.top.getByRole('tab')).toHaveCount(2);
    await expect(sheet.photos('letreiro')).toHaveCount(2);
    await expect(sheet.button('Enviar')).toBeDisabled();

    await app.chooseTab('2 perguntas pendentes');
    await sheet.option('looks da semana', 'Sim').click();
    await sheet.field('substituídas').fill('O <b>blazer</b><input>');
    await sheet.button('Salvar').click();
    await app.notice.acknowledge('Respostas salvas com sucesso');
    await sheet.option('spots', 'Não').click();
    await sheet.button('Página 2').click();
    await sheet.option('mesa de entrada', 'N/A').click();
    await expect(app.top).toContainText('100,00%');
    await sheet.send();
    await app.notice.acknowledge('Checklist enviado com sucesso');
    await app.see('HomeStorePage');
    // The first three answers are left out. The null at the end shows that a sheet can reach
    // 100,00% and be sent with a question unanswered.
    expect(stored(form).slice(3)).toEqual(['Sim', expect.stringContaining('blazer'), 'Não', 'N/A', null]);

    await sheet.openFromHome(form);
    await app.see('FormStoreDetailsPage');
    await expect(app.top).toContainText('já foi respondido');
    await expect(sheet.button('Salvar')).toBeHidden();
    await app.chooseTab('Vitrine');
    // The text was typed with markup in it. The reading view shows the b as an element, while the
    // input must not turn up as a field.
    await expect(sheet.question('substituídas').locator('b')).toHaveText('blazer');
    await expect(sheet.question('substituídas').getByRole('textbox')).toHaveCount(0);
    await expect(sheet.option('spots', 'Não')).toBeDisabled();
    await expect(sheet.option('spots', 'Não')).toHaveAttribute('aria-pressed', 'true');
    // The wait for the download starts together with the click, since an event fired before anyone
    // listens would be missed.
    const [report] = await Promise.all([
      app.page.waitForEvent('download'),
      sheet.button('Baixar respostas').click(),
    ]);
    expect(report.suggestedFilename()).toBe(`respostas-${form.id}-loja-0001.pdf`);
    await sheet.button('Voltar').click();
    await app.see('HomeStorePage');
    // One save came from Salvar and one from sending, which first saves the answers given since.
    // Reading the sheet afterwards adds none.
    expect(requestsTo(server, SAVE)).toHaveLength(2);
  });
});

test('photos are added, replaced and deleted, and one that fails costs nothing else', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'untouched');
  server.next('GET /formStores/:id/answer/:questionId/evidences', { status: 500 });
  const sheet = await open(app, form);
  const photos = sheet.photos('corredores');
  // The addresses are what the server holds, the photos locator is what the page shows. The steps
  // below compare one with the other.
  const addresses = () => currentSheet(form, form.stores[0])!.work.photos.map(({ url }) => url);
  const choose = async (slot: string, entry: string, count: number) => {
    await sheet.button(slot).click();
    // Here app.sheet is the menu that opens from a photo's slot, not the checklist sheet. The menu
    // entry is chosen inside the callback, so that chooseFiles can catch the file chooser it
    // opens.
    await chooseFiles(app.page, () => app.sheet.choose(entry), files(count));
  };
  await sheet.field('caixas').fill('12');
  await sheet.button('Tentar novamente').click();

  server.next(UPLOAD, { status: 400 });
  await choose('Foto 1', 'galeria', 3);
  await app.notice.acknowledge('Arquivo não aceito');
  // Each photo travels in its own request, so the refusal of one leaves the other two of the
  // three.
  await expect(photos).toHaveCount(2);
  // Two photos are there and three more are picked. Five are too many, and none of the three is
  // added, as the count of 2 below still shows.
  await choose('Foto 4', 'galeria', 3);
  await app.notice.acknowledge('mais arquivos do que a quantidade máxima');

  const [, second] = addresses();
  await choose('Editar foto 1', 'Escolher outra', 1);
  // The replacement goes to the end: what was second is now first. Deleting photo 2 therefore
  // removes the new picture, and the old second one is left.
  await expect(photos.first()).toHaveAttribute('src', second);
  await expect(photos).toHaveCount(2);
  await sheet.button('Editar foto 2').click();
  await app.sheet.choose('Excluir foto');
  await expect(photos).toHaveCount(1);
  expect(addresses()).toEqual([second]);

  // One is lost on its way, and of another only the answer.
  server.next(UPLOAD, { drop: true });
  // This upload never reached the server, so the retry has to send it again: 1 + 1 = 2.
  await choose('Foto 2', 'galeria', 1);
  await app.notice.answer('Tentar novamente');
  await expect(photos).toHaveCount(2);
  for (const [slot, answer] of [
    ['Foto 3', 'Tentar novamente'],
    ['Foto 4', 'Cancelar'],
  ]) {
    // Here the server has stored the photo and only its answer is lost. Whether the user tries
    // again or cancels, it must count once: 2 + 1 + 1 = 4, on the page and on the server.
    server.next(UPLOAD, { lost: true });
    await choose(slot, 'galeria', 1);
    await app.notice.answer(answer);
  }
  await expect(photos).toHaveCount(4);
  expect(addresses()).toHaveLength(4);

  // Of two deletions nobody hears.
  for (const left of [3, 2]) {
    // The photo is already gone from the server when the answer is lost, so the page has to drop
    // it too: from 4 to 3, then to 2.
    server.next('GET /formStores/delete/:photoId/evidences', { lost: true });
    await sheet.button('Editar foto 1').click();
    await app.sheet.choose('Excluir foto');
    await expect(photos).toHaveCount(left);
  }

  // One of two has arrived.
  const loseAnswer = async (route: Route) => void (await route.fetch(), await route.abort());
  const fates = [loseAnswer, (route: Route) => route.abort()];
  // Each fate returns a promise, which is not nullish, so continue() is reached only when both are
  // used up. Calling it as well would fail, as a route can be handled once.
  await app.page.route('**/evidences', (route) => fates.shift()?.(route) ?? route.continue());
  await choose('Foto 3', 'galeria', 2);
  await app.notice.answer('Tentar novamente');
  await app.notice.acknowledge('Algo deu errado');
  // This text was typed before the first upload and never saved, and it has outlived all the
  // failures since.
  await expect(sheet.field('caixas')).toHaveValue('12');

  // The server forgets its sessions while the page still believes it is signed in, so the next
  // upload is turned away.
  server.world.sessions.clear();
  await choose('Foto 4', 'galeria', 1);
  await app.notice.acknowledge('Sua sessão expirou');
});

test('two devices fill in one sheet, and neither save undoes the other', async ({
  app,
  openWindow,
  server,
}) => {
  const form = sampleForm(server, 'untouched');
  const [sheet, other] = [await open(app, form), new SheetPage(await openWindow('loja', PHONE))];
  // Both devices have now read the sheet while it was empty. Without that overlap the second save
  // would have nothing to undo.
  await other.openFromHome(form);
  await other.option('corredores', 'Sim').click();
  await other.field('caixas').fill('12');
  await other.button('Salvar').click();
  await other.app.notice.acknowledge('Respostas salvas com sucesso');

  await sheet.option('defeito', 'Não').click();
  await sheet.button('Salvar').click();
  await app.notice.acknowledge('Respostas salvas com sucesso');
  // The first two answers come from the other device and the third from this one. This device
  // never typed the 12, but shows it after its own save.
  expect(stored(form)).toEqual(['Sim', '12', 'Não', null]);
  await expect(sheet.field('caixas')).toHaveValue('12');
  await expect(sheet.button('Enviar')).toBeEnabled();

  await other.field('caixas').fill('13');
  await other.button('Salvar').click();
  await other.app.notice.acknowledge('Respostas salvas com sucesso');
  await other.send();
  await other.app.notice.acknowledge('Checklist enviado com sucesso');
  await sheet.option('defeito', 'Sim').click();
  await sheet.button('Salvar').click();
  await app.notice.acknowledge('já foi enviado');
  await expect(app.top).toContainText('já foi respondido');
  // The change to "Sim" came after the other device had sent the sheet. It is refused, and the
  // page returns to the answer on the server.
  await expect(sheet.option('defeito', 'Não')).toHaveAttribute('aria-pressed', 'true');
  expect(stored(form)).toEqual(['Sim', '13', 'Não', null]);
});

test('a sheet that stays open overnight is read anew, and takes no answers into the next round', async ({
  app,
  page,
  server,
}) => {
  const form = sampleForm(server, 'begun');
  const sheet = await open(app, form);
  await sheet.option('letreiro', 'Não').click();
  await sheet.field('conferiu').fill('Rita');
  const upload = Promise.withResolvers<void>();
  await page.route('**/evidences', async (route) => {
    // Only uploads are held back. Reading photos uses the same address and has to go through, or
    // the sheet could not be read anew in the meantime.
    if (route.request().method() === 'PUT') await upload.promise;
    await route.continue();
  });
  await sheet.button('Foto 3').click();
  await chooseFiles(page, () => app.sheet.choose('galeria'), files(1));
  await returnAt(page, 7, 1);
  // One request came from opening the sheet and one from this return, while the upload is still
  // held.
  await expect.poll(() => requestsTo(server, 'GET /formStores/:id')).toHaveLength(2);
  upload.resolve();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // The sheet began with two photos here. The third was still on its way during the new reading
  // and must not be lost through it.
  await expect(sheet.photos('letreiro')).toHaveCount(3);

  await sheet.button('Página 2').click();
  await returnAt(page, 9, 1);
  await expect.poll(() => requestsTo(server, 'GET /formStores/:id')).toHaveLength(3);
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // Reading anew leaves the store on page 2, where it was, and the unsaved "Rita" on page 1 is
  // still there too.
  await expect(sheet.option('mesa de entrada', 'N/A')).toBeVisible();
  await sheet.button('Página 1').click();
  await expect(sheet.field('conferiu')).toHaveValue('Rita');

  // This changes the server's own form: from now on a return on a later day falls into a new
  // round, whose sheet starts empty.
  form.daysRepetition = 1;
  // A phone that wakes up may have no line yet.
  await page.route('**/formStores/*', (route) => route.abort());
  // The wait is set up before the return that causes the failure, so that the event cannot slip
  // by.
  const lost = page.waitForEvent('requestfailed');
  await returnAt(page, 7, 2);
  await lost;
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // Without a connection the page keeps the old sheet and its entries rather than showing an empty
  // one.
  await expect(sheet.option('letreiro', 'Não')).toHaveAttribute('aria-pressed', 'true');
  await page.unrouteAll();
  await putAway(page);
  // The aborted requests never reached the server and are not counted, so the fourth is the first
  // one since the line came back.
  await expect.poll(() => requestsTo(server, 'GET /formStores/:id')).toHaveLength(4);
  await returnAt(page, 8, 2);
  // The match must be exact, because "0,00%" is also part of "50,00%" and "100,00%".
  await expect(app.top.getByText('0,00%', { exact: true })).toBeVisible();
  await expect(sheet.option('letreiro', 'Não')).toHaveAttribute('aria-pressed', 'false');

  // The server is only starting, and then has closed the checklist.
  server.next('GET /formStores/:id', { status: 502 });
  // Both answers are used up by one return: the page tries again after the 502 and shows the
  // message of the 406.
  server.next('GET /formStores/:id', { status: 406, body: { message: 'Fora do horário' } });
  await returnAt(page, 8, 3);
  await app.notice.acknowledge('Fora do horário');
  await app.see('HomeStorePage');
  // No save was sent in the whole test, so nothing entered in the old round got into the new one.
  expect(requestsTo(server, SAVE)).toEqual([]);
});

test('what was entered outlasts a phone that restarts the application behind its camera', async ({
  app,
  page,
  server,
}) => {
  const form = sampleForm(server, 'untouched');
  const sheet = await open(app, form);
  await sheet.option('corredores', 'Sim').click();
  // The field is not left after typing, so putting the phone away has to save a text that is still
  // being entered.
  await sheet.field('caixas').pressSequentially('12');
  server.next(SAVE, { status: 500 });
  await putAway(page);
  await expect.poll(() => requestsTo(server, SAVE)).toHaveLength(1);
  // The first save failed with a 500. The next one must carry its answers as well as this new one,
  // which the comparison below checks.
  await sheet.option('defeito', 'Não').click();
  await putAway(page);
  await expect.poll(() => stored(form)).toEqual(['Sim', '12', 'Não', null]);
  // The failed save in the background puts up no message.
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // The reload throws away what the page held in memory, as a restart of the application would.
  await page.reload();
  await sheet.openFromHome(form);
  await expect(sheet.field('caixas')).toHaveValue('12');
});

test('a failed save stops the sending, and its answers outlast the page', async ({ app, server }) => {
  const form = sampleForm(server, 'untouched');
  const sheet = await open(app, form);
  await expect(sheet.button('Salvar')).toBeDisabled();
  await sheet.option('corredores', 'Sim').click();
  await sheet.option('defeito', 'Não').click();
  await sheet.field('caixas').fill('12');
  await sheet.field('caixas').blur();

  server.next(SAVE, { status: 406, body: { message: 'Fora do horário' } });
  await sheet.send();
  await app.notice.acknowledge('Fora do horário');
  // Sending saves first. As that save was refused, the request to finish must not go out.
  expect(requestsTo(server, FINISH)).toEqual([]);

  server.next(SAVE, { drop: true });
  // Leaving saves too, and this save is lost on its way. The page goes home after the notice, and
  // the answers must be there when the sheet is opened again.
  await sheet.button('Voltar').click();
  await app.notice.acknowledge('Algo deu errado');
  await app.see('HomeStorePage');
  await sheet.openFromHome(form);
  server.next(FINISH, { lost: true });
  // The server finishes the sheet, but its answer is lost. The store still has to read that the
  // sending succeeded.
  await sheet.send();
  await app.notice.acknowledge('Checklist enviado com sucesso');
  expect(stored(form)).toEqual(['Sim', '12', 'Não', null]);
});

test('what was entered as the session ended is there after the next sign-in', async ({ app, server }) => {
  const form = sampleForm(server, 'untouched');
  const sheet = await open(app, form);
  await sheet.field('caixas').fill('12');
  await sheet.field('caixas').blur();
  server.world.sessions.clear();
  await sheet.button('Salvar').click();
  await app.notice.acknowledge('Sua sessão expirou');
  // The text was never stored on the server, as the session ended before the save, so it has to be
  // kept on the device through the sign-in.
  await signIn(app, 'loja');
  await sheet.openFromHome(form);
  await expect(sheet.field('caixas')).toHaveValue('12');
});

test('who only looks at a sheet does not save over what others have answered', async ({ app, server }) => {
  const sheet = await open(app, sampleForm(server, 'begun'));
  await sheet.button('Voltar').click();
  await app.notice.answer('Sair mesmo assim');
  await app.see('HomeStorePage');
  // The question on leaving appears because the sheet is incomplete, not because something was
  // entered, and it must not bring a save with it.
  expect(requestsTo(server, SAVE)).toEqual([]);
});

test('a page that opens above the sheet costs no answer, whether it leads back or home', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'begun');
  const user = form.stores[0].responsible;
  // A new array is assigned instead of adding to the old one, so a user who shares the old one
  // does not gain the permission.
  user.permissions = [...user.permissions, 'advanced_filters'];
  const sheet = await open(app, form);
  await sheet.field('Quem conferiu').fill('Joana');
  await sheet.button('Página 2').click();
  await sheet.option('mesa de entrada', 'Sim').click();

  // A browser has no notification to tap, so this is what the kit says on the return from one.
  await app.top.dispatchEvent('ionViewWillEnter');
  await expect(sheet.field('Quem conferiu')).toHaveValue('Joana');
  // The begun sheet opens at 50,00%. With its 8 questions, that fits 3 of 6 that count, and 4 of 6
  // gives 66,67%: of the two new answers only one moves the figure.
  await expect(app.top).toContainText('66,67%');

  // This page leads home: the sheet beneath it is saved without a question.
  for (const name of ['Manuais', 'Lista de manuais']) {
    await app.page.getByRole('navigation').getByRole('button', { name, exact: true }).click();
  }
  await app.see('AdvancedFiltersPage');
  await app.page.goBack();
  await app.see('HomeStorePage');
  // The save runs while the page goes home, so the server is polled. The position of the answer
  // does not matter here.
  await expect.poll(() => stored(form)).toEqual(expect.arrayContaining(['Joana']));
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the back button in the middle of a first text saves it, and asks', async ({ app, server }) => {
    const form = sampleForm(server, 'untouched');
    const sheet = await open(app, form);
    await sheet.field('caixas').pressSequentially('12');
    await app.page.goBack();
    // Of the four questions one may stay empty, as the tests above send the sheet without it. With
    // "caixas" answered, 2 of the other 3 are missing.
    await expect(app.notice.shown).toContainText(/Faltam\s*2\s*Perguntas/);
    // The text is stored while the question is still open, so neither of its answers can cost it.
    await expect.poll(() => stored(form)).toEqual([null, '12', null, null]);
    await app.notice.answer('Voltar ao checklist');
    await expect(sheet.field('caixas')).toHaveValue('12');
    await app.page.goBack();
    await app.notice.answer('Sair mesmo assim');
    await app.see('HomeStorePage');
  });

  test('a window that has closed since the list was read leads back to it', async ({ app, server }) => {
    const form = sampleForm(server, 'untouched');
    await app.open('loja');
    await app.see('HomeStorePage');
    // The date changes only after the list was read. The page still offers the form, and the
    // refusal comes when it is tapped.
    form.startDate = '2999-01-31';
    await app.top.getByRole('button', { name: form.name }).click();
    await app.notice.acknowledge('a partir de 31/01/2999');
    await app.see('HomeStorePage');
  });
});

test.describe('in the installed app', () => {
  test.use(IPHONE);

  test('a notification that is opened while a sheet is on its way stays open', async ({
    app,
    page,
    server,
  }) => {
    const phone = await InstalledApp.install(page);
    const sheet = await open(app, sampleForm(server, 'untouched'));
    await sheet.option('corredores', 'Sim').click();
    await sheet.option('defeito', 'Não').click();
    await sheet.field('caixas').fill('12');
    await sheet.field('caixas').blur();

    // The request to finish is held, so the notification is tapped while the sending is still
    // under way.
    const { letGo } = await hold(page, '**/finish');
    await sheet.send();
    const { id } = sampleAnnouncement(server, 'Horário');
    await phone.tap({ type: 'newAnnouncement', announcementId: id });
    await expect(page).toHaveURL(/AnnouncementListingStoreDetailPage$/);
    letGo();
    await app.notice.acknowledge('Checklist enviado com sucesso');
    // The late success shows its message but does not lead home, as it would from the sheet. The
    // sheet beneath is removed all the same.
    await app.see('AnnouncementListingStoreDetailPage');
    await expect(page.locator('page-form-store-details')).toHaveCount(0);
  });
});
