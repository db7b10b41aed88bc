/*
 * Registers routes for the caller's own settings, the modules of their network, the switching on
 * and off of users, and the company they work in. The handlers change the user objects they are
 * given in place. Checks that can refuse a request come before the change, so a refused request
 * leaves these objects as they were.
 */
import { subCompaniesOf } from '../company/companies.ts';
import { idsOf } from '../paging.ts';
import { orRefuse, Refusal, type Router } from '../router.ts';

export function accountEndpoints(router: Router): void {
  router.on('POST /user/photo', ({ world, user, body }) => {
    user.avatar = body.resource === null ? null : { url: world.uploads.keep(body.resource) };
    return { data: user.avatar };
  });

  router.on('POST /user/language', ({ user, body }) => {
    if (body.language !== 'pt-br' && body.language !== 'en') throw new Refusal(406, 'Idioma desconhecido');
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
  router.on('POST /modules/check', ({ network, body }) => {
    const active = network.modules.map(({ code }) => code);
    // One code that is not active makes the answer false; an empty list passes.
    return body.modules.every((code: (typeof active)[number]) => active.includes(code));
  });

  router.on('PUT /users', ({ network, user, body }) => {
    if (user.roleParent !== 'ADM' && user.roleParent !== 'SUPER ADM') {
      throw new Refusal(403, 'Só um administrador pode ativar ou desativar usuários');
    }
    const ids = idsOf(body.ids);
    const chosen = network.people.filter(({ id }) => ids.has(id));
    // Refuses the whole request when an id is unknown, before anyone is changed: with ids 3, 4 and
    // 99, where only 3 and 4 belong to the network, 2 is not 3.
    if (chosen.length !== ids.size) throw new Refusal(404, 'Usuário não encontrado');
    // The number 1 and the text "1" both switch a person on; anything else, `true` included,
    // switches them off.
    for (const person of chosen) person.active = String(body.status) === '1';
    return { data: true };
  });

  router.on('GET /companies/subCompanies/:id', ({ user, params }) => {
    // The id in the path is text; one that is not a number becomes NaN, which equals no id, and is
    // refused.
    if (user.company.id !== Number(params['id'])) throw new Refusal(403, 'Esta empresa não é a sua');
    return { data: subCompaniesOf(user.company) };
  });

  router.on('POST /companies/select', ({ user, body }) => {
    // The user's own company is among the choices, so that they can return to it after working in
    // another.
    const choices = [user.company, ...subCompaniesOf(user.company)];
    const chosen = choices.find(({ id }) => id === Number(body.companyId));
    user.workingIn = orRefuse(chosen, 'Esta empresa não é a sua', 403);
    return { data: chosen };
  });
}
