import { inject, Injectable } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import type { PageAddress } from './addresses';
import { homePage, startPage } from './home-page';
import { PAGE_REGISTRY } from './page-registry';
import type { PageName } from './page-types';

/** Who may open what, as the registry says. */
@Injectable({ providedIn: 'root' })
export class PageAccess {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  /** By the session of this moment, however long ago the opening was asked for. */
  async admits(name: PageName, params: object = {}): Promise<boolean> {
    const { open, access } = this.registry[name];
    if (open) return true;
    return (await this.hasSession()) && (access?.(this.session, params) ?? true);
  }

  /** False from the first moment of a sign-out. */
  isSignedIn(): boolean {
    return this.session.user() !== null;
  }

  /**
   * Begins anew when another window has signed out or somebody else in, or has chosen another company: the device keeps
   * that session now, and the server answers for that company. When the same user has signed in again, it goes on with
   * the new session: the server may have ended the old one.
   */
  async leaveToOthers(): Promise<void> {
    const { storage, session } = this;
    const [stored, token, chosen] = await Promise.all([
      storage.getUser(),
      storage.getToken(),
      storage.getCompany(),
    ]);
    const user = session.user();
    // A sign-in stores its token last, and half a session is not to be loaded.
    if (!user || (stored && stored.token !== token)) return;
    const company = chosen ?? stored?.company;
    if (stored?.id !== user.id || company?.id !== session.company()?.id) location.reload();
    else if (token !== user.token) await session.load();
  }

  /** Where whoever was refused a page is led. */
  refuge(): PageName {
    const user = this.session.user();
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

  private async hasSession(): Promise<boolean> {
    await this.session.whenLoaded();
    const stored = await this.storage.getUser();
    const user = this.session.user();
    if (!user) return false;
    // Another window has signed out, or somebody else in: a new start leads to where the session is now.
    const isPresent = stored?.token === user.token;
    if (!isPresent) location.reload();
    return isPresent;
  }
}
