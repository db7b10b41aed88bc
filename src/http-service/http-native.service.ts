import { Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { nativeHttp, pinCertificates } from '@/util/device/native-http';
import {
  NO_ANSWER,
  requestAddress,
  type ServerAnswer,
  type ServerClient,
  type ServerRequest,
} from './request';

/** Reaches the server through the phone's own client, which trusts only the certificates shipped with the app. */
@Injectable({ providedIn: 'root' })
export class HttpNativeService implements ServerClient {
  private pinned?: Promise<void>;

  async send({ method, path, params, body, headers = {} }: ServerRequest): Promise<ServerAnswer> {
    const request = { method, headers, body, timeout: CONFIG.API.TIMEOUT };
    const answer = await this.pin()
      .then(() => nativeHttp(requestAddress(path, params), request))
      .catch(() => NO_ANSWER);
    const succeeded = answer.status >= 200 && answer.status <= 299;
    console.debug(
      `[${succeeded ? 'SUCCESS' : 'ERROR'}] METHOD: ${method} PATH: ${path} PARAMS: ${JSON.stringify(params ?? {})}`,
    );
    return answer;
  }

  /** Once for each start: after every time, the next request has to make a new secure connection. */
  private pin(): Promise<void> {
    return (this.pinned ??= pinCertificates().catch((error: unknown) => {
      this.pinned = undefined;
      throw error;
    }));
  }
}
