import { effect, inject, Injectable, Injector } from '@angular/core';
import { ServerSession } from '@/http-service/server-session';
import { SessionService } from '@/providers/session/session.service';
import { PAGE_REGISTRY } from '@/util/navigation/page-registry';
import type { PageName } from '@/util/navigation/page-types';
import { wait } from '@/util/wait/wait';
import { fetchIcons } from './kit';
import { ROADS } from './registry/roads';

type Fetch = () => Promise<unknown>;

/** The dialogs that ask and tell, which are needed most when the line has gone. */
const MESSAGES: readonly PageName[] = [
  'OptionSheetModal',
  'NotificationModal',
  'AlertModal',
  'ComparePhotoModal',
];

/** Milliseconds until it is looked again whether the user waits for anything. */
const PAUSE = 500;

/**
 * Firefox remembers until the next reload that a file did not come. A line that breaks while nobody has asked for a page
 * would keep that page shut.
 */
const REMEMBERS_FAILURES = CSS.supports('-moz-appearance', 'none');

/**
 * Brings the code of what the user opens next onto the device, one page after the other and only while they wait for
 * nothing, so that a press finds it there. What does not come is left to its opening.
 */
@Injectable({ providedIn: 'root' })
export class CodeAheadService {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly session = inject(SessionService);
  private readonly serverSession = inject(ServerSession);
  private readonly injector = inject(Injector);
  private rounds = 0;

  /** From now on, beginning anew whenever the user or their rights change. Each home reads the rights again. */
  start(): void {
    effect(() => void this.fetch(this.wanted()).catch((error: unknown) => console.debug(error)), {
      injector: this.injector,
    });
  }

  private wanted(): readonly Fetch[] {
    const { registry, session } = this;
    const isOpen = ([first]: readonly PageName[]) => registry[first].access?.(session, {}) ?? true;
    const takesPages = session.user() && !REMEMBERS_FAILURES && !isLineScarce();
    const pages = takesPages ? ROADS.filter(isOpen).flat() : [];
    return [
      fetchIcons,
      () => import('@/util/notice/toasts'),
      () => import('@/util/navigation/popovers'),
      ...[...MESSAGES, ...pages].map((name) => registry[name].load),
    ];
  }

  /** Quietly, until one fails. */
  private async fetch(pieces: readonly Fetch[]): Promise<void> {
    const round = ++this.rounds;
    for (const piece of pieces) {
      await this.untilIdle();
      if (round !== this.rounds) return;
      await piece();
    }
  }

  private async untilIdle(): Promise<void> {
    while (this.serverSession.isBusy || document.body.hasAttribute('data-changing')) await wait(PAUSE);
    // Safari does not tell when it has nothing to do.
    if ('requestIdleCallback' in window) await new Promise((resolve) => requestIdleCallback(resolve));
  }
}

/** Only Chromium tells. */
function isLineScarce(): boolean {
  const { connection } = navigator as {
    readonly connection?: { readonly saveData: boolean; readonly effectiveType: string };
  };
  return Boolean(connection?.saveData || connection?.effectiveType.endsWith('2g'));
}
