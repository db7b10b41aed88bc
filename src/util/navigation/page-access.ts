import { inject, Injectable, Injector } from '@angular/core';
import type { Company } from '@/interfaces/account/user';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import type { PageAddress } from './addresses';
import { homePage, startPage } from './home-page';
import { PAGE_REGISTRY } from './page-registry';
import { PageStack } from './page-stack';
import type { PageName } from './page-types';

/** Who may open what, as the registry says. */
@Injectable({ providedIn: 'root' })
export class PageAccess {
  private readonly injector = inject(Injector);
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly stack = inject(PageStack);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  /** However often the user comes back to this window meanwhile, they are asked once. */
  private keeping?: Promise<boolean>;

  /** By the session of this moment, however long ago the opening was asked for. */
  async admits(name: PageName, params: object = {}): Promise<boolean> {
    const { open, access } = this.registry[name];
    if (open) return true;
    if (await this.leaveToOthers()) return false;
    if (!this.session.knowsCompany()) return name === 'SelectCompanyPage';
    return this.isSignedIn() && (access?.(this.session, params) ?? true);
  }

  /** False from the first moment of a sign-out. */
  isSignedIn(): boolean {
    return this.session.user() !== null;
  }

  /**
   * Begins anew when another window has signed out or somebody else in, or has chosen another company: the device keeps
   * that session now, and the server answers for that company. When the same user has signed in again, it goes on with
   * the new session: the server may have ended the old one. So it does with the company for whose choice it has waited.
   * True when it begins anew. What is being written here does not go without a question, nor while its author is about
   * to sign in again.
   */
  async leaveToOthers(): Promise<boolean> {
    const { storage, session } = this;
    await session.whenLoaded();
    const shown = session.company();
    const showsCompany = session.knowsCompany();
    const [stored, token, chosen] = await Promise.all([
      storage.getUser(),
      storage.getToken(),
      storage.getCompany(),
    ]);
    const user = session.user();
    // A sign-in stores its token last, and half a session is not to be loaded.
    if (!user || (stored && stored.token !== token)) return false;
    const company = chosen ?? stored?.company;
    const isSameUser = stored?.id === user.id;
    const isSameCompany = company?.id === shown?.id;
    if (isSameUser && (isSameCompany || !showsCompany)) {
      if (!isSameCompany || token !== user.token) await session.load();
      return false;
    }
    if (this.stack.holdsWriting) {
      if (!stored && (await storage.getExpiredUser()) === user.id) return false;
      if (isSameUser && shown && (await this.keep(shown))) return false;
    }
    location.reload();
    return true;
  }

  private keep(company: Company): Promise<boolean> {
    const ask = async () => {
      const { CompanyChoice } = await import('@/util/account/company-choice');
      return this.injector.get(CompanyChoice).keep(company);
    };
    // Without a line the question cannot come, and nothing that is written here can go out.
    return (this.keeping ??= ask()
      .catch(() => true)
      .finally(() => (this.keeping = undefined)));
  }

  /** Where whoever was refused a page is led. */
  refuge(): PageName {
    const user = this.session.user();
    if (!this.session.knowsCompany()) return 'SelectCompanyPage';
    return user ? homePage(user) : 'LoginPage';
  }

  /** Whether there is nothing to go back to from the page as a root. Without a session there never is. */
  isStart(name: PageName): boolean {
    const user = this.session.user();
    return !user || name === homePage(user) || name === startPage(user);
  }

  /** Whether the address names a page, and one that needs no record but what the address carries. */
  isAddressable(address: PageAddress<string>): address is PageAddress {
    const { name, params } = address;
    if (!name.endsWith('Page') || !Object.hasOwn(this.registry, name)) return false;
    return Boolean(params) || !this.registry[name as PageName].needsRecord;
  }
}
