/*
 * Keeps the forms of a company, which begin as the samples, and narrows them down to the active
 * ones and to those that one store answers.
 */
import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import type { Store } from '../stores/stores.ts';
import type { Form } from './form.ts';
import { writeSampleForms } from './samples/sample-forms.ts';

/** A company's forms, the newest first. */
export const formsOf = companyState(writeSampleForms);

/**
 * Goes by status alone: a form whose first day or hour is still to come is among them.
 */
export function activeForms(network: Network): Form[] {
  return formsOf(network).filter(({ status }) => status === FormsEnum.ACTIVE);
}

/** Those that a store sees and answers itself. */
export function formsShownTo(network: Network, store: Store): Form[] {
  return activeForms(network).filter(
    ({ isShownToStores, stores }) => isShownToStores && stores.includes(store),
  );
}
