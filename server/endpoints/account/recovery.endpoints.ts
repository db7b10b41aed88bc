/*
 * Lets somebody without their password set a new one by means of a code, and gives a signed-in
 * user a temporary password. The first request stores a code for the account, the second checks it
 * without using it up, and the third checks it again, sets the password and deletes the code. An
 * account has one code at a time, so asking again replaces the earlier one.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { is } from '../../body.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { orRefuse, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findUser, type World } from '../../world.ts';

/** How long an e-mailed code holds, in milliseconds. */
const CODE_LIFE = 15 * 60_000;
const SHORTEST_PASSWORD = 4;

const CODE_SENT = {
  'pt-br': 'Enviamos um código para o seu e-mail. Ele vale por 15 minutos.',
  en: 'We have sent a code to your e-mail address. It holds for 15 minutes.',
};

const REQUEST = { email: is.text, language: is.optional(is.text) };
const CODE = { email: is.text, token: is.text };
const CHANGE = { ...CODE, password: is.text };

export default function recoveryEndpoints(router: Router): void {
  router.onOpen('POST /pass/rememberPassword', { body: REQUEST }, ({ world, body }) => {
    const user = accountOf(world, body.email);
    // Ranges from "0000" to "9999". The code is compared as text, so the zeros in front count: 42
    // has to be sent as "0042".
    const code = String(randomInt(10_000)).padStart(4, '0');
    // The key is the address stored on the account, which is also what the check and the deletion
    // use.
    world.recoveryCodes.set(user.email, { code, expires: Date.now() + CODE_LIFE });
    world.tell(`E-mail para ${user.email}: o código é ${code}`);
    return { message: body.language === 'en' ? CODE_SENT.en : CODE_SENT['pt-br'] };
  });

  router.onOpen('POST /pass/validTokenRememberPassword', { body: CODE }, ({ world, body }) => {
    checkCode(world, accountOf(world, body.email), body.token);
    return { data: true };
  });

  router.onOpen('POST /pass/changePasswordByToken', { body: CHANGE }, ({ world, body }) => {
    const user = accountOf(world, body.email);
    // Nothing records that the code was checked before, so this request has to check it for
    // itself.
    checkCode(world, user, body.token);
    // Comes before any change, so that after a password that is too short the same code can be
    // used for another try.
    if (body.password.length < SHORTEST_PASSWORD) {
      throw new Refusal(406, `A senha precisa de ${SHORTEST_PASSWORD} caracteres ou mais`);
    }
    user.password = body.password;
    // Makes the code good for one change only.
    world.recoveryCodes.delete(user.email);
    return { data: true };
  });

  router.on('POST /pass/changePassword', ({ world, user }) => {
    user.password = randomUUID().slice(0, 8);
    world.tell(`E-mail para ${user.email}: a senha temporária é ${user.password}`);
    return { password: user.password };
  });
}

function accountOf(world: World, email: string): StoredUser {
  return orRefuse(findUser(world, email), 'Não há conta com este e-mail', 406);
}

/**
 * Throws unless the code is right and still holds. No code and a wrong code get the same answer;
 * that a code has expired is told only to those who send the right one.
 */
function checkCode({ recoveryCodes }: World, { email }: StoredUser, code: string): void {
  const sent = recoveryCodes.get(email);
  if (!sent || sent.code !== code) throw new Refusal(406, 'Código incorreto');
  if (sent.expires < Date.now()) throw new Refusal(406, 'O código expirou. Peça outro.');
}
