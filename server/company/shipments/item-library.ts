/*
 * Keeps the materials of a company, with unique names and a few extra photos each. An item leaves
 * by its `isRemoved` flag and stays in the private list, so lookups by id still reach it, while
 * `all` and the name check pass it over. New and revised facts go through the same check before
 * anything is written.
 */
import { findById, orRefuse, Refusal } from '../../refusal.ts';
import type { Supply } from '../supply.ts';

export interface ItemFacts {
  name: string;
  code: string;
  /** Reais for one. */
  value: number;
  observation: string;
  photo: string | null;
  caption: string;
}

/** A material of the company's library. */
export interface Item extends ItemFacts {
  readonly id: number;
  details: Detail[];
  /** It has left the library, but stays with the shipments that hold it. */
  isRemoved: boolean;
}

export interface Detail {
  readonly id: number;
  readonly path: string;
  observation: string;
}

/**
 * With the item's own photo these make the five of the refusal in `addDetail`.
 */
const MOST_DETAILS = 4;

export class ItemLibrary {
  private readonly items: Item[] = [];
  private readonly supply: Supply;

  constructor(supply: Supply) {
    this.supply = supply;
  }

  get all(): Item[] {
    return this.items.filter(({ isRemoved }) => !isRemoved);
  }

  /** A removed one too. */
  find(id: number | string): Item {
    return findById(this.items, id, 'Item não encontrado');
  }

  /**
   * Looks only among those still in the library, so the name of a removed item is free again.
   */
  named(name: string): Item | undefined {
    return this.all.find((item) => hasName(item, name));
  }

  add(facts: ItemFacts): Item {
    this.check(facts);
    const item = { id: this.supply.nextId(), ...facts, details: [], isRemoved: false };
    this.items.push(item);
    return item;
  }

  revise(item: Item, facts: ItemFacts): void {
    this.check(facts, item);
    // Changed in place, so the lines that hold this item show the new facts too.
    Object.assign(item, facts);
  }

  addDetail(item: Item, path: string, observation: string): Detail {
    if (item.details.length >= MOST_DETAILS) throw new Refusal(406, 'O item já tem cinco fotos');
    const detail = { id: this.supply.nextId(), path, observation };
    item.details.push(detail);
    return detail;
  }

  findDetail(id: number | string): { item: Item; detail: Detail } {
    // Photos of removed items are found as well.
    const all = this.items.flatMap((item) => item.details.map((detail) => ({ item, detail })));
    return orRefuse(
      all.find(({ detail }) => detail.id === Number(id)),
      'Foto não encontrada',
    );
  }

  private check({ name, value }: ItemFacts, own?: Item): void {
    if (!name.trim()) throw new Refusal(406, 'O item precisa de um nome');
    if (value < 0) throw new Refusal(406, 'O valor não pode ser negativo');
    // An item may keep its own name, even in another case. Without this, revising only its value
    // would be refused as a duplicate of itself.
    const isKept = own && hasName(own, name);
    if (!isKept && this.named(name)) throw new Refusal(406, 'Já existe um item com esse mesmo nome');
  }
}

/** Whatever the case, and the blanks around it. */
export function hasName(item: Item, name: string): boolean {
  return item.name.trim().toLowerCase() === name.trim().toLowerCase();
}
