import { globSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { RolesEnum } from '../src/Enums/roles.enum.ts';
import type { Permission } from '../src/interfaces/account/permission.ts';
import { is, type Read, type Shape } from './body.ts';
import type { StoredUser } from './company/account/users.ts';
import type { Network } from './company/network.ts';
import type { Store } from './company/stores/stores.ts';
import { decodeOrRefuse, Refusal } from './refusal.ts';
import type { World } from './world.ts';

/** "GET /manuals/:id/get" */
export type EndpointName = `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`;

type ParamNames<Name> = Name extends `${string}/:${infer Rest}`
  ? Rest extends `${infer Param}/${infer More}`
    ? Param | ParamNames<`/${More}`>
    : Rest
  : never;

/** Who asks. */
export interface Caller {
  /** Of the session; a user has one on each device. */
  readonly token: string;
  readonly user: StoredUser;
  /** The company in which the user works. */
  readonly network: Network;
  /** The store for which the user works; null for head office and carriers. */
  readonly store: Store | null;
}

interface Request<Name, Body extends Shape = Record<never, never>> {
  readonly world: World;
  /** Parts of the path that the endpoint names with ":". */
  readonly params: Readonly<Record<ParamNames<Name>, string>>;
  readonly query: URLSearchParams;
  readonly body: Read<Body>;
  /** The body as it came, for an endpoint that keeps it without reading it. */
  readonly rawBody: unknown;
}

type Needed = Permission | RolesEnum;

interface Demands<Body extends Shape> {
  /** The permission without which the answer is 403; of several, one is enough. A role can stand for one. */
  readonly needs?: Needed | readonly Needed[];
  /** The members that the endpoint reads. A body that does not fit them is answered with 400. */
  readonly body?: Body;
}

/** Gives the answer's body; a refusal is thrown. */
type Endpoint<Call> = (call: Call) => unknown;

type Arrival = Pick<Request<never>, 'world' | 'params' | 'query' | 'rawBody'>;

/** The endpoint comes last, after its demands where it has any. */
type Definition = [Endpoint<never>] | [Demands<Shape>, Endpoint<never>];

interface Route {
  readonly name: EndpointName;
  readonly method: string;
  readonly parts: readonly string[];
  answer(arrival: Arrival, caller: Caller | null): unknown;
}

export class Router {
  /** By method and path, without the names of its parameters. */
  private readonly routes = new Map<string, Route>();

  /** An endpoint for signed-in users. */
  on<Name extends EndpointName>(name: Name, endpoint: Endpoint<Caller & Request<Name>>): void;
  on<Name extends EndpointName, Body extends Shape = Record<never, never>>(
    name: Name,
    demands: Demands<Body>,
    endpoint: Endpoint<Caller & Request<Name, Body>>,
  ): void;
  on(name: EndpointName, ...definition: Definition): void {
    const [{ needs = [], body }, endpoint] = withDemands(definition);
    const permissions = [needs].flat();
    this.add(name, (arrival, caller) => {
      if (!caller) throw new Refusal(401, 'Sessão expirada');
      const held: readonly Needed[] = [...caller.user.permissions, caller.user.roleParent];
      if (permissions.length && !permissions.some((needed) => held.includes(needed))) {
        throw new Refusal(403, 'Você não tem permissão para isto');
      }
      return endpoint({ ...caller, ...withBody(arrival, body) });
    });
  }

  /** An endpoint that anybody may call. */
  onOpen<Name extends EndpointName>(name: Name, endpoint: Endpoint<Request<Name>>): void;
  onOpen<Name extends EndpointName, Body extends Shape>(
    name: Name,
    demands: { readonly body: Body },
    endpoint: Endpoint<Request<Name, Body>>,
  ): void;
  onOpen(name: EndpointName, ...definition: Definition): void {
    const [{ body }, endpoint] = withDemands(definition);
    this.add(name, (arrival) => endpoint(withBody(arrival, body)));
  }

  /** Of the endpoints that fit, the one that is literal first: "/manuals/home" before "/manuals/:id". */
  find(method: string, path: string): { route: Route; params: Record<string, string> } | null {
    const parts = path.split('/');
    const [route] = [...this.routes.values()]
      .filter((one) => one.method === method && fits(one.parts, parts))
      .sort((a, b) => openness(a).localeCompare(openness(b)));
    if (!route) return null;
    const params = route.parts.flatMap((part, index) =>
      isParam(part) ? [[part.slice(1), decodeOrRefuse(parts[index])]] : [],
    );
    return { route, params: Object.fromEntries(params) };
  }

  private add(name: EndpointName, answer: Route['answer']): void {
    const key = name.replace(/:[^/]+/g, ':');
    const taken = this.routes.get(key);
    if (taken) throw new Error(`Two endpoints answer the same requests: ${taken.name} and ${name}`);
    const [method, path] = name.split(' ');
    this.routes.set(key, { name, method, parts: path.split('/'), answer });
  }
}

/** With the endpoints of every "….endpoints.ts" below "endpoints", whose default export is handed the router. */
export async function loadRouter(): Promise<Router> {
  const router = new Router();
  for (const file of globSync('endpoints/**/*.endpoints.ts', { cwd: import.meta.dirname })) {
    const family: { default(router: Router): void } = await import(
      pathToFileURL(join(import.meta.dirname, file)).href
    );
    family.default(router);
  }
  return router;
}

function withDemands(definition: Definition): [Demands<Shape>, Endpoint<object>] {
  const demands = definition.length === 2 ? definition[0] : {};
  return [demands, definition.at(-1) as Endpoint<object>];
}

function withBody(arrival: Arrival, shape: Shape | undefined): object {
  return { ...arrival, body: shape ? is.record(shape)(arrival.rawBody, 'body') : {} };
}

function isParam(part: string): boolean {
  return part.startsWith(':');
}

function fits(pattern: readonly string[], parts: readonly string[]): boolean {
  return pattern.length === parts.length && pattern.every((part, at) => isParam(part) || part === parts[at]);
}

/** A 1 for each parameter and a 0 for each literal part. */
function openness({ parts }: Route): string {
  return parts.map((part) => Number(isParam(part))).join('');
}
