import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { StorageService } from '@/providers/storage/storage.service';
import { readAnswer, requestAddress, requestHeaders, type ServerClient, type ServerRequest } from './request';
import { ServerError } from './server-error';

/** Reaches the server through the browser. */
@Injectable({ providedIn: 'root' })
export class HttpWebService implements ServerClient {
  private readonly storage = inject(StorageService);

  async send<T>({ method, path, params, body, headers }: ServerRequest): Promise<T> {
    const allHeaders = requestHeaders(await this.storage.getToken(), headers);
    if (body !== undefined) allHeaders['Content-Type'] = 'application/json';
    let status: number;
    let text: string;
    try {
      const answer = await fetch(requestAddress(path, params), {
        method,
        headers: allHeaders,
        body: body === undefined ? undefined : JSON.stringify(body),
        signal: AbortSignal.timeout(CONFIG.API.TIMEOUT),
      });
      status = answer.status;
      text = await answer.text();
    } catch {
      throw new ServerError(0, '');
    }
    return readAnswer<T>(status, text);
  }
}
