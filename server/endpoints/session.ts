/*
 * Signs users in and out and keeps their regid up to date. A login stores the user under a new
 * token in the world's sessions, and a logout removes the entries again.
 */
import { randomUUID } from 'node:crypto';
import type { User } from '../../src/interfaces/account/user.ts';
import type { StoredUser } from '../company/users.ts';
import { Refusal, type Router } from '../router.ts';
import { findUser, networkOf } from '../world.ts';

export function sessionEndpoints(router: Router): void {
  router.onOpen('POST /login', ({ world, body }) => {
    const user = findUser(world, body.email);
    // An unknown address, an inactive user and a wrong password all get the same answer.
    if (!user?.active || user.password !== body.password) {
      throw new Refusal(401, 'Usuário ou senha inválidos');
    }
    user.regid = body.regid;
    // Each login starts again in the user's own company.
    user.workingIn = user.company;
    const token = randomUUID();
    world.sessions.set(token, user);
    const { modules } = networkOf(world, user);
    return { data: { ...asSent(user), modules, token } };
  });

  router.on('POST /logout', ({ world, user }) => {
    // Ends all sessions of the user, not just the one that asked. A Map allows deleting entries
    // while it is walked.
    for (const [token, signedIn] of world.sessions) if (signedIn === user) world.sessions.delete(token);
  });

  router.on('GET /regid', () => ({ data: true }));

  router.on('PUT /regid', ({ user, body }) => {
    user.regid = body.id;
    return { data: true };
  });
}

/**
 * The four fields are named only to keep them out of the rest, which is what gets sent.
 */
function asSent({
  password: _password,
  regid: _regid,
  active: _active,
  workingIn: _workingIn,
  ...user
}: StoredUser): Omit<User, 'token' | 'modules'> {
  return user;
}
