import { inject, Injectable } from '@angular/core';
import type { FormAnswer, FormAnswerSheet } from '@/interfaces/forms/form-answer-sheet';
import { SessionService } from '@/providers/session/session.service';
import { Turns } from '@/util/wait/turns';
import { startOf } from './answer-sheet';

/** What a user can change of an answer. */
export type Entry = Pick<FormAnswer, 'form_question_option_id' | 'answer_text'>;

/** By the question's id. */
export type Entries = ReadonlyMap<number, Entry>;

/** What a user has entered into one store's sheet and the server has not confirmed yet. */
export class SheetDraft {
  private readonly entries = new Map<number, Entry>();
  private readonly saves = new Turns();
  /** The day on which the sheet was begun: one of another day belongs to another round. */
  private startedOn?: string;

  get hasEntries(): boolean {
    return this.entries.size > 0;
  }

  note(questionId: number, entry: Entry): void {
    this.entries.set(questionId, entry);
  }

  /** The sheet belongs to the round in which the entries were made. */
  isOfRound(sheet: FormAnswerSheet): boolean {
    return !this.startedOn || this.startedOn === dayOf(sheet);
  }

  /** Loads the sheet, and tells what has to be put back onto it. */
  async reopen(load: () => Promise<FormAnswerSheet>): Promise<[sheet: FormAnswerSheet, unsaved: Entries]> {
    // A save may be confirmed while an older sheet is still on its way.
    const before = [...this.entries];
    const sheet = await load();
    const isOver = sheet.answeredAt !== null || !this.isOfRound(sheet);
    this.startedOn = dayOf(sheet);
    if (isOver) this.entries.clear();
    return [sheet, new Map(isOver ? [] : [...before, ...this.entries])];
  }

  /** `send` stores what it is given: all that is entered by now. */
  async save(send: (unsaved: Entries) => Promise<unknown>): Promise<void> {
    const sent = [...this.entries];
    await this.saves.take(() => send(this.entries));
    for (const [id, entry] of sent) if (this.entries.get(id) === entry) this.entries.delete(id);
  }
}

function dayOf(sheet: FormAnswerSheet): string | undefined {
  return startOf(sheet)?.slice(0, 10);
}

/** Keeps the drafts while the application runs: the save of a page that has been left may still fail. */
@Injectable({ providedIn: 'root' })
export class SheetDraftsService {
  private readonly session = inject(SessionService);
  private readonly drafts = new Map<string, SheetDraft>();

  of(formId: number, storeId: number | undefined): SheetDraft {
    const key = [this.session.user()?.id, formId, storeId].join();
    const draft = this.drafts.get(key) ?? new SheetDraft();
    this.drafts.set(key, draft);
    return draft;
  }
}
