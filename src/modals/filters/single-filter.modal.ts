import { Directive, inject } from '@angular/core';
import { sameId } from '@/interfaces/filter-id';
import { ChangeQuestionService } from '@/util/filters/change-question.service';
import type { FilterItem } from '@/util/filters/filter-item';
import { AbstractFilterModal } from './abstract-filter.modal';

/**
 * A filter dialog whose opener drops other filters when it gets another choice: the dialog asks before it hands that
 * over. Leaving it changes nothing.
 */
@Directive()
export abstract class SingleFilterModal<Item extends FilterItem> extends AbstractFilterModal<Item> {
  private readonly changeQuestion = inject(ChangeQuestionService);

  /** The key of the question whether to take another one. */
  protected abstract readonly question: string;

  protected override async apply(): Promise<void> {
    if (!this.isReplacing() || (await this.changeQuestion.ask(this.question))) super.apply();
  }

  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }

  private isReplacing(): boolean {
    const [before] = this.given();
    const [now] = this.filters();
    return !!before && !!now && !sameId(before.id, now.id);
  }
}
