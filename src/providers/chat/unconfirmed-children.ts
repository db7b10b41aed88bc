interface Child {
  readonly path: string;
}

/** What one listener has been told of and has not handed on yet. */
interface Queue<Item> {
  readonly add: (child: Item) => void;
  /** The library takes a refused child back. */
  readonly drop: (path: string) => void;
  readonly close: () => void;
}

/**
 * The children that this client is adding. The library tells its listeners of them at once, so that a message
 * would be shown as sent while it may yet be refused, and before older ones that are still on their way.
 */
export class UnconfirmedChildren {
  private readonly paths = new Set<string>();
  private readonly releases = new Set<() => void>();

  async during(path: string, write: () => Promise<void>): Promise<void> {
    this.paths.add(path);
    try {
      await write();
    } finally {
      this.paths.delete(path);
      for (const release of this.releases) release();
    }
  }

  /** Hands children on in the order of their keys: one that is not confirmed holds back those after it. */
  queueFor<Item extends Child>(deliver: (child: Item) => void): Queue<Item> {
    let waiting: Item[] = [];
    const release = () => {
      while (waiting.length && !this.paths.has(waiting[0].path)) deliver(waiting.shift()!);
    };
    this.releases.add(release);
    return {
      add: (child) => {
        waiting = [...waiting, child].sort((one, other) => (one.path < other.path ? -1 : 1));
        release();
      },
      drop: (path) => (waiting = waiting.filter((child) => child.path !== path)),
      close: () => this.releases.delete(release),
    };
  }
}
