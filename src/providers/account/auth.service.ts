import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { FiltersEnum } from '@/Enums/filters.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { requestHeaders } from '@/http-service/request';
import { ServerSession } from '@/http-service/server-session';
import type { Language, User } from '@/interfaces/account/user';
import { ConfigCatService } from '@/providers/config-cat/config-cat.service';
import { ConfigurationService } from '@/providers/configuration/configuration.service';
import { OnesignalService } from '@/providers/notifications/onesignal.service';
import { SessionService } from '@/providers/session/session.service';
import { KEYS_USER } from '@/providers/storage/storage-keys';
import { StorageService } from '@/providers/storage/storage.service';
import { safeCompleteAddress } from '@/util/markup/safe-address';

/** The sign-in form. */
export interface LoginCredentials {
  readonly email: string;
  readonly password: string;
  /** The browser's push identifier, or the empty text. */
  readonly onesignal_id: string;
}

interface SignOut {
  /** The server ends the session too. */
  readonly tellServer?: boolean;
  /** The server has ended it: what the user was writing in another window waits for their next one. */
  readonly hasExpired?: boolean;
  /** Shows the sign-in page, once the device holds nothing of the session any more. */
  readonly leave?: () => Promise<void>;
}

/** Signs a user in and out. While a user is stored, a session exists. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly http = inject(HttpService);
  private readonly storage = inject(StorageService);
  private readonly configuration = inject(ConfigurationService);
  private readonly flags = inject(ConfigCatService);
  private readonly push = inject(OnesignalService);
  private readonly session = inject(SessionService);
  private readonly serverSession = inject(ServerSession);

  /** Counts the sign-ins, so that what an earlier sign-out does late spares a newer session. */
  private signIns = 0;

  async login(credentials: LoginCredentials, language: Language): Promise<User> {
    await this.storage.setCredentialsInStorage(credentials);
    const { email, password, onesignal_id } = credentials;
    const regid = onesignal_id || (await this.push.getNotificationId());
    const request = { email, password, regid, language };
    const { data: user } = await this.http.post<ApiResponse<User>>('/login', request);
    this.signIns++;
    try {
      await this.storeSession(user);
    } catch (error) {
      await this.storage.remove(...Object.values(KEYS_USER));
      throw error;
    }
    return user;
  }

  /** Nobody waits for the server: shop phones are shared, and the next person may be signed in before it answers. */
  async logout({ tellServer = false, hasExpired = false, leave }: SignOut = {}): Promise<void> {
    const signedOut = this.signIns;
    const user = this.session.user();
    this.session.clear();
    const token = await this.serverSession.end(async () => {
      const ended = await this.storage.getToken();
      // Other windows look at it as soon as the session is gone.
      await this.storage.setExpiredUser(hasExpired && user ? user.id : null);
      await this.storage.clearAndSaveCredentials();
      await leave?.();
      return ended;
    });
    void this.restoreApiAddress(signedOut).then(() => (tellServer && token ? this.revoke(token) : undefined));
  }

  /** The stored user, or null; asks nothing of the server. */
  authenticated(): Promise<User | null> {
    return this.storage.getUser();
  }

  /** A false-like answer means that the session has ended. */
  checkRegId(): Promise<unknown> {
    return this.http.get('/regid');
  }

  updateRegId(id: string | null | undefined): Promise<unknown> {
    return this.http.put('/regid', { id });
  }

  /** The token comes last: until the session is complete, requests go out without it. */
  private async storeSession(user: User): Promise<void> {
    // Another window may have somebody signed in, whose choices are not this user's.
    await this.storage.remove(KEYS_USER.CURRENT_COMPANY, ...Object.values(FiltersEnum));
    await this.storage.setUser(user);
    await this.storage.setPermissions(user.permissions);
    const address = await this.flags.getNewUrlApi(user);
    if (address) CONFIG.API = { ...CONFIG.API, URL: address };
    if (user.company) await this.storage.setModules(user.modules);
    await this.storage.setPhoto(user.avatar?.url ?? null);
    await this.storage.setToken(user.token);
  }

  /** With the token of the session that has ended, whichever is stored by now. */
  private async revoke(token: string): Promise<void> {
    await this.http.post('/logout', {}, undefined, requestHeaders(token)).catch(() => undefined);
  }

  /** Drops an address that a feature flag gave to the user who signs out. */
  private async restoreApiAddress(signedOut: number): Promise<void> {
    const answer = await this.configuration.getConfiguration('API_URL').catch(() => null);
    const address = safeCompleteAddress(answer?.value);
    if (address && this.signIns === signedOut) CONFIG.API = { ...CONFIG.API, URL: address };
  }
}
