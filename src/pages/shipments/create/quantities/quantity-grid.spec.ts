/*
 * Checks how the grid merges what is typed, imported and loaded, with a second `load` standing for
 * a reload from the server. The shipment has three stores and two items, and item C comes only by
 * an import. A cell is unsent while its number differs from the stored one, which decides what a
 * reload overwrites. Typing goes by the rows that are shown, so a filter or a sort changes which
 * store a row number means.
 */
import type { ChecklistQuantities, ShipmentStoreEntry } from '@/interfaces/shipments/checklist';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import { publicationProblem } from './publication-problem';
import { QuantityGrid } from './quantity-grid';

const store = (id: number, store_name: string, state: string, groups: number[]): ShipmentStoreEntry => ({
  store_id: id,
  store_code: `90${id}`,
  store_name,
  address: `Rua ${id}`,
  state,
  city: '',
  groups,
});
const item = (id: number, name: string, value: string) => ({ id, name, value }) as ChecklistItem;

/**
 * Group 7 holds Centro and Praia, group 8 Praia and Alto, so a filter on either hides exactly one
 * store.
 */
const STORES = [store(1, 'Centro', 'SP', [7]), store(2, 'Praia', 'RJ', [7, 8]), store(3, 'Alto', 'SP', [8])];
const ITEMS = [item(11, 'A', '2.5'), item(12, 'B', '10'), item(13, 'C', '0')];
const SHIPMENT = { stores: STORES, items: ITEMS.slice(0, 2) };

/** A row for each store, a number for each item. */
const saved = (rows: number[][]) =>
  rows.map((row, at) => ({
    id: at + 1,
    items: row.map((quantity, column) => ({ id: 11 + column, quantity })),
  }));

function loaded(rows: number[][]) {
  const grid = new QuantityGrid();
  grid.load(SHIPMENT, saved(rows));
  return grid;
}

/**
 * Typed text stays a string and loaded numbers stay numbers, so '4' in a result marks a kept
 * entry.
 */
const shown = (grid: QuantityGrid) =>
  grid.storesItems().map(({ cells }) => cells.map((cell) => cell.quantity()));
const names = (grid: QuantityGrid) =>
  grid
    .storesItems()
    .map(({ store }) => store.store_name)
    .join();
const type = (grid: QuantityGrid, row: number, column: number, text: string) =>
  grid.storesItems()[row].cells[column].quantity.set(text);

describe('the quantity grid', () => {
  it('adds up typed and stored quantities', () => {
    const grid = loaded([[3, 1]]);
    type(grid, 1, 0, '4');
    // Item A has 3 + 4 = 7 units at 2.5, which makes 17.5; Centro has 3 × 2.5 + 1 × 10, also 17.5.
    expect(grid.itemList().map((column) => [column.totalQty(), column.totalValue()])).toEqual([
      [7, 17.5],
      [1, 10],
    ]);
    expect(grid.storesItems().map((row) => row.value_store())).toEqual([17.5, 10, 0]);
    expect(grid.checklistTotalValue()).toBe(27.5);
  });

  it('keeps what is unsent through a reload, imported items too, and nothing once it is sent', async () => {
    const grid = loaded([[3, 1]]);
    grid.takeImport({ items: ITEMS, stores: saved([[3, 0, 6]]) });
    type(grid, 1, 0, '4');
    // Cells take over their sent units only after `put` resolves, so a rejection leaves them
    // unsent.
    await expect(grid.send(() => Promise.reject(new Error('no line')))).rejects.toThrow();
    grid.load(SHIPMENT, saved([[9, 1]]));
    // Centro's 3 equalled the stored number and gives way to 9; its B, which the import set to 0
    // over a stored 1, is unsent and stays.
    expect(shown(grid)).toEqual([
      [9, 0, 6],
      ['4', 0, 0],
      [0, 0, 0],
    ]);
    expect(grid.hasSomethingToSend).toBe(true);

    await grid.send(async () => undefined);
    expect(grid.hasSomethingToSend).toBe(false);
    // Item C counts as stored since the send, so a shipment without it means that it was taken
    // out.
    grid.load(SHIPMENT, saved([[9, 1]]));
    expect(shown(grid)).toEqual([
      [9, 1],
      [0, 0],
      [0, 0],
    ]);
  });

  it('sends only when something was changed, and then what others have saved meanwhile', async () => {
    const grid = loaded([[3, 1]]);
    type(grid, 0, 0, '3');
    expect(grid.hasSomethingToSend).toBe(false);
    type(grid, 0, 0, '4');
    grid.load(SHIPMENT, saved([[8, 2]]));
    expect(shown(grid)[0]).toEqual(['4', 2]);
    expect(grid.hasSomethingToSend).toBe(true);
  });

  it('follows what others have added and taken out, and names what was typed for that', () => {
    const grid = loaded([[3, 1]]);
    grid.takeImport({ items: ITEMS, stores: saved([[3, 1]]) });
    type(grid, 0, 0, '4');
    type(grid, 1, 1, '5');
    type(grid, 2, 1, '6');
    grid.filter.selectedGroup.set(7);
    const added = item(14, 'D', '1');
    const rest = { stores: STORES.slice(2), items: [ITEMS[1], added] };
    // The one 4 names both its item and its store, while the 6 typed for Alto is still in the grid
    // and goes unnamed.
    expect(grid.load(rest, saved([[3, 1]]))).toEqual(['A', 'Centro', 'Praia']);
    expect(grid.itemList().map((column) => column.item.name)).toEqual(['B', 'D', 'C']);
    // Alto is not in group 7, so the filter would leave no row and is cleared.
    expect(shown(grid)).toEqual([['6', 0, 0]]);
    expect(grid.load(rest, [])).toEqual([]);
  });

  it('leaves a cell to which an import without items gives 0', () => {
    const grid = loaded([[3, 1]]);
    grid.takeImport({ stores: saved([[0, 5]]) });
    expect(shown(grid)[0]).toEqual([3, 5]);
  });

  it('keeps a sort that was made without a filter, and drops one made under it', () => {
    const grid = loaded([
      [1, 0],
      [0, 1],
      [2, 0],
    ]);
    grid.sortBy('value_store', 'desc');
    // This makes Centro worth 992.5, the most of all, yet it stays last because typing does not
    // repeat the sort.
    type(grid, 2, 1, '99');
    expect(names(grid)).toBe('Praia,Alto,Centro');
    grid.filter.selectedGroup.set(8);
    grid.sortBy('store_name', 'asc');
    expect(names(grid)).toBe('Alto,Praia');
    grid.filter.clearFilters();
    expect(names(grid)).toBe('Praia,Alto,Centro');
  });

  it('is searched by name, code and address, which hides rows only, also from a reload', async () => {
    const rows = [
      [1, 0],
      [0, 2],
      [0, 0],
    ];
    const grid = loaded(rows);
    for (const [text, found] of [
      ['praia', 'Praia'],
      ['902', 'Praia'],
      ['RUA 3', 'Alto'],
    ]) {
      grid.filter.storeSearchKey.set(text);
      expect(names(grid)).toBe(found);
    }
    grid.filter.storeSearchKey.set('centro');
    grid.load(SHIPMENT, saved(rows));
    // Only Centro is shown here, but the check and the body that is sent cover the hidden stores
    // too.
    expect(publicationProblem(grid)).toContain('A loja Alto não tem');
    const bodies: ChecklistQuantities[] = [];
    await grid.send(async (body) => bodies.push(body));
    expect(bodies).toEqual([{ stores: saved(rows) }]);
    grid.filter.clearFilters();
    expect(names(grid)).toBe('Centro,Praia,Alto');
  });

  // Items are named before stores: in the first two cases some stores lack quantities as well, but
  // the message leaves them out.
  it.each([
    [[[0, 0]], 'Os itens A e B não tem quantidade informada para nenhuma das lojas.'],
    [[[1, 0]], 'O item B não tem quantidade informada para nenhuma das lojas.'],
    [[[1, 1]], 'As lojas Praia e Alto não têm quantidade informada para nenhum dos itens.'],
    [
      [
        [1, 0],
        [0, 1],
      ],
      'A loja Alto não tem quantidade informada para nenhum dos itens.',
    ],
  ])('of %j is not published: %s', (rows, problem) => {
    const grid = loaded(rows);
    type(grid, 2, 1, '0');
    expect(publicationProblem(grid)).toBe(problem);
  });
});
