import { inject, Injectable, type Type } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { ServerError } from '@/http-service/server-error';
import { ServerSession } from '@/http-service/server-session';
import type { LoadingHandle } from '@/util/notice/loading-notices';
import { NoticeService } from '@/util/notice/notice.service';
import { PAGE_REGISTRY } from './page-registry';
import { type LoadedPage, PageStack } from './page-stack';
import type { PageName } from './page-types';
import { whileAsking } from './while-changing';

/** What is to be opened. */
export interface Opening {
  readonly name: PageName;
  readonly params?: object;
  /** It belongs to no page, and comes over whichever is on top by then. */
  readonly stays?: boolean;
  /** Fetches the part of the user interface kit that shows it. */
  readonly kit?: () => Promise<unknown>;
}

/** After this long (milliseconds) the user sees that something is on its way. */
const SLOW = 400;
const LONGEST_WAIT = 30_000;
/** A server that can be reached has answered by then. */
const LINE_CHECK = 3000;

/** The ways on from a page that could not be opened, by the keys of their buttons. */
const TRY_AGAIN = 'dashboard.try_again';
const RELOAD = 'common.reload';

/** Brings the code of pages, dialogs and popovers onto the device, each when it is first opened. */
@Injectable({ providedIn: 'root' })
export class PageLoader {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly stack = inject(PageStack);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly serverSession = inject(ServerSession);

  /** What fails together is asked for again together. */
  private question?: Promise<string | undefined>;

  /**
   * Waits until the page is there, and the `kit` that shows it, however often the user has to try again. Null when they
   * do not want to, or their session ends. What is no longer `isAwaited` neither covers the screen nor asks.
   */
  async load({ name, params, kit }: Opening, isAwaited = () => true): Promise<LoadedPage | null> {
    const bring = () => Promise.all([this.registry[name].load(), kit?.()]);
    for (let isFirst = true; ; isFirst = false) {
      try {
        const [file] = await this.patiently(bring, isAwaited);
        return { component: (file as Record<string, Type<unknown>>)[name], inputs: { ...params } };
      } catch (error) {
        // The session has ended meanwhile.
        if (error instanceof ServerError) return null;
        console.warn(error);
        const hasLine = await this.patiently(() => this.hasLine(), isAwaited).catch(() => false);
        if (!isAwaited()) return null;
        // The line may have been away for a moment only.
        if (hasLine && isFirst) continue;
        // With a line, a new version has replaced the file, or the browser remembers that it did not come.
        const ways = hasLine ? [TRY_AGAIN, RELOAD] : [TRY_AGAIN];
        if ((await whileAsking(() => this.offer(ways))) !== TRY_AGAIN) return null;
      }
    }
  }

  /** Tells that something could not be opened, where another try would end in the same way. */
  offerReload(): void {
    void this.offer([RELOAD]);
  }

  /** Gives the way on that the user has taken. */
  private offer(ways: readonly string[]): Promise<string | undefined> {
    return (this.question ??= this.ask(ways).finally(() => (this.question = undefined)));
  }

  private async ask(ways: readonly string[]): Promise<string | undefined> {
    const text = (key: string): string => this.translate.instant(key);
    const close = { text: text('common.close'), role: 'cancel' } as const;
    const answer = await this.notice.ask({
      icon: 'warning',
      title: text('common.page_not_loaded'),
      message: text(ways.includes(RELOAD) ? 'common.page_not_loaded_message' : 'common.check_your_internet'),
      enableBackdropDismiss: false,
      // Without a page beneath there is nothing to go back to.
      buttons: [...(this.stack.top ? [close] : []), ...ways.map((way) => ({ text: text(way), value: way }))],
    });
    if (answer?.button.value === RELOAD) location.reload();
    return answer?.button.value;
  }

  /** With a bad line the browser takes itself for online, and a reload would end on its error page. */
  private hasLine(): Promise<boolean> {
    const options = { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(LINE_CHECK) } as const;
    return fetch(document.baseURI, options).then(
      () => true,
      () => false,
    );
  }

  /** Covers the screen once it takes long. */
  private async patiently<Result>(work: () => Promise<Result>, isAwaited: () => boolean): Promise<Result> {
    let loading: LoadingHandle | undefined;
    const slow = setTimeout(() => (loading = isAwaited() ? this.notice.showLoading() : undefined), SLOW);
    try {
      // What opens while a session ends is the way to the next one.
      const result = this.serverSession.isEnding ? work() : this.serverSession.within(work);
      return await firstValueFrom(from(result).pipe(timeout(LONGEST_WAIT)));
    } finally {
      clearTimeout(slow);
      await loading?.dismiss();
    }
  }
}
