import { readFileSync } from 'node:fs';
import { SAMPLE_PASSWORD } from '../../server/company/account/users.ts';
import type { LocalServer } from '../../server/server.ts';
import type { Method } from '../../src/http-service/request.ts';

/** A user who speaks to the local server without a browser: the other side of what a test does on screen. */
export class Api {
  private readonly address: string;
  private readonly token: string;

  private constructor(address: string, token: string) {
    this.address = address;
    this.token = token;
  }

  /** As the sample user `login`: "loja", "admin" and so on. */
  static async signIn({ address }: LocalServer, login: string): Promise<Api> {
    const credentials = { email: `${login}@pelomar.example`, password: SAMPLE_PASSWORD };
    const { token } = await new Api(address, '').data<{ token: string }>('POST', '/login', credentials);
    return new Api(address, token);
  }

  /** The whole answer; a refusal is thrown. */
  async answer<T>(method: Method, path: string, body?: object): Promise<T> {
    const answer = await this.send(method, path, body);
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.json();
  }

  async data<T>(method: Method, path: string, body?: object): Promise<T> {
    return (await this.answer<{ data: T }>(method, path, body)).data;
  }

  async status(method: Method, path: string, body?: object): Promise<number> {
    return (await this.send(method, path, body)).status;
  }

  private send(method: Method, path: string, body?: object): Promise<Response> {
    const headers = { Authorization: `Bearer ${this.token}` };
    return fetch(`${this.address}/api${path}`, { method, headers, body: JSON.stringify(body) });
  }
}

/** One of the sample photos ("window-1") as the application uploads it. */
export function storedPhoto(name: string): string {
  return `data:image/jpeg;base64,${readFileSync(`server/files/photos/${name}.jpg`, 'base64')}`;
}
