import { DestroyRef, inject, signal } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { DialogResult, PageName, PageParams } from '@/util/navigation/page-types';

/**
 * The one panel beside which a page stays usable; it ends with the page. A page makes it while it is created:
 * `private readonly panel = new SidePanel()`.
 */
export class SidePanel {
  private readonly navigation = inject(NavigationService);
  private readonly current = signal<AbortController | null>(null);
  private closed: Promise<unknown> = Promise.resolve();

  constructor() {
    inject(DestroyRef).onDestroy(() => void this.close());
  }

  /** For a page that makes room for the panel, which is `--pm-panel-width` wide. */
  isOpen(): boolean {
    return this.current() !== null;
  }

  /** Opens a dialog in the place of the one that is open, and waits for its result. */
  open<Name extends PageName>(name: Name, params: PageParams<Name>): Promise<DialogResult<Name> | undefined> {
    const opening = new AbortController();
    const options = { besideUntil: opening.signal };
    const result = this.close()
      .then(() => (opening.signal.aborted ? undefined : this.navigation.openDialog(name, params, options)))
      .finally(() => this.current.update((current) => (current === opening ? null : current)));
    this.current.set(opening);
    this.closed = result;
    return result;
  }

  /** The panel's opener gets no result. */
  async close(): Promise<void> {
    this.current()?.abort();
    await this.closed;
  }
}
