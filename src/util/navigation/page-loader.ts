import { inject, Injectable, type Type } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { type LoadingHandle, NoticeService } from '@/util/notice/notice.service';
import { PAGE_REGISTRY } from './page-registry';
import type { PageName } from './page-types';

/** A component with the inputs that it is given. */
export interface LoadedPage {
  readonly component: Type<unknown>;
  readonly inputs: Record<string, unknown>;
}

/** After this long (milliseconds) the user sees that something is on its way. */
const SLOW = 400;
const LONGEST_WAIT = 30_000;

/** Brings the code of pages, dialogs and popovers onto the device, each when it is first opened. */
@Injectable({ providedIn: 'root' })
export class PageLoader {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /** Null when the page cannot be opened. Without a page `beneath` it, the user can only try again. */
  async load(name: PageName, params: object = {}, beneath = true): Promise<LoadedPage | null> {
    try {
      const file = (await this.fetch(name)) as Record<string, Type<unknown>>;
      return { component: file[name], inputs: { ...params } };
    } catch (error) {
      console.warn(error);
      // Nobody stays on a page after the sign-out.
      this.offerReload(beneath && name !== 'LoginPage');
      return null;
    }
  }

  /** Tells that something could not be opened. A browser remembers for the whole run that a piece of code did not arrive. */
  offerReload(closable: boolean): void {
    const close = { text: this.translate.instant('common.close') };
    const reload = { text: this.translate.instant('common.reload'), handler: () => location.reload() };
    this.notice.showConfirmation({
      icon: 'warning',
      title: this.translate.instant('common.page_not_loaded'),
      message: this.translate.instant('common.page_not_loaded_message'),
      enableBackdropDismiss: false,
      buttons: closable ? [close, reload] : [reload],
    });
  }

  private async fetch(name: PageName): Promise<object> {
    let loading: LoadingHandle | undefined;
    const slow = setTimeout(() => (loading = this.notice.showLoading()), SLOW);
    try {
      return await firstValueFrom(from(this.registry[name].load()).pipe(timeout(LONGEST_WAIT)));
    } finally {
      clearTimeout(slow);
      await loading?.dismiss();
    }
  }
}
