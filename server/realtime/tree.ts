export type Value = null | boolean | number | string | Tree;

/** A list is stored as one too, under its indexes. */
export interface Tree {
  readonly [key: string]: Value;
}

/** i: order (".key" or a field); sp, ep: first and last value; l: limit; vf: counted from the "l"eft or "r"ight. */
export interface Query {
  readonly i?: string;
  readonly sp?: Value;
  readonly ep?: Value;
  readonly l?: number;
  readonly vf?: 'l' | 'r';
}

/** The content of a realtime database: one tree in memory, addressed by paths. */
export class Database {
  /** Runs after each write. */
  onChange: () => void = () => undefined;

  private root: Value = null;

  read(path: string, query?: Query): Value {
    return select(segmentsOf(path).reduce(childOf, this.root), query);
  }

  /** The children of a node that holds records, in the order of their keys. */
  children<Child>(path: string): [key: string, child: Child][] {
    const entries = Object.entries(this.read(path) ?? {}) as [string, Child][];
    return entries.sort(([one], [other]) => compare(one, other));
  }

  /** To try a write on. The two share their nodes, which no write changes. */
  copy(): Database {
    const copy = new Database();
    copy.root = this.root;
    return copy;
  }

  /** Replaces the nodes at the given paths; null removes one. */
  write(values: Readonly<Record<string, unknown>>): void {
    for (const [path, value] of Object.entries(values))
      this.root = put(this.root, segmentsOf(path), stored(value));
    this.onChange();
  }
}

export function segmentsOf(path: string): string[] {
  return path.split('/').filter(Boolean);
}

function isTree(value: unknown): value is Tree {
  return typeof value === 'object' && value !== null;
}

function childOf(node: Value, key: string): Value {
  return isTree(node) && Object.hasOwn(node, key) ? node[key] : null;
}

/** The database keeps no node that holds nothing. */
function treeOf(children: readonly (readonly [string, Value])[]): Value {
  const kept = children.filter(([, child]) => child !== null);
  return kept.length ? Object.fromEntries(kept) : null;
}

function stored(value: unknown): Value {
  if (!isTree(value)) return (value ?? null) as Value;
  return treeOf(Object.entries(value).map(([key, child]) => [key, stored(child)]));
}

function put(node: Value, [key, ...rest]: string[], value: Value): Value {
  if (key === undefined) return value;
  return treeOf(
    Object.entries({ ...(isTree(node) ? node : {}), [key]: put(childOf(node, key), rest, value) }),
  );
}

function select(node: Value, { i = '.key', sp, ep, l, vf }: Query = {}): Value {
  if (!isTree(node) || (sp === undefined && ep === undefined && !l)) return node;
  const by = (key: string): Value => (i === '.key' ? key : childOf(node[key], i));
  const keys = Object.keys(node)
    .filter(
      (key) =>
        (sp === undefined || compare(by(key), sp) >= 0) && (ep === undefined || compare(by(key), ep) <= 0),
    )
    .sort((one, other) => compare(by(one), by(other)) || compare(one, other));
  const kept = !l ? keys : vf === 'r' ? keys.slice(-l) : keys.slice(0, l);
  return treeOf(kept.map((key) => [key, node[key]]));
}

/** Missing values first, then booleans, numbers, texts and records. */
function compare(one: Value, other: Value): number {
  const rank = (value: Value) =>
    value === null ? -1 : ['boolean', 'number', 'string', 'object'].indexOf(typeof value);
  return rank(one) - rank(other) || (one! < other! ? -1 : one! > other! ? 1 : 0);
}
