/*
 * Registers routes for the caller's own settings, the modules of their network and the company
 * they work in. Each route that takes a body describes its fields, and the handler works with the
 * values read by that description. Photo, language and the intro flag are kept on the user, while
 * the chosen company is kept in the session.
 */
import { is } from '../../body.ts';
import { subCompaniesOf } from '../../company/account/companies.ts';
import { orRefuse, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';

export default function accountEndpoints(router: Router): void {
  router.on('POST /user/photo', { body: { resource: is.optional(is.text) } }, ({ world, user, body }) => {
    // Null takes the picture away; otherwise only the URL of the kept picture is stored on the
    // user.
    user.avatar = body.resource === null ? null : { url: world.uploads.keepPicture(body.resource).url };
    return { data: user.avatar };
  });

  router.on('POST /user/language', { body: { language: is.oneOf('pt-br', 'en') } }, ({ user, body }) => {
    user.language = body.language;
    return { data: true };
  });

  router.on('POST /user/viewIntro', ({ user }) => {
    user.introViewed = true;
    return { data: true };
  });

  router.on('GET /user/permissions', ({ user }) => ({ data: user.permissions }));
  router.on('GET /user/modules', ({ network }) => ({ data: network.modules }));

  // A false answer ends the session of an application that still offers a module that was switched off.
  router.on('POST /modules/check', { body: { modules: is.list(is.text) } }, ({ network, body }) => {
    // Stops at the first offered code that the network does not have; an empty list passes.
    return body.modules.every((offered) => network.modules.some(({ code }) => code === offered));
  });

  router.on('GET /companies/subCompanies/:id', ({ user, params }) => {
    if (user.company.id !== Number(params.id)) throw new Refusal(403, 'Esta empresa não é a sua');
    return { data: subCompaniesOf(user.company) };
  });

  router.on('POST /companies/select', { body: { companyId: is.number } }, ({ world, token, user, body }) => {
    const choices = [user.company, ...subCompaniesOf(user.company)];
    const chosen = choices.find(({ id }) => id === body.companyId);
    // The choice belongs to this token's session, so two sessions of one user can work in
    // different companies. A refusal is thrown before the assignment and leaves the earlier choice
    // in place.
    world.sessions.get(token)!.company = orRefuse(chosen, 'Esta empresa não é a sua', 403);
    return { data: chosen };
  });
}
