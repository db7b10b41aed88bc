/*
 * Drives group chats, contacts and forwarding through the browser, and checks both what the page
 * shows and what the server then holds. `ChatWindow` and `ChatList` act on the page, while `Chats`
 * reads the server's records. Reading those records does not wait by itself, so the steps first
 * wait for the page that follows a change, or poll. The first test is one long story in which
 * later steps rely on the group name and members left by earlier ones.
 */
import { ChatList, Chats, ChatWindow } from '../support/chat.ts';
import { chooseFiles } from '../support/files.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

async function search(app: App, text: string): Promise<void> {
  const box = app.top.getByRole('textbox');
  // The search box can be folded behind its button, so it is opened only when not yet visible. A
  // second search on the same page goes straight to `fill`, which replaces the earlier text.
  if (!(await box.isVisible())) await app.top.getByRole('button', { name: 'Buscar' }).click();
  await box.fill(text);
  await box.press('Enter');
}

onDesktopAndPhone(() => {
  test('a group is created, renamed and given other members by its admin', async ({ app, server }) => {
    const chats = new Chats(server);
    // Members are stored as strings, so ids are converted before they are compared.
    const idsOf = (...logins: string[]) => logins.map((login) => String(chats.user(login).id));
    const chat = new ChatWindow(app);
    const person = (login: string) =>
      app.top.getByRole('checkbox', { name: chats.user(login).userName }).first();
    // Searching first brings the person into the list, wherever paging would have put them.
    // `check` leaves a box that is already ticked as it is.
    const choose = async (login: string) => {
      await search(app, chats.user(login).userName);
      await person(login).check();
    };
    await app.open('criador');
    await new ChatList(app).open();
    await chat.button('Nova conversa').click();
    await chat.button('Criar novo grupo').click();
    await expect(chat.button('Criar grupo')).toBeDisabled();
    await app.top.getByRole('textbox').fill('Vitrines');
    await chat.button('Foto').click();
    await chooseFiles(
      app.page,
      () => app.sheet.choose('Escolher da galeria'),
      'server/files/photos/window-1.jpg',
    );
    await expect(app.top.locator('pm-avatar')).toBeVisible();
    await app.see('FormGroupChatPage');
    await chat.button('Criar grupo').click();

    await expect(app.top.getByRole('checkbox').first()).toBeVisible();
    await choose('diretor');
    await choose('aprovador');
    await choose('comercial');
    // Somebody can also be taken out by the button that bears their name, and their checkbox has
    // to follow. Three were chosen and one removed, hence the 2 in the footer: the creator is not
    // counted there.
    await chat.button(`Remover ${chats.user('comercial').userName}`).click();
    await expect(person('comercial')).not.toBeChecked();
    await expect(app.top.getByRole('contentinfo')).toContainText('2 contatos');
    await app.see('SelectMemberPage');
    // The double click tries to create the group twice. The comparison below takes a list of
    // exactly one element, so a second "Vitrines" would fail it.
    await chat.button('Avançar').dblclick();
    await chat.button('Perfil Vitrines').click();
    expect(chats.all.filter(({ data }) => data.name === 'Vitrines').map(({ data }) => data)).toMatchObject([
      {
        members: idsOf('criador', 'diretor', 'aprovador'),
        adminId: idsOf('criador')[0],
        image: expect.stringMatching(/\.jpg$/),
      },
    ]);

    const members = app.top.locator('pm-card-profile-member-chat');
    // The list fixes both number and order: three cards, with the admin first and marked at the
    // end of the text.
    await expect(members).toHaveText([/Caio Menezes.*ADM$/, /./, /./]);
    await app.see('ProfileChatPage');
    // The anchors keep "Editar membros" from matching as well, which would make the click
    // ambiguous.
    await chat.button(/^Editar$/).click();
    await expect(app.top.getByRole('textbox')).toHaveValue('Vitrines');
    await app.top.getByRole('textbox').fill('Fachadas');
    await chat.button('Foto').click();
    await app.sheet.choose('Excluir foto');
    await chat.button('Salvar grupo').click();
    await expect(app.top.getByRole('heading', { name: 'Fachadas' })).toBeVisible();
    expect(chats.group('Fachadas').data.image).toBe('');

    await chat.button('Editar membros').click();
    await expect(app.top.getByRole('checkbox').first()).toBeVisible();
    await search(app, 'Marcos Teixeira');
    // The picker opens with the present members ticked, so unticking one is what removes them.
    await expect(person('aprovador')).toBeChecked();
    await person('aprovador').uncheck();
    await choose('comercial');
    await chat.button('Avançar').click();
    await chat.button('Perfil Fachadas').click();
    // Order counts here: the creator stays first, the removed approver leaves no gap and the
    // newcomer comes last.
    expect(chats.group('Fachadas').data.members).toEqual(idsOf('criador', 'diretor', 'comercial'));

    await chat.button('Chat: Sílvia Andrade').click();
    await chat.button('Perfil Sílvia Andrade').click();
    await expect(app.top.getByText('DIRETOR')).toBeVisible();
    // One button remains, so a single person's profile offers none of the group's editing.
    await expect(app.top.getByRole('button')).toHaveCount(1);
  });
});

test('a store pages through its contacts and begins a conversation, but no group', async ({
  app,
  server,
}) => {
  const chats = new Chats(server);
  const chat = new ChatWindow(app);
  const contacts = app.top.locator('pm-profile-chat');
  await app.open('loja');
  await chat.open('Campanha de verão');
  await chat.button('Perfil').click();
  await expect(app.top.getByText('Membros no grupo (4)')).toBeVisible();
  // The pattern covers both "Editar" and "Editar membros". An absence would also hold on an empty
  // page, so the member count is awaited first.
  await expect(chat.button(/Editar/)).toHaveCount(0);
  await chat.button('Voltar').click();
  await app.see('ChattingPage');
  await chat.button('Voltar').click();

  await chat.button('Nova conversa').click();
  await expect(app.top.locator('pm-contact-groups pm-profile-chat')).toHaveCount(20);
  await app.see('ContactListPage');
  await expect(chat.button('Criar novo grupo')).toHaveCount(0);
  // Bringing the end of the list into view loads more. Index 38 is the thirty-ninth contact, well
  // past the twenty of the first page.
  await app.top.locator('pm-list-state').scrollIntoViewIfNeeded();
  await expect(contacts.nth(38)).toBeAttached();
  await search(app, 'ninguém');
  await expect(app.top.getByText('NENHUMA ITEM ENCONTRADO')).toBeVisible();
  await search(app, 'Sílvia Andrade');
  await chat.button('Sílvia Andrade DIRETOR').dblclick();
  await expect(chat.button('Perfil Sílvia Andrade')).toBeVisible();
  // The filter asks for the director but not for the store, so it relies on the director having no
  // other private conversation in the data. With that, one match shows that the double click began
  // one conversation, not two.
  const withDirector = chats.all.filter(
    ({ data }) => data.type === 'private' && data.members.includes(String(chats.user('diretor').id)),
  );
  expect(withDirector).toHaveLength(1);
});

test('a message is forwarded to several, or into the one conversation that then opens', async ({
  app,
  server,
}) => {
  const chats = new Chats(server);
  const chat = new ChatWindow(app);
  const section = (name: string) => app.top.getByRole('region', { name });
  await app.open('loja');
  await chat.open('Marcos Teixeira');
  await chat.act('Ficou ótimo!', 'Encaminhar');
  await expect(section('Conversas recentes').locator('b')).toHaveText([
    'Marcos Teixeira',
    'Campanha de verão',
  ]);
  await section('Contatos frequentes').getByRole('checkbox', { name: 'Lojas de São Paulo' }).check();
  await section('Outros contatos').getByRole('checkbox').first().check();
  await app.see('SelectContactPage');
  await search(app, 'Sílvia Andrade');
  await app.top.getByRole('checkbox', { name: 'Sílvia Andrade DIRETOR' }).check();
  // Three were ticked, the last of them after a search, so a selection outlives the list it was
  // made in.
  await expect(app.top.getByRole('contentinfo')).toContainText('3 contatos');
  await chat.button('Avançar').click();
  // With several receivers the sender is back in the conversation the message came from.
  await expect(chat.button('Perfil Marcos Teixeira')).toBeVisible();
  const copy = { body: 'Ficou ótimo!', fromForward: String(chats.user('aprovador').id) };
  expect(chats.group('Lojas de São Paulo').messages.at(-1)).toMatchObject(copy);
  // The match wants exactly one message, so this conversation held nothing before the copy.
  await expect.poll(() => chats.between('diretor', 'loja').messages).toMatchObject([copy]);

  await chat.act('Só falta', 'Encaminhar');
  await section('Contatos frequentes').getByRole('checkbox', { name: 'Campanha de verão' }).check();
  await chat.button('Avançar').click();
  await expect(chat.button('Perfil Campanha de verão')).toBeVisible();
  await expect(chat.bubbles.last()).toContainText(/Encaminhada.*Só falta/);
  // Neither the picker nor the former conversation stays beneath the one that has opened.
  await expect(app.page.locator('ion-nav > .ion-page')).toHaveCount(1);
});
