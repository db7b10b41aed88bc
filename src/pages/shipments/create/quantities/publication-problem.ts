import type { QuantityGrid } from './quantity-grid';

/** Why the quantities cannot be published, as plain text: an item that goes nowhere, or a store that gets nothing. */
export function publicationProblem(grid: QuantityGrid): string | null {
  const columns = grid.itemList();
  const items = columns.filter(({ totalQty }) => !totalQty()).map(({ item }) => item.name);
  if (items.length) {
    return `${named(items, 'O item', 'Os itens')} não tem quantidade informada para nenhuma das lojas.`;
  }
  const stores = grid
    .storeList()
    .filter((store) => !columns.some((column) => column.cellOf(store).units))
    .map(({ store_name }) => store_name);
  if (!stores.length) return null;
  const has = stores.length > 1 ? 'têm' : 'tem';
  return `${named(stores, 'A loja', 'As lojas')} não ${has} quantidade informada para nenhum dos itens.`;
}

function named(names: readonly string[], one: string, several: string): string {
  return names.length > 1
    ? `${several} ${names.slice(0, -1).join(', ')} e ${names.at(-1)}`
    : `${one} ${names[0]}`;
}
