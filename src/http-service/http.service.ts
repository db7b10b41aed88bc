import { inject, Injectable } from '@angular/core';
import type { PagingMeta } from '@/interfaces/paging-meta';
import { StorageService } from '@/providers/storage/storage.service';
import { PlatformService } from '@/util/platform/platform.service';
import { HttpNativeService } from './http-native.service';
import { HttpWebService } from './http-web.service';
import {
  type Headers,
  NO_ANSWER,
  readAnswer,
  requestHeaders,
  type ServerClient,
  type ServerRequest,
} from './request';
import { ServerSession } from './server-session';

/** The common form of the server's answers. */
export interface ApiResponse<T> {
  readonly data: T;
  /** Count over all pages of a list. */
  readonly total?: number;
  readonly meta?: PagingMeta;
  readonly message?: string;
}

/**
 * The one door to the server. Paths are relative to the API address, values in them percent-encoded by
 * the caller. Nothing is cached or repeated: a failure reaches the caller as `ServerError`, and the end of the session
 * is one.
 */
@Injectable({ providedIn: 'root' })
export class HttpService {
  private readonly client: ServerClient = pickClient(inject(PlatformService));
  private readonly storage = inject(StorageService);
  private readonly serverSession = inject(ServerSession);

  get<T>(path: string, params?: object, headers?: Headers): Promise<T> {
    return this.send({ method: 'GET', path, params, headers });
  }

  post<T>(path: string, body: unknown, params?: object, headers?: Headers): Promise<T> {
    return this.send({ method: 'POST', path, body, params, headers });
  }

  put<T>(path: string, body: unknown, params?: object, headers?: Headers): Promise<T> {
    return this.send({ method: 'PUT', path, body, params, headers });
  }

  /** `params` travel in the query: the request has no body. */
  delete<T>(path: string, params?: object, headers?: Headers): Promise<T> {
    return this.send({ method: 'DELETE', path, params, headers });
  }

  private send<T>(request: ServerRequest): Promise<T> {
    return this.serverSession.within(() => this.exchange(request));
  }

  private async exchange<T>(request: ServerRequest): Promise<T> {
    const token = this.serverSession.token ?? (await this.storage.getToken());
    const answer = await this.client.send({ ...request, headers: requestHeaders(token, request.headers) });
    const isLate = answer.status === 401 && (await this.hasNewSession(token));
    return readAnswer(isLate ? NO_ANSWER : answer);
  }

  /** The refusal of an earlier session says nothing about the one that a user has begun since. */
  private async hasNewSession(earlier: string | null): Promise<boolean> {
    const present = await this.storage.getToken();
    return earlier !== null && present !== null && present !== earlier;
  }
}

/** Only the installed Android app has a client of its own; a phone's browser does not. */
function pickClient({ isApp, isAndroid }: PlatformService): ServerClient {
  return isApp && isAndroid ? inject(HttpNativeService) : inject(HttpWebService);
}
