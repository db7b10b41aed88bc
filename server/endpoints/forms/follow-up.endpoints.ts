/*
 * Reports how far a form has been answered, broken down by store group, by caretaker or by the
 * stores of one user, and exports the answers as a spreadsheet. Each breakdown selects some of the
 * form's stores through `storeStatuses`, and `progress` condenses such a selection into counts and
 * a percentage. Nothing here changes a form.
 */
import type { FormGroupProgress, FormStoreStatus } from '../../../src/interfaces/forms/checklist-form.ts';
import { is } from '../../body.ts';
import { writeAnswersExport } from '../../company/forms/documents/answers-export.ts';
import type { Form } from '../../company/forms/form.ts';
import { CARETAKERS, storesInCare } from '../../company/stores/caretakers.ts';
import type { Group } from '../../company/stores/groups.ts';
import { percentOf } from '../../percent.ts';
import { findById } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findGroup } from '../stores/finders.ts';
import { findForm } from './finders.ts';
import { formDetail, storeStatuses } from './form-records.ts';

const needs = 'form_list';

/** How far the stores have answered one form. */
export default function formFollowUpEndpoints(router: Router): void {
  router.on('GET /forms/:id', { needs: ['form_list', 'form_create'] }, (call) => ({
    data: formDetail(call.network, findForm(call, call.params.id)),
  }));

  router.on('GET /forms/:id/groups', { needs }, (call) => {
    const form = findForm(call, call.params.id);
    const data = call.network.groups.map((group) => progress(group, storesIn(form, group)));
    // `stores` is a count, so groups without a single store of this form drop out.
    return { data: data.filter(({ stores }) => stores) };
  });

  router.on('GET /forms/:id/groups/:groupId', { needs }, (call) => ({
    data: storesIn(findForm(call, call.params.id), findGroup(call, call.params.groupId)),
  }));

  router.on('GET /forms/:id/users/:role', { needs }, (call) => {
    const form = findForm(call, call.params.id);
    // The role comes from the path and is checked first, so that only these two keys reach
    // `CARETAKERS`. The result is a function from a store to its caretaker.
    const caretaker = CARETAKERS[is.oneOf('COMERCIAL', 'APROVADOR')(call.params.role, 'role')];
    // The `Set` lists a caretaker of several stores once. Users are compared as objects here and
    // in the filter below, not by id.
    const data = [...new Set(form.stores.map((store) => caretaker(store)))].map((user) => ({
      ...progress(
        { id: user.id, name: user.userName },
        storeStatuses(form, (store) => caretaker(store) === user),
      ),
      avatar: user.avatar?.url ?? null,
    }));
    return { data };
  });

  router.on('GET /forms/:id/storesByUser/:userId', { needs }, (call) => {
    const form = findForm(call, call.params.id);
    // A super administrator in a sub-company is none of its people.
    const people = [...call.network.people, call.user];
    const user = findById(people, call.params.userId, 'Usuário não encontrado');
    // Stores in the user's care that do not belong to the form do not appear, since
    // `storeStatuses` starts from the form's stores.
    const own = new Set(storesInCare(call.network.stores, user));
    return { data: storeStatuses(form, (store) => own.has(store)) };
  });

  router.on('GET /forms/:id/export', { needs }, async (call) => {
    const spreadsheet = await writeAnswersExport(findForm(call, call.params.id));
    return { path: call.world.uploads.store(spreadsheet, '.xlsx').url };
  });
}

function storesIn(form: Form, group: Group): FormStoreStatus[] {
  // Membership goes by object identity, so group and form must refer to the same store objects.
  const members = new Set(group.stores);
  return storeStatuses(form, (store) => members.has(store));
}

function progress(
  { id, name }: Pick<Group, 'id' | 'name'>,
  stores: readonly FormStoreStatus[],
): FormGroupProgress {
  // With three of four stores done, `stores` is 4 and `answered` 3; the percentage is worked out
  // from the same list and test, so the figures agree.
  const hasAnswered = ({ answered }: FormStoreStatus) => answered;
  return {
    id,
    name,
    stores: stores.length,
    answered: stores.filter(hasAnswered).length,
    answeredPercent: percentOf(stores, hasAnswered),
  };
}
