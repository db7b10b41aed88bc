/*
 * Sends the signed-in user's requests for notifications, profile, modules and permissions, and
 * passes the answers on. `reloadPermissions` is the exception: it writes its answer into the
 * session instead of returning it. Failures are not caught here, so they reach the caller.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { recordOf } from '@/http-service/record-of';
import type { Permission } from '@/interfaces/account/permission';
import type { CompanyModule, Language } from '@/interfaces/account/user';
import type { NotificationList } from '@/interfaces/notifications/user-notification';
import { SessionService } from '@/providers/session/session.service';

/** The server's operations on the signed-in user, and the activation of others by an administrator. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly http = inject(HttpService);
  private readonly session = inject(SessionService);

  getNotifications(page = 1): Promise<NotificationList> {
    // The page goes into the address although this is a POST; without an argument it ends in
    // `?page=1`.
    return this.http.post(`/notifications/list?page=${page}`, {});
  }

  readNotification(notificationId: number): Promise<unknown> {
    return this.http.put(path`/notifications/${notificationId}/read`, {});
  }

  readNotificationByHash(notificationHash: string): Promise<unknown> {
    return this.http.put(path`/notifications/${notificationHash}/readByHash`, {});
  }

  /** Takes an image data URL; null removes the photo. */
  changePhoto(photo: string | null): Promise<unknown> {
    return this.http.post('/user/photo', { resource: photo });
  }

  changeLanguage(language: Language): Promise<unknown> {
    return this.http.post('/user/language', { language });
  }

  checkIntroViewed(): Promise<unknown> {
    return this.http.post('/user/viewIntro', {});
  }

  /** A false-like answer means that the session has ended. */
  checkModules(modules: readonly CompanyModule['code'][]): Promise<unknown> {
    return this.http.post('/modules/check', { modules });
  }

  /** Stores the permission names that the user holds now. */
  async reloadPermissions(): Promise<true> {
    // Must be taken before the request: it lets the next lines notice that the session changed
    // while the answer was under way, so that one user's permissions are not stored for another.
    const isSameSession = this.session.watch();
    const answer = await this.http.get<ApiResponse<readonly Permission[]>>('/user/permissions');
    if (isSameSession()) await this.session.setPermissions(recordOf(answer));
    // Also given when the answer was dropped, so it does not prove that anything was stored.
    return true;
  }

  /**
   * Unlike `reloadPermissions`, this stores nothing; the caller has to do so.
   */
  reloadModules(): Promise<ApiResponse<readonly CompanyModule[]>> {
    return this.http.get('/user/modules');
  }

  updateUses(usersId: number | readonly number[], status: '0' | '1'): Promise<unknown> {
    // A single id is not wrapped in a list: 5 is sent as `ids: 5`, and two users as `ids: [5, 6]`.
    return this.http.put('/users', { ids: usersId, status });
  }
}
