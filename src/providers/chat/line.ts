/** Milliseconds in which a slow phone has made a new connection. */
const PATIENCE = 6000;

/** The connection to the realtime database. Its library waits for one without end, which a user does not. */
export class Line {
  private readonly watchers = new Set<() => void>();
  private readonly redial: () => void;
  private isUp = false;
  /** What follows straight upon a wait in vain does not wait again: the user would sit through both. */
  private hasJustGivenUp = false;

  /** `redial` tries to connect now: by itself the library lets up to five minutes pass between two tries. */
  constructor(redial: () => void) {
    this.redial = redial;
  }

  set(isUp: boolean): void {
    this.isUp = isUp;
    for (const watcher of this.watchers) watcher();
  }

  /** Those who wait go on in the order in which they came. */
  whenUp(): Promise<void> {
    return new Promise((resolve) => {
      const watcher = () => {
        if (!this.isUp) return;
        this.watchers.delete(watcher);
        resolve();
      };
      this.watchers.add(watcher);
      watcher();
    });
  }

  /** True when the work has ended, well or not; false when the line has been down for too long before that. */
  carries(work: Promise<unknown>): Promise<boolean> {
    if (!this.isUp) this.redial();
    return new Promise((resolve) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const end = (hasEnded: boolean) => {
        clearTimeout(timer);
        this.watchers.delete(watcher);
        resolve(hasEnded);
      };
      const giveUp = () => {
        this.hasJustGivenUp = true;
        setTimeout(() => (this.hasJustGivenUp = false));
        end(false);
      };
      const watcher = () => {
        clearTimeout(timer);
        const isHopeless = this.hasJustGivenUp || navigator.onLine === false;
        if (!this.isUp) timer = setTimeout(giveUp, isHopeless ? 0 : PATIENCE);
      };
      this.watchers.add(watcher);
      watcher();
      void Promise.allSettled([work]).then(() => end(true));
    });
  }

  async orFail<Result>(work: Promise<Result>): Promise<Result> {
    if (await this.carries(work)) return work;
    throw new Error("There is no line to the chat's database");
  }
}
