/*
 * Tests the wizard that writes and changes forms, mostly by comparing its screen with the server's
 * own objects. Many tests change those objects behind the page's back, as a colleague would, or
 * lose an answer after the server has acted, and then check that the page neither overwrites nor
 * doubles anything. The bodies the server received show what was sent and how often. Since the
 * forms are live objects, the moment of such a change matters: it has to come after the page has
 * read the form.
 */
import { questionsIn } from '../../server/company/forms/content.ts';
import { formsOf } from '../../server/company/forms/forms.ts';
import { FormsEnum } from '../../src/Enums/forms.enum.ts';
import { dayFromToday } from '../support/calendar.ts';
import { DrawingPad } from '../support/drawing-pad.ts';
import { chooseFiles } from '../support/files.ts';
import { FormLists } from '../support/form-lists.ts';
import { FormWizard } from '../support/form-wizard.ts';
import { sampleForm } from '../support/forms.ts';
import { samplePhoto } from '../support/manual-wizard.ts';
import { tick } from '../support/pickers.ts';
import { pressAndWait } from '../support/press.ts';
import { Recipients } from '../support/recipients.ts';
import { bodiesTo } from '../support/requests.ts';
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

const FAILED = 'Ocorreu um erro, tente mais tarde!';

onDesktopAndPhone(() => {
  test('head office writes a form and activates it', async ({ app, page, server }) => {
    const wizard = new FormWizard(app);
    await wizard.openNew();
    await app.see('FormCreatePage');
    // Nothing is filled in yet, so this press must bring the notice and not the next step.
    await wizard.button('Próximo').click();
    await app.notice.acknowledge('Por favor preencher os campos obrigatórios');

    const tomorrow = dayFromToday(1);
    // The blanks around the name are deliberate: the request below has to carry it without them.
    await wizard.describe(' Ronda da manhã ', tomorrow);
    await wizard.button(/^Selecionar imagem/).click();
    await chooseFiles(page, () => app.sheet.choose('Subir da galeria'), samplePhoto('window-1'));
    await expect(app.dialog.locator('.cropper-crop-box')).toBeVisible();
    await pressAndWait(app.dialog.getByRole('button', { name: 'Salvar' }));
    // The double click must create one form. The comparison below takes exactly one request, so a
    // second one would fail it.
    await wizard.button('Próximo').dblclick();
    await wizard.seeStep('Lojas');
    // The untouched description is sent as null and not as an empty text, and the cropped picture
    // travels inside the body as a JPEG.
    expect(bodiesTo(server, 'POST /forms')).toEqual([
      {
        name: 'Ronda da manhã',
        description: null,
        startDate: tomorrow,
        startHour: '09:00',
        endHour: '18:00',
        daysRepetition: '7',
        photo: expect.stringMatching(/^data:image\/jpeg/),
      },
    ]);

    // No store is chosen yet, so the step must not be left.
    await wizard.button('Próximo').click();
    await app.notice.acknowledge('Favor selecionar pelo menos uma loja');
    await new Recipients(app.top).choose('Lojas piloto');
    // The label says that the form is not shown, so checking the switch has to store
    // isShownToStores as false.
    await app.top.getByRole('switch', { name: 'NÃO EXIBIR' }).check();
    await wizard.button('Próximo').click();
    await wizard.seeStep('Conteúdo');
    await expect(wizard.button('Salvar')).toBeDisabled();

    // The confirmation comes first and the refusal after it, as the form has no question yet.
    await wizard.button('Ativar').click();
    await app.notice.answer('Ativar');
    await app.notice.acknowledge('Adicione ao menos uma pergunta');

    await wizard.button('Adicionar página').click();
    await wizard.addCategories('Caixa');
    await wizard.addToCategory('Adicionar subcategoria');
    await app.notice.acknowledge('Não há subcategorias disponíveis');
    await wizard.addToCategory('Adicionar pergunta');
    await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
    await app.notice.acknowledge('Favor informar a pergunta');
    await app.checkAccess();
    const question = await wizard.ask('O troco está completo?', 'Múltipla escolha');
    // The question starts with two options and gets a third. The fields for weights count from 0,
    // so nth(1) is that of "Sim", which ends up with 10 while the others keep 0.
    await question.getByRole('button', { name: 'Adicionar opção' }).click();
    await question.getByRole('spinbutton').nth(1).fill('10');
    await question.getByRole('checkbox', { name: 'Obrigatória' }).check();
    await app.checkAccess();
    await question.getByRole('button', { name: 'Salvar' }).click();
    // The option's field is locked once the question has been saved, so this waits for the save to
    // show on the page.
    await expect(question.getByRole('textbox', { name: 'Opção 3' })).toBeDisabled();
    // Each option is a request of its own, and they may still be under way, so the count is polled
    // until it is 3.
    await expect.poll(() => bodiesTo(server, 'PUT /forms/questions/:id/options')).toHaveLength(3);

    await wizard.button('Ativar').click();
    await app.notice.answer('Ativar');
    await app.notice.acknowledge('Checklist ativado com sucesso');
    await app.see('HomePage');
    // The new form comes first in the server's list. Its 12 stores are those of the chosen group.
    const [form] = formsOf(server.world.networks[0]);
    expect(form).toMatchObject({ status: 1, isShownToStores: false, stores: { length: 12 } });
    expect(form.sections[0].categories[0].questions).toMatchObject([
      {
        isRequired: true,
        options: [
          { text: 'Não', weight: 0 },
          { text: 'Sim', weight: 10 },
          { text: 'N/A', weight: 0 },
        ],
      },
    ]);
  });
});

test('pages, categories and subcategories are added, remembered and deleted', async ({ app, server }) => {
  const wizard = new FormWizard(app);
  const form = sampleForm(server, 'draft');
  const isShown = (name: string) => expect(wizard.button(name)).toHaveAttribute('aria-pressed', 'true');
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');

  // They are added, and only nobody hears of it.
  server.next('PUT /forms/sections/:id/categories', { lost: true });
  // Both are added in one go and the answer is lost, so the page reports a failure although the
  // server has them. They still have to appear, which takes another look at the server.
  await wizard.addCategories('Caixa', 'Vitrine');
  await app.notice.acknowledge(FAILED);
  await expect(wizard.button('Vitrine')).toBeVisible();
  // One body is expected: after the lost answer the request must not be sent again, or the
  // categories could be there twice.
  expect(bodiesTo(server, 'PUT /forms/sections/:id/categories')).toMatchObject([
    { categories: [{ order: 2 }, { order: 3 }, { order: 4 }] },
  ]);
  await wizard.button('Adicionar página').click();
  await expect(wizard.button('Vitrine')).toHaveCount(0);
  await wizard.button('Página 1').click();
  await isShown('Segurança');

  await wizard.button(/^Adicionar em/).click();
  // The whole list is compared, so this also shows that no question can be added directly to this
  // category, which has subcategories.
  await expect(app.sheet.entries).toHaveText(['Adicionar subcategoria', 'Cancelar']);
  // A colleague deletes one.
  const { subcategories } = form.sections[0].categories[0];
  // The array is changed in place, so the server has lost its first subcategory while the page
  // still shows it.
  subcategories.shift();
  await app.sheet.choose('Adicionar subcategoria');
  await tick(app, 'Saídas de emergência');
  const exits = wizard.panel('Saídas de emergência');
  await exits.getByRole('textbox').fill('Todas as portas');
  await exits.getByRole('button', { name: 'Saídas de emergência' }).click();
  await exits.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Adicionar pergunta');
  const question = await wizard.ask('Quantas estão livres?', 'Texto pequeno');
  await expect(question.getByRole('button', { name: 'Salvar' })).toBeInViewport();
  await question.getByRole('spinbutton').clear();
  await question.getByRole('button', { name: 'Salvar' }).click();
  await app.notice.acknowledge('Favor informar o peso da pergunta');
  // There were two subcategories; one was deleted and one added, which makes two again. The
  // deleted one must not come back with the page's save, and the note typed for the new one has to
  // be stored.
  expect(subcategories.map(({ note }) => note)).toEqual([expect.any(String), 'Todas as portas']);

  await question.getByRole('button', { name: 'Excluir pergunta' }).click();
  // A leading blank makes the typed word wrong, so nothing is deleted. Further down the word in
  // capitals is accepted: case does not matter, blanks do.
  await app.notice.confirmByTyping(' excluir');
  await app.notice.acknowledge('Pergunta não excluída');
  await question.getByRole('button', { name: 'Excluir pergunta' }).click();
  // The server deletes the question but its answer is lost. In spite of the failure notice the
  // question has to leave the page.
  server.next('DELETE /forms/questions/:id', { lost: true });
  await app.notice.confirmByTyping('EXCLUIR');
  await app.notice.acknowledge(FAILED);
  await expect(exits.getByRole('group')).toHaveCount(0);
  await exits.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Remover subcategoria');
  await app.notice.confirmByTyping('excluir');
  await expect(app.top.locator('wizard-subcategory-panel')).toHaveCount(1);

  // "Caixa" is chosen on the first page before the second is opened and deleted. Back on the first
  // page it has to be chosen still, so the choice is remembered for each page.
  await wizard.button('Caixa').click();
  await wizard.button('Página 2').click();
  await wizard.button('Excluir página').click();
  await expect(app.notice.shown).toContainText('Excluir página 2? Digite "excluir"');
  await app.notice.confirmByTyping('excluir');
  await isShown('Caixa');
  expect(form.sections).toHaveLength(1);
});

test('a question whose option got lost stays open, and is sent whole with the activation', async ({
  app,
  server,
}) => {
  const wizard = new FormWizard(app);
  const form = sampleForm(server, 'draft');
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');
  await wizard.addCategories('Vitrine');
  await wizard.addToCategory('Adicionar pergunta');
  const question = await wizard.ask('Acesa?', 'Múltipla escolha');

  // The question has two options and this failure meets the first request for one, so one option
  // is stored and the other is not. The question must then stay open for editing.
  server.next('PUT /forms/questions/:id/options', { status: 500 });
  await question.getByRole('button', { name: 'Salvar' }).click();
  await app.notice.acknowledge(FAILED);
  await question.getByRole('checkbox', { name: 'Obrigatória' }).check();
  await question.getByRole('spinbutton').last().clear();
  // Another category is opened, so the unfinished question is out of sight when the activation is
  // tried.
  await wizard.button('Segurança').click();
  await wizard.panel('Alarmes').getByRole('textbox').first().fill('Um por porta');
  // The check has to cover categories that are not open. The next step types into the question
  // without going to it, so the page must have brought it back into view.
  await wizard.button('Ativar').click();
  await app.notice.acknowledge('Favor informar o peso da opção');
  // The one letter that this browser, too, would take into a field for a number.
  await question.getByRole('spinbutton').last().pressSequentially('5e');

  // The confirmation is left open on purpose, so that the colleague's change falls between the
  // check and the saving.
  await wizard.button('Ativar').click();
  await expect(app.notice.shown).toContainText('Deseja mesmo ativar');
  // A colleague has deleted what a note was written for.
  form.sections[0].categories[0].subcategories.shift();
  // The page still holds a note for the subcategory that is gone, and saving it fails. The
  // activation stops there, and the next attempt has to get past it.
  await app.notice.answer('Ativar');
  await app.notice.acknowledge(FAILED);

  // The form is active, and only nobody hears of it.
  server.next('PUT /forms/:id/enable', { lost: true });
  await wizard.button('Ativar').click();
  await app.notice.answer('Ativar');
  await app.notice.acknowledge('Checklist ativado com sucesso');
  const options = bodiesTo(server, 'PUT /forms/questions/:id/options');
  // Two options are sent at first, both new. Later the one that failed goes again without an id,
  // and the stored one goes with its id because its weight changed: three without and one with.
  // Sorting puts false before true, so the order of arrival does not matter.
  expect(options.map(({ id }) => !!id).sort()).toEqual([false, false, false, true]);
  // Exactly two options may be left, so sending one again has not doubled it. The typed "5e" has
  // become 5.
  expect(form.sections[0].categories[1].questions).toMatchObject([
    { isRequired: true, options: [{ weight: 0 }, { weight: 5 }] },
  ]);
});

test('a stored form keeps its cover until it is drawn on, is switched off, and goes live as it is shown', async ({
  app,
  page,
  server,
}) => {
  const wizard = new FormWizard(app);
  const form = sampleForm(server, 'outsideWindow');
  // A copy is taken now, because the form's list of stores is replaced or changed by the saves
  // that follow.
  const stores = new Set(form.stores);
  const unsaved = questionsIn(form.sections).findLast(({ weight }) => weight !== null)!;
  // Taking the weight away makes this question unfinished. It does not hinder the saves of the
  // other steps, but it stops the activation further down.
  unsaved.weight = null;
  form.description =
    '<p>Veja <a href="https://a.example/">isto</a> e <a href="https://b.example/">isto</a></p>';
  await wizard.openStored(form);
  await expect(wizard.field('Descrição')).toContainText('Veja isto');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Checklist atualizado com sucesso');
  // The cover was not touched, so the key has to be missing altogether; the stored cover then
  // stays.
  expect(bodiesTo(server, 'PUT /forms/:id')[0]).not.toHaveProperty('photo');
  // Both links need the attribute, hence the count of all matches: changing just the first would
  // give 1.
  expect(form.description.match(/<a target="_blank" href=/g)).toHaveLength(2);

  await wizard.button('Capa').click();
  // A GIF is refused right after it is chosen, and the cover can still be edited afterwards.
  const gif = { name: 'capa.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') };
  await chooseFiles(page, () => app.sheet.choose('Trocar foto'), gif);
  await app.notice.acknowledge('Ops, arquivo não suportado');
  await wizard.button('Capa').click();
  await app.sheet.choose('Editar foto');
  const pad = new DrawingPad(app);
  await pad.stroke();
  await pad.save();
  await wizard.goTo('Lojas');
  // Leaving the step saves it. This is the second request for the basic data, at index 1, and it
  // carries a photo because the cover was drawn on.
  expect(bodiesTo(server, 'PUT /forms/:id')[1].photo).toMatch(/^data:image/);

  await wizard.button('Próximo').click();
  await wizard.seeStep('Conteúdo');
  await wizard.goTo('Lojas');
  // Going through the stores without changing them must send nothing.
  expect(bodiesTo(server, 'PUT /forms/:id/stores')).toEqual([]);
  await app.top.getByRole('switch', { name: 'NÃO EXIBIR' }).check();
  // The refused save must not throw away the changed switch. Pressing save again sends it, and the
  // stores themselves stay as they were.
  server.next('PUT /forms/:id/stores', { status: 401 });
  await wizard.button('Próximo').click();
  await app.notice.acknowledge('o que você escreveu continua aqui');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Lojas adicionadas com sucesso');
  expect(new Set(form.stores)).toEqual(stores);
  expect(form.isShownToStores).toBe(false);

  await wizard.button('Desativar').click();
  await app.notice.answer('Desativar');
  await app.notice.acknowledge('Checklist desativado com sucesso');

  // A set keeps the order of insertion, so this is the form's first store.
  const [dropped] = stores;
  await new Recipients(app.top).store(dropped.name).uncheck();
  // The activation has to find the question without a weight from the step for the stores, and to
  // bring it into view.
  await wizard.button('Ativar').click();
  await app.notice.acknowledge('Favor informar o peso da pergunta');
  const question = wizard.panel(unsaved.text);
  await expect(question).toBeInViewport();
  await question.getByRole('spinbutton').fill('5');
  await wizard.button('Ativar').click();
  await app.notice.answer('Ativar');
  await app.notice.acknowledge('Checklist ativado com sucesso');
  // Save was not pressed after the store was unchecked, so the activation itself must have sent
  // the change, along with the new weight.
  expect(new Set(form.stores)).toEqual(stores.difference(new Set([dropped])));
  expect(unsaved.weight).toBe(5);
});

test('a save keeps what a colleague has changed, and a refusal says why', async ({ app, server }) => {
  const wizard = new FormWizard(app);
  const form = sampleForm(server, 'outsideWindow');
  await wizard.openStored(form);
  await wizard.field('Nome do checklist').fill('Vitrine nova');
  // A store that the form does not have yet, so that its box can show whether the colleague's
  // change has arrived.
  const added = server.world.networks[0].stores.find((store) => !form.stores.includes(store))!;
  const stores = [...form.stores, added];
  // This happens after the page has read the form and a new name was typed. The save therefore has
  // to send the name and leave the other three values alone.
  Object.assign(form, { description: '<p>Com fotos.</p>', daysRepetition: 30, stores });
  await wizard.goTo('Lojas');
  await expect(new Recipients(app.top).store(added.name)).toBeChecked();
  expect(form).toMatchObject({ name: 'Vitrine nova', description: '<p>Com fotos.</p>', daysRepetition: 30 });
  // Saving is not enough: the field also has to show the colleague's text, or a later save could
  // bring back the old one.
  await wizard.goTo('Dados Básicos');
  await expect(wizard.field('Descrição')).toHaveText('Com fotos.');

  // Midnight as an end counts as the beginning of the day and not as its close, so it lies before
  // the start and is refused.
  await wizard.field('Término').fill('00:00');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('O horário de término deve ser posterior ao de início');
});

test('a form can be activated once a colleague has finished a question in it', async ({ app, server }) => {
  const form = sampleForm(server, 'draft');
  const wizard = new FormWizard(app);
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');
  // These are the server's own arrays, so a question added through the page turns up in them, and
  // one pushed here reaches the page when it reads again.
  const [{ topic, questions }] = form.sections[0].categories[0].subcategories;
  await wizard.panel(topic.name).getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Adicionar pergunta');
  await wizard.ask('Quantas estão livres?', 'Texto pequeno');
  const left = questions.at(-1)!;
  // The copy has another id and no weight either. The page does not know it yet, as it was added
  // after the form was read.
  const added = { ...left, id: 999_999 };
  questions.push(added);
  await wizard.button('Ativar').click();
  await app.notice.acknowledge('Favor informar o peso da pergunta');
  // Both weights are set on the server while the page still shows an empty field. The activation
  // has to read the questions again instead of trusting its own copy.
  for (const question of [left, added]) question.weight = 5;
  await wizard.button('Ativar').click();
  await app.notice.answer('Ativar');
  await app.notice.acknowledge('Checklist ativado com sucesso');
  // The empty weight on the page must not have been written over the colleague's value.
  expect([left, added]).toMatchObject([{ weight: 5 }, { weight: 5 }]);
});

test('a new question stays in its dialog until the server has it, and is added once', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'draft');
  const wizard = new FormWizard(app);
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');
  const [{ topic, questions }] = form.sections[0].categories[0].subcategories;
  await wizard.panel(topic.name).getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Adicionar pergunta');
  await app.dialog.getByRole('textbox').fill('Limpo?');
  await app.dialog.getByRole('radio', { name: 'Múltipla escolha' }).check();
  const confirm = app.dialog.getByRole('button', { name: 'Confirmar' });
  // The refusal leaves the dialog open with its text, so the same button can be pressed again
  // without typing anything.
  server.next('PUT /forms/categories/:id/questions', { status: 401 });
  await confirm.click();
  await app.notice.acknowledge('o que você escreveu continua aqui');
  // The server adds the question but its answer is lost. The page has to discover that it is there
  // and close the dialog, not offer to add it again.
  server.next('PUT /forms/categories/:id/questions', { lost: true });
  await confirm.click();
  await app.seeNoDialog();
  await expect(wizard.panel('Limpo?').getByRole('textbox', { name: 'Opção 2' })).toHaveValue('Sim');
  // One refused and one lost attempt must leave a single question in the server's list.
  expect(questions.filter(({ text }) => text === 'Limpo?')).toHaveLength(1);
});

test('a question that is not finished can be deleted after a break of the connection', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'draft');
  const { questions } = form.sections[0].categories[0].subcategories[0];
  // The question has no weight, so it could not be saved as it is. That must not stand in the way
  // of deleting it.
  questions.push({ ...questions[0], id: 999_999, text: 'Limpo?', kind: FormsEnum.SMALL_TEXT, weight: null });
  const wizard = new FormWizard(app);
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');
  const remove = async () => {
    await wizard.panel('Limpo?').getByRole('button', { name: 'Excluir pergunta' }).click();
    await app.notice.confirmByTyping('excluir');
  };
  // The deletion fails, and so does the reading of the form that follows it. The page is left with
  // what it had, and from there the second attempt has to succeed.
  server.next('DELETE /forms/questions/:id', { status: 500 });
  server.next('GET /forms/:id', { status: 500 });
  await remove();
  await app.notice.acknowledge(FAILED);
  await remove();
  await expect(wizard.panel('Limpo?')).toHaveCount(0);
});

test('a running form keeps the stores that a colleague has added since its page was opened', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'outsideWindow');
  const wizard = new FormWizard(app);
  await wizard.openStored(form);
  await wizard.goTo('Lojas');
  const recipients = new Recipients(app.top);
  // The first store is unchecked and not saved yet; the others are kept for the comparison at the
  // end.
  const [dropped, ...others] = form.stores;
  await recipients.store(dropped.name).uncheck();

  const outlets = server.world.networks[0].groups.find(({ name }) => name === 'Outlets')!.stores;
  // The set drops stores that are in both lists. The form also stops being shown to stores, a
  // second change of which the page knows nothing.
  Object.assign(form, { stores: [...new Set([...form.stores, ...outlets])], isShownToStores: false });
  // The save reaches the server and its answer is lost. The group's badge turning on shows that
  // the page has then read the form again.
  server.next('PUT /forms/:id/stores', { lost: true });
  await wizard.button('Salvar').click();
  await app.notice.acknowledge(FAILED);
  await expect(recipients.badge('Outlets')).toHaveAttribute('aria-pressed', 'true');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Lojas adicionadas com sucesso');
  // The result joins both sides: the page's one removal and the colleague's additions. Had the
  // page sent its own list as the full truth, the added stores would be gone.
  expect(new Set(form.stores)).toEqual(new Set([...others, ...outlets]));
  expect(form.isShownToStores).toBe(false);
});

test('the wizard is left when its form cannot be read, and changes nothing', async ({ app, server }) => {
  const wizard = new FormWizard(app);
  const form = sampleForm(server, 'draft');
  // With the first reading failed there is nothing to edit, so the wizard has to close. Opening
  // the form again from the list must then work.
  server.next('GET /forms/:id', { status: 500 });
  await wizard.openStored(form);
  await app.notice.acknowledge('Erro ao carregar lojas');
  await app.see('FormAdmListingPage');
  await wizard.edit(form);
  await expect(wizard.field('Nome do checklist')).toHaveValue(form.name);
  // Neither the failed visit nor the second one may save, as nothing was changed.
  expect(bodiesTo(server, 'PUT /forms/:id')).toEqual([]);
});

test('of a form that is being answered only the basic data can change', async ({ app, server }) => {
  const wizard = new FormWizard(app);
  await wizard.openRunning(sampleForm(server, 'untouched'));
  await expect(wizard.field('Descrição')).toBeVisible();
  await expect(app.top).toContainText('Checklist ativo!');
  // With force the click goes through even if the control does not count as enabled, and it has to
  // be answered with a reason.
  await wizard.button(/^Data de início/).click({ force: true });
  await app.notice.acknowledge('Você não pode editar a data de início');

  await wizard.goTo('Lojas');
  await expect(wizard.button('Salvar')).toBeDisabled();
  // The 12 boxes are still listed for reading; the next check shows that none of them can be
  // changed.
  await expect(app.top.getByRole('checkbox')).toHaveCount(12);
  await expect(app.top.locator('wizard-stores-step [type="checkbox"]:enabled')).toHaveCount(0);
  await wizard.goTo('Conteúdo');
  await expect(wizard.panel('1 - Os corredores estão livres?')).toBeVisible();
  const step = app.top.locator('wizard-content-step');
  await expect(step.locator(':is(input, textarea):enabled')).toHaveCount(0);
  await expect(step.getByRole('button', { name: /Adicionar|Excluir|Salvar/ })).toHaveCount(0);
  // Each step was visited, and moving between them saves changes in other tests. Here no PUT at
  // all may have been sent.
  expect(server.received.filter(({ endpoint }) => endpoint.startsWith('PUT'))).toEqual([]);
});

test('of a form whose hours have begun since its list was read only the basic data can change', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'outsideWindow');
  await new FormLists(app).openListing('admin');
  // The list was read before this change and still takes the form for one that has not begun. A
  // start on the day before and hours over the whole day make it run whenever the test does, so
  // the wizard has to judge by a fresh reading.
  Object.assign(form, { startDate: dayFromToday(-1), startHour: '00:00', endHour: '23:59' });
  const wizard = new FormWizard(app);
  await wizard.edit(form);
  await expect(app.top).toContainText('Checklist ativo!');
  await wizard.goTo('Lojas');
  await expect(wizard.button('Salvar')).toBeDisabled();
});

test('of a form whose hours begin while it is edited only the basic data can change, which is said', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'outsideWindow');
  const wizard = new FormWizard(app);
  await wizard.openStored(form);
  await wizard.goTo('Conteúdo');
  // Here the wizard itself is already open and offers to add pages. Nothing on the page changes
  // until it sends something and is refused.
  Object.assign(form, { startDate: dayFromToday(-1), startHour: '00:00', endHour: '23:59' });
  await wizard.button('Adicionar página').click();
  await app.notice.acknowledge('Só os dados básicos de um checklist em andamento podem mudar');
  // After the refusal the page has to lock itself as well, not just show the notice: the button
  // that was pressed is gone.
  await expect(app.top).toContainText('Checklist ativo!');
  await expect(wizard.button('Adicionar página')).toHaveCount(0);
});
