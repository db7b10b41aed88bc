/**
 * Sends what must not be stored twice. An answer can be lost after the server has stored what was sent, so after a
 * failure, and again before the next try, `isStored` asks the server whether it is there.
 */
export class SingleWrite {
  private hasFailed = false;

  /** Fails as `write` does, unless what it sent is there all the same. */
  async send(write: () => Promise<unknown>, isStored: () => Promise<boolean>): Promise<void> {
    if (!this.hasFailed || !(await isStored())) {
      try {
        await write();
      } catch (error) {
        this.hasFailed = true;
        if (!(await isStored().catch(() => false))) throw error;
      }
    }
    this.hasFailed = false;
  }
}
