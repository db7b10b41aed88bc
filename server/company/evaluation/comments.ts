import { Refusal } from '../../refusal.ts';
import type { StoredUser } from '../account/users.ts';
import type { Execution } from '../manuals/execution.ts';
import type { ManualSpace, Task } from '../manuals/outline.ts';
import type { Evaluation, Evidence } from './evidence.ts';

export interface Comment {
  readonly author: StoredUser;
  /** Milliseconds. */
  readonly at: number;
  /** Markup. */
  readonly text: string | null;
  readonly photo?: { readonly id: number; readonly url: string };
  /** Null for a sample that everybody has read long ago. */
  readBy: Set<StoredUser> | null;
}

/** What a thread is about: a task in one store, or one answer to it. */
export type Topic = { readonly execution: Execution; readonly task: Task } | Evidence;

/** Oldest first. */
export function threadOf(topic: Topic): readonly (Comment | Evaluation)[] {
  if (!('answer' in topic)) return topic.execution.work.comments.get(topic.task) ?? [];
  const { comments, evaluation } = topic;
  const saysSomething = evaluation && (evaluation.text || evaluation.reasons.length);
  return saysSomething ? [...comments, evaluation].sort((a, b) => a.at - b.at) : comments;
}

/** Adds it without a word to anybody. */
export function append(topic: Topic, comment: Comment): void {
  if ('answer' in topic) topic.comments = [...topic.comments, comment];
  else topic.execution.work.comments.set(topic.task, [...threadOf(topic), comment]);
}

/** Tells the other side: the store, or its supervisor and whoever at head office has written in the thread. */
export function post(topic: Topic, content: Pick<Comment, 'author' | 'text' | 'photo'>): Comment {
  if (!content.text && !content.photo) throw new Refusal(406, 'Escreva algo ou escolha uma foto');
  const comment: Comment = { ...content, at: Date.now(), readBy: new Set() };
  append(topic, comment);

  const { execution, task } = topic;
  const { store, manual, work } = execution;
  const involved = [store.responsible, store.supervisor, ...threadOf(topic).map(({ author }) => author)];
  const others = involved.filter((user) => isOtherSide(user, comment));
  const storeSpace_id = work.idOf(manual.outline.spaceOf(task)!);
  if ('answer' in topic) {
    execution.notify(others, 'NewEvidenceCommentNotification', { storeSpace_id, evidence_id: topic.id });
  } else {
    execution.notify(others, 'NewResourceCommentNotification', { storeSpace_id, resource_id: task.id });
  }
  return comment;
}

export function markRead(topic: Topic, reader: StoredUser): void {
  for (const { readBy } of threadOf(topic)) readBy?.add(reader);
}

/** What the other side has written and the reader has not seen. */
export function unreadIn(topic: Topic, reader: StoredUser): number {
  return threadOf(topic).filter(
    (comment) => comment.readBy?.has(reader) === false && isOtherSide(reader, comment),
  ).length;
}

/** In all threads of an execution, or of some of its spaces. */
export function unreadInSpaces(
  execution: Execution,
  reader: StoredUser,
  spaces?: readonly ManualSpace[],
): number {
  if (!execution.isTouched) return 0;
  const { work } = execution;
  return (spaces ?? work.spaces)
    .flatMap(({ tasks }) => tasks)
    .flatMap((task): Topic[] => [{ execution, task }, ...work.answersTo(task, reader)])
    .reduce((sum, topic) => sum + unreadIn(topic, reader), 0);
}

function isOtherSide(user: StoredUser, { author }: Comment): boolean {
  return (user.roleParent === 'EXECUTOR') !== (author.roleParent === 'EXECUTOR');
}
