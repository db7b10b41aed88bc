import { randomUUID } from 'node:crypto';
import type { StoredUser } from '../company/users.ts';
import { Refusal, type Router } from '../router.ts';

export function sessionEndpoints(router: Router): void {
  router.onOpen('POST /login', ({ world, body }) => {
    const user = world.users.find(({ email }) => email === String(body.email).trim().toLowerCase());
    if (user?.password !== body.password) throw new Refusal(401, 'Usuário ou senha inválidos');
    user!.regid = body.regid;
    const token = randomUUID();
    world.sessions.set(token, user!);
    return { data: { ...asSent(user!), token } };
  });

  router.on('POST /logout', ({ world, user }) => {
    for (const [token, signedIn] of world.sessions) if (signedIn === user) world.sessions.delete(token);
  });

  router.on('GET /regid', () => ({ data: true }));

  router.on('PUT /regid', ({ user, body }) => {
    user.regid = body.id;
    return { data: true };
  });
}

function asSent({ password: _password, regid: _regid, ...user }: StoredUser): object {
  return user;
}
