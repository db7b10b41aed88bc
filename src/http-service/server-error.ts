/** What a failed request fails with, whatever client sent it. */
export class ServerError extends Error {
  override readonly name = 'ServerError';

  /**
   * @param status The HTTP status; 0 when no answer arrived or a successful one was not JSON.
   * @param body The answer's text as received. The server's text for the user in it is the `message`.
   */
  constructor(
    readonly status: number,
    readonly body: string,
  ) {
    super(messageIn(body));
  }
}

/** The HTTP status of a failure; 0 for one that did not come from the server. */
export function statusOf(error: unknown): number {
  return error instanceof ServerError ? error.status : 0;
}

/** The server has understood what was sent and turned it down, so nothing of it is stored. */
export function isRefusal(error: unknown): boolean {
  return Math.floor(statusOf(error) / 100) === 4;
}

function messageIn(body: string): string {
  try {
    const message: unknown = JSON.parse(body)?.message;
    return typeof message === 'string' ? message : '';
  } catch {
    return '';
  }
}
