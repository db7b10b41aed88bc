interface NativeRequest {
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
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

const plugin = (): HttpPlugin =>
  (globalThis as unknown as { cordova: { plugin: { http: HttpPlugin } } }).cordova.plugin.http;

/** From here on only the certificates in the package's folder `certificates` are trusted. */
export function pinCertificates(): Promise<void> {
  return new Promise((resolve, reject) => plugin().setServerTrustMode('pinned', resolve, reject));
}

/** The Android app's own HTTP client. Rejects when no answer comes. */
export async function nativeHttp(
  url: string,
  { method, headers, body, timeout }: NativeRequest,
): Promise<{ readonly status: number; readonly body: string }> {
  const seconds = timeout / 1000;
  const options = {
    method: method.toLowerCase(),
    headers,
    responseType: 'text',
    connectTimeout: seconds,
    readTimeout: seconds,
    ...(body === undefined ? {} : { serializer: 'json', data: body }),
  };
  return new Promise((resolve, reject) =>
    plugin().sendRequest(
      url,
      options,
      ({ status, data }) => resolve({ status, body: data }),
      // The client's own troubles have numbers below 0.
      ({ status, error = '' }) => (status > 0 ? resolve({ status, body: error }) : reject(new Error(error))),
    ),
  );
}
