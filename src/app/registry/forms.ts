/*
 * Ties the form pages to loaders and opening rules. The office listing, the wizard and the results
 * ask for permissions, the store listing asks for a store user, and the detail pages carry
 * `needsRecord`.
 */
import { type Area, holds, ofStores } from '@/util/navigation/page-registry';

export const FORMS = {
  AnswerStatusPage: {
    load: () => import('@/pages/forms/adm/answer-status/answer-status.page'),
    needsRecord: true,
  },
  FormAdmDetailsPage: {
    load: () => import('@/pages/forms/adm/details/form-adm-details.page'),
    needsRecord: true,
  },
  FormAdmHistoryPage: {
    load: () => import('@/pages/forms/adm/history/form-adm-history.page'),
    needsRecord: true,
  },
  FormAdmListingPage: {
    load: () => import('@/pages/forms/adm/listing/form-adm-listing.page'),
    access: holds('form_list'),
  },
  FormCreatePage: {
    load: () => import('@/pages/forms/adm/create/form-create.page'),
    access: holds('form_create'),
  },
  FormResultsPage: {
    // Names 'form_answer' besides the 'form_list' that the office listing asks for.
    load: () => import('@/pages/forms/results/form-results.page'),
    access: holds('form_list', 'form_answer'),
  },
  FormStoreDetailsPage: {
    load: () => import('@/pages/forms/store/details/form-store-details.page'),
    needsRecord: true,
  },
  FormStoreListingPage: {
    // `ofStores` is itself a rule and is passed uncalled, whereas `holds` has to be called to make
    // one.
    load: () => import('@/pages/forms/store/listing/form-store-listing.page'),
    access: ofStores,
  },
  NewQuestionModal: { load: () => import('@/modals/forms/new-question/new-question.modal') },
} satisfies Area;
