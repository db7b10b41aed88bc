import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const FORMS = {
  AnswerStatusPage: { load: unbuilt },
  FormAdmDetailsPage: { load: unbuilt },
  FormAdmHistoryPage: { load: unbuilt },
  FormAdmListingPage: { load: unbuilt },
  FormCreatePage: { load: unbuilt },
  FormResultsPage: { load: unbuilt },
  FormStoreDetailsPage: { load: unbuilt },
  FormStoreListingPage: { load: unbuilt },
  NewQuestionModal: { load: unbuilt },
} satisfies Area;
