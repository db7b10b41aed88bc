/*
 * Feeds the shared select box from a list of options whose values are bare ids. The parent's
 * `optionSelected` flows into `valueSelected`; from it `options` marks the matching entry, and
 * `rows` and `nameSelect` follow. A choice goes through the inherited `select`, which updates
 * `valueSelected`, emits the id and closes the list.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ArrowComboIcon } from '@/icons/icons/arrow-combo.icon';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import { SelectBox, type SelectBoxRow } from '../custom-select/select-box';

export interface FilterOption {
  readonly id: FilterId;
  readonly title: string;
  readonly disabled?: boolean;
}

/** Chooses the value of a filter bar, or none. Only the web has filter bars. */
@Component({
  selector: 'custom-select-filter',
  imports: [ArrowComboIcon],
  templateUrl: '../custom-select/select-box.html',
  styleUrls: ['../custom-select/select-box.scss', './custom-select-filter.component.scss'],
})
export class CustomSelectFilterComponent extends SelectBox<FilterId | null> {
  readonly data = input<{ readonly placeholder: string; readonly options: readonly FilterOption[] }>();

  private readonly translate = inject(TranslateService);

  private readonly options = computed(() =>
    (this.data()?.options ?? []).map((option) => ({
      ...option,
      value: option.id,
      isChosen: sameId(option.id, this.valueSelected() ?? undefined),
    })),
  );
  protected readonly placeholder = computed(() => this.data()?.placeholder ?? '');
  protected readonly nameSelect = computed(() => this.options().find(({ isChosen }) => isChosen)?.title);
  /**
   * Null, undefined and an empty string all mean that nothing is chosen, and then there is nothing
   * to undo. An id of 0 would count as a choice. Choosing the added row emits null, after which
   * that row disappears again.
   */
  protected readonly rows = computed((): readonly SelectBoxRow<FilterId | null>[] => {
    if ((this.valueSelected() ?? '') === '') return this.options();
    const none = { value: null, title: this.translate.instant('common.none'), isChosen: false };
    return [none, ...this.options()];
  });
}
