/*
 * Covers the work on one store's part: reading its lines, answering what arrived, analysing,
 * resending, cancelling and commenting. Handlers find the part or line through the finders, which
 * apply the caller's view, and then leave the change to the line or part itself. Pictures are
 * swapped for their URLs before they reach a line. What goes back is built by the functions of the
 * part records, after the change has been made.
 */
import dayjs from 'dayjs';
import type { ChecklistStoreItemList } from '../../../src/interfaces/shipments/checklist-store-item.ts';
import { is } from '../../body.ts';
import { now } from '../../company/dates.ts';
import type { Line } from '../../company/shipments/line.ts';
import { tellComment } from '../../company/shipments/news.ts';
import { countLines } from '../../company/shipments/tallies.ts';
import { matches, pageOf } from '../../paging.ts';
import { findById, Refusal } from '../../refusal.ts';
import type { Router } from '../../router.ts';
import { findLine, findPart, PAGE_SIZE } from './finders.ts';
import { commentRecord, lineRecord, partRecord, stepRecord } from './part-records.ts';

const READING = { needs: ['checklist_list', 'checklist_view'] } as const;

/**
 * A receipt is answered with one of these two codes only; the other codes of a line cannot be set
 * through this body.
 */
const RECEIPT = {
  status: is.oneOf('RC', 'PB'),
  received: is.number,
  defective: is.number,
  justification: is.optional(is.text),
  photos: is.optional(is.list(is.record({ resource: is.text }))),
};

/**
 * `item_id` is matched against the ids of the part's lines, not against the items of the library.
 */
const RESEND = {
  quantities: is.list(is.record({ item_id: is.number, quantity: is.number })),
  delivery_date: is.dateTime,
};

const COMMENT = { text: is.optional(is.text), resource: is.optional(is.text) };

/** The filters that ask for more than a line's own code. */
const DERIVED = new Map<string, (line: Line) => boolean>([
  ['PD', ({ isOpen }) => isOpen],
  ['AS', (line) => line.isOpen && line.deadline() < now()],
  ['DF', (line) => line.has('defective')],
  ['AU', (line) => line.has('absent')],
  ['NR', (line) => line.has('notReceived')],
]);

/** One store's part of a shipment, line by line. */
export default function lineEndpoints(router: Router): void {
  router.on('GET /checklists/stores/:id', READING, (call) => ({
    data: partRecord(findPart(call, call.params.id), call.user),
  }));

  router.on('GET /checklists/stores/:id/items', READING, (call): ChecklistStoreItemList => {
    const { query } = call;
    const { lines } = findPart(call, call.params.id);
    // A line must pass all three filters.
    const found = lines.filter(
      (line) =>
        hasStatus(line, query.get('status')) &&
        matches(query.get('name'), line.item.name) &&
        matches(query.get('code'), line.item.code),
    );
    const { data, meta } = pageOf(found, query.get('page'), PAGE_SIZE);
    // The receipt adds the two kinds of problem up, so each line counts for one.
    const { received, defective, hasProblem } = countLines(lines);
    // The totals come from all lines of the part, so neither the filters nor the page alter them.
    // With 5 lines that have a problem, 2 of them defective, `absent` is 3; a line with both kinds
    // counts as defective only.
    return {
      data: data.map(lineRecord),
      meta,
      total: { received, defective, absent: hasProblem - defective },
    };
  });

  router.on('GET /checklists/stores/:id/items/:itemId/status', READING, (call) => {
    const line = findLine(call);
    return { data: line.history.map((step) => stepRecord(line, step)) };
  });

  router.on(
    'PUT /checklists/stores/:id/items/:itemId/status',
    { needs: 'checklist_answer', body: RECEIPT },
    (call) => {
      const line = findLine(call);
      // `status` becomes `code`, the name that a line uses, and `photos` is taken out of `rest` so
      // that the raw pictures are not passed on. `rest` holds the two quantities and the
      // justification.
      const { status: code, photos, ...rest } = call.body;
      line.answer({
        code,
        ...rest,
        photos: photos?.map(({ resource }) => call.world.uploads.keepPicture(resource).url),
      });
      return { data: lineRecord(line) };
    },
  );

  router.on('PUT /checklists/stores/:id/analyze', { needs: 'checklist_answer_store' }, (call) => {
    // Runs over every line of the part, whatever its state; what the call means for each is up to
    // `analyse`.
    for (const line of findPart(call, call.params.id).lines) line.analyse();
    return { data: true };
  });

  router.on(
    'PUT /checklists/stores/:id/resend',
    { needs: 'checklist_answer_store', body: RESEND },
    (call) => {
      const part = findPart(call, call.params.id);
      // All ids are looked up before `resend` is called, so one unknown id leaves the whole part
      // as it was.
      const units = call.body.quantities.map(
        ({ item_id, quantity }) => [findById(part.lines, item_id, 'Item não encontrado'), quantity] as const,
      );
      // The map is keyed by line, so when an id comes twice the last quantity counts. The first
      // ten characters of a date and time written as YYYY-MM-DDTHH:mm are its day, and the time is
      // dropped.
      part.resend(new Map(units), call.body.delivery_date.slice(0, 10));
      return { data: true };
    },
  );

  router.on(
    'PUT /checklists/stores/:id/items/:itemId/cancel',
    { needs: ['checklist_answer_store', 'checklist_answer'], body: { justification: is.text } },
    (call) => {
      const line = findLine(call);
      // Only a store is held to this; a caller without one may cancel a line that is not late.
      if (call.store && !isGivenUp(line)) throw new Refusal(406, 'A loja só pode cancelar um item atrasado');
      line.cancel(call.body.justification);
      return { data: lineRecord(line) };
    },
  );

  router.on('GET /checklists/stores/:id/items/:itemId/comments', READING, (call) => {
    const line = findLine(call);
    // Reading the comments also marks them as read by this user, so this GET changes what
    // `unreadBy` returns afterwards.
    line.readComments(call.user);
    return { data: line.comments.map(commentRecord) };
  });

  router.on('PUT /checklists/stores/:id/items/:itemId/comments', { ...READING, body: COMMENT }, (call) => {
    const { network, user, world, body } = call;
    const line = findLine(call);
    const image = body.resource && world.uploads.keepPicture(body.resource).url;
    // The comment is added before the news of it is sent, so a comment that `line.comment` rejects
    // is not announced.
    const comment = line.comment(user, { text: body.text, image });
    tellComment(network, line, user);
    return { data: commentRecord(comment) };
  });

  router.on('GET /checklists/stores/:id/items/:itemId/unreadComments', READING, (call) => ({
    data: findLine(call).unreadBy(call.user),
  }));
}

function hasStatus(line: Line, status: string | null): boolean {
  // `??` matters here: a filter from `DERIVED` that returns false is a final no, and only a status
  // missing from that map is compared with the line's own code. No status lets every line through.
  return !status || (DERIVED.get(status)?.(line) ?? line.code === status);
}

/** A whole day late, and no delivery waits for the store's check. */
function isGivenUp(line: Line): boolean {
  return !line.part.canBeAnswered && dayjs().diff(line.deadline(), 'day') >= 1;
}
