/*
 * Follows a store through the page of one space, where tasks are answered with a photo or a
 * reason, changed, and sent in. The tests prepare an execution with fresh or sample, reach the
 * page through open or openReady, and act through TaskPage. They then compare the state on the
 * page with the request bodies and the evidences on the server. Much of it concerns replies that
 * fail or get lost: the page must neither show what the server has not accepted nor send twice
 * what has arrived. An approver's judgments and the change between alternatives are covered at the
 * end.
 */
import { readFileSync } from 'node:fs';
import { onDay } from '../../server/company/dates.ts';
import { evaluate, sendToStore } from '../../server/company/evaluation/evaluating.ts';
import { reasonsOf } from '../../server/company/evaluation/reasons.ts';
import { answerWithPhoto, choose, send } from '../../server/company/manuals/answering.ts';
import type { Execution, StoreStatus } from '../../server/company/manuals/execution.ts';
import type { Settings } from '../../server/company/manuals/manual.ts';
import { chooseFiles } from '../support/files.ts';
import { draft, sampleExecution } from '../support/manuals.ts';
import { StorePages } from '../support/store-pages.ts';
import { STORE_PHOTO, TaskPage } from '../support/task-page.ts';
import { bodiesTo } from '../support/requests.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const ADD = 'POST /evidences/:storeId/:taskId/add';
const NOT_APPLY = 'POST /evidences/:storeId/:taskId/addNotApplyNew';
const STATUS = 'GET /manuals/:id/:storeId/status';
const SEND = 'PUT /manuals/:id/:storeId/send';
const TASKS = 'GET /storespaces/:id/resources';
const CHANGE = 'PUT /dynamicspaces/:id/change';
const UNDO = 'PUT /evidences/:id/undo';
const WAITING = 'Aguardando aprovação';
const NOT_SENT = 'Resposta não enviada';
const WENT_WRONG = 'Algo deu errado. Tente novamente';

const sample = ({ server }: App, status: StoreStatus) => sampleExecution(server.world.networks[0], status);

/** Nothing is answered yet: a space with two tasks, and the first of two alternatives with one. */
function fresh({ server }: App, settings: Partial<Settings> = {}): Execution {
  const [network] = server.world.networks;
  const { manuals, manual } = draft(network, settings);
  // The store's execution is looked up once the manual is published, and the choice of an
  // alternative needs that execution. Since spaces[0] of the outline is the plain space, spaces[1]
  // is the first alternative.
  manuals.publish(manual);
  const execution = manual.executions.get(network.stores[0].id)!;
  choose(execution, manual.outline.spaces[1]);
  return execution;
}

/**
 * The pattern accepts whatever state the task has; waiting for it ensures that the space has
 * loaded before a test goes on.
 */
async function open(app: App, execution: Execution, space = execution.work.spaces[0]): Promise<TaskPage> {
  const tasks = new TaskPage(app);
  await tasks.openAsStore(execution, { storeSpace_id: execution.work.idOf(space) });
  await tasks.seeState(/\w/);
  return tasks;
}

/** By the list and the page of a manual that is ready to be sent. `meanwhile` runs before its first space opens. */
async function openReady(app: App, meanwhile?: (execution: Execution) => void): Promise<TaskPage> {
  const [store, tasks] = [new StorePages(app), new TaskPage(app)];
  const execution = sample(app, 'PE');
  await store.openListing();
  await store.openManual(execution.manual);
  // The page of the manual has been read by now, but its spaces have not been opened. What changes
  // here thus reaches the store with the space, after a way in that needs a manual ready to be
  // sent.
  meanwhile?.(execution);
  await store.spaces.first().click();
  await tasks.seeState(/\w/);
  return tasks;
}

/**
 * Gives undefined when no space is rejected, despite the assertion. Passed on to `open`, undefined
 * selects the default there, the first space.
 */
const rejectedSpace = ({ work }: Execution) => work.spaces.find((space) => work.statusOf(space) === 'RP')!;

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a store answers every task, and sends the manual in', async ({ app }) => {
    const execution = fresh(app);
    const tasks = await open(app, execution);
    await app.see('ManualsStoresViewSpacePage');

    // Cancelling the comparison sends nothing, which is why a single request is expected after the
    // second attempt.
    await tasks.sendPhoto(STORE_PHOTO, 'Cancelar');
    await app.notice.acknowledge('A foto não foi enviada.');
    await tasks.sendPhoto();
    await tasks.seeState(WAITING);
    await expect(tasks.card).toContainText('Minha foto');
    await expect(tasks.answerButton).toBeHidden();
    expect(bodiesTo(app.server, ADD)).toHaveLength(1);

    await tasks.button('Avançar').click();
    await tasks.askForReason();
    await app.dialog.getByLabel('Material não chegou').check();
    await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
    await tasks.seeState('Não se aplica');
    await expect(tasks.card).toContainText('Motivo: Material não chegou');
    expect(bodiesTo(app.server, NOT_APPLY)).toEqual([{ reasons: ['12'], notice: '' }]);
    // A photo and a "not applicable" both count as answers, so the space with these two tasks now
    // waits for approval.
    await expect(tasks.spaces.first()).toHaveAttribute('title', WAITING);
    // The alternative still has an open task, so the manual cannot be sent yet.
    await expect(tasks.sendButton).toBeHidden();

    await tasks.spaces.last().click();
    await tasks.seeState('A fazer');
    // The manual's status after it does not arrive, and is asked for again.
    app.server.next(STATUS, { drop: true });
    await tasks.sendPhoto();
    await tasks.seeState(WAITING);
    await app.checkAccess();
    await tasks.sendButton.click();
    // Declining sends nothing; the count of one at the end would show it otherwise.
    await app.notice.answer('Não enviar');
    // The manual arrives but the reply does not. The store must still be told of the success, and
    // the manual must not be sent a second time.
    app.server.next(SEND, { lost: true });
    await tasks.sendButton.click();
    await app.notice.answer(/^Enviar$/);
    await app.notice.acknowledge('Seu manual foi enviado para avaliação.');
    await app.see('HomeStorePage');
    expect(bodiesTo(app.server, SEND)).toHaveLength(1);
    expect(execution.status).toBe('AA');
  });

  test('a manual that asks for the camera offers no gallery, and a company without reasons no "not applicable"', async ({
    app,
  }) => {
    const execution = fresh(app, { cameraOnly: true });
    // Shortens the network's own array, so the server itself has no reasons left to offer.
    reasonsOf(execution.manual.network).notApplicable.length = 0;
    const tasks = await open(app, execution);
    const ways = app.top.locator('pm-fab-menu .actions button');
    await tasks.answerButton.click();
    // One entry proves both halves of the name: neither the gallery nor "Não se aplica" is
    // offered.
    await expect(ways).toHaveText(['Tirar foto']);
    // With the menu open, going back closes the menu and does not leave the space.
    await app.page.goBack();
    await expect(ways).toHaveCount(0);
    await tasks.answerButton.click();
    await chooseFiles(app.page, () => tasks.button('Tirar foto').click(), STORE_PHOTO);
    await tasks.endComparison();
    await tasks.seeState(WAITING);
    await tasks.menuButton.click();
    // The limit to the camera also holds for replacing a photo, which has a menu of its own.
    await app.sheet.choose('Trocar foto');
    await expect(app.sheet.entries).toHaveText(['Tirar foto', 'Cancelar']);
  });

  test('"other reason" asks for words, which stay when the store goes back and chooses another', async ({
    app,
    page,
    server,
  }) => {
    const tasks = await open(app, fresh(app));
    const confirm = app.dialog.getByRole('button', { name: 'Confirmar' });
    // The first request for the reasons fails, so no dialog opens and the store can ask again.
    server.next('GET /reasons/list', { status: 500 });
    await tasks.askForReason();
    await app.notice.acknowledge('Não foi possível carregar os dados.');
    await app.seeNoDialog();

    // The button's list has stayed open.
    await tasks.button('Não se aplica').click();
    await expect(app.dialog.locator('label')).toHaveText([/^A loja/, /^Espaço/, /^Material/, /^Outro/]);
    await expect(confirm).toBeDisabled();
    await app.dialog.getByLabel('Outro motivo').check();
    await app.checkAccess();
    // For this reason the button leads on to a text field and sends nothing yet.
    await confirm.click();
    const words = app.dialog.getByRole('textbox');
    // Four characters, but two without the blanks, which is too short; ' abc ' with three is
    // enough.
    await words.fill(' ab ');
    await expect(confirm).toBeDisabled();
    // Begins three characters below the limit of 200. The double click on the emoji ends at 199,
    // so the text stays within it.
    await words.fill('x'.repeat(197));
    await app.dialog.getByRole('button', { name: 'Emoji' }).click();
    await app.dialog.locator('emoji-picker button').first().dblclick();
    await expect(app.dialog).toContainText('199/200');
    await words.fill(' abc ');
    await expect(confirm).toBeEnabled();
    // Leads from the words back to the reasons, where none is selected any more and the button is
    // off again.
    await page.goBack();
    await expect(confirm).toBeDisabled();
    await app.dialog.getByLabel('Espaço em reforma').check();
    await confirm.click();
    await tasks.seeState('Não se aplica');
    // The words travel along with the other reason, exactly as typed and with their blanks.
    expect(bodiesTo(app.server, NOT_APPLY)).toEqual([{ reasons: ['13'], notice: ' abc ' }]);

    await tasks.menuButton.click();
    await app.sheet.choose('Desfazer “Não se aplica”');
    await tasks.seeState('A fazer');
  });
});

test('a photo goes out as the file is, and is replaced or deleted only when the server agrees', async ({
  app,
  page,
  server,
}) => {
  const tasks = await open(app, fresh(app));
  const photo = tasks.card.locator('pm-answer-card pm-photo-tile img');
  // Stops after the comparison and leaves the outcome to the caller, because the first replacement
  // fails.
  const replace = async () => {
    await tasks.menuButton.click();
    await app.sheet.choose('Trocar foto');
    await expect(app.sheet.entries).toHaveText(['Escolher da galeria', 'Cancelar']);
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), 'server/files/photos/rack-1.jpg');
    await tasks.endComparison();
  };
  const remove = async () => {
    await tasks.menuButton.click();
    await app.sheet.choose('Excluir foto');
  };

  await tasks.answerButton.click();
  // Name and type promise a picture, but the content is text. It is turned away before a request
  // is made: the one body compared below belongs to the next photo.
  const noPicture = { name: 'foto.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('texto') };
  await chooseFiles(page, () => tasks.button('Escolher da galeria').click(), noPicture);
  await app.notice.acknowledge('Ops!');
  await tasks.sendPhoto();
  await tasks.seeState(WAITING);
  // The bytes must arrive as they are in the file, so a photo that was scaled or encoded again
  // would fail here.
  expect(bodiesTo(app.server, ADD)).toEqual([
    { resource: `data:image/jpeg;base64,${readFileSync(STORE_PHOTO, 'base64')}` },
  ]);
  // Kept for comparison: the address must stay while the replacement has not been accepted, and
  // change afterwards.
  const first = (await photo.getAttribute('src'))!;

  server.next('PUT /evidences/:id/edit', { drop: true });
  await replace();
  await expect(app.notice.shown).toContainText(NOT_SENT);
  await expect(photo).toHaveAttribute('src', first);
  await app.notice.answer('Enviar de novo');
  await expect(photo).not.toHaveAttribute('src', first);

  // A deletion follows the same rule, and the answer goes on being shown until the server has
  // agreed.
  server.next('DELETE /evidences/:id/remove', { status: 500 });
  await remove();
  await app.notice.acknowledge(WENT_WRONG);
  await tasks.seeState(WAITING);
  await remove();
  await tasks.seeState('A fazer');
  await expect(tasks.answerButton).toBeVisible();
});

test('an answer outlasts a bad line, and arrives once', async ({ app, server }) => {
  const execution = fresh(app);
  const tasks = await open(app, execution);
  const offline = { drop: true };
  // Reads the server's evidences, not the page, so an answer stored twice would show up as two
  // entries.
  const answers = () =>
    execution.work.evidences.map(({ answer }) => (answer.photo ? 'photo' : answer.reason));

  // The photo has arrived in both rounds, so sending again must not add a second one and
  // cancelling must not hide the first. Each round ends with the photo deleted, which gives the
  // next one the same start.
  for (const choice of ['Enviar de novo', 'Cancelar']) {
    // The photo arrives, but neither the word of it nor the task can be read, and then no status either.
    server.next(ADD, { lost: true });
    server.next(TASKS, offline);
    server.next(STATUS, offline);
    server.next('GET /storespaces/:id/status', offline);
    await tasks.sendPhoto();
    await expect(app.notice.shown).toContainText(NOT_SENT);
    await app.notice.answer(choice);
    await tasks.seeState(WAITING);
    expect(answers()).toEqual(['photo']);

    // The photo is gone although the reply is lost, so the task must be open again without a
    // notice in between.
    server.next('DELETE /evidences/:id/remove', { lost: true });
    await tasks.menuButton.click();
    await app.sheet.choose('Excluir foto');
    await tasks.seeState('A fazer');
    expect(answers()).toEqual([]);
  }

  await tasks.button('Avançar').click();
  // Here the answer has to be sent again from the notice, and a single reason may be stored at the
  // end.
  server.next(NOT_APPLY, offline);
  await tasks.askForReason();
  await app.dialog.getByLabel('Material não chegou').check();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  await app.notice.answer('Enviar de novo');
  await tasks.seeState('Não se aplica');
  expect(answers()).toEqual(['Material não chegou']);
});

test('what another device has answered is shown, and a space that cannot be read leaves the former one', async ({
  app,
  server,
}) => {
  const execution = fresh(app);
  const tasks = await open(app, execution);
  const [, second] = execution.work.spaces[0].tasks;
  await tasks.button('Avançar').click();
  // Written straight into the server's world, as if from another device, while the page still
  // shows the task as open.
  answerWithPhoto(execution, second, second.picture);
  await tasks.sendPhoto();
  // Either photo would give this state; the page has to show that the task is answered and not
  // report a failure.
  await tasks.seeState(WAITING);

  server.next(TASKS, { status: 500 });
  await tasks.spaces.last().click();
  await app.notice.acknowledge(WENT_WRONG);
  await tasks.seeState(WAITING);
  // The failed change must leave the first space selected, and not just keep its tasks on show.
  await expect(tasks.spaces.first()).toHaveAttribute('aria-current', 'true');
  await tasks.spaces.last().click();
  await tasks.seeState('A fazer');
});

// These refusals cannot be mended by sending the same photo again, so the store leaves the space.
// A 401 means that the session is over, and leads to the login instead of home.
for (const [status, text, page] of [
  [406, 'A foto é grande demais', 'HomeStorePage'],
  [404, 'Algo deu errado no envio', 'HomeStorePage'],
  [401, /sessão/i, 'LoginPage'],
] as const) {
  test(`a photo that is refused with ${status} leads to ${page}`, async ({ app, server }) => {
    const tasks = await open(app, fresh(app));
    server.next(ADD, { status });
    await tasks.sendPhoto();
    await app.notice.acknowledge(text);
    await app.see(page);
  });
}

test('a sending that fails leads home and does not congratulate', async ({ app, server }) => {
  const tasks = await openReady(app);
  // The request is dropped here, whereas the first phone test loses just the reply and goes on to
  // the message of success.
  server.next(SEND, { drop: true });
  await tasks.sendButton.click();
  await app.notice.answer(/^Enviar$/);
  await app.notice.acknowledge(WENT_WRONG);
  await app.see('HomeStorePage');
  // Checked after the arrival at home, where a congratulation would otherwise stand.
  await app.seeNoDialog();
});

test('reads that fail together leave the page with one notice, and so does a space without tasks', async ({
  app,
  server,
}) => {
  const tasks = new TaskPage(app);
  // Both reads of the opening page fail, yet a single notice may appear: once it is acknowledged,
  // no second one may follow.
  server.next(STATUS, { status: 500 });
  server.next(TASKS, { status: 500 });
  await tasks.openAsStore(fresh(app));
  await app.notice.acknowledge(WENT_WRONG);
  await app.see('NotificationsPage');
  await app.seeNoDialog();

  // A space without tasks has nothing to show, so an empty list is handled like a failed read.
  server.next(TASKS, { body: { data: [] } });
  await tasks.button('Abra este manual').click();
  await app.notice.acknowledge(WENT_WRONG);
  await app.see('NotificationsPage');
});

test('a rejection is read from its notification, and the task is tried again', async ({ app }) => {
  const execution = sample(app, 'RP');
  const { work } = execution;
  const space = rejectedSpace(execution);
  // Finds the position as well as the task, because the button for it is labelled by number:
  // position 0 is 'Tarefa 1 de'.
  const place = space.tasks.findIndex((task) => work.answersTo(task)[0].evaluation?.action === 'RP');
  const [rejected] = work.answersTo(space.tasks[place]);
  const tasks = new TaskPage(app);
  // With the evidence's id in the notification, the page opens the reason of the rejection by
  // itself.
  await tasks.openAsStore(execution, { storeSpace_id: work.idOf(space), evidence_id: rejected.id });
  await expect(app.dialog).toContainText(rejected.evaluation!.reasons[0].description);
  await app.dialog.getByRole('button', { name: /Fechar|Voltar/ }).click();
  await tasks.button(`Tarefa ${place + 1} de`).click();
  await tasks.seeState('Reprovado');
  await expect(tasks.card.locator('pm-count')).toBeHidden();
  await expect(tasks.menuButton).toBeHidden();

  // The wait is set up before the click, or a quick download could be missed.
  const saved = app.page.waitForEvent('download');
  await tasks.card.getByRole('button', { name: 'Baixar foto' }).first().click();
  expect((await saved).suggestedFilename()).toBe(`${rejected.id}.jpg`);

  await tasks.sendPhoto();
  await tasks.seeState(WAITING);
  // The newest attempt stands first, and the photo that shows the store what to do comes last.
  await expect(tasks.card.getByRole('heading', { level: 4 })).toHaveText([
    '2ª tentativa',
    '1ª tentativa',
    'Foto de orientação',
  ]);
  // The reason of the rejection can still be read.
  await tasks.card.getByRole('button', { name: 'Comentários' }).last().click();
  await expect(app.dialog).toContainText(rejected.evaluation!.reasons[0].description);
});

const ENDED = { end: onDay(-1, '08:00'), storeEnd: onDay(-1, '08:00'), blocksAfterEnd: true };

for (const [why, status, settings] of [
  ['head office has the manual', 'AA', {}],
  ['all sendings are used', 'RP', { sendLimit: 1 }],
  ['the manual has ended and is blocked', 'PE', ENDED],
] as const) {
  test(`nothing can be answered, changed or sent while ${why}`, async ({ app }) => {
    const execution = sample(app, status);
    // The settings must be in place before the page opens, since the page reads them from the
    // server.
    Object.assign(execution.manual.settings, settings);
    const tasks = await open(app, execution, rejectedSpace(execution));
    // `all` does not wait for elements; it can be used here because `open` has already seen a
    // state on the page.
    for (const dot of await tasks.button(/^Tarefa/).all()) {
      await dot.click();
      // Shows that the clicked task is the one on display; otherwise the check for zero could look
      // at the task before it.
      await expect(dot).toHaveAttribute('aria-current', 'true');
      await expect(tasks.answerButton.or(tasks.menuButton).or(tasks.sendButton)).toHaveCount(0);
    }
  });
}

test.describe('an approver who looks after the store', () => {
  // Changes the person responsible for the first store before each test logs in, so the same pages
  // open with an approver's rights.
  test.beforeEach(({ server }) => {
    const { responsible } = server.world.networks[0].stores[0];
    Object.assign(responsible, { roleParent: 'APROVADOR', permissions: ['list_manuals', 'evaluate_manual'] });
  });

  /** The first task gets `verdict`, and all others are approved. */
  function judge(execution: Execution, verdict: 'AP' | 'RP'): void {
    const { work, store } = execution;
    // The work is sent in before it is evaluated, so the evaluations meet a manual that is with
    // head office.
    send(execution);
    for (const answer of work.evidences) {
      const action = answer.task === work.spaces[0].tasks[0] ? verdict : 'AP';
      evaluate(answer, store.supervisor, { action, text: null, reasons: [] });
    }
  }

  for (const [action, state, undo] of [
    ['AP', 'Aprovado', 'Desfazer aprovação'],
    ['RP', 'Reprovado', 'Desfazer reprovação'],
  ] as const) {
    test(`takes "${state}" back once the server agrees`, async ({ app, server }) => {
      const tasks = await openReady(app, (execution) => judge(execution, action));

      // The first attempt fails and must leave the verdict standing; the second goes through.
      server.next(UNDO, { status: 500 });
      await tasks.menuButton.click();
      await expect(app.sheet.entries).toHaveText([undo, 'Voltar']);
      await app.sheet.choose(undo);
      await app.notice.acknowledge(WENT_WRONG);
      await tasks.seeState(state);

      await tasks.menuButton.click();
      await app.sheet.choose(undo);
      await tasks.seeState(WAITING);
      // With one verdict gone the whole space waits for approval again, although the rest of its
      // answers are still approved.
      await expect(tasks.spaces.first()).toHaveAttribute('title', WAITING);
      // The task no longer has a verdict, so there is nothing left to take back.
      await expect(tasks.menuButton).toBeHidden();
      // The refused attempt counts too, which makes two.
      expect(bodiesTo(app.server, UNDO)).toHaveLength(2);
    });
  }

  test('takes nothing back after the work has returned to the store', async ({ app }) => {
    // The verdict is the same as in the test above that does offer the undo. The difference is
    // sendToStore, which hands the work back.
    const tasks = await openReady(app, (execution) => {
      judge(execution, 'RP');
      sendToStore(execution);
    });
    await tasks.seeState('Reprovado');
    await expect(tasks.menuButton).toBeHidden();
  });
});

test('another alternative is previewed, and chosen after a warning about the photos that are lost', async ({
  app,
  page,
  server,
}) => {
  const execution = fresh(app);
  // fresh has chosen the first alternative, so the last space is the one that can be changed to.
  const [, chosen, other] = execution.manual.outline.spaces;
  const tasks = await open(app, execution, chosen);
  const title = app.top.getByRole('heading', { level: 2 });
  const start = () => app.dialog.getByRole('button', { name: 'Começar' }).click();
  // The notice names the space that is being left, because it is that one's photos that are lost.
  const chooseOther = async () => {
    await tasks.button('Trocar espaço').click();
    await app.dialog.getByRole('radio', { name: other.space.name }).check();
    await start();
    await expect(app.notice.shown).toContainText(`“${chosen.space.name}” serão perdidas`);
    await app.notice.answer('Enviar');
  };
  await tasks.sendPhoto();
  await tasks.seeState(WAITING);

  await tasks.button('Trocar espaço').click();
  // In the same dialog the button with this name opens a preview, while the radio button with this
  // name selects the space.
  await app.dialog.getByRole('button', { name: other.space.name }).click();
  await expect(app.top).toContainText(`Espaço - ${other.space.name}`);
  await tasks.seeState('A fazer');
  // A preview only shows the tasks: no answer, no list of spaces and no further change can be
  // started from it.
  await expect(tasks.answerButton.or(tasks.spaces).or(tasks.button('Trocar espaço'))).toHaveCount(0);
  await app.checkAccess();
  await page.goBack();
  await expect(app.dialog.getByRole('radio', { name: chosen.space.name })).toBeChecked();
  // Starting with the alternative that is already chosen closes the dialog without a warning or a
  // request, so the photo is kept.
  await start();
  await app.seeNoDialog();
  expect(bodiesTo(app.server, CHANGE)).toEqual([]);

  // After a refusal the page stays with the former space. When only the reply is lost, as in the
  // second round, the change has happened and the page must follow it.
  server.next(CHANGE, { status: 500 });
  await chooseOther();
  await app.notice.acknowledge(WENT_WRONG);
  await expect(title).toHaveText(chosen.space.name);
  server.next(CHANGE, { lost: true });
  await chooseOther();
  await expect(title).toHaveText(other.space.name);
  await tasks.seeState('A fazer');
  // The dialog must offer the new space as the current choice, not the one known when the page was
  // opened.
  await tasks.button('Trocar espaço').click();
  await expect(app.dialog.getByRole('radio', { name: other.space.name })).toBeChecked();
});

test('five stars in an approved manual lead to its gallery', async ({ app, page }) => {
  const execution = sample(app, 'AP');
  const { work } = execution;
  const best = work.evidences.find(({ answer, evaluation }) => answer.photo && evaluation?.action === 'AP')!;
  // The stars are given in the server's world before the page opens, and to an approved photo.
  best.vote = 5;
  // Opens the space that holds the starred photo, which need not be the first one.
  await open(app, execution, execution.manual.outline.spaceOf(best.task));
  const banner = page.locator('pm-alert-five-star').getByRole('button', { name: 'Avaliações' });
  await banner.click();
  await app.see('ManualsStoresViewDetailPage');
  await expect(banner).toBeHidden();
});
