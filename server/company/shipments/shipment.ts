import { Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import { now, onDay } from '../dates.ts';
import type { Group } from '../stores/groups.ts';
import type { Store } from '../stores/stores.ts';
import type { Supply } from '../supply.ts';
import type { Item } from './item-library.ts';
import { isCount, Line } from './line.ts';
import { StorePart } from './store-part.ts';

export interface Carrier {
  readonly id: number;
  readonly name: string;
  /** Who signs in for it, if anybody. */
  readonly user: StoredUser | null;
}

export interface Settings {
  readonly name: string;
  /** Markup. */
  readonly description: string;
  readonly start: string;
  readonly end: string;
  readonly carrier: Carrier | null;
}

/** Units by store and item. What it does not name stays as it is. */
export type Quantities = ReadonlyMap<Store, ReadonlyMap<Item, number>>;

export const MOST_UNITS = 999_999;

/** So many days after its end a shipment is finished, whatever is still open. */
const DAYS_OF_GRACE = 30;

/** A campaign's materials on their way to many stores. What it holds can change until the first delivery. */
export class Shipment {
  readonly id: number;
  readonly nextId: Supply['nextId'];
  readonly author: StoredUser;
  settings: Settings;
  /** Null in a draft. */
  publishedAt: string | null = null;
  /** It was there before the server started. */
  isSample = false;
  groups: readonly Group[] = [];
  stores: readonly Store[] = [];
  items: readonly Item[] = [];
  /** Only a store that gets something has a part. */
  private partsByStore = new Map<Store, StorePart>();

  constructor(settings: Settings, author: StoredUser, { nextId }: Supply) {
    check(settings);
    this.id = nextId();
    this.nextId = nextId;
    this.author = author;
    this.settings = settings;
  }

  get parts(): StorePart[] {
    return [...this.partsByStore.values()];
  }

  get lines(): Line[] {
    return this.parts.flatMap(({ lines }) => lines);
  }

  get status(): 'RS' | 'AT' | 'FZ' {
    if (!this.publishedAt) return 'RS';
    const isClosed = this.settings.end < onDay(-DAYS_OF_GRACE, '00:00');
    const isDone = this.hasArrivals && this.parts.every(({ isSettled }) => isSettled);
    return isClosed || isDone ? 'FZ' : 'AT';
  }

  /** In reais. */
  get amount(): number {
    return this.lines.reduce((sum, { item, quantity }) => sum + item.value * quantity, 0);
  }

  get hasArrivals(): boolean {
    return this.parts.some(({ hasArrivals }) => hasArrivals);
  }

  /** A store knows nothing of a draft. */
  partOf(store: Store): StorePart | undefined {
    return this.publishedAt ? this.partsByStore.get(store) : undefined;
  }

  quantityOf(store: Store, item: Item): number {
    return this.lineOf(store, item)?.quantity ?? 0;
  }

  revise(settings: Settings): void {
    check(settings);
    if (settings.carrier !== this.settings.carrier) this.checkChangeable();
    if (this.publishedAt && !settings.carrier) throw new Refusal(406, 'O envio precisa de um transportador');
    this.settings = settings;
  }

  chooseStores(groups: readonly Group[], stores: readonly Store[]): void {
    if (!isSameSet(stores, this.stores)) {
      this.checkChangeable();
      if (this.publishedAt && !stores.length)
        throw new Refusal(406, 'O envio precisa de pelo menos uma loja');
      this.stores = stores;
      this.pack();
    }
    this.groups = groups;
  }

  chooseItems(items: readonly Item[]): void {
    if (isSameSet(items, this.items)) return;
    this.checkChangeable();
    if (this.publishedAt && !items.length) throw new Refusal(406, 'O envio precisa de pelo menos um item');
    if (items.some((item) => item.isRemoved && !this.items.includes(item)))
      throw new Refusal(404, 'Item não encontrado');
    this.items = items;
    this.pack();
  }

  /** An item that the shipment lacks joins it: an imported sheet may have brought it. */
  setQuantities(quantities: Quantities): void {
    const cells = [...quantities].flatMap(([store, row]) =>
      [...row].map(([item, units]) => ({ store, item, units })),
    );
    if (!new Set(this.stores).isSupersetOf(quantities))
      throw new Refusal(406, 'Uma loja não faz parte do envio');
    if (cells.some(({ units }) => !isCount(units, MOST_UNITS))) throw new Refusal(406, 'Quantidade inválida');
    if (cells.some(({ store, item, units }) => units !== this.quantityOf(store, item)))
      this.checkChangeable();
    this.chooseItems([...new Set([...this.items, ...cells.map(({ item }) => item)])]);
    this.pack(quantities);
  }

  /** Publishing again changes nothing: the wizard ends so whenever a shipment is edited. */
  publish(date = now()): void {
    if (!this.settings.carrier) throw new Refusal(406, 'O envio precisa de um transportador');
    if (!this.stores.length || this.parts.length < this.stores.length)
      throw new Refusal(406, 'Toda loja do envio precisa receber algum item');
    this.publishedAt ??= date;
  }

  checkChangeable(): void {
    if (this.hasArrivals) throw new Refusal(406, 'Um ou mais itens já foram entregues nas lojas');
  }

  /** Makes the parts and lines fit the stores, items and quantities. Those that remain keep their ids and threads. */
  private pack(changes: Quantities = new Map()): void {
    const packed = new Map<Store, StorePart>();
    for (const store of this.stores) {
      const wanted = this.items
        .map((item) => ({ item, units: changes.get(store)?.get(item) ?? this.quantityOf(store, item) }))
        .filter(({ units }) => units > 0);
      if (!wanted.length) continue;
      const part = this.partsByStore.get(store) ?? new StorePart(this, store);
      part.lines = wanted.map(({ item, units }) => {
        const line = this.lineOf(store, item) ?? new Line(this.nextId(), part, item, units);
        line.quantity = units;
        return line;
      });
      packed.set(store, part);
    }
    this.partsByStore = packed;
  }

  private lineOf(store: Store, item: Item): Line | undefined {
    return this.partsByStore.get(store)?.lines.find((line) => line.item === item);
  }
}

function check({ name, start, end }: Settings): void {
  if (!name.trim()) throw new Refusal(406, 'O envio precisa de um nome');
  if (end < start) throw new Refusal(406, 'A data final não pode ser anterior à data inicial');
}

function isSameSet<T>(one: readonly T[], other: readonly T[]): boolean {
  return !new Set(one).symmetricDifference(new Set(other)).size;
}
