/*
 * Offers whole `Option` objects through the shared select box, as a list on the web and as a
 * dialog elsewhere. Both ways end in the inherited `select`, so the parent hears of a choice
 * through `selectChange` either way.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ArrowComboIcon } from '@/icons/icons/arrow-combo.icon';
import { sameId } from '@/interfaces/filter-id';
import type { Option, OptionsData } from '@/interfaces/option';
import { NavigationService } from '@/util/navigation/navigation.service';
import { SelectBox } from './select-box';

/** Chooses one option, on a phone in a dialog. */
@Component({
  selector: 'custom-select',
  imports: [ArrowComboIcon],
  templateUrl: './select-box.html',
  styleUrl: './select-box.scss',
})
export class CustomSelectComponent extends SelectBox<Option> {
  readonly data = input<OptionsData>();

  private readonly navigation = inject(NavigationService);

  protected readonly placeholder = computed(() => this.data()?.placeholder ?? '');
  protected readonly nameSelect = computed(() => this.valueSelected()?.name);
  /**
   * Options are compared by `idOption`, so a selected object need not be the same instance as the
   * one in the list.
   */
  protected readonly rows = computed(() =>
    (this.data()?.options ?? []).map((option) => ({
      ...option,
      value: option,
      isChosen: sameId(option.idOption, this.valueSelected()?.idOption),
    })),
  );

  protected override showDropdown(): void {
    // The toggle comes first, so that `openSelect` already tells the new state: only a call that
    // opens the box starts the dialog.
    super.showDropdown();
    if (this.openSelect() && !this.isWeb()) void this.chooseInDialog();
  }

  private async chooseInDialog(): Promise<void> {
    const answer = await this.navigation.openDialog(
      'CustomSelectOptionsModal',
      { data: this.data(), selected: this.valueSelected() },
      { backdropDismiss: false },
    );
    // The dialog has gone whatever the answer. Left true, the next press would toggle the box shut
    // instead of opening the dialog. An answer without an option keeps the earlier choice and
    // emits nothing.
    this.openSelect.set(false);
    if (answer?.option) this.select(answer.option);
  }
}
