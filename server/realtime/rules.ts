import { readFileSync } from 'node:fs';
import { compileFunction } from 'node:vm';
import { type Database, type Query, segmentsOf } from './tree.ts';

/** Beside the three below, the rules of its children under their names; "$…" stands for any other child. */
export interface RuleNode {
  readonly '.read'?: string;
  readonly '.write'?: string;
  readonly '.indexOn'?: readonly string[];
  readonly [child: string]: RuleNode | string | readonly string[] | undefined;
}

/** Null for a client that has not signed in. */
export type Auth = object | null;

const RULES_FILE = new URL('../../database.rules.json', import.meta.url);

/**
 * Holds clients to the rules that a customer's database gets, so that every browser test tries them. It knows as
 * much of their language as our file uses.
 */
export class Rules {
  private readonly root: RuleNode;

  constructor(root: RuleNode = JSON.parse(readFileSync(RULES_FILE, 'utf8')).rules) {
    this.root = root;
  }

  /** A query by a field needs its index. */
  allowRead(auth: Auth, database: Database, path: string, { i = '.key' }: Query = {}): boolean {
    const own = this.along(path).at(segmentsOf(path).length);
    const isIndexed = i === '.key' || own?.['.indexOn']?.includes(i);
    return !!isIndexed && this.grant('.read', auth, path, database, database);
  }

  allowWrite(auth: Auth, database: Database, values: Readonly<Record<string, unknown>>): boolean {
    const after = database.copy();
    after.write(values);
    return Object.keys(values).every((path) => this.grant('.write', auth, path, database, after));
  }

  /** What a node grants holds for all below it. */
  private grant(
    kind: '.read' | '.write',
    auth: Auth,
    path: string,
    before: Database,
    after: Database,
  ): boolean {
    return this.along(path).some(({ [kind]: condition }, depth) => {
      if (!condition) return false;
      const place = segmentsOf(path).slice(0, depth);
      const holds = compileFunction(`return ${condition}`, ['auth', 'data', 'newData']);
      return holds(auth, snapshotOf(before, place), snapshotOf(after, place));
    });
  }

  /** From the root down, as far as there are any. */
  private along(path: string): RuleNode[] {
    const nodes = [this.root];
    for (const segment of segmentsOf(path)) {
      const children = Object.entries(nodes.at(-1)!);
      const child =
        children.find(([name]) => name === segment) ?? children.find(([name]) => name.startsWith('$'));
      if (!child) break;
      nodes.push(child[1] as RuleNode);
    }
    return nodes;
  }
}

function snapshotOf(database: Database, place: readonly string[]): object {
  const read = (...below: string[]) => database.read([...place, ...below].join('/'));
  return {
    val: read,
    exists: () => read() !== null,
    hasChildren: (names: string[]) => names.every((name) => read(name) !== null),
    child: (name: string) => snapshotOf(database, [...place, name]),
    parent: () => snapshotOf(database, place.slice(0, -1)),
  };
}
