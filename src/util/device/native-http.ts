import type { Method } from '@/http-service/request';

export interface NativeAnswer {
  readonly status: number;
  readonly body: string;
}

interface NativeRequest {
  readonly method: Method;
  readonly headers: Record<string, string>;
  readonly body?: unknown;
  /** Milliseconds. */
  readonly timeout: number;
}

/** What the plugin puts on the window; it has no module of its own. */
interface HttpPlugin {
  setServerTrustMode(mode: 'pinned', done: () => void, failed: (error: unknown) => void): void;
  sendRequest(
    url: string,
    options: object,
    done: (answer: { status: number; data: string }) => void,
    failed: (answer: { status: number; error?: string }) => void,
  ): void;
}

/** The Android app's own HTTP client. It trusts only the certificates in the package's folder `certificates`. */
export function nativeHttp(): { send(url: string, request: NativeRequest): Promise<NativeAnswer> } {
  const { plugin } = (globalThis as unknown as { cordova: { plugin: { http: HttpPlugin } } }).cordova;
  return {
    async send(url, { method, headers, body, timeout }) {
      await new Promise<void>((resolve, reject) => plugin.http.setServerTrustMode('pinned', resolve, reject));
      const seconds = timeout / 1000;
      const options = {
        method: method.toLowerCase(),
        headers,
        responseType: 'text',
        connectTimeout: seconds,
        readTimeout: seconds,
        ...(body === undefined ? {} : { serializer: 'json', data: body }),
      };
      return new Promise((resolve) =>
        plugin.http.sendRequest(
          url,
          options,
          ({ status, data }) => resolve({ status, body: data }),
          ({ status, error }) => resolve({ status, body: status > 0 ? (error ?? '') : '' }),
        ),
      );
    },
  };
}
