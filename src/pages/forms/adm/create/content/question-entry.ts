import { computed, signal, type WritableSignal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import type { FormQuestion, OptionDraft } from '@/interfaces/forms/form-content';

const OPTION_ORDERS = [1, 2, 3];
const TEXT_KINDS: readonly string[] = [FormsEnum.SMALL_TEXT, FormsEnum.BIG_TEXT];

/** The colour of an option goes by its text; the server keeps it as a `class`. */
const MARKS = new Map([
  ['Sim', { class: 'color sim', tone: 'success' }],
  ['Não', { class: 'color nao', tone: 'danger' }],
]);
const OTHER_MARK = { class: 'color na', tone: 'neutral' };

/** One answer of a multiple-choice question, as it is being written. */
export class OptionEntry {
  /** None until the server has stored it. */
  id?: number;
  readonly description: WritableSignal<string>;
  readonly weight: WritableSignal<number | null>;
  readonly order: number;
  private readonly hasObservation: boolean;

  readonly mark = computed(() => MARKS.get(this.description()) ?? OTHER_MARK);

  constructor({ id, description, weight, order, hasObservation }: OptionDraft) {
    this.id = id;
    this.description = signal(description);
    this.weight = signal(weight);
    this.order = order;
    this.hasObservation = hasObservation;
  }

  draft(): OptionDraft {
    return {
      ...(this.id !== undefined && { id: this.id }),
      description: this.description(),
      weight: this.weight(),
      hasObservation: this.hasObservation,
      order: this.order,
      class: this.mark().class,
    };
  }
}

/** A question as it is being written. What is typed reaches the server only with its save, which locks it. */
export class QuestionEntry {
  readonly id: number;
  readonly type: FormQuestion['type'];
  readonly isText: boolean;
  readonly isChoice: boolean;
  readonly question = signal('');
  readonly description = signal<string | null>(null);
  readonly weight = signal<number | null>(null);
  readonly required = signal(false);
  readonly sendEvidences = signal(false);
  readonly options = signal<readonly OptionEntry[]>([]);
  readonly saved = signal(false);
  /** What it held when it was read or created. */
  private opened?: string;
  /** It is collapsed. */
  readonly hidden = signal(false);

  readonly takesOption = computed(
    () => this.isChoice && !this.saved() && this.options().length < OPTION_ORDERS.length,
  );

  private constructor(record: FormQuestion) {
    this.id = record.id;
    this.type = record.type;
    this.isText = TEXT_KINDS.includes(record.type.code);
    this.isChoice = record.type.code === FormsEnum.MULTIPLE_SELECTION;
    this.fill(record);
  }

  static stored(record: FormQuestion): QuestionEntry {
    const entry = new QuestionEntry(record);
    entry.saved.set(entry.isSaved(record));
    entry.opened = entry.content();
    return entry;
  }

  static created(record: FormQuestion): QuestionEntry {
    const entry = new QuestionEntry(record);
    entry.begin();
    return entry;
  }

  /** Gives one that was just created what most authors want of it. */
  begin(): void {
    if (this.isText) this.weight.set(0);
    if (this.isChoice) for (const text of ['Não', 'Sim']) this.addOption(text);
    this.opened = this.content();
  }

  /** A colleague may have saved it. What has been changed here stays. */
  follow(record: FormQuestion): void {
    if (this.saved() || this.content() !== this.opened || !this.isSaved(record)) return;
    this.fill(record);
    this.saved.set(true);
  }

  /** It takes the first free place: a question that was left unsaved comes back without its first two options. */
  addOption(description = 'N/A'): void {
    const order = OPTION_ORDERS.find((place) => this.options().every((option) => option.order !== place));
    if (!order) return;
    const option = new OptionEntry({ description, weight: 0, hasObservation: false, order });
    this.options.update((options) => [...options, option]);
  }

  /** What the author is asked for before it can be saved. */
  lack(): string | null {
    if (!this.question().trim()) return 'Favor informar a pergunta';
    const problem = this.isText && weightProblem(this.weight(), 'Favor informar o peso da pergunta');
    if (problem) return problem;
    // It would be locked without them, and no store could answer it.
    if (this.isChoice && this.options().length < 2) return 'Favor informar ao menos duas opções';
    for (const { description, weight } of this.options()) {
      if (!description().trim()) return 'Favor informar a descrição da opção';
      const problem = weightProblem(weight(), 'Favor informar o peso da opção');
      if (problem) return problem;
    }
    return null;
  }

  draft(): Pick<FormQuestion, 'question' | 'description' | 'weight' | 'required' | 'send_evidences'> {
    return {
      question: this.question(),
      description: this.description(),
      weight: this.weight(),
      required: this.required(),
      send_evidences: this.sendEvidences(),
    };
  }

  private fill(record: FormQuestion): void {
    this.question.set(record.question);
    this.description.set(record.description ?? null);
    this.weight.set(record.weight);
    this.required.set(!!record.required);
    this.sendEvidences.set(!!record.send_evidences);
    this.options.set(record.options.map((option) => new OptionEntry(option)));
  }

  /** The server does not say which questions were saved: they are those that have their weight or their options. */
  private isSaved({ weight, options }: FormQuestion): boolean {
    return this.isText ? weight !== null : this.isChoice && options.length >= 2;
  }

  private content(): string {
    return JSON.stringify([this.draft(), this.options().map((option) => option.draft())]);
  }
}

/** Why a question cannot be saved with it. */
export function weightProblem(weight: number | null, missing: string): string | null {
  if (weight === null) return missing;
  return weight < 0 || weight > 10 ? 'O peso vai de 0 a 10' : null;
}
