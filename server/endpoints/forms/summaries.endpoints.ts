/*
 * Answers for many forms at once: lists by status, the cards on the home pages and a results page
 * for the dashboard. Head office sees the forms of the whole network, a store only those that
 * `formsShownTo` gives for it. All lists use the same `formRecord`, to which the home page of head
 * office adds the share of stores that have answered.
 */
import type { FormsSummary, StoreFormsSummary } from '../../../src/interfaces/forms/checklist-form.ts';
import { writeResultsPage } from '../../company/forms/documents/results-page.ts';
import type { Form } from '../../company/forms/form.ts';
import { activeForms, formsOf, formsShownTo } from '../../company/forms/forms.ts';
import { percentOf } from '../../percent.ts';
import { orRefuse } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { formRecord, storeStatuses } from './form-records.ts';

/** What is told of many forms at once: the lists, the homes' cards and the dashboard. */
export default function formSummaryEndpoints(router: Router): void {
  router.on('GET /forms', { needs: 'form_list' }, ({ network, query }) => {
    // The status is compared as text because the query holds text. Without one, `get` gives
    // `null`, which matches no form, and the list is empty.
    const forms = formsOf(network).filter(({ status }) => String(status) === query.get('status'));
    return { data: forms.map(formRecord) };
  });

  router.on('GET /forms/home', { needs: 'form_list' }, ({ network }): FormsSummary => {
    const forms = activeForms(network);
    return {
      data: forms.map((form) => ({ ...formRecord(form), answeredRatio: answeredRatio([form]) })),
      total: { total: forms.length, answeredRatio: answeredRatio(forms) },
    };
  });

  router.on('GET /formStores', { needs: 'form_answer' }, (call) => ({
    data: ownForms(call).map(formRecord),
  }));

  router.on('GET /formStores/home', { needs: 'form_answer' }, (call): StoreFormsSummary => {
    const data = ownForms(call).map(formRecord);
    return { data, total: data.length };
  });

  // A store learns only of itself.
  router.on('GET /forms/dash', { needs: ['form_list', 'form_answer'] }, ({ world, network, store }) => {
    // Handed to `offer` as a function, so the page is not written in this handler itself.
    const write = () =>
      store
        ? writeResultsPage(formsShownTo(network, store), [store])
        : writeResultsPage(activeForms(network), network.stores);
    return { data: world.uploads.offer(async () => Buffer.from(write()), '.html') };
  });
}

function ownForms({ network, store }: Caller): Form[] {
  // A caller without a store, such as head office, is refused with 403 and does not get an empty
  // list.
  return formsShownTo(network, orRefuse(store, 'Só uma loja responde checklists', 403));
}

function answeredRatio(forms: readonly Form[]): number {
  // Counts stores, not forms: with one form answered by its single store and another by none of
  // three, the total stands for 1 of 4, not for the average of both forms. A bare
  // `flatMap(storeStatuses)` would pass the index as the filter.
  return percentOf(
    forms.flatMap((form) => storeStatuses(form)),
    ({ answered }) => answered,
  );
}
