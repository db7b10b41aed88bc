import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { StorageService } from '@/providers/storage/storage.service';
import { nativeHttp, type NativeAnswer } from '@/util/device/native-http';
import { readAnswer, requestAddress, requestHeaders, type ServerClient, type ServerRequest } from './request';
import { ServerError } from './server-error';

/** Reaches the server through the phone's own client, which trusts only the certificates shipped with the app. */
@Injectable({ providedIn: 'root' })
export class HttpNativeService implements ServerClient {
  private readonly storage = inject(StorageService);

  async send<T>({ method, path, params, body, headers }: ServerRequest): Promise<T> {
    const allHeaders = requestHeaders(await this.storage.getToken(), headers);
    let answer: NativeAnswer;
    try {
      answer = await nativeHttp().send(requestAddress(path, params), {
        method,
        headers: allHeaders,
        body,
        timeout: CONFIG.API.TIMEOUT,
      });
    } catch {
      answer = { status: 0, body: '' };
    }
    const succeeded = answer.status >= 200 && answer.status <= 299;
    console.debug(
      `[${succeeded ? 'SUCCESS' : 'ERROR'}] METHOD: ${method} PATH: ${path} PARAMS: ${JSON.stringify(params ?? {})}`,
    );
    if (answer.status <= 0) throw new ServerError(0, '');
    return readAnswer<T>(answer.status, answer.body);
  }
}
