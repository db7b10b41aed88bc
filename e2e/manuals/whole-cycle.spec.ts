/*
 * Takes one manual through its whole life in three browser windows: an administrator publishes it,
 * a store answers on a phone, and an approver judges the answers on a desktop. The windows share
 * one server, so each step builds on what the previous one left there and the order is fixed.
 * Between rounds, the store and the approver find their way back through notifications, whose
 * expected number grows with each round. The address of the approver's drawing is handed from one
 * step to the next, to check that the store sees that very picture.
 */
import { onDay } from '../../server/company/dates.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { ManualWizard, samplePhoto } from '../support/manual-wizard.ts';
import { pressAndWait } from '../support/press.ts';
import { Recipients } from '../support/recipients.ts';
import { StorePages } from '../support/store-pages.ts';
import { TaskPage } from '../support/task-page.ts';
import { ANIMATED, type App, DESKTOP, expect, PHONE, test } from '../support/test.ts';

const MANUAL = 'Semana do linho';
const WINDOW = 'Vitrine principal';
const TABLE = 'Mesa central';
const INSTRUCTION = 'Três manequins, com a luz nas peças.';
const COMPLAINT = 'Acenda as luzes onde marquei.';
const WAITING = 'Aguardando aprovação';
const SENT_IN = 'Manual enviado para avaliação';

/**
 * Keeps the first ten characters, which are the date in an ISO timestamp.
 */
const day = (offset: number) => onDay(offset, '00:00').slice(0, 10);
const storePhoto = (name: string) => samplePhoto(`stores/${name}`);

/**
 * The first image is that of the newest answer, as the second attempt is listed above the first.
 * It works for the store's page and the approver's alike.
 */
const answerPhoto = ({ card }: TaskPage) => card.locator('pm-answer-card pm-photo-tile img').first();

/** From the home, by the bell. `told` is how many notifications the user has had about the manual by now. */
async function followNotification(app: App, title: string, told: number): Promise<void> {
  await app.top.getByRole('button', { name: /^Notificações/ }).click();
  const news = app.top.locator('notification-item', { hasText: MANUAL });
  // Waiting for the full count keeps first() from picking an older notification while the newest
  // has yet to appear. This matters in the approver's second round, where both can bear the same
  // title.
  await expect(news).toHaveCount(told);
  await news.first().getByRole('button', { name: title }).click();
}

async function writeAndPublish(admin: App, group: string): Promise<void> {
  const wizard = new ManualWizard(admin);
  const addPhotos = async (space: string, ...photos: string[]) => {
    await wizard.space(space).getByRole('button', { name: 'Adicionar foto' }).click();
    await wizard.fromGallery(photos.map(samplePhoto));
    // Counts all stored photos in the space, not just those of this call, so the check holds only
    // for a space that was empty before.
    await expect(wizard.space(space).locator('[data-upload="stored"]')).toHaveCount(photos.length);
  };
  // A manual cannot be made to start in the past, so this window lives a day earlier than the others.
  await admin.page.clock.install({ time: new Date(onDay(-1, '07:00')) });
  // The clock is installed before the page loads, so the page has the earlier time from the start.
  // For it, a manual from day -1 to day 1 starts today; for the other windows it is already
  // running.
  await admin.open('admin');
  await wizard.waitFor(wizard.button('Novo manual'));
  await wizard.button('Novo manual').click();

  await wizard.describe(MANUAL, day(-1), day(1));
  await admin.top
    .getByRole('textbox', { name: 'Orientações gerais' })
    .fill('Monte antes de abrir.\nFotografe de frente.');
  await wizard.next('Lojas');
  await new Recipients(admin.top).choose(group);
  await wizard.next('Conteúdo');

  await wizard.button('Adicionar').first().click();
  await wizard.tick(WINDOW, TABLE);
  // TABLE is the last one ticked, and its appearance is awaited before photos are added to either
  // space.
  await wizard.waitFor(wizard.space(TABLE));
  // Two photos here and one below give the two tasks and one task that the store later sees.
  await addPhotos(WINDOW, 'window-1', 'rack-1');
  await addPhotos(TABLE, 'table-1');
  await wizard.space(WINDOW).getByRole('button', { name: 'Tarefa 1' }).click();
  await admin.dialog.getByRole('textbox').fill(INSTRUCTION);
  await pressAndWait(admin.dialog.getByRole('button', { name: 'Confirmar' }));
  // The button takes the instruction as its name once the text is in place, so the wizard moves on
  // only after that.
  await wizard.waitFor(wizard.button(INSTRUCTION));

  await wizard.next('Revisar e publicar');
  await wizard.button(/^Publicar/).click();
  await admin.notice.answer('Publicar');
  await admin.notice.acknowledge('Manual publicado');
}

test.use(ANIMATED);

test('a manual is written, answered, sent back, redone and approved, each step on its own screen', async ({
  app: admin,
  openWindow,
  server,
}) => {
  const [{ groups, stores }] = server.world.networks;
  // The manual has to reach the store whose user signs in below, so the group must contain the
  // first store. The last such group is taken.
  const group = groups.findLast((one) => one.stores.includes(stores[0]))!;
  await test.step('an administrator writes and publishes it', () => writeAndPublish(admin, group.name));

  const store = await openWindow('loja', PHONE);
  const [pages, tasks] = [new StorePages(store), new TaskPage(store)];
  // A locator is looked up again at each use, so it can be defined before the manual is on the
  // screen.
  const onHome = store.top.getByRole('listitem').filter({ hasText: MANUAL });
  // Ends on the store's home page, which is where followNotification has to start in the next
  // round.
  const sendIn = async () => {
    await tasks.sendButton.click();
    await store.notice.answer(/^Enviar$/);
    await store.notice.acknowledge('Seu manual foi enviado para avaliação.');
    await store.see('HomeStorePage');
  };

  await test.step('the store answers with two photos and a reason', async () => {
    await expect(onHome).toContainText('Não iniciado');
    await onHome.getByRole('button').click();
    await pages.settle(pages.spaces.first());
    await expect(store.top).toContainText('Monte antes de abrir.');
    // The patterns are matched in order, one for each space, and a further space would fail the
    // check.
    await expect(pages.spaces).toHaveText([/Vitrine principal.*2 tarefas/, /Mesa central.*1 tarefa/]);

    await pages.button(WINDOW).click();
    await tasks.seeState('A fazer');
    await expect(tasks.card).toContainText(INSTRUCTION);
    await tasks.sendPhoto(storePhoto('window-1-store'));
    await tasks.seeState(WAITING);
    await tasks.button('Avançar').click();
    // Avançar leads to the second task of the same space, which has no answer yet. Seeing its
    // state change from the first task's WAITING shows that the page has moved on.
    await tasks.seeState('A fazer');
    await tasks.sendPhoto(storePhoto('rack-1-dark'));
    await tasks.seeState(WAITING);

    await tasks.spaces.last().click();
    await tasks.seeState('A fazer');
    // A reason takes the place of a photo here, and the task counts as answered, so the manual can
    // be sent in.
    await tasks.askForReason();
    await store.dialog.getByLabel('Material não chegou').check();
    await store.dialog.getByRole('button', { name: 'Confirmar' }).click();
    await tasks.seeState('Não se aplica');
    await sendIn();
  });

  const approver = await openWindow('aprovador', DESKTOP);
  const review = new TaskPage(approver);
  const press = (name: string) => review.card.getByRole('button', { name, exact: true }).click();
  const giveBack = async () => {
    // The force option skips Playwright's wait for the button to be stable and uncovered.
    await review.button('Enviar para a loja').click({ force: true });
    await approver.notice.answer(/^Enviar$/);
    await approver.notice.acknowledge('A avaliação foi enviada');
  };

  // The step returns the address of the drawn-on photo, since test.step passes on the result of
  // its callback.
  const drawnOn =
    await test.step('the approver gives one photo five stars and sends the other back', async () => {
      await followNotification(approver, SENT_IN, 1);
      await review.seeState(WAITING);
      await press('Classificação');
      // The last star gives the full five, which the store later finds in the accessible name of
      // the rating.
      await review.card.locator('pm-star-choice button').last().click();
      await press('Aprovar');
      await approver.notice.answer('Confirmar');
      await review.seeState('Aprovado');

      await review.button('Avançar').click();
      await review.seeState(WAITING);
      // Read before drawing, as the reference for noticing that the photo was replaced.
      const asSent = (await answerPhoto(review).getAttribute('src'))!;
      await press('Reprovar');
      await approver.dialog.getByRole('checkbox', { name: 'Foto escura' }).click();
      await approver.dialog.getByRole('textbox').fill(COMPLAINT);
      await approver.dialog.getByRole('button', { name: 'Desenhar na foto' }).click();
      const pad = new DrawingPad(approver);
      await pad.stroke();
      await pad.save();
      await approver.dialog.getByRole('button', { name: 'Reprovar', exact: true }).click();
      await review.seeState('Reprovado');
      // This has to pass before the address is read below, because getAttribute does not wait for
      // a change and could return the old photo.
      await expect(answerPhoto(review)).not.toHaveAttribute('src', asSent);
      const drawing = (await answerPhoto(review).getAttribute('src'))!;

      await review.spaces.last().click();
      await expect(review.card).toContainText('Material não chegou');
      await press('Aprovar');
      // Waits until the approval shows as pressed before the review is sent back.
      await expect(review.card.getByRole('button', { name: 'Aprovar', exact: true })).toHaveAttribute(
        'aria-pressed',
        'true',
      );
      await giveBack();
      await expect(approver.top).toContainText(`${stores[0].name} terminou a montagem`);
      return drawing;
    });

  await test.step('the store sees why, and redoes it', async () => {
    // By now the store has two notifications about the manual, and the newest asks for photos to
    // be redone.
    await followNotification(store, 'Fotos para refazer', 2);
    await pages.settle(pages.spaces.first());
    // Only the rejected photo is left to redo, so the first space shows one task although it holds
    // two. The space answered with a reason is finished.
    await expect(pages.spaces).toHaveText([/refazer.*1 tarefa/, /aprovado.*Feito!/]);
    await pages.button(WINDOW).click();
    await tasks.seeState('Aprovado');
    await expect(tasks.card.locator('pm-stars [role="img"]')).toHaveAccessibleName(/^5/);
    await tasks.button('Avançar').click();
    await tasks.seeState('Reprovado');
    await expect(answerPhoto(tasks)).toHaveAttribute('src', drawnOn);

    const unread = tasks.spaces.first().locator('pm-count');
    // The comment counts as unread until its dialog has been opened, and the badge must be gone
    // after closing it.
    await expect(unread).toHaveText('1');
    await tasks.card.locator('pm-comments-button button').click();
    // The ticked reason and the written complaint arrive as one comment, the reason first.
    await expect(store.dialog).toContainText(`Foto escura. ${COMPLAINT}`);
    await pressAndWait(store.dialog.getByRole('button', { name: 'Fechar' }));
    await expect(unread).toBeHidden();

    await tasks.sendPhoto(storePhoto('rack-1-store'));
    await tasks.seeState(WAITING);
    await sendIn();
  });

  await test.step('the approver accepts the new photo', async () => {
    // The bell is reached from the home page, so the approver leaves the review first.
    await approver.page.goBack();
    await followNotification(approver, SENT_IN, 2);
    // The approval from the first round still stands, so only the second task has to be judged.
    await review.seeState('Aprovado');
    await review.button('Avançar').click();
    await review.seeState(WAITING);
    // Both attempts stay visible, the newest first, so the approval below goes to the new photo.
    await expect(review.card.locator('pm-answer-card h4')).toHaveText([/^2ª/, /^1ª/]);
    await press('Aprovar');
    await review.seeState('Aprovado');
    await giveBack();
  });

  await test.step('the store finds the manual approved, and its photo in the gallery', async () => {
    await store.top.locator('pm-mobile-menu').getByRole('button', { name: 'Manuais' }).click();
    // The pattern ignores case, because the title may be displayed in different capitals than it
    // was typed.
    const card = pages.cards.filter({ hasText: new RegExp(MANUAL, 'i') });
    await expect(card.locator('pm-status-chip')).toHaveText('Aprovado');
    await card.getByRole('button', { name: '2 Aprovado' }).click();
    // The name stops before its ending, which is enough for a match on part of the name.
    await pages.settle(pages.button('2 de 2 Aprovad'));
    await expect(store.top.locator('manual-summary')).toContainText('Aprovado');
    // With the manual approved, there is nothing left for the store to send in.
    await expect(tasks.sendButton).toBeHidden();
    await store.chooseTab('5');
    await expect(store.top.locator('pm-gallery-section')).toContainText(
      /Vitrine principal \(1\/1\).*Sua loja/,
    );
  });
});
