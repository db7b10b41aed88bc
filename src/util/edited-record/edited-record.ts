import { computed, signal, type WritableSignal } from '@angular/core';

type Field<Value = unknown> = WritableSignal<Value>;

/**
 * What a page changes of a record that colleagues may change, too. Right before a save the record is read, and its
 * fields `follow` what the server has, unless they were changed here. The page then shows the outcome, and `send`s it.
 */
export class EditedRecord {
  /** What the server has, as far as the page knows. */
  private readonly sent = signal<ReadonlyMap<Field, unknown>>(new Map());

  /** Something was changed here that the server does not have. */
  readonly isUnsent = computed(() => [...this.sent().keys()].some((field) => this.isChanged(field)));

  constructor(...fields: readonly Field[]) {
    this.add(...fields);
  }

  /** Fields as the server has them, or as a new record begins with them. */
  add(...fields: readonly Field[]): void {
    this.sent.update((sent) => new Map([...sent, ...valuesOf(fields)]));
  }

  /**
   * Takes each field with what the server has; true when the page now shows something new. Fields that make sense only
   * together come in one call: where one was changed here, all stay. A list of ids follows member by member.
   */
  follow<Values extends readonly unknown[]>(
    ...stored: { readonly [Place in keyof Values]: readonly [Field<Values[Place]>, Values[Place]] }
  ): boolean {
    const before = this.sent();
    const isChanged = stored.some(([field]) => this.isChanged(field));
    this.sent.set(new Map([...before, ...stored]));
    const news = stored
      .map(([field, value]) => ({
        field,
        value: isChanged ? withChanges(value, before.get(field), field()) : value,
      }))
      .filter(({ field, value }) => !isSame(field(), value));
    for (const { field, value } of news) field.set(value);
    return news.length > 0;
  }

  isChanged(field: Field): boolean {
    return !isSame(field(), this.sent().get(field));
  }

  /** Hands over the fields as they are now. What changes while `put` is under way stays unsent, and all if it fails. */
  async send<Answer>(put: () => Promise<Answer>): Promise<Answer> {
    const outcome = valuesOf([...this.sent().keys()]);
    const answer = await put();
    this.sent.set(new Map(outcome));
    return answer;
  }
}

function valuesOf(fields: readonly Field[]): (readonly [Field, unknown])[] {
  return fields.map((field) => [field, field()]);
}

/** What was changed here, put onto what the server has: of a list of ids, those that were added and taken out. */
function withChanges(stored: unknown, before: unknown, here: unknown): unknown {
  if (!Array.isArray(stored) || !Array.isArray(before) || !Array.isArray(here)) return here;
  const added = here.filter((id) => !before.includes(id) && !stored.includes(id));
  return [...stored.filter((id) => here.includes(id) || !before.includes(id)), ...added];
}

function isSame(one: unknown, other: unknown): boolean {
  return one === other || JSON.stringify(one) === JSON.stringify(other);
}
