/*
 * Opens and closes sessions and keeps the `regid` of a user. A login creates a token and stores a
 * session under it, which other routes read and change by that token until the logout deletes it.
 * The answer to a login joins the user's public fields with the modules of their network and the
 * token.
 */
import { randomUUID } from 'node:crypto';
import type { User } from '../../../src/interfaces/account/user.ts';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findUser, networkOf } from '../../world.ts';

const LOGIN = {
  email: is.text,
  password: is.text,
  regid: is.optional(is.text),
  language: is.optional(is.oneOf('pt-br', 'en')),
};

export default function sessionEndpoints(router: Router): void {
  router.onOpen('POST /login', { body: LOGIN }, ({ world, body }): { data: User } => {
    const user = findUser(world, body.email);
    // An unknown address, an inactive user and a wrong password all get the same answer.
    if (!user?.active || user.password !== body.password) {
      throw new Refusal(401, 'Usuário ou senha inválidos');
    }
    // A login without a `regid` overwrites the earlier one, whereas a login without a language
    // keeps the user's own.
    user.regid = body.regid;
    user.language = body.language ?? user.language;
    const token = randomUUID();
    // A session starts in the user's own company, whatever was selected in an earlier one.
    world.sessions.set(token, { user, company: user.company });
    const { modules } = networkOf(world, user.company);
    return { data: { ...asSent(user), modules, token } };
  });

  router.on('POST /logout', ({ world, token }) => {
    world.sessions.delete(token);
  });

  router.on('GET /regid', () => ({ data: true }));

  router.on('PUT /regid', { body: { id: is.optional(is.text) } }, ({ user, body }) => {
    user.regid = body.id;
    return { data: true };
  });
}

/**
 * Sends every field that is not named here, so a new private field of `StoredUser` has to be added
 * to this list to stay on the server.
 */
function asSent({
  password: _password,
  regid: _regid,
  active: _active,
  ...user
}: StoredUser): Omit<User, 'token' | 'modules'> {
  return user;
}
