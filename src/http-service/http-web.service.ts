/*
 * Sends a request with `fetch` and reduces the outcome to a status and a text; an HTTP error
 * status is returned like any other, for the caller to judge.
 */
import { Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import {
  NO_ANSWER,
  requestAddress,
  type ServerAnswer,
  type ServerClient,
  type ServerRequest,
} from './request';

/** Reaches the server through the browser. */
@Injectable({ providedIn: 'root' })
export class HttpWebService implements ServerClient {
  async send({ method, path, params, body, headers }: ServerRequest): Promise<ServerAnswer> {
    // Null counts as a body and goes out as the text `null`.
    const hasBody = body !== undefined;
    try {
      const answer = await fetch(requestAddress(path, params), {
        method,
        headers: { ...headers, ...(hasBody ? { 'Content-Type': 'application/json' } : {}) },
        body: hasBody ? JSON.stringify(body) : undefined,
        signal: AbortSignal.timeout(CONFIG.API.TIMEOUT),
      });
      // Awaited within the `try`, so that a failure while the body is read also gives NO_ANSWER.
      return { status: answer.status, body: await answer.text() };
    } catch {
      return NO_ANSWER;
    }
  }
}
