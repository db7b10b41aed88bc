/*
 * Checks the list of conversations: its order, unread counts, search and behaviour without a
 * connection. Chats changes conversations on the server as other users would, and ChatList reads
 * what the app makes of it without a reload.
 */
import { findUser } from '../../server/world.ts';
import { ChatList, Chats } from '../support/chat.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

onDesktopAndPhone(() => {
  test('the conversations stand newest first, follow what others write and can be searched', async ({
    app,
    server,
    isMobile,
  }) => {
    const chats = new Chats(server);
    const list = new ChatList(app);
    const names = list.rows.locator('b');
    await app.open('loja');
    // The 3 is the sum of the unread counts 2 and 1 that the rows show below.
    if (isMobile) await app.top.getByRole('button', { name: 'Chat 3' }).click();
    else await list.open();
    await expect(names).toHaveText([
      'Marcos Teixeira',
      'Campanha de verão',
      'Lojas de São Paulo',
      'Caio Menezes',
    ]);
    await app.see('ChatListPage');
    await expect(list.row('Marcos Teixeira')).toContainText(/APROVADOR.*Marcos Teixeira: Só falta acender/);
    await expect(list.rows.locator('pm-count:visible')).toHaveText(['2', '1']);
    await expect(list.row('Lojas de São Paulo')).toContainText(/4 participantes.*Você: Chegou.*3 dias/);
    await expect(list.row('Caio Menezes')).toHaveText(/Nenhuma mensagem nesta conversa0?$/);

    // Only what is unread moves a row, or brings a new one.
    chats.say(chats.group('Lojas de São Paulo'), 'loja', 'De outro aparelho');
    chats.say(chats.between('criador', 'loja'), 'criador', 'Olá!');
    chats.say(chats.create(['diretor', 'loja']), 'diretor', 'Parabéns');
    // The store's own message is newer than those already there, but it is not unread, so its
    // group stays last.
    await expect(names).toHaveText([/Sílvia/, /Caio/, /Marcos/, /Campanha/, /Lojas/]);
    // The count 1 and the time follow the text directly, which gives the pattern "1" and then
    // "dd:dd".
    await expect(list.rows.first()).toContainText(/Sílvia Andrade: Parabéns1\d\d:\d\d/);
    await expect(list.rows.last()).toContainText('Você: Chegou');

    await app.top.getByRole('button', { name: 'Buscar' }).click();
    const box = app.top.getByRole('textbox');
    const search = (text: string) => box.fill(text).then(() => box.press('Enter'));
    await search('SÃO');
    await expect(names).toHaveText(['Lojas de São Paulo']);
    // The term is put into lower case and loses its accents, and still finds the accented name.
    await expect(box).toHaveValue('sao');
    await search('aprovador');
    await expect(names).toHaveText(['Marcos Teixeira']);
    // The word stands in the group's row but is not searched, while the role above is.
    await search('participantes');
    await expect(app.top.getByText('Nada encontrado')).toBeVisible();
    await app.top.getByRole('button', { name: 'Cancelar' }).click();
    await expect(names).toHaveCount(5);

    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.see('HomeStorePage');
    // On a phone one listener remains after leaving, on a desktop none.
    await expect.poll(() => server.realtime.listenedTo).toHaveLength(isMobile ? 1 : 0);
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('without a line to the database the list says so, and loads when asked again', async ({
    app,
    server,
  }) => {
    const newcomer = findUser(server.world, 'visualizador@pelomar.example')!;
    // Granted before the app opens, so the session starts with it.
    newcomer.permissions = [...newcomer.permissions, 'view-chat'];
    await app.open('visualizador');
    await server.realtime.whileDown(async () => {
      await app.goTo('ChatListPage');
      await expect(app.top.getByRole('alert')).toBeVisible();
    });
    // The connection is back, but the list waits to be asked.
    await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.top.getByText('NENHUMA CONVERSA')).toBeVisible();
    await app.top.getByRole('button', { name: 'Nova conversa' }).click();
    await expect(app.page).toHaveURL(/ContactListPage/);
  });
});
