/*
 * Plays an approver's work on the answers a store has sent in: giving stars, approving, rejecting,
 * approving with a reservation, undoing and sending the result back. Tests prepare their case by
 * calling the server's own functions on its objects, act through the page, and then check the
 * screen as well as those same objects. The same calls, made while a page is open, stand for
 * colleagues whose changes it has not seen. `writes` gives the order of the requests, which tells
 * a repeated or needless one from what was meant.
 */
import type { Locator, Route } from '@playwright/test';
import { onDay } from '../../server/company/dates.ts';
import { append } from '../../server/company/evaluation/comments.ts';
import { evaluate, rate, sendToStore, undo } from '../../server/company/evaluation/evaluating.ts';
import type { Evidence } from '../../server/company/evaluation/evidence.ts';
import { reasonsOf, SAMPLE_REASONS } from '../../server/company/evaluation/reasons.ts';
import { answerWithPhoto, send } from '../../server/company/manuals/answering.ts';
import type { Execution } from '../../server/company/manuals/execution.ts';
import { Api } from '../support/api.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { sampleExecution, sentIn } from '../support/manuals.ts';
import { asDataUrl, plainPhoto } from '../support/pictures.ts';
import { TaskPage } from '../support/task-page.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const EVALUATE = 'PUT /evidences/:id/approveNew';
const UNDO = 'PUT /evidences/:id/undo';
const DRAW = 'PUT /evidences/:id/editDrawing';
const LIST = 'GET /storespaces/:id/:storeId/list';
const WAITING = 'Aguardando aprovação';
const WENT_WRONG = 'Algo deu errado';
const RESERVATION = 'Aprovar com ressalva';

/**
 * Judges straight on the server as the store's supervisor, so an open page learns nothing of it.
 * The stars are set in any case, and leaving them out sets 0.
 */
function judge(answer: Evidence, action: 'AP' | 'RP', stars = 0): void {
  evaluate(answer, answer.execution.store.supervisor, { action, text: null, reasons: [] });
  rate(answer, stars);
}

async function open(app: App, execution: Execution, login = 'aprovador'): Promise<TaskPage> {
  const tasks = new TaskPage(app);
  await tasks.openAs(login, execution);
  // Waits for some state on the card, so that changes a test makes on the server afterwards come
  // after the first load.
  await tasks.seeState(/\w/);
  return tasks;
}

/**
 * The exact name matters, since "Aprovar" is also the beginning of "Aprovar com ressalva".
 */
const button = (within: Locator, name: string) => within.getByRole('button', { name, exact: true });
/**
 * Stars count from 1 and buttons from 0, so 5 stars are the button at index 4.
 */
const star = (within: Locator, count: number) => within.locator('pm-star-choice button').nth(count - 1);
const starsButton = ({ card }: TaskPage) => card.getByRole('button', { name: 'Classificação' });

/** What was written about answers, in order, each as the end of its path: "undo", "2/vote". */
const writes = ({ server }: App) =>
  server.received
    .filter(({ endpoint }) => endpoint.startsWith('PUT /evidences'))
    .map(({ path }) => path.replace(/.*evidences\/\d+\//, ''));

onDesktopAndPhone(() => {
  test('an approver judges every answer and gives the work back, though half of what is stored gets no answer', async ({
    app,
    isMobile,
  }) => {
    const { execution, answers } = sentIn(app);
    const tasks = await open(app, execution);
    await app.see('ManualsDetailsPage');

    await starsButton(tasks).click();
    // The double click has to give one vote: a second press on the same star would otherwise take
    // it back.
    await star(tasks.card, 5).dblclick();
    await button(tasks.card, 'Aprovar').click();
    await expect(app.notice.shown.getByRole('checkbox')).toBeChecked();
    // The evaluation is stored but its answer is lost. The page has to find that out and show the
    // approval, without sending it again.
    app.server.next(EVALUATE, { lost: true });
    await app.notice.answer('Confirmar');
    await tasks.seeState('Aprovado');
    await expect(tasks.card.locator('pm-stars [role="img"]')).toHaveAccessibleName(/^5/);

    await tasks.button('Avançar').click();
    await button(tasks.card, 'Reprovar').click();
    // A rejection needs a reason or a comment before it can be sent.
    await expect(button(app.dialog, 'Reprovar')).toBeDisabled();
    await app.dialog.getByRole('checkbox', { name: 'Foto torta' }).click();
    await app.dialog.getByRole('checkbox', { name: 'Foto escura' }).click();
    await app.dialog.getByRole('textbox').fill('Acenda as luzes');
    await app.checkAccess();
    await button(app.dialog, 'Desenhar na foto').click();
    const pad = new DrawingPad(app);
    await pad.stroke();
    await pad.save();
    app.server.next(EVALUATE, { lost: true });
    await button(app.dialog, 'Reprovar').dblclick();
    await tasks.seeState('Reprovado');
    const rejection = answers[1].evaluation!;
    // The crooked photo was ticked before the dark one. The reasons are stored in the order of the
    // list, not in that of the clicks.
    expect(rejection).toMatchObject({
      text: 'Acenda as luzes',
      reasons: [SAMPLE_REASONS.dark, SAMPLE_REASONS.crooked],
    });
    // The card shows the photo with the drawing on it, as the server has kept it.
    await expect(tasks.card.locator('pm-answer-card pm-photo-tile img')).toHaveAttribute(
      'src',
      rejection.drawing!.url,
    );
    // Two of the three answers are judged, so the work cannot be given back yet.
    await expect(tasks.button('Enviar para a loja')).toBeHidden();

    await tasks.spaces.nth(1).click();
    await tasks.seeState('Não se aplica');
    // This answer says that the task does not apply. There is no photo to give stars to, neither
    // on the card nor in the dialog.
    await expect(starsButton(tasks)).toBeHidden();
    await button(tasks.card, RESERVATION).click();
    await app.dialog.getByRole('checkbox', { name: 'Etiquetas' }).click();
    await expect(star(app.dialog, 1)).toBeHidden();
    // The same button of the dialog has the short caption on a phone and the full one on a
    // desktop.
    await button(app.dialog, isMobile ? 'Aprovar' : RESERVATION).click();
    await app.seeNoDialog();
    await expect(button(tasks.card, RESERVATION)).toHaveAttribute('aria-pressed', 'true');

    app.server.next('PUT /manuals/:id/:storeId/sendToStore', { lost: true });
    // `force` skips Playwright's actionability checks, such as whether something else lies over
    // the button.
    await tasks.button('Enviar para a loja').click({ force: true });
    await app.notice.answer(/^Enviar$/);
    await app.notice.acknowledge('A avaliação foi enviada');
    await app.see('NotificationsPage');
    // One rejected answer is enough to send the whole work back as "RP", though the others were
    // approved.
    expect(execution.status).toBe('RP');
    // In turn: the stars, the approval, the rejection with its drawing, and the reservation. No
    // lost answer has led to a second `approveNew`.
    expect(writes(app)).toEqual(['5/vote', 'approveNew', 'approveNew', 'editDrawing', 'approveNew']);
  });

  test('on a small screen an upright photo is seen together with its verdict', async ({
    app,
    page,
    isMobile,
  }) => {
    await page.setViewportSize(isMobile ? { width: 360, height: 640 } : { width: 1366, height: 650 });
    const { execution, answers } = sentIn(app);
    const photo = asDataUrl(await plainPhoto(page, 600, 800));
    // Replaces the first answer with a picture of 600 by 800 before the page is opened, so that
    // the card has to fit an upright photo.
    answers[0].answer = { photo: app.server.world.uploads.keepPicture(photo) };
    const { card } = await open(app, execution);
    // A ratio just below 1 allows for fractions of a pixel at the edges.
    await expect(card.locator('pm-answer-card pm-photo-tile.shown')).toBeInViewport({ ratio: 0.99 });
    await expect(card.locator('pm-evaluation-row')).toBeInViewport({ ratio: 0.99 });
  });
});

test('a changed evaluation undoes the former one and keeps its stars; the question can be switched off', async ({
  app,
}) => {
  const { execution, answers } = sentIn(app);
  judge(answers[0], 'RP', 2);
  const tasks = await open(app, execution);
  // Pressing the verdict that already stands writes nothing, as the list at the end confirms.
  await button(tasks.card, 'Reprovar').click();
  await button(tasks.card, 'Aprovar').click();
  await expect(app.notice.shown).toContainText('de REPROVADO para APROVADO');
  await app.notice.answer('Sim, alterar');
  // The box starts out ticked and stands for not asking again. Unticked here, the question returns
  // at the next approval. Left ticked there, it is gone by the third.
  await app.notice.shown.getByRole('checkbox').uncheck();
  app.server.next(UNDO, { lost: true });
  // The undoing gets through and the evaluation does not, so the answer is left without one. The
  // card has to say that it waits, rather than show the old rejection.
  app.server.next(EVALUATE, { status: 500 });
  await app.notice.answer('Confirmar');
  await app.notice.acknowledge(WENT_WRONG);
  await tasks.seeState(WAITING);

  await button(tasks.card, 'Aprovar').click();
  await app.notice.answer('Confirmar');
  await tasks.seeState('Aprovado');
  // The stars were written again right after the undoing, so they outlast both the failed attempt
  // and the second one.
  expect(answers[0].vote).toBe(2);

  app.server.next(UNDO, { lost: true });
  await tasks.menuButton.click();
  await app.sheet.choose('Desfazer');
  await tasks.seeState(WAITING);
  await button(tasks.card, 'Aprovar').click();
  await tasks.seeState('Aprovado');

  // What a colleague has made of it meanwhile stays.
  undo(answers[0]);
  const { network } = execution.manual;
  const [lighting] = reasonsOf(network).evaluation;
  // An approval that carries a reason is one with a reservation. The page still shows the plain
  // approval it made itself.
  evaluate(answers[0], execution.store.supervisor, { action: 'AP', text: null, reasons: [lighting] });
  await tasks.menuButton.click();
  await app.sheet.choose('Desfazer aprovação');
  await expect(button(tasks.card, RESERVATION)).toHaveAttribute('aria-pressed', 'true');
  // The first three belong to the change whose evaluation failed, and the fourth to its
  // repetition. Then come one undoing and one approval. The last "Desfazer" wrote nothing, since
  // it met the colleague's evaluation.
  expect(writes(app)).toEqual(['undo', '2/vote', 'approveNew', 'approveNew', 'undo', 'approveNew']);
});

test('an evaluation that the page does not know of is replaced only after a question that names it', async ({
  app,
}) => {
  const { execution, answers } = sentIn(app);
  const { people } = execution.manual.network;
  // `open` signs in as the first of the two, so what the second one does is the work of somebody
  // else.
  const [user, colleague] = ['aprovador@', 'admin@'].map((login) =>
    people.find(({ email }) => email.startsWith(login))!,
  );
  const tasks = await open(app, execution);
  // Judged after the page was opened, which therefore still offers its buttons as for a waiting
  // answer.
  judge(answers[0], 'RP', 2);
  await button(tasks.card, 'Aprovar').click();
  await app.notice.answer('Confirmar');
  // The usual question was about approving as such. This second one comes because the server
  // turned out to hold a rejection.
  await expect(app.notice.shown).toContainText('de REPROVADO para APROVADO');
  await app.notice.answer('Cancelar e voltar');
  // Declining leaves the colleague's verdict in force, and the card and the list of spaces catch
  // up with it.
  await tasks.seeState('Reprovado');
  await expect(tasks.spaces.first()).toHaveAttribute('title', 'Refazer');

  // Swaps the verdict on the server while the page keeps its older view. As `judge` gets no stars
  // here, they go to 0.
  const change = (action: 'AP' | 'RP') => {
    undo(answers[0]);
    judge(answers[0], action);
  };
  change('AP');
  await button(tasks.card, RESERVATION).click();
  // The card still said rejected. The question names the approval that the server holds by now.
  await expect(app.notice.shown).toContainText('de APROVADO para APROVADO COM RESSALVA');
  await app.notice.answer('Sim, alterar');
  await app.dialog.getByRole('textbox').fill('Quase');
  // The verdict changes once more with the dialog already open, so the check has to be made again
  // on sending, not just on opening.
  change('RP');
  await button(app.dialog, RESERVATION).click();
  await expect(app.notice.shown).toContainText('de REPROVADO para APROVADO');
  await app.notice.answer('Cancelar e voltar');
  await app.seeNoDialog();
  await tasks.seeState('Reprovado');

  await tasks.button('Avançar').click();
  await button(tasks.card, 'Reprovar').click();
  await app.dialog.getByRole('textbox').fill('Refaça');
  await button(app.dialog, 'Desenhar na foto').click();
  await new DrawingPad(app).save();
  await star(app.dialog, 1).click();
  evaluate(answers[1], colleague, { action: 'RP', text: 'Escura', reasons: [] });
  rate(answers[1], 3);
  // The user's own comment is now newer than the colleague's rejection. That must not lead the
  // page to take the rejection for the one it has just sent, though both have the action "RP".
  append(answers[1], { author: user, at: Date.now(), text: 'Concordo', readBy: new Set() });
  await button(app.dialog, 'Reprovar').click();
  await expect(app.notice.shown).toContainText('de REPROVADO para REPROVADO');
  // Until the question is answered nothing is replaced, the stars included. Afterwards the 3 have
  // become 1, with the user's text and drawing.
  expect(answers[1].vote).toBe(3);
  await app.notice.answer('Sim, alterar');
  await tasks.seeState('Reprovado');
  await app.seeNoDialog();
  expect(answers[1]).toMatchObject({ vote: 1, evaluation: { text: 'Refaça', drawing: expect.anything() } });

  judge(answers[2], 'AP');
  await tasks.spaces.nth(1).click();
  await tasks.seeState('Aprovado');
  await expect(tasks.spaces.nth(1)).toHaveAttribute('title', 'Aprovado');
  // The page still shows the approval, but nothing is left to replace. The dialog therefore opens
  // without a question.
  undo(answers[2]);
  await button(tasks.card, 'Reprovar').click();
  await app.dialog.getByRole('textbox').fill('Procure');
  app.server.next(EVALUATE, { lost: true });
  // The evaluation arrives, but its answer is lost and so is the request that would show what
  // became of it. The page cannot tell, says that it went wrong and keeps the dialog open.
  app.server.next('GET /storespaces/:id/resources', { drop: true });
  await button(app.dialog, 'Reprovar').click();
  await app.notice.acknowledge(WENT_WRONG);
  await app.dialog.getByRole('textbox').fill('Procure de novo');
  await button(app.dialog, 'Reprovar').click();
  // The first attempt was stored after all, so the second finds an evaluation and asks before it
  // puts "Procure de novo" in place of "Procure".
  await app.notice.answer('Sim, alterar');
  await tasks.seeState('Reprovado');
  await app.seeNoDialog();
  expect(answers[2].evaluation).toMatchObject({ text: 'Procure de novo' });

  await button(tasks.card, RESERVATION).click();
  await app.notice.answer('Sim, alterar');
  await app.dialog.getByRole('textbox').fill('Está lá');
  sendToStore(execution);
  // While the dialog is open the work goes to the store and comes back with new answers. The
  // verdict was meant for the former photo, so it must not fall on the new one, which is shown as
  // waiting.
  for (const { task } of answers) answerWithPhoto(execution, task, task.picture);
  send(execution);
  await button(app.dialog, RESERVATION).click();
  await app.notice.acknowledge(WENT_WRONG);
  await tasks.seeState(WAITING);
  await app.seeNoDialog();
});

test('whoever may give no stars changes an evaluation without an error', async ({ app }) => {
  const { execution, answers } = sentIn(app);
  judge(answers[0], 'RP', 2);
  const user = execution.manual.network.people.find(({ email }) => email.startsWith('aprovador@'))!;
  // The right is taken away before signing in, so that the page knows from the start that this
  // user gives no stars.
  user.permissions = user.permissions.filter((permission) => permission !== 'five-stars');
  const tasks = await open(app, execution);
  await button(tasks.card, RESERVATION).click();
  await app.notice.answer('Sim, alterar');
  await app.dialog.getByRole('textbox').fill('Melhorou');
  await button(app.dialog, RESERVATION).click();
  await tasks.seeState('Aprovado');
  // Where stars may be given, a vote stands between these two. Here it has to be left out, as the
  // server could refuse it and spoil the change.
  expect(writes(app)).toEqual(['undo', 'approveNew']);
});

test('stars that are still on their way outlast the answer to the evaluation', async ({ app }) => {
  const { execution, answers } = sentIn(app);
  const tasks = await open(app, execution);
  const rating = tasks.card.locator('pm-stars [role="img"]');
  const heldVotes: Route[] = [];
  // Collecting the routes without continuing them keeps the votes from reaching the server until
  // the loop below lets them go.
  await app.page.route('**/vote', (route) => heldVotes.push(route));

  await starsButton(tasks).click();
  await star(tasks.card, 4).click();
  await button(tasks.card, 'Aprovar').click();
  await app.notice.answer('Confirmar');
  await tasks.seeState('Aprovado');
  // The server knows of no stars when it answers the evaluation. The 4 on the card has to survive
  // that answer.
  await expect(rating).toHaveAccessibleName(/^4/);

  await tasks.button('Avançar').click();
  await button(tasks.card, 'Reprovar').click();
  await star(app.dialog, 2).click();
  await app.dialog.getByRole('textbox').fill('Refaça');
  await button(app.dialog, 'Reprovar').click();
  await tasks.seeState('Reprovado');
  await expect(rating).toHaveAccessibleName(/^2/);

  for (const vote of heldVotes) await vote.continue();
  // The released votes take a moment to arrive, hence the polling. The third answer was left alone
  // and stays at 0.
  await expect.poll(() => answers.map(({ vote }) => vote)).toEqual([4, 2, 0]);
});

test('a late status neither overwrites a newer one nor leads away where it fails', async ({
  app,
  page,
  server,
}) => {
  const { execution } = sentIn(app);
  const tasks = await open(app, execution);
  const held = Promise.withResolvers<void>();
  // Approves without a question, which works once the first approval has been confirmed with its
  // box ticked.
  const approve = async () => {
    await button(tasks.card, 'Aprovar').click();
    await tasks.seeState('Aprovado');
  };
  // The first status is fetched at once but handed over later. It tells of the moment when one of
  // the two answers in the first space was still waiting. `times: 1` lets later requests through.
  await page.route(
    '**/storespaces/*/status',
    async (route) => {
      const response = await route.fetch();
      await held.promise;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await button(tasks.card, 'Aprovar').click();
  await app.notice.answer('Confirmar');
  await tasks.seeState('Aprovado');
  await tasks.button('Avançar').click();
  await approve();
  await expect(tasks.spaces.first()).toHaveAttribute('title', 'Aprovado');
  // The wait is set up before the answer is released, so that the answer cannot slip past it.
  const late = page.waitForResponse('**/storespaces/*/status');
  held.resolve();
  await (await late).finished();

  await tasks.spaces.nth(1).click();
  await tasks.seeState('Não se aplica');
  // The held status had this space as waiting. Had it been applied, the title would have gone back
  // from "Aprovado".
  await expect(tasks.spaces.first()).toHaveAttribute('title', 'Aprovado');
  server.next('GET /storespaces/:id/status', { status: 500 });
  const failed = page.waitForResponse('**/storespaces/*/status');
  await button(tasks.card, 'Aprovar').click();
  await (await failed).finished();
  // Opening the thread and writing in it shows that the page is still there and usable after the
  // status failed.
  await button(tasks.card, 'Comentários').click();
  await app.dialog.getByRole('textbox').fill('Combinado');
});

test('a rejected photo keeps three stars at most', async ({ app }) => {
  const { execution, answers } = sentIn(app);
  judge(answers[0], 'AP', 5);
  const tasks = await open(app, execution);
  const reject = async () => {
    await button(tasks.card, 'Reprovar').click();
    await app.notice.answer('Sim, alterar');
    await expect(app.notice.shown).toContainText('no máximo 3 estrelas');
  };
  // Going on without choosing new stars calls the rejection off: no dialog opens, and nothing is
  // written.
  await reject();
  await app.notice.answer('Continuar');
  await app.seeNoDialog();
  expect(writes(app)).toEqual([]);

  await reject();
  // With 3 stars chosen in the notice the rejection goes ahead, and the new number is written
  // between the undoing and the evaluation.
  await star(app.notice.shown, 3).click();
  await app.notice.answer('Continuar');
  await app.dialog.getByRole('textbox').fill('Refaça');
  await button(app.dialog, 'Reprovar').click();
  await tasks.seeState('Reprovado');
  expect(writes(app)).toEqual(['undo', '3/vote', 'approveNew']);

  // More than three stars for a photo already rejected bring the notice at once. After it is
  // closed the answer has no stars, not the 3 from before.
  await starsButton(tasks).click();
  await star(tasks.card, 4).click();
  await app.notice.answer('Fechar');
  await expect.poll(() => answers[0].vote).toBe(0);
});

test('reservations add up to 99% at most, and a dialog left after a failure shows what the server has', async ({
  app,
}) => {
  const { execution, answers } = sentIn(app);
  // These two answers make up the first space, which thus counts as approved until one of them is
  // undone.
  for (const answer of answers.slice(0, 2)) judge(answer, 'AP');
  const [lighting, alignment, tags] = reasonsOf(execution.manual.network).evaluation;
  // The first two add up to exactly -99 and are accepted. The third would make -100, so its box
  // must not stay ticked, and the sum stays at -99%.
  [lighting.weight, alignment.weight, tags.weight] = [-50, -49, -1];
  const tasks = await open(app, execution);
  await button(tasks.card, RESERVATION).click();
  await app.notice.answer('Sim, alterar');
  const reason = (name: string) => app.dialog.getByRole('checkbox', { name });
  for (const { description } of [lighting, alignment, tags]) await reason(description).click();
  await app.notice.acknowledge('não pode passar de 99%');
  await expect(reason(tags.description)).not.toBeChecked();
  await expect(app.dialog.getByRole('status')).toContainText('-99%');
  await reason(alignment.description).click();
  await expect(app.dialog.getByRole('status')).toContainText('-50%');

  // The old approval has been undone by the time this fails. After the dialog is cancelled, the
  // card and the space have to show a waiting answer.
  app.server.next(EVALUATE, { status: 500 });
  await button(app.dialog, RESERVATION).click();
  await app.notice.acknowledge(WENT_WRONG);
  await expect(reason(lighting.description)).toBeChecked();
  await button(app.dialog, 'Cancelar').click();
  await tasks.seeState(WAITING);
  await expect(tasks.spaces.first()).toHaveAttribute('title', WAITING);
  // The stars are written back after an undoing even where there were none, hence "0/vote".
  expect(writes(app)).toEqual(['undo', '0/vote', 'approveNew']);
});

test('without reasons for a reservation the dialog approves, and sends a drawing that is lost once more', async ({
  app,
}) => {
  const { execution } = sentIn(app);
  // Empties the network's own list in place before the page loads it. With nothing to choose from,
  // "Aprovar" opens the dialog directly.
  reasonsOf(execution.manual.network).evaluation.length = 0;
  const tasks = await open(app, execution);
  await button(tasks.card, 'Aprovar').click();
  await button(app.dialog, 'Desenhar na foto').click();
  await new DrawingPad(app).save();
  // The approval is stored before the drawing is sent. Trying again must repeat the drawing alone,
  // which gives one `approveNew` and two `editDrawing`.
  app.server.next(DRAW, { status: 500 });
  await button(app.dialog, 'Aprovar').click();
  await expect(app.notice.shown).toContainText('mas o desenho na foto não');
  await app.notice.answer('Enviar de novo');
  await tasks.seeState('Aprovado');
  expect(writes(app)).toEqual(['approveNew', 'editDrawing', 'editDrawing']);
  const { body } = app.server.received.find(({ endpoint }) => endpoint === EVALUATE)!;
  // Neither a comment nor a reason was given, so the drawing has not turned the approval into one
  // with a reservation.
  expect(body).toEqual({ action: 'AP', comment: null, reasons: [] });
});

test('a review is not left without a question, nor sent while the photo on display waits', async ({
  app,
  page,
}) => {
  const { execution, answers } = sentIn(app);
  // With every answer judged, the work is ready to be sent but has not been. That is why going
  // back brings a question.
  for (const answer of answers) judge(answer, 'AP');
  const tasks = await open(app, execution);
  await page.goBack();
  await expect(app.notice.shown).toContainText('Sair sem enviar');
  await app.notice.answer('Voltar');

  await tasks.menuButton.click();
  await app.sheet.choose('Desfazer');
  await tasks.seeState(WAITING);
  await tasks.button('Enviar para a loja').click({ force: true });
  // The answer on display is the one without an evaluation, so this comes before any question
  // about sending.
  await app.notice.acknowledge('Avalie a foto desta tarefa');

  // The server refuses for a task that is not on display, which then is.
  await tasks.spaces.nth(1).click();
  await tasks.seeState('Aprovado');
  await tasks.button('Enviar para a loja').click({ force: true });
  await app.notice.answer(/^Enviar$/);
  await app.notice.acknowledge('Avalie a foto desta tarefa');
  await tasks.seeState(WAITING);

  // Judged on the server alone. The page still shows the answer as waiting, yet sending has to
  // succeed, because the server knows better.
  judge(answers[0], 'AP');
  await tasks.button('Enviar para a loja').click({ force: true });
  await app.notice.answer(/^Enviar$/);
  await app.notice.acknowledge('A avaliação foi enviada');
});

test('a manual that has ended says so, offers no evaluation and is left at once', async ({ app, page }) => {
  const { execution, answers } = sentIn(app);
  judge(answers[0], 'AP');
  // The manual ended yesterday and is set to block after its end. Both are needed for the page to
  // withhold the evaluation.
  Object.assign(execution.manual.settings, { blocksAfterEnd: true, end: onDay(-1, '09:00') });
  const tasks = await open(app, execution);
  const banner = page.locator('pm-alert-info');
  await expect(banner).toContainText(/terminou em \d\d\/\d\d\/\d{4}\./);
  await expect(tasks.card.locator('pm-evaluation-row button')).toHaveCount(0);
  await expect(tasks.menuButton).toBeHidden();
  await page.goBack();
  // No question holds the user back, though an evaluation has been made and not sent.
  await app.see('NotificationsPage');
  await expect(banner).toBeEmpty();
});

test('an approved store keeps only its stars to change, and leads to the gallery', async ({
  app,
  page,
  server,
}) => {
  const { execution, answers } = sentIn(app);
  // The answers get 5, 0 and 0 stars. As all three are approved, sending them makes the whole
  // store approved.
  for (const answer of answers) judge(answer, 'AP', answer === answers[0] ? 5 : 0);
  sendToStore(execution);
  const tasks = await open(app, execution);
  // The one button left is that for the stars.
  await expect(tasks.card.locator('pm-evaluation-row button')).toHaveCount(1);

  // Choosing the number that is already set takes the stars away. Here that fails, so they have to
  // stay on the card.
  server.next('PUT /evidences/:id/:stars/vote', { status: 500 });
  await starsButton(tasks).click();
  await star(tasks.card, 5).click();
  await app.notice.acknowledge('Algo deu errado');
  await expect(tasks.card.locator('pm-stars')).toBeVisible();

  // This time the vote arrives and its answer is lost. The server has 0 stars, and the card has to
  // follow.
  server.next('PUT /evidences/:id/:stars/vote', { lost: true });
  await starsButton(tasks).click();
  await star(tasks.card, 5).click();
  await expect.poll(() => answers[0].vote).toBe(0);
  await expect(tasks.card.locator('pm-stars')).toBeHidden();

  await page.locator('pm-alert-five-star').getByRole('button', { name: 'Avaliações' }).click();
  await app.notice.acknowledge('Temos novidades');
  await app.see('ManualsDetailsActivePage');
  await expect(app.top.locator('pm-gallery-section')).toBeVisible();
});

test('a notification opens its thread in its space, and a reader gets no controls', async ({ app }) => {
  const { execution, answers } = sentIn(app);
  const { work, store } = execution;
  // An empty `readBy` makes the comment unread for everybody, so there is something to count
  // before the thread is opened.
  append(answers[2], { author: store.responsible, at: Date.now(), text: 'Não temos', readBy: new Set() });
  const tasks = new TaskPage(app);
  // Names both the space and the answer, as a notification does. The second space has to open with
  // the thread on top of it.
  await tasks.openAs('comercial', execution, {
    storeSpace_id: work.idOf(work.spaces[1]),
    evidence_id: answers[2].id,
  });
  await expect(app.dialog).toContainText('Não temos');
  await button(app.dialog, 'Fechar').click();
  await tasks.seeState('Não se aplica');
  // After the thread has been read, no number is left on the card.
  await expect(tasks.card.locator('pm-count')).toBeHidden();
  await expect(tasks.card.locator('pm-evaluation-row button')).toHaveCount(0);
});

test('whoever may answer tasks is told of a single attempt, gets the answer button and is asked before leaving', async ({
  app,
  page,
}) => {
  const [network] = app.server.world.networks;
  const execution = sampleExecution(network, 'EM');
  const user = network.people.find(({ email }) => email.startsWith('comercial@'))!;
  // This login does not have the right to answer on its own. Adding it makes a user who looks from
  // head office but can also do the store's part.
  user.permissions = [...user.permissions, 'execute_manual'];
  Object.assign(execution.manual.settings, { sendLimit: 1 });
  const store = await Api.signIn(app.server, 'loja');
  // Fetches the manual as the store and hands that reply to the other user's page, which thus gets
  // the store's view of it.
  app.server.next('GET /manuals/:id/get', {
    body: await store.answer('GET', `/manuals/${execution.manual.id}/get`),
  });
  const { work } = execution;
  // Looks for a space whose first task has no answer yet, so that the card shows a pending task
  // and offers the answer button.
  const untouched = work.spaces.find(({ tasks }) => !work.answersTo(tasks[0]).length)!;
  const tasks = new TaskPage(app);
  await tasks.openAs('comercial', execution, { storeSpace_id: work.idOf(untouched) });
  await app.notice.acknowledge('só pode enviar este manual uma vez');
  await tasks.seeState('Ação pendente');
  // The status is asked for once while the page opens, the notice included.
  expect(requestsTo(app.server, 'GET /manuals/:id/:storeId/status')).toHaveLength(1);
  await expect(tasks.answerButton).toBeVisible();
  await page.goBack();
  await expect(app.notice.shown).toContainText('ainda não foi enviado');
  await app.notice.answer('Sair');
  await app.see('NotificationsPage');
});

test('a store that has still to choose its only space is told of after the page has gone', async ({
  app,
}) => {
  // No space is in the list, and a single one is still to be chosen by the store. That leaves the
  // page nothing to show.
  app.server.next(LIST, { body: { data: [], dynamicSpaces: [{ id: 1 }] } });
  await new TaskPage(app).openAs('aprovador', sampleExecution(app.server.world.networks[0], 'VS'));
  await expect(app.notice.shown).toContainText('A loja ainda não escolheu');
  // The address has changed while the notice is still open, so the notice must not vanish with the
  // page it came from.
  await expect(app.page).toHaveURL(/NotificationsPage/);
  await app.notice.acknowledge('A loja ainda não escolheu');
  await app.see('NotificationsPage');
});

test('the dialog without reasons rejects only with a comment, and is left only by its cross', async ({
  app,
  page,
}) => {
  const [answer] = sentIn(app).answers;
  // The workbench opens the dialog for an answer by its id, without the page of the manual around
  // it.
  await app.openWorkbench('evaluation');
  await app.top.getByRole('spinbutton').fill(String(answer.id));
  await button(app.top, 'Reject').click();
  await expect(button(app.dialog, 'Reprovar foto')).toBeDisabled();
  await page.goBack();
  // Going back in the browser has not closed the dialog, or its cross could not be pressed here.
  // The cross in turn asks first.
  await button(app.dialog, 'Fechar').click();
  await expect(app.notice.shown).toContainText('Sair sem reprovar?');
  await app.notice.answer('Voltar');
  await app.dialog.getByRole('textbox').fill('Escura');
  await app.checkAccess();
  // The server's own message is not passed on, and a general one takes its place. The dialog keeps
  // the comment, so the next press sends it again.
  app.server.next(EVALUATE, { status: 406, body: { message: 'Recusado' } });
  await button(app.dialog, 'Reprovar foto').click();
  await app.notice.acknowledge(WENT_WRONG);
  await button(app.dialog, 'Reprovar foto').click();
  // The result goes back to whoever opened the dialog. No drawing was made, so there is no new
  // photo to pass on.
  await expect(app.top.locator('output')).toContainText('"newPhoto":null');
  expect(answer.evaluation).toMatchObject({ action: 'RP', text: 'Escura' });
});
