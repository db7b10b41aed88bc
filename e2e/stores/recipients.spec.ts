/*
 * Checks the choice of stores and groups that the wizards share. Most tests reach it through a
 * stored manual without recipients, one through the workbench, where it is opened without a wizard
 * around it, and the last asks the server's interface directly with no page. Expected names and
 * counts come from the server's world, so the screen is compared with the data it was given.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { GroupStores, StoresOfGroups } from '../../src/interfaces/stores/store-group.ts';
import { Api } from '../support/api.ts';
import { ManualWizard } from '../support/manual-wizard.ts';
import { draft } from '../support/manuals.ts';
import { Recipients } from '../support/recipients.ts';
import { hold } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

async function openStep(app: App, wizard: string): Promise<Recipients> {
  await app.openWorkbench('look');
  await app.top.getByRole('region', { name: 'Recipients' }).getByRole('button', { name: wizard }).click();
  return new Recipients(app.top);
}

/** On a draft without recipients. */
async function openManualStep(app: App): Promise<Recipients> {
  // The draft has to exist on the server before the wizard opens it by its id.
  const { manual } = draft(app.server.world.networks[0], { groups: [], stores: [] });
  const wizard = new ManualWizard(app);
  await wizard.openStored(manual.id);
  await wizard.next('Lojas');
  return new Recipients(app.top);
}

function storesOf({ server }: App, group: string) {
  // The group has to exist in the first network: a misspelt name fails here and not later on the
  // screen.
  return server.world.networks[0].groups.find(({ name }) => name === group)!.stores;
}

onDesktopAndPhone(() => {
  test('stores are unmarked, searched and inverted, and a locked step shows only the outcome', async ({
    app,
  }) => {
    const [{ name }] = storesOf(app, 'Lojas piloto');
    const recipients = await openManualStep(app);
    const warning = recipients.view.getByText('há grupos com lojas desmarcadas');
    await recipients.choose('Lojas piloto');
    await expect(recipients.count).toHaveText('12 lojas selecionadas');
    await expect(warning).toBeHidden();

    // The search ignores case: the name in capitals still finds its one store.
    await recipients.search.fill(name.toUpperCase());
    await expect(recipients.view.getByRole('checkbox')).toHaveCount(1);
    await recipients.store(name).uncheck();
    // The badge counts the whole group, 11 of 12, although the search shows only one row.
    await expect(recipients.badge('Lojas piloto')).toHaveText('Lojas piloto 11/12 lojas');
    await expect(recipients.section('Lojas piloto')).toContainText('(11 lojas selecionadas)');
    await expect(warning).toBeVisible();

    await recipients.view.getByRole('button', { name: 'Cancelar' }).click();
    // The switch inverts the choice: eleven marked stores become unmarked, and the one that was
    // unmarked is all that remains.
    await recipients.view.getByRole('switch', { name: 'Desmarcar' }).click();
    await expect(recipients.count).toHaveText('1 loja selecionada');
    await expect(recipients.view.getByRole('switch', { name: 'Marcar', exact: true })).not.toBeChecked();
    await app.checkAccess();

    const wizard = new ManualWizard(app);
    await wizard.goTo('Descrição');
    const manuals = manualsOf(app.server.world.networks[0]);
    // Published directly on the server, so the wizard has to open the manual anew to find its step
    // locked.
    manuals.publish(manuals.all[0]);
    await wizard.openStored(manuals.all[0].id);
    await wizard.goTo('Lojas');
    await expect(recipients.badges).toHaveCount(1);
    await expect(recipients.badges).toBeDisabled();
    // A locked step leaves out what was not chosen: of the group's twelve stores only the selected
    // one is listed.
    await expect(recipients.view.getByRole('checkbox')).toHaveCount(1);
    await expect(recipients.store(name)).toBeDisabled();
    await expect(recipients.view.getByRole('switch')).toBeHidden();
  });
});

test('failed groups and failed stores are asked for again, and a long list is whole', async ({
  app,
  server,
}) => {
  // The wizard asks when it opens, and again at its second step.
  server.next('POST /groups/list', { status: 500 });
  server.next('POST /groups/list', { status: 500 });
  const recipients = await openManualStep(app);
  await recipients.view.getByRole('button', { name: 'Tentar novamente' }).click();

  // Announced only now, after the groups have loaded. The press that fails has to leave the group
  // unchosen, so that a second press chooses it and does not take it back.
  server.next('POST /groups/get_stores_by_group', { status: 500 });
  await recipients.badge('Todas as lojas').click();
  await app.notice.acknowledge('Não foi possível carregar os dados');
  await expect(recipients.badge('Todas as lojas')).toHaveAttribute('aria-pressed', 'false');

  await recipients.choose('Todas as lojas');
  const rows = recipients.view.locator('label');
  // The long list is in the document as a whole, with no rows left out until they are scrolled to.
  // Pressing the last one therefore leaves 499.
  await expect(rows).toHaveCount(500);
  await rows.last().click();
  await expect(recipients.count).toHaveText('499 lojas selecionadas');
});

test('a group that is pressed while the one before is still loading is chosen, too, and a double press counts once', async ({
  app,
  page,
}) => {
  const recipients = await openManualStep(app);
  const [first, second] = ['Lojas piloto', 'Todas as lojas'].map((name) => recipients.badge(name));
  const [pressFirst, pressSecond] = await Promise.all(
    [first, second].map(async (badge) => {
      // Measured before anything loads: later the mouse presses at these places without waiting
      // for the badges to be free.
      const { x, y } = (await badge.boundingBox())!;
      return (across = 10) => page.mouse.click(x + across, y + 10);
    }),
  );
  // Only the first request for stores is held, so the second group's can be answered while the
  // first is still open.
  const { letGo } = await hold(page, '**/groups/get_stores_by_group*', { times: 1 });
  await pressFirst();
  await app.notice.keepLoadingUnseen();
  await pressSecond();
  // Pressed again, 50 pixels further along, while its stores are on their way. If this counted as
  // a press of its own, it would take the group back.
  await pressFirst(60);
  letGo();
  for (const badge of [first, second]) await expect(badge).toHaveAttribute('aria-pressed', 'true');
});

test('tables are sorted, folded and filtered by place', async ({ app, page }) => {
  const stores = storesOf(app, 'Lojas piloto');
  const recipients = await openStep(app, 'Shipment');
  const table = recipients.section('Lojas piloto');
  const rows = table.locator('tbody tr');
  await expect(recipients.view.getByText('Nenhuma loja selecionada')).toBeVisible();
  await recipients.choose('Lojas piloto');

  await table.getByRole('button', { name: 'Código da loja' }).click();
  // The last of the twelve codes is on top, so this press sorts downwards. Unmarking that store
  // must not move its row.
  await expect(rows.first()).toContainText(`#${stores[11].code}`);
  await recipients.store(stores[11].name).uncheck();
  await expect(rows.first()).toContainText(`#${stores[11].code}`);
  await table.getByRole('button', { name: 'Estado' }).click();
  await expect(table.getByRole('columnheader', { name: 'Estado' })).toHaveAttribute('aria-sort', 'ascending');
  await app.checkAccess();
  await recipients.view.getByRole('button', { name: 'Lojas piloto | 11/12 Lojas' }).click();
  await expect(table).toBeHidden();

  await recipients.view.locator('ion-select').first().click();
  await page.getByRole('radio', { name: 'SP' }).click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  // The expected number is counted from the stores' own cities, so it follows the data if that
  // changes.
  await expect(rows).toHaveCount(stores.filter(({ city }) => city.state === 'SP').length);
  await recipients.view.getByRole('button', { name: 'Limpar filtros' }).click();
  await expect(rows).toHaveCount(12);
  // Filtering only hides rows: the store that was unmarked before is still unmarked when all
  // twelve are back.
  await expect(recipients.store(stores[11].name)).not.toBeChecked();
});

test('the local server gives the stores of several groups in both forms, to their company only', async ({
  server,
}) => {
  const [{ company, groups }] = server.world.networks;
  const asked = groups.slice(1, 3);
  const [store] = asked[0].stores;
  // All groups of the store count, not just the two that are asked about. Both forms have to name
  // these links, each group's entry in the first and one common list in the second.
  const links = groups
    .filter(({ stores }) => stores.includes(store))
    .map(({ id }) => ({ store_id: store.id, group_id: id }));
  const isOwn = ({ store_id }: { store_id: number }) => store_id === store.id;
  const admin = await Api.signIn(server, 'admin');
  const body = { companyId: company.id, groupIds: asked.map(({ id }) => id) };

  const list = await admin.answer<GroupStores[]>('POST', '/groups/get_stores_by_groups', body);
  const joined = await admin.answer<StoresOfGroups>('POST', '/groups/get_stores_by_groups_new', body);
  expect(list.map(({ ByGroup }) => ByGroup.length)).toEqual([45, 12]);
  expect(list).toMatchObject([...joined.groups]);
  expect(list[0].StoreXGroups.filter(isOwn)).toEqual(links);
  expect(joined.storeXGroups.filter(isOwn)).toEqual(links);
  // The id after the company's own stands for somebody else's company, and the server refuses it
  // even to an administrator.
  expect(await admin.status('POST', '/groups/list', { companyId: company.id + 1 })).toBe(403);
});
