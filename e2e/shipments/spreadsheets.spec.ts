/*
 * Checks the import and export of quantities, stores and deliveries by talking to the local server
 * directly. Each test signs in through open, downloads a sheet as rows of cells, changes some
 * cells and uploads the rows again. The answers name faulty cells as a spreadsheet does, while
 * later downloads and the server's own records show what was really stored. Sheets that do not
 * follow the model are tried against each kind of import.
 */
import dayjs from 'dayjs';
import type { LocalServer } from '../../server/server.ts';
import type { Cell } from '../../server/spreadsheet.ts';
import type { ChecklistDetail } from '../../src/interfaces/shipments/checklist.ts';
import type { GeneratedSheet, SpreadsheetImportResult } from '../../src/interfaces/shipments/spreadsheets.ts';
import { Api } from '../support/api.ts';
import { sampleShipment } from '../support/shipments.ts';
import { asDataUrl, fetchSheet, OLD_SHEET, sheetFile } from '../support/spreadsheets.ts';
import { expect, test } from '../support/test.ts';

/** The local server's spreadsheets of a shipment, written, changed and read back without a browser. */

const OFF_MODEL = { errors: [{ cell: 'A1', error: 'Arquivo fora do modelo', isStructural: true }] };
/**
 * Sent with api.data as it is, since upload would build a new sheet from rows.
 */
const OLD = { resource: asDataUrl(OLD_SHEET) };

async function open(server: LocalServer, login: string, name: string) {
  const api = await Api.signIn(server, login);
  return {
    api,
    shipment: sampleShipment(server.world.networks[0], name),
    // Takes two steps: the answer only names the path of the generated file, which is then fetched
    // and read into rows. Uploading goes the other way, from rows to a file to a data URL in the
    // request.
    download: async (path: string): Promise<Cell[][]> =>
      fetchSheet((await api.answer<GeneratedSheet>('GET', path)).path),
    upload: async (path: string, rows: Cell[][]) =>
      api.data<SpreadsheetImportResult>('PUT', path, { resource: asDataUrl(await sheetFile(rows)) }),
  };
}

test('an exported sheet, changed and imported, gives new quantities, and a wrong one its faulty cells', async ({
  server,
}) => {
  const { api, shipment, download, upload } = await open(server, 'admin', 'Kit liquidação de janeiro');
  const address = `/checklists/${shipment.id}`;
  const original = await download(`${address}/export`);
  expect(original[0].slice(0, 3)).toEqual(['Código da loja', 'Nome da loja', 'Cartaz A3 Liquidação']);

  // Works on a copy, because the untouched original is compared with later exports.
  const rows = structuredClone(original);
  rows[0].push('sacola natal', 'Disco voador');
  // The store code becomes the number 1, the name is left out, the first quantity is 77 and the
  // second is empty. This still finds the store, and the empty cell counts as '0'. The 3 pushed
  // next falls under 'sacola natal', which is matched despite its small letters.
  rows[1].splice(0, 4, 1, null, 77, null);
  rows[1].push(3);
  rows[2][2] = 'muitos';
  rows[3][3] = 1.5;
  rows[4][0] = '9999';
  const { errors, stores } = await upload(`${address}/import`, rows);
  // Cells count from 1 and the heading is row 1, so rows[2][2] is C3 and rows[3][3] is D4. 'Disco
  // voador' is the eighth heading, hence H1.
  expect(errors?.map(({ cell, error }) => `${cell} ${error}`)).toEqual([
    'H1 Item "Disco voador" não encontrado',
    'C3 "muitos" não é uma quantidade',
    'D4 "1.5" não é uma quantidade',
    'A5 Loja 9999 não encontrada',
  ]);
  // The import only reads the sheet and returns the stores; nothing changes until they are sent to
  // the quantities address.
  expect(await download(`${address}/export`)).toEqual(original);

  await api.data('PUT', `${address}/quantities`, { stores });
  expect(await download(`${address}/export`)).toEqual([
    [...original[0], 'Sacola Natal'],
    [...original[1].toSpliced(2, 2, '77', '0'), '3'],
    ...original.slice(2).map((row) => [...row, '0']),
  ]);

  expect(
    await upload(`${address}/import`, [
      ['Loja', 'Total'],
      ['0001', 3],
    ]),
  ).toEqual(OFF_MODEL);
  expect(await api.data('PUT', `${address}/import`, OLD)).toEqual(OFF_MODEL);
});

test('a sheet of stores replaces the stores, and keeps the groups that have one of them', async ({
  server,
}) => {
  const { api, shipment, download, upload } = await open(server, 'admin', 'Kit liquidação de janeiro');
  const address = `/checklists/${shipment.id}`;
  const [head, first] = await download(`${address}/export/store`);

  expect(
    await upload(`${address}/import/store`, [head, first, ['0002'], first, [null, 'Loja nova']]),
  ).toEqual({
    errors: [
      { code: '0001', store: first[1], cell: '4', error: 'Loja 0001 repetida' },
      { code: null, store: 'Loja nova', cell: '5', error: 'Falta o código da loja' },
    ],
  });
  expect(await api.data<ChecklistDetail>('GET', address)).toMatchObject({
    stores: [{ store_code: '0001' }, { store_code: '0002' }],
    groups: [{ groupName: 'Lojas piloto' }],
  });
  // Here an unreadable model makes the request fail, whereas the other imports answer with a list
  // of errors.
  await expect(api.data('PUT', `${address}/import/store`, OLD)).rejects.toThrow('Arquivo fora do modelo');
});

test('a filled sheet of deliveries registers them all or none, and each once', async ({ server }) => {
  const { api, shipment, download, upload } = await open(server, 'transportadora', 'Kit volta às aulas');
  const address = `/checklists/dashboard/${shipment.id}`;
  const sheet = `${address}/deliverySpreadsheet`;
  const arrivals = () => shipment.parts.flatMap((part) => part.arrivals);
  const yesterday = dayjs().subtract(1, 'day');
  const rows = await download(sheet);
  rows[1].splice(3, 3, 4711, yesterday.format('DD/MM/YYYY [14:30]'), 'Ana Lima');
  // Replaces only invoice and date. The date does not exist and the name stays empty, which gives
  // the faults E3 and F3. The correct row above must not be registered either.
  rows[2].splice(3, 2, 4712, '30/02/2020');

  expect((await upload(sheet, rows)).errors?.map(({ cell }) => cell)).toEqual(['E3', 'F3']);
  expect(arrivals()).toEqual([]);

  rows[2].splice(4, 2, yesterday.format('DD/MM/YYYY'), 'Rui Dias');
  // The second upload sends back the sheet as it is after the first, with the deliveries filled
  // in. Two arrivals afterwards show that they were not registered twice.
  expect([await upload(sheet, rows), await upload(sheet, await download(sheet))]).toEqual([
    { errors: [] },
    { errors: [] },
  ]);
  expect(arrivals()).toMatchObject([
    { date: yesterday.format('YYYY-MM-DD [14:30:00]'), receiver: { invoice: '4711', name: 'Ana Lima' } },
    { receiver: { invoice: '4712' } },
  ]);

  // A row with a known invoice that says something else is refused, or taken over where the store waits for more.
  rows[1][5] = 'Ana Prado';
  expect((await upload(sheet, rows)).errors).toMatchObject([{ cell: 'D2' }]);
  const [part] = shipment.parts;
  part.lines[0].answer({ code: 'PB', received: 0, defective: 0 });
  part.resend(new Map([[part.lines[0], 1]]), '2999-01-31');
  // Since the item was sent again the row counts as a new delivery, but yesterday's date is now
  // the fault. With today's date it is accepted, once, even when uploaded twice.
  expect((await upload(sheet, rows)).errors).toMatchObject([{ cell: 'E2' }]);
  rows[1][4] = dayjs().format('DD/MM/YYYY');
  expect([await upload(sheet, rows), await upload(sheet, rows)]).toEqual([{ errors: [] }, { errors: [] }]);
  expect(part.arrivals).toMatchObject([{}, { receiver: { invoice: '4711', name: 'Ana Prado' } }]);
  expect(await api.data('PUT', sheet, OLD)).toEqual(OFF_MODEL);
  expect(await upload(sheet, rows.slice(0, 1))).toEqual(OFF_MODEL);

  const summary = await download(`${address}/summarySpreadsheet?role=EXECUTOR`);
  expect(summary).toContainEqual(['Loja Jardim Paulista', '0', '1', '0', '0', '0', '1', '100']);

  // For a super administrator the role is enough. The shipment is not one of their company.
  Object.assign(
    server.world.users.find(({ roleParent }) => roleParent === 'SUPER ADM')!,
    {
      permissions: [],
    },
  );
  expect(await (await Api.signIn(server, 'rede')).status('GET', sheet)).toBe(404);
});
