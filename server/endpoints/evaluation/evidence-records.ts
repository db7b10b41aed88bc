/*
 * Turns evidences, comments and evaluations into the records that the pages read. An evaluation
 * goes through commentRecord like any comment, so a thread can mix the two. evidenceRecord also
 * carries the unread count for its reader and the entry that lastCommentRecord picks out.
 */
import type { EvidenceComment } from '../../../src/interfaces/evaluation/evidence-comment.ts';
import type { Evidence as EvidenceRecord } from '../../../src/interfaces/manuals/evidence.ts';
import type { StoredUser } from '../../company/account/users.ts';
import { dateTime } from '../../company/dates.ts';
import { type Comment, threadOf, type Topic, unreadIn } from '../../company/evaluation/comments.ts';
import { type Evaluation, type Evidence, evidenceStatus } from '../../company/evaluation/evidence.ts';
import { EVIDENCE_STATUSES } from '../../company/manuals/statuses.ts';
import { escapeText } from '../../markup.ts';

export function evidenceRecord(evidence: Evidence, reader: StoredUser): EvidenceRecord {
  const { answer, evaluation } = evidence;
  // The evaluator's drawing takes the place of the store's photo. An answer with neither gets an
  // empty image and counts as landscape, as does a square picture.
  const picture = evaluation?.drawing ?? answer.photo;
  return {
    id: evidence.id,
    image: picture?.url ?? '',
    image_orientation: picture && picture.height > picture.width ? 'portrait' : 'landscape',
    status: EVIDENCE_STATUSES[evidenceStatus(evidence)],
    vote: evidence.vote,
    updatedAt: dateTime(evidence.sentAt),
    notApplyReasons: answer.photo ? [] : [[answer.reason, answer.notice].filter(Boolean).join(': ')],
    unreadComments: unreadIn(evidence, reader),
    lastComment: lastCommentRecord(evidence),
  };
}

export function commentRecord(entry: Comment | Evaluation): EvidenceComment {
  const { author, photo } = entry;
  // Only an evaluation has an `action`; a plain comment falls back to null and no reasons.
  const { action = null, reasons = [] } = 'action' in entry ? entry : {};
  // The thread lists no reasons, so the store learns them from the text.
  const sentences = reasons.map(({ description }) => `${escapeText(description)}.`);
  // Reasons come before the words: `Torta` and `Escura` with the text `Refazer` become `Torta.
  // Escura. Refazer`. An entry with neither has a null comment.
  return {
    userId: author.id,
    userName: author.userName,
    avatar: author.avatar?.url ?? null,
    dateComment: dateTime(entry.at),
    action,
    commentType: photo ? 'image' : 'text',
    comment: [...sentences, entry.text].filter(Boolean).join(' ') || null,
    media: { id: photo?.id ?? null, image: photo?.url ?? null },
    reasons: reasons.map(({ id, description }) => ({ id, description })),
  };
}

/** The pages read a reservation from it, so later comments do not take the place of an evaluation's reasons. */
export function lastCommentRecord(topic: Topic): EvidenceComment | null {
  const evaluation = 'answer' in topic ? topic.evaluation : null;
  // An evaluation without reasons gets no precedence, so the latest entry of the thread is taken,
  // or null when there is none.
  const last = evaluation?.reasons.length ? evaluation : threadOf(topic).at(-1);
  return last ? commentRecord(last) : null;
}
