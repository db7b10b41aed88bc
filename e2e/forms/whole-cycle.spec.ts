/*
 * Follows one form through its whole life, with head office and a store in two windows that stay
 * open side by side. The administrator writes and activates it, the store answers in two sittings
 * with a reload in between, and head office reads and exports the result. The steps share the
 * form, the windows and the address of the photo, so none can run alone or in another order.
 */
import dayjs from 'dayjs';
import { chooseFiles } from '../support/files.ts';
import { FormLists } from '../support/form-lists.ts';
import { FormWizard } from '../support/form-wizard.ts';
import { samplePhoto } from '../support/manual-wizard.ts';
import { Recipients } from '../support/recipients.ts';
import { SheetPage } from '../support/sheet-page.ts';
import { ANIMATED, type App, expect, PHONE, test } from '../support/test.ts';

const FORM = 'Ronda da manhã';
const CHANGE = 'O troco está completo?';
const CHECKER = 'Quem conferiu o caixa?';

/**
 * Starts at the list, walks through basic data, stores and content, and comes back to the list
 * with the form active. That list is where head office later opens the details, so the function
 * must not end elsewhere.
 */
async function writeAndActivate(admin: App): Promise<void> {
  const [lists, wizard] = [new FormLists(admin), new FormWizard(admin)];
  // A question is sent by its own button. The photo switch turning disabled is the sign that it
  // was saved, and waiting for it keeps the next question from being started too early.
  const askRequired = async (text: string, type: string, { withPhotos = false } = {}) => {
    await wizard.addToCategory('Adicionar pergunta');
    const question = await wizard.ask(text, type);
    await question.getByRole('checkbox', { name: 'Obrigatória' }).check();
    await question.getByRole('switch').setChecked(withPhotos);
    await question.getByRole('button', { name: 'Salvar' }).click();
    await expect(question.getByRole('switch')).toBeDisabled();
  };
  await lists.openListing('admin');
  await lists.button('Novo Checklist').click();

  // The form begins today at midnight, so the store can answer it as soon as it is active.
  await wizard.describe(FORM, dayjs().format('YYYY-MM-DD'), ['00', '23']);
  // The picker ends at a quarter to midnight, and the test runs at any hour.
  await wizard.field('Término').fill('23:59');
  await wizard.button('Próximo').click();
  await wizard.seeStep('Lojas');
  // This group has 12 stores, which is where the "11 / 12" of the last part comes from.
  await new Recipients(admin.top).choose('Lojas piloto');
  await wizard.button('Próximo').click();
  await wizard.seeStep('Conteúdo');

  await wizard.button('Adicionar página').click();
  await wizard.addCategories('Caixa');
  await askRequired(CHANGE, 'Múltipla escolha', { withPhotos: true });
  await askRequired(CHECKER, 'Texto pequeno');
  await wizard.button('Ativar').click();
  await admin.notice.answer('Ativar');
  await admin.notice.acknowledge('Checklist ativado com sucesso');
  await expect(lists.card(FORM)).toContainText('Ativo');
}

test.use(ANIMATED);

test('a form is written, answered in two sittings, read and exported, each step on its own screen', async ({
  app: admin,
  openWindow,
  server,
}) => {
  const [{ code, name, responsible }] = server.world.networks[0].stores;
  await test.step('an administrator writes and activates it', () => writeAndActivate(admin));

  const store = await openWindow('loja', PHONE);
  const [ownList, sheet] = [new FormLists(store), new SheetPage(store)];

  await test.step('the store answers one question with a photo, saves and leaves', async () => {
    await store.top.locator('pm-mobile-menu').getByRole('button', { name: 'Checklists' }).click();
    await expect(ownList.card(FORM)).toContainText('Ativo');
    await ownList.button(FORM).click();
    await sheet.option(CHANGE, 'Sim').click();
    await sheet.button('Foto 1').click();
    await chooseFiles(store.page, () => store.sheet.choose('galeria'), samplePhoto('table-1'));
    await expect(sheet.photos(CHANGE)).toHaveCount(1);
    // The photo and one answer are there, but the second required question is still empty, so the
    // sheet can be saved and not sent.
    await expect(sheet.button('Enviar')).toBeDisabled();
    await sheet.button('Salvar').click();
    await store.notice.acknowledge('Respostas salvas com sucesso');
    await sheet.button('Voltar').click();
    await store.notice.answer('Sair mesmo assim');
    await expect(ownList.card(FORM)).toBeVisible();
  });

  const photo = await test.step('it comes back after a restart, finds its answers and sends', async () => {
    // The reload drops what the page held in memory, so the answers below have to come from what
    // was saved.
    await store.page.reload();
    await ownList.button(FORM).click();
    // One of the two questions is answered, which gives 50,00%.
    await expect(store.top).toContainText('50,00%');
    await expect(sheet.option(CHANGE, 'Sim')).toHaveAttribute('aria-pressed', 'true');
    // The address is read before sending and handed out of the step, so that head office's view
    // and the export can be compared with this very photo.
    const address = (await sheet.photos(CHANGE).getAttribute('src'))!;
    await sheet.field(CHECKER).fill('Joana Prado');
    // Filling leaves the focus in the field; blur ends the entry before the sheet is sent.
    await sheet.field(CHECKER).blur();
    await sheet.send();
    await store.notice.acknowledge('Checklist enviado com sucesso');
    await store.see('HomeStorePage');
    return address;
  });

  const [lists, read] = [new FormLists(admin), new SheetPage(admin)];

  await test.step('head office sees who has answered, and reads the answers in the history', async () => {
    await lists.openDetails(FORM);
    // One of the 12 stores has sent its sheet, so 11 are left.
    await expect(lists.counter('Não respondeu')).toContainText('11 / 12');
    await lists.counter('Respondeu').click();
    // An array with one pattern also demands that there is exactly one row.
    await expect(lists.rows).toHaveText([new RegExp(`${name}\\s*Respondeu`)]);
    await lists.button('Voltar').click();

    await admin.chooseTab('Lojas');
    await lists.button(`${name} (histórico)`).click();
    await expect(lists.heading).toHaveText('Históricos (1 data)');
    await lists.rows.getByRole('button').click();
    await expect(read.question(CHECKER)).toContainText('Joana Prado');
    await expect(read.option(CHANGE, 'Sim')).toHaveAttribute('aria-pressed', 'true');
    await expect(read.photos(CHANGE)).toHaveAttribute('src', photo);
  });

  await test.step('and exports them', async () => {
    // Two steps lead back, from the sheet to the history and from there to the details. Waiting
    // for the heading in between keeps the second press from landing on the page that is just
    // being left.
    await lists.button('Voltar').click();
    await expect(lists.heading).toContainText('Históricos');
    await lists.button('Voltar').click();
    await lists.button('Mais opções').click();
    const [head, ...answers] = await lists.export();
    // The first five columns describe the sheet, so the questions begin at index 5. A question
    // that takes photos has a second column right after its own; the text question has one.
    expect(head.slice(5)).toEqual([CHANGE, `Fotos: ${CHANGE}`, CHECKER]);
    // Just the store that answered has a row. No weight was changed when the form was written, and
    // the score comes out as 0.
    expect(answers).toEqual([
      [code, name, responsible.userName, expect.any(String), '0', 'Sim', photo, 'Joana Prado'],
    ]);
  });
});
