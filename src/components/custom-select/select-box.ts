import { Directive, input, linkedSignal, output, type Signal } from '@angular/core';
import { DropDown } from './drop-down';

/** A row of the list that drops down. */
export interface SelectBoxRow<Value> {
  readonly value: Value;
  readonly title: string;
  readonly description?: string | null;
  readonly disabled?: boolean;
  readonly isChosen: boolean;
}

/** A box that shows one chosen value and, on the web, drops down the list to choose from. */
@Directive()
export abstract class SelectBox<Value> extends DropDown {
  readonly optionSelected = input<Value | null>();
  readonly selectChange = output<Value>();

  protected readonly valueSelected = linkedSignal(() => this.optionSelected());
  protected abstract readonly placeholder: Signal<string>;
  /** What the box shows of the chosen value. */
  protected abstract readonly nameSelect: Signal<string | undefined>;
  protected abstract readonly rows: Signal<readonly SelectBoxRow<Value>[]>;

  protected select(value: Value): void {
    this.valueSelected.set(value);
    this.selectChange.emit(value);
    this.close();
  }
}
