/** Requests that write the same thing go one after the other: side by side, an older one could arrive last. */
export class Turns {
  private last: Promise<unknown> = Promise.resolve();

  /** Sends once the request before has ended, whatever has come of it. */
  take<Answer>(send: () => Promise<Answer>): Promise<Answer> {
    const turn = this.last.then(send, send);
    this.last = turn;
    return turn;
  }
}
