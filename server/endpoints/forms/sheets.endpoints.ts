/*
 * Serves the answer sheets of a form: reading, filling in and finishing them, their photos, a PDF
 * report and the history. Except for the blank sheet and the deletion of a photo, `answeringOf`
 * first settles form and store and refuses a caller who may not see them. The work then goes to
 * the sheet of the running round, or, when reading or reporting, to a past one named by
 * `historyId` in the query. A photo is deleted by its id alone, so it is looked for in the open
 * sheets within the caller's reach.
 */
import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import type {
  AnswersReport,
  FormAnswerSheet,
  FormHistoryEntry,
  StoredEvidence,
} from '../../../src/interfaces/forms/form-answer-sheet.ts';
import { is } from '../../body.ts';
import { readable } from '../../company/dates.ts';
import {
  type Answering,
  checkRoomForPhoto,
  finishSheet,
  openSheet,
  saveAnswers,
  writableSheet,
} from '../../company/forms/answering.ts';
import { type Question, questionsIn } from '../../company/forms/content.ts';
import { writeSheetReport } from '../../company/forms/documents/sheet-report.ts';
import { checkWindow, currentSheet, type Form } from '../../company/forms/form.ts';
import { formsOf } from '../../company/forms/forms.ts';
import type { Sheet } from '../../company/forms/sheet.ts';
import { findById, orRefuse, Refusal } from '../../refusal.ts';
import type { Caller, Router } from '../../router.ts';
import { findForm } from './finders.ts';
import { evidenceRecord, sectionRecords } from './form-records.ts';

const needs = ['form_answer', 'form_list'] as const;

const ANSWER = is.record({
  form_question_id: is.number,
  option_group_id: is.optional(is.number),
  form_question_option_id: is.optional(is.number),
  answer_text: is.optional(is.text),
  observation: is.optional(is.text),
});

const PHOTO = { imgData: is.record({ resource: is.text }) };

/** A store speaks of its own sheet; head office names the store in the path. */
const WHOSE = ['', '/:storeId'] as const;

/**
 * What the helpers need of a call. `storeId` is optional because each handler below serves a path
 * with it and one without.
 */
interface SheetCall extends Caller {
  readonly params: { readonly id: string; readonly storeId?: string };
  readonly query: URLSearchParams;
}

/** The answer sheets, their photos and their history. */
export default function sheetEndpoints(router: Router): void {
  // Every route in this loop is registered twice, for example as `/formStores/:id` and as
  // `/formStores/:id/:storeId`.
  for (const whose of WHOSE) {
    // The tasks of the dashboards read the form's id and name beside `data`.
    router.on(`GET /formStores/:id${whose}`, { needs }, (call) => {
      const data = sheetRecord(call);
      return { id: data.id, name: data.name, data };
    });

    router.on(
      `PUT /formStores/:id${whose}/answers`,
      { needs, body: { answers: is.list(ANSWER) } },
      (call) => {
        saveAnswers(answeringOf(call), call.body.answers);
        return { data: true };
      },
    );

    router.on(`PUT /formStores/:id${whose}/finish`, { needs }, (call) => {
      finishSheet(answeringOf(call));
      return { data: true };
    });

    router.on(
      `GET /formStores/report/:id${whose}/answers`,
      { needs },
      async (call): Promise<AnswersReport> => {
        const answering = answeringOf(call);
        const { form, store } = answering;
        // A sheet named by `historyId` comes first, then the one of the running round; without
        // either there is nothing to report.
        const sheet = orRefuse(
          pastSheet(call, answering) ?? currentSheet(form, store),
          'Ainda não há respostas',
        );
        const { uploads } = call.world;
        const { url } = uploads.store(await writeSheetReport(form, store, sheet, uploads), '.pdf');
        return { path: url, fileName: `respostas-${form.id}-loja-${store.code}.pdf` };
      },
    );

    router.on(`GET /formStores/:id/answer/:questionId${whose}/evidences`, { needs }, (call) => {
      // Goes through `answeringOf` for its checks too, so a store cannot read photos from another
      // one's sheet.
      const { form, store } = answeringOf(call);
      const question = findQuestion(form, call.params.questionId);
      return { data: currentSheet(form, store)?.photosOf(question).map(evidenceRecord) ?? [] };
    });

    router.on(
      `PUT /formStores/:id/answer/:questionId${whose}/evidences`,
      { needs, body: PHOTO },
      (call): StoredEvidence => {
        const answering = answeringOf(call);
        const question = findQuestion(answering.form, call.params.questionId);
        // The order counts: the sheet must be writable and have room before the picture is kept,
        // so a refused photo leaves no upload behind.
        const sheet = writableSheet(answering);
        checkRoomForPhoto(sheet, question);
        const { url } = call.world.uploads.keepPicture(call.body.imgData.resource);
        const id = call.world.nextId();
        // Photos of all questions share one list in the sheet, and `questionId` tells them apart.
        sheet.work.photos.push({ id, questionId: question.id, url });
        return { id, resource: url, media: { image: url } };
      },
    );
  }

  router.on('GET /formStores/delete/:photoId/evidences', { needs }, (call) => {
    const isMeant = ({ id }: { readonly id: number }) => id === Number(call.params.photoId);
    // A photo in a finished sheet, or in one the caller cannot reach, is reported as not found,
    // since `openSheetsOf` leaves those sheets out.
    const { form, sheet } = orRefuse(
      openSheetsOf(call).find((one) => one.sheet.work.photos.some(isMeant)),
      'Foto não encontrada',
    );
    // An open sheet is not enough: the form's window is checked as well, before the photo is taken
    // out.
    checkWindow(form);
    // The same test has just found the photo in this list, so the index cannot be -1.
    sheet.work.photos.splice(sheet.work.photos.findIndex(isMeant), 1);
    return { data: true };
  });

  // A store's own history is asked for with an empty last part.
  router.on('GET /formStores/:id/history/:storeId', { needs }, (call): { data: FormHistoryEntry[] } => {
    const { form, store } = answeringOf(call);
    if (form.status === FormsEnum.DRAFT) throw new Refusal(406, 'Um rascunho ainda não tem respostas');
    // The sheets are filed by store id; a store without an entry has an empty history.
    const data = (form.sheets.get(store.id) ?? []).map(({ id, startedAt, answeredAt }) => ({
      id,
      store: store.name,
      createdFormat: readable(startedAt),
      answeredAt,
    }));
    return { data };
  });
}

function answeringOf(call: SheetCall): Answering {
  const form = findForm(call, call.params.id);
  // `||` instead of `??`, because the history route may deliver an empty `storeId`, which must
  // also fall back to the caller's store. Head office has no store to fall back to and gets a 400.
  const storeId = orRefuse(call.params.storeId || call.store?.id, 'Informe a loja', 400);
  const store = findById(form.stores, storeId, 'Esta loja não responde este checklist');
  // Applies only to callers who are a store: the store must be their own and the form must be
  // shown to stores. Head office passes for any store of the form.
  if (call.store && (call.store !== store || !form.isShownToStores)) {
    throw new Refusal(403, 'Este checklist não é da sua loja');
  }
  return { form, store, user: call.user, world: call.network.world };
}

function pastSheet({ query }: SheetCall, { form, store }: Answering): Sheet | undefined {
  // A missing or empty `historyId` means the running round. An unknown one is refused and does not
  // fall back to it.
  const historyId = query.get('historyId');
  return historyId
    ? findById(form.sheets.get(store.id) ?? [], historyId, 'Resposta não encontrada')
    : undefined;
}

function sheetRecord(call: SheetCall): FormAnswerSheet {
  // Has to come before `answeringOf`, which would refuse head office for not naming a store.
  if (!call.store && !call.params.storeId) return blankSheet(findForm(call, call.params.id));
  const answering = answeringOf(call);
  const { form, store } = answering;
  const past = pastSheet(call, answering);
  // A store begins its sheet by opening it; head office, which may only be looking, by writing into it.
  if (!past && !call.store && !currentSheet(form, store)) return { ...blankSheet(form), store: store.name };
  // `openSheet` is reached only when no past sheet was asked for, so looking into the history does
  // not open a new one.
  const { startedAt, answeredAt, user, work } = past ?? openSheet(answering);
  return {
    id: form.id,
    name: form.name,
    store: store.name,
    startedAnswerAt: startedAt,
    answeredAt,
    user: user.userName,
    // The request for a question's photos knows only the running round, so a past sheet brings its own.
    sections: sectionRecords(form, past),
    answers: [...work.answers.values()],
  };
}

/** One that nobody has begun. Head office also asks for it without a store, to learn whether a form can be opened. */
function blankSheet(form: Form): FormAnswerSheet {
  // The window is checked even though nothing is written, so this request fails for a form outside
  // it.
  checkWindow(form);
  const { id, name } = form;
  return { id, name, store: '', answeredAt: null, user: '', sections: sectionRecords(form), answers: [] };
}

/** Those that the caller could still change. */
function openSheetsOf({ network, store }: Caller): { form: Form; sheet: Sheet }[] {
  // A store gets at most its own sheet from each form shown to it; head office gets those of all
  // stores of all forms. Finished sheets have an `answeredAt` and are left out.
  return formsOf(network)
    .filter(({ isShownToStores }) => isShownToStores || !store)
    .flatMap((form) =>
      (store ? [store] : form.stores).flatMap((one) => {
        const sheet = currentSheet(form, one);
        return sheet && !sheet.answeredAt ? [{ form, sheet }] : [];
      }),
    );
}

function findQuestion({ sections }: Form, id: string): Question {
  // Searches this form only, so a question id of another form is refused.
  return findById(questionsIn(sections), id, 'Pergunta não encontrada');
}
