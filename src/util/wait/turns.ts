/** What has to keep its order goes one after the other: side by side, an older request could arrive last. */
export class Turns {
  private last: Promise<unknown> = Promise.resolve();

  /** Runs once the work before has ended, whatever has come of it. */
  take<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = this.last.then(work, work);
    this.last = turn;
    return turn;
  }
}
