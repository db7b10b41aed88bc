import { computed, linkedSignal, signal, type WritableSignal } from '@angular/core';
import type { CommentSummary } from '@/interfaces/evaluation/evidence-comment';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { ManualResource } from '@/interfaces/manuals/manual-resource';
import type { EvidenceStatusCode } from '@/interfaces/manuals/status-codes';
import type { Tone } from '@/theme/tone';

export type TaskState = 'pending' | 'waiting' | 'reproved' | 'aproved';

const STATES: Readonly<Partial<Record<EvidenceStatusCode, TaskState>>> = {
  AA: 'waiting',
  NA: 'waiting',
  RP: 'reproved',
  AP: 'aproved',
  AN: 'aproved',
};

const TONES: Readonly<Record<TaskState, Tone>> = {
  pending: 'neutral',
  waiting: 'warning',
  reproved: 'danger',
  aproved: 'success',
};

/** A task with the answers that one store has given to it. The strip, the card and what acts on it share the object. */
export class StoreTask {
  private readonly task: WritableSignal<ManualResource>;
  private readonly answers = linkedSignal(() => this.task().evidences);
  /** The task's own thread; each answer has another. */
  readonly thread = linkedSignal((): Pick<ManualResource, 'lastComment' | 'unreadComments'> => this.task());

  /** Newest first. */
  readonly evidences = computed(() => this.answers());
  readonly newest = computed(() => this.answers().at(0));
  /** Of the task's own thread and those of all its answers together. */
  readonly unreadComments = computed(() =>
    this.answers().reduce((sum, answer) => sum + answer.unreadComments, this.thread().unreadComments),
  );
  /** None for an answer in a status that is unknown here. */
  readonly state = computed(() => {
    const newest = this.newest();
    return newest ? STATES[newest.status.code] : 'pending';
  });
  readonly tone = computed(() => TONES[this.state() ?? 'pending']);
  readonly takesAnswer = computed(() => this.state() !== 'waiting' && this.state() !== 'aproved');
  readonly isEvaluated = computed(() => this.state() === 'aproved' || this.state() === 'reproved');

  constructor(
    resource: ManualResource,
    /** Its space as the store has it. */
    readonly spaceId: number,
  ) {
    this.task = signal(resource);
  }

  /** As the server last sent it; its answers and counts live on in the signals. */
  get resource(): ManualResource {
    return this.task();
  }

  /** Takes what the server has by now: the task, its answers and their comments. */
  follow(resource: ManualResource): void {
    this.task.set(resource);
  }

  /** It may have been read before the server has confirmed it. */
  add(evidence: Evidence): void {
    this.answers.update((answers) => [evidence, ...answers.filter(({ id }) => id !== evidence.id)]);
  }

  /** Puts it in place of the answer with its id. */
  replace(evidence: Evidence): void {
    this.answers.update((answers) => answers.map((held) => (held.id === evidence.id ? evidence : held)));
  }

  /** Takes what the server says of the task's own thread after the user has been in it. */
  followOwnThread({ lastComment, qtdUnread }: CommentSummary): void {
    this.thread.set({ lastComment, unreadComments: qtdUnread });
  }

  /** The same for an answer's thread. */
  followThread(evidenceId: number, { lastComment, qtdUnread }: CommentSummary): void {
    const answer = this.answers().find(({ id }) => id === evidenceId);
    if (answer) this.replace({ ...answer, lastComment, unreadComments: qtdUnread });
  }

  remove({ id }: Evidence): void {
    this.answers.update((answers) => answers.filter((held) => held.id !== id));
  }
}
