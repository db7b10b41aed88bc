import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import type { FormsSummary, StoreFormsSummary } from '../../../src/interfaces/forms/checklist-form.ts';
import { answersOf, canAnswer, type Form, formsOf } from '../../company/forms/forms.ts';
import type { Network } from '../../company/network.ts';
import { percentOf } from '../../percent.ts';
import { orRefuse } from '../../refusal.ts';
import type { Router } from '../../router.ts';

/** The active forms, as the homes show them. */
export default function formSummaryEndpoints(router: Router): void {
  router.on('GET /forms/home', { needs: 'form_list' }, ({ network }): FormsSummary => {
    const forms = activeForms(network);
    const ratioOf = (counted: readonly Form[]) => percentOf(counted.flatMap(answersOf), Boolean);
    return {
      data: forms.map((form) => ({
        id: form.id,
        name: form.name,
        status: form.status,
        answeredRatio: ratioOf([form]),
      })),
      total: { total: forms.length, answeredRatio: ratioOf(forms) },
    };
  });

  router.on('GET /formStores/home', { needs: 'form_answer' }, (call): StoreFormsSummary => {
    const store = orRefuse(call.store, 'Só uma loja responde checklists', 403);
    const data = activeForms(call.network)
      .filter(({ isShownToStores, stores }) => isShownToStores && stores.includes(store))
      .map((form) => {
        const { id, name, status, startHour, endHour } = form;
        return { id, name, status, startHour, endHour, canAnswer: canAnswer(form) };
      });
    return { data, total: data.length };
  });
}

function activeForms(network: Network): Form[] {
  return formsOf(network).filter(({ status }) => status === FormsEnum.ACTIVE);
}
