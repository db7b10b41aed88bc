import { inject, Injectable, reflectComponentType, type Type } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { PAGE_REGISTRY, unbuilt } from '@/app/pages';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { type LoadingHandle, NoticeService } from '@/util/notice/notice.service';
import type { PageName } from './page-types';

/** What opens only for a signed-in user, however late the request to open it comes. */
const NEEDS_SESSION: ReadonlySet<PageName> = new Set<PageName>([
  'AnnouncementsCreatePage',
  'AnnouncementsListingStorePage',
  'AttachmentsModal',
  'ChangePassModal',
  'IntroVideoModal',
  'NotificationsPage',
  'ProfilePage',
  'SelectCompanyPage',
  'TermsModal',
  'UpdateAppModal',
]);

/** After this long (milliseconds) the user sees that something is on its way. */
const SLOW = 400;
const LONGEST_WAIT = 30_000;

/** Brings the code of pages, dialogs and popovers onto the device, each when it is first opened. */
@Injectable({ providedIn: 'root' })
export class PageLoader {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /** Null when the page cannot be opened. Without a page `beneath` it, the user can only try again. */
  async load(name: PageName, beneath = true): Promise<Type<unknown> | null> {
    if (NEEDS_SESSION.has(name) && !(await this.storage.getUser())) {
      // Another window has signed out: a new start leads to the sign-in.
      if (this.session.user()) location.reload();
      return null;
    }
    try {
      return await this.fetch(name);
    } catch (error) {
      console.warn(error);
      // Nobody stays on a page after the sign-out.
      this.offerReload(beneath && name !== 'LoginPage');
      return null;
    }
  }

  /** A page that is not built yet shows its name and takes no parameters. */
  inputs(name: PageName, params: object = {}): Record<string, unknown> {
    return this.registry[name] === unbuilt ? { name } : { ...params };
  }

  /** Whether the page shows something that its opener hands over. */
  async takesRecord(name: PageName): Promise<boolean> {
    if (this.registry[name] === unbuilt) return false;
    const page = await this.load(name);
    return page !== null && Boolean(reflectComponentType(page)?.inputs.length);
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

  private async fetch(name: PageName): Promise<Type<unknown>> {
    let loading: LoadingHandle | undefined;
    const slow = setTimeout(() => (loading = this.notice.showLoading()), SLOW);
    try {
      return await firstValueFrom(from(this.registry[name]()).pipe(timeout(LONGEST_WAIT)));
    } finally {
      clearTimeout(slow);
      await loading?.dismiss();
    }
  }
}
