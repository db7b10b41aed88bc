/*
 * Drives the pages for segments and users in a browser and compares what they show with the
 * segments held by the server in the same process. The helpers at the top find buttons and rows on
 * the page and look segments up on the server, so a test can act on one side and check the other.
 * Many tests first shrink or empty the sample data, then open the app, and arm a failure with
 * `server.next` just before the step that is to meet it. The last two tests need no page and talk
 * to the server through `Api`.
 */
import type { Locator } from '@playwright/test';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { type Segment, segmentsOf } from '../../server/company/segments/segments.ts';
import type { Manual, ManualList } from '../../src/interfaces/manuals/manual.ts';
import type { SegmentProgress } from '../../src/interfaces/segments/segment-records.ts';
import { Api } from '../support/api.ts';
import { ManualWizard } from '../support/manual-wizard.ts';
import { draft } from '../support/manuals.ts';
import { hold } from '../support/requests.ts';
import { StorePages } from '../support/store-pages.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

/**
 * A name given as a string matches any part of the label, whatever its case, so "Editar: Lar" also
 * finds the button of "Lar <b>". When several match, the first in the document is taken.
 */
const button = (within: Locator, name: string | RegExp) => within.getByRole('button', { name }).first();
const rows = (app: App) => app.top.locator('tbody tr');
/**
 * Read from the server at each call, so a poll sees changes that the page has just sent.
 */
const allSegments = ({ server }: App) => segmentsOf(server.world.networks[0]).all;
/**
 * The `!` only quiets the type checker: the result is undefined while no segment has the name, and
 * two tests below rely on that.
 */
const segment = (app: App, name: string): Segment => allSegments(app).find((one) => one.name === name)!;

async function editUsers(app: App): Promise<void> {
  await button(app.top, 'Opções').click();
  await app.sheet.choose('Editar');
}

test('an administrator fills a level and begins the next', async ({ app, server }) => {
  // Adding must stay impossible with a name alone, so the button is checked between the two
  // fields.
  const create = async (name: string) => {
    await app.dialog.getByRole('textbox', { name: 'Nome' }).fill(name);
    await expect(button(app.dialog, 'Adicionar')).toBeDisabled();
    await app.dialog.getByRole('textbox', { name: 'Descrição' }).fill('Para testar');
    await button(app.dialog, 'Adicionar').click();
  };
  await app.open('admin');
  await app.goTo('SegmentationPage');
  await button(app.top, 'Nova segmentação').click();
  // The first attempt fails, to show that the dialog still has the typed name when it is opened
  // again. The second attempt therefore presses the button without filling anything in.
  server.next('POST /segmentations', { status: 500 });
  await create('Casa <b>');
  await app.notice.acknowledge('Algo deu errado');
  await button(app.top, 'Nova segmentação').click();
  await expect(app.dialog.getByRole('textbox', { name: 'Nome' })).toHaveValue('Casa <b>');
  await button(app.dialog, 'Adicionar').click();
  // The samples have three segments at the top level, so this one is the fourth and fills it.
  await expect(app.top.getByText('Limite atingido 4/4')).toBeVisible();
  await expect(button(app.top, 'Nova segmentação')).toBeDisabled();
  await app.checkAccess();

  await button(app.top, 'Abrir: Casa').click();
  await button(app.top, 'Dica').click();
  await expect(app.dialog).toContainText('Encontre manuais mais rápido');
  await button(app.dialog, 'Fechar').click();
  await button(app.top, 'Criar segmentação').click();
  // Inside the opened segment the same dialog creates a child, although the level above is full:
  // the limit holds for a level and not for the whole tree.
  await create('Cozinha');
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('Segmentação / Casa <b>');
  await expect(rows(app)).toContainText(['Nenhum selecionado']);
  expect(segment(app, 'Cozinha').parent?.name).toBe('Casa <b>');
});

test('users chosen before a search and during it join a segment and all below it', async ({
  app,
  server,
}) => {
  // Three pages of them are enough.
  server.world.networks[0].people.splice(45);
  // Emptied everywhere, so that the ids found at the end can only come from this choice.
  for (const { users } of allSegments(app)) users.clear();
  await app.open('admin');
  await app.goTo('SegmentationPage');
  await button(app.top, 'Usuários: Moda').click();
  await expect(app.dialog.locator('pm-list-item')).toHaveCount(45);
  await button(app.dialog, 'Helena Prado Lima').click();
  await app.dialog.getByRole('textbox').fill('aprovador@');
  await app.page.keyboard.press('Enter');
  await expect(app.dialog.locator('pm-list-item')).toHaveCount(1);
  // The search has narrowed the list to one user, so this adds that one to Helena, who is no
  // longer in the list but has to stay chosen.
  await button(app.dialog, 'Selecionar todos').click();
  await app.checkAccess();
  await button(app.dialog, 'Confirmar').click();
  // Jeans lies below Moda and was never touched itself. Ids 1 and 2 there mean that both users
  // were passed down the tree, and nobody else was.
  await expect.poll(() => [...segment(app, 'Jeans').users].map(({ id }) => id)).toEqual([1, 2]);
  await expect(rows(app).filter({ hasText: 'Moda' }).locator('.pm-chip').first()).toHaveText('2');
});

test('the choice of all users reaches those whose rows are not drawn yet', async ({ app, server }) => {
  const { people } = server.world.networks[0];
  people.splice(150);
  segment(app, 'Moda').users.clear();
  await app.open('admin');
  await app.goTo('SegmentationPage');
  // The page must have settled before the observer starts, and the observer must run before the
  // dialog opens, or the first rows would be missed. That is why the promise is kept here and
  // awaited only after the click.
  await expect(rows(app)).toHaveCount(3);
  // Pressed as soon as there are rows: nobody is as quick, but a slow computer takes its time for the others.
  const drawn = app.page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const press = (_: unknown, observer: MutationObserver) => {
          const rows = document.querySelectorAll('ion-modal pm-list-item').length;
          if (!rows) return;
          // Disconnected before the click, because the click changes the page too and a second
          // press could undo the first.
          observer.disconnect();
          document.querySelector<HTMLElement>('ion-modal pm-list-header button')!.click();
          resolve(rows);
        };
        new MutationObserver(press).observe(document.body, { childList: true, subtree: true });
      }),
  );
  await button(app.top, 'Usuários: Moda').click();
  // Proves that the button was pressed while rows were still to come. With all 150 drawn, the
  // final count would say nothing about the undrawn ones.
  expect(await drawn).toBeLessThan(people.length);
  await button(app.dialog, 'Confirmar').click();
  await expect.poll(() => segment(app, 'Moda').users.size).toBe(people.length);
});

test('users stay ticked while a new name of their segment is on its way', async ({ app, page, server }) => {
  server.world.networks[0].people.splice(45);
  segment(app, 'Moda').users.clear();
  await app.open('admin');
  await app.goTo('SegmentationPage');
  await button(app.top, 'Editar: Moda').click();
  await app.dialog.getByRole('textbox', { name: 'Nome' }).fill('Lar');
  // The tree is read first.
  const { letGo } = await hold(page, /segmentations(\?.*)?$/, { times: 1 });
  await button(app.dialog, 'Salvar').click();
  await button(app.top, 'Usuários: Lar').click();
  // Ticked while the request is held and confirmed after it is let go, so the tick has to survive
  // whatever the arriving answer redraws.
  await button(app.dialog, 'Helena Prado Lima').click();
  letGo();
  // The server must know the new name before the last poll, which looks the segment up by it and
  // reads its users.
  await expect.poll(() => segment(app, 'Lar')).toBeDefined();
  await button(app.dialog, 'Confirmar').click();
  await expect.poll(() => segment(app, 'Lar').users.size).toBe(1);
});

test('a user who has left a segment stays away where another could not join it', async ({ app, server }) => {
  const [helena, approver] = server.world.networks[0].people;
  for (const { users } of allSegments(app)) users.clear();
  // Moda starts with the approver alone, so the two clicks below mean opposite things: Helena is
  // ticked to join, and the approver is unticked to leave.
  segment(app, 'Moda').users.add(approver);
  await app.open('admin');
  await app.goTo('SegmentationPage');
  const row = rows(app).filter({ hasText: 'Moda' });
  await expect(row).not.toContainText('Nenhum selecionado');
  await button(app.top, 'Usuários: Moda').click();
  for (const { userName } of [helena, approver]) {
    await button(app.dialog.locator('pm-list-item'), userName).click();
  }
  // Only the joining fails. Leaving has succeeded by then, so the row must end up empty: putting
  // the old list back would show the approver, and keeping the new one would show Helena.
  server.next('POST /segmentations_users', { status: 500 });
  await button(app.dialog, 'Confirmar').click();
  await app.notice.acknowledge('Algo deu errado');
  await expect(row).toContainText('Nenhum selecionado');
});

test('a segment is renamed, and deleted with all below it', async ({ app }) => {
  await app.open('admin');
  await app.goTo('SegmentationPage');
  await button(app.top, 'Editar: Moda').click();
  await app.dialog.getByRole('textbox', { name: 'Nome' }).fill('Lar <b>');
  await button(app.dialog, 'Salvar').click();
  // The child is looked up instead of the renamed segment, which also shows that the tree below it
  // stayed attached.
  await expect.poll(() => segment(app, 'Infantil').parent?.name).toBe('Lar <b>');
  await button(app.top, 'Editar: Lar').click();
  await button(app.dialog, 'Excluir').click();
  await expect(app.dialog).toContainText('"Lar <b>"');
  app.server.next('DELETE /segmentations/:id', { lost: true });
  await button(app.dialog, 'Deletar').click();
  // One of the three top rows has gone, and Jeans, which was never deleted by itself, has gone
  // with it.
  await expect(rows(app)).toHaveCount(2);
  expect(segment(app, 'Jeans')).toBeUndefined();
});

test("a manual's tags outlive a search in the picker, and a picker without its tree changes none", async ({
  app,
  server,
}) => {
  const manual = manualsOf(server.world.networks[0]).all.find(({ stage }) => stage === 'draft')!;
  // Names come in the order of the tree and not in that of choosing, which is why Institucional,
  // tagged first, stands last in the final list.
  const tags = () => allSegments(app).flatMap(({ id, name }) => (manual.segments.has(id) ? [name] : []));
  const box = app.top.locator('pm-segmentation-box-manual');
  manual.segments.add(segment(app, 'Institucional').id);
  await new ManualWizard(app).openStored(manual.id);

  // Without its tree the picker shows no ticks. Saving it then must not be taken as a wish to
  // remove all tags, and the 1/3 in the next opening confirms that the stored one is still there.
  server.next('GET /segmentations', { status: 500 });
  await button(box, 'Editar').click();
  await app.notice.acknowledge('Algo deu errado');
  await button(app.dialog, 'Salvar').click();

  await button(box, 'Editar').click();
  await expect(app.dialog).toContainText('Segmentações (1/3)');
  await button(app.dialog, 'Ver mais Moda').click();
  await button(app.dialog, /^Infantil/).click();
  await button(app.dialog, 'Buscar segmentação').click();
  // The search finds Tênis without its accent. The counter then covers the one top segment that is
  // left, Acessórios, and nothing in it is chosen yet: 0/1.
  const search = async () => {
    await app.dialog.getByRole('textbox').fill('tenis');
    await app.page.keyboard.press('Enter');
    await expect(app.dialog).toContainText('Segmentações (0/1)');
  };
  await search();
  await button(app.dialog, 'Limpar filtros').click();
  // The counter goes by top segments: Institucional from before and Moda, which counts through its
  // child Infantil, make 2 of 3.
  await expect(app.dialog).toContainText('Segmentações (2/3)');
  await search();
  await button(app.dialog, 'Ver mais Acessórios').click();
  await button(app.dialog, /^Bolsas/).click();
  // Saved while the search still hides Moda and Institucional, so the tags must come from the
  // whole choice and not from the visible part.
  await button(app.dialog, 'Salvar').click();
  // A chosen child brings its parent along: two clicks give Moda with Infantil and Acessórios with
  // Bolsas, and the old tag makes five.
  await expect.poll(tags).toEqual(['Moda', 'Infantil', 'Acessórios', 'Bolsas', 'Institucional']);
  await expect(box).toContainText('5 segmentações');
});

test('users are sorted, switched off and on, and a refused switch goes back', async ({ app, server }) => {
  const switches = app.top.getByRole('switch');
  const inactive = () => server.world.users.filter(({ active }) => !active).length;
  // Sorted by Portuguese rules, as a plain comparison of character codes could give another last
  // address than the page does.
  const emails = server.world.networks[0].people
    .map(({ email }) => email)
    .sort(new Intl.Collator('pt-BR').compare);
  await app.open('admin');
  await app.goTo('UsersPage');
  await button(app.top, 'E-mail').click();
  // The first press sorts upwards and the second downwards, which brings the last address to the
  // top.
  await button(app.top, 'E-mail').click();
  await expect(rows(app).first()).toContainText(emails.at(-1)!);

  await editUsers(app);
  for (const index of [0, 1]) await rows(app).nth(index).getByRole('checkbox').check();
  await app.checkAccess();
  await button(app.top, 'Desativar').click();
  await expect(app.dialog).toContainText('Desativar usuários?');
  await button(app.dialog, 'Desativar').click();
  // Waits for the page first, because the count on the next line is read once and not polled.
  // Exactly 2 also means that nobody was inactive before.
  await expect(switches.nth(1)).not.toBeChecked();
  expect(inactive()).toBe(2);

  server.next('PUT /users', { status: 500 });
  await switches.first().click();
  await app.notice.acknowledge('Algo deu errado');
  // The switch was turned on and refused, so it has to fall back to off. The next click then turns
  // it on for real, and one of the two stays inactive.
  await expect(switches.first()).not.toBeChecked();
  await switches.first().click();
  await expect.poll(inactive).toBe(1);

  await button(app.top, 'Voltar').click();
  await expect(app.top.getByRole('checkbox')).toHaveCount(0);
  await app.see('UsersPage');
});

test('all records means the users that the search has found, on every page', async ({ app, server }) => {
  const { people } = server.world.networks[0];
  const found = people.filter(({ email }) => email.startsWith('aprovador'));
  // Gives for each user the names of their segments. These are copies, so `before` keeps the old
  // state while the sets change.
  const holdings = (users: typeof people) =>
    users.map((user) => allSegments(app).flatMap(({ name, users }) => (users.has(user) ? [name] : [])));
  const others = people.filter((user) => !found.includes(user));
  const before = holdings(others);
  await app.open('admin');
  await app.goTo('UsersPage');
  await app.top.getByRole('textbox').fill('aprovador');
  await button(app.top, 'Filtrar').click();
  await expect(app.top).toContainText(`1 - 20 de ${found.length} registros`);

  await editUsers(app);
  await button(app.top, 'Selecionar todos os registros').click();
  const choose = async () => {
    await button(app.top, 'Editar Segmentação').click();
    // A page shows 20 users, and the label counts the found ones beyond it: with 23 found it would
    // read +3.
    await expect(app.dialog).toContainText(`Todos os usuários +${found.length - 20}`, { useInnerText: true });
    await button(app.dialog, /^Institucional/).click();
    await app.checkAccess();
    await button(app.dialog, 'Salvar').click();
  };
  // After a failure the same users are marked for another try.
  server.next('POST /segmentations_users', { drop: true });
  await choose();
  await app.notice.acknowledge('Algo deu errado');
  // The text is emptied but "Filtrar" is not pressed, so the choice must still mean the users of
  // the search that was carried out and not everybody.
  await app.top.getByRole('textbox').fill('');
  await choose();
  // Each found user ends with exactly this one segment, while the check below shows that the
  // others kept theirs.
  await expect.poll(() => holdings(found)).toEqual(found.map(() => ['Institucional']));
  expect(holdings(others)).toEqual(before);
});

onDesktopAndPhone(() => {
  test('a segment leads to its manuals, and the way back closes the tree', async ({
    app,
    server,
    isMobile,
  }) => {
    const store = server.world.networks[0].stores[0].responsible;
    // The permission is added before the app is opened, so that it is there when this user signs
    // in.
    store.permissions = [...store.permissions, 'advanced_filters'];
    server.next('GET /manuals/segmentation', { status: 500 });
    await app.open('loja');
    await app.goTo('AdvancedFiltersPage');
    await button(app.top, 'Tentar novamente').click();
    await expect(button(app.top, 'Sem segmentação')).toBeVisible();
    if (isMobile) {
      await button(app.top, 'Buscar segmentação').click();
      await app.top.getByRole('textbox').fill('TENIS');
      await app.page.keyboard.press('Enter');
      // Capitals and the missing accent make no difference, and Calçados stays in the list because
      // the match lies below it.
      await expect(app.top.locator('pm-segmentation-item strong')).toHaveText([
        'Sem segmentação',
        'Calçados',
        'Tênis',
      ]);
      await button(app.top, 'Cancelar').click();
    }
    await button(app.top, 'Acessórios').click();
    await button(app.top, 'Calçados').click();
    await app.checkAccess();

    // The wait starts before the click, or a quick request could be over before anyone listens for
    // it.
    const asked = app.page.waitForRequest(new RegExp(`segmentationId=${segment(app, 'Tênis').id}`));
    await button(app.top, 'Tênis').click();
    await asked;
    await app.see('ManualsStoresViewListingPage');
    await new StorePages(app).settle(app.top.getByRole('tab', { name: 'Ativos' }));
    await app.page.goBack();
    await expect(button(app.top, 'Feminino')).toHaveAttribute('aria-expanded', 'false');
  });
});

test("a segment counts the manuals that its list has, and a deleted one's become untagged", async ({
  app,
  server,
}) => {
  const admin = await Api.signIn(server, 'admin');
  const listed = async (id: number) => {
    // The list is split by status, so both tabs have to be added up to compare with the total of a
    // segment.
    const tabs = ['AT', 'FZ'].map((status) =>
      admin.answer<ManualList>('GET', `/manuals?status=${status}&segmentationId=${id}`),
    );
    return (await Promise.all(tabs)).reduce((sum, { meta }) => sum + meta.total, 0);
  };
  const untagged = () => admin.answer<SegmentProgress>('GET', '/manuals/notSegmentation');
  const [first] = await admin.answer<SegmentProgress[]>('GET', '/manuals/segmentation');
  const before = await untagged();
  // The record for untagged manuals has an id as well, which the list accepts like that of a
  // segment, so one loop can check all of them.
  for (const { id, total } of [before, first, ...first.children!]) {
    expect(total).toBeGreaterThan(0);
    expect(await listed(id)).toBe(total);
  }

  const approver = await Api.signIn(server, 'aprovador');
  // Refused for lack of rights, so the segment is still there for the administrator to delete
  // below.
  expect(await approver.status('DELETE', `/segmentations/${first.id}`)).toBe(403);
  // Tênis already stands on the third level, under Acessórios and Calçados, and a fourth is
  // refused.
  const tooDeep = { name: 'Quarto', description: 'Nível', segmentation_parent: segment(app, 'Tênis').id };
  expect(await admin.status('POST', '/segmentations', tooDeep)).toBe(406);
  await admin.answer('DELETE', `/segmentations/${first.id}`);
  // The untagged grow by the whole total of the deleted segment: 4 before and 6 in the segment
  // would make 10.
  expect((await untagged()).total).toBe(before.total + first.total);
});

test('a manual that one store of five hundred still owes is not done', async ({ server }) => {
  const [network] = server.world.networks;
  const admin = await Api.signIn(server, 'admin');
  const { manuals, manual } = draft(network, { stores: network.stores });
  manuals.publish(manual);
  // `last` is the first execution of the map; it gets its name from being the last one to finish.
  const [last, ...others] = manual.executions.values();
  const untagged = async () => (await admin.answer<SegmentProgress>('GET', '/manuals/notSegmentation')).done;
  const ratio = async () => (await admin.data<Manual>('GET', `/manuals/${manual.id}/get`)).ratioDone;
  const before = await untagged();

  for (const execution of others) execution.status = 'AA';
  // 499 of 500 stores are 99.8%, which must be shown as 99 and not rounded up to 100, and the
  // manual must not count among the done ones either.
  expect([await ratio(), await untagged()]).toEqual([99, before]);
  last.status = 'AA';
  expect([await ratio(), await untagged()]).toEqual([100, before + 1]);
});
