import { CONFIG } from '@/config/config';
import { ServerError } from './server-error';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export type Headers = Readonly<Record<string, string>>;

export interface ServerRequest {
  readonly method: Method;
  /** Begins with "/" and may already carry a query. */
  readonly path: string;
  /** Query parameters. Members that are null or absent are left out; an empty text is sent. */
  readonly params?: object;
  readonly body?: unknown;
  readonly headers?: Headers;
}

export interface ServerAnswer {
  readonly status: number;
  readonly body: string;
}

/** The server was not reached, did not answer in time or showed a certificate that is not trusted. */
export const NO_ANSWER: ServerAnswer = { status: 0, body: '' };

/** Carries requests to the server: the browser's client or the phone's own. */
export interface ServerClient {
  send(request: ServerRequest): Promise<ServerAnswer>;
}

export function requestHeaders(token: string | null, extra?: Headers): Headers {
  return {
    ...(token ? { Authorization: `Bearer ${token}` } : {}),
    'Cache-control': 'no-cache',
    Pragma: 'no-cache',
    Expires: '0',
    ...extra,
  };
}

export function requestAddress(path: string, params: object = {}): string {
  const query = Object.entries(params)
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  const separator = path.includes('?') ? '&' : '?';
  return CONFIG.API.URL + path + (query && separator + query);
}

/** The parsed answer; an empty successful answer is the empty text. */
export function readAnswer<T>({ status, body }: ServerAnswer): T {
  if (status < 200 || status > 299) throw new ServerError(status, body);
  if (body === '') return '' as T;
  try {
    return JSON.parse(body) as T;
  } catch {
    throw new ServerError(0, body);
  }
}
