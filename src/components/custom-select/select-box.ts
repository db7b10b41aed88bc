import {
  Directive,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  type Signal,
  signal,
} from '@angular/core';

/** A row of the list that drops down. */
export interface SelectBoxRow<Value> {
  readonly value: Value;
  readonly title: string;
  readonly description?: string | null;
  readonly disabled?: boolean;
  readonly isChosen: boolean;
}

/** A box that shows one chosen value and, on the web, drops down the list to choose from. */
@Directive({
  host: {
    '[class.disabled]': 'disabled()',
    '(document:click)': 'clickout($event.target)',
    '(focusout)': 'clickout($event.relatedTarget)',
    '(keydown.escape)': 'escape($event)',
  },
})
export abstract class SelectBox<Value> {
  readonly disabled = input(false);
  readonly isWeb = input(false);
  readonly optionSelected = input<Value | null>();
  /** Sets a chosen value apart from the placeholder. */
  readonly markPlaceholder = input(false);
  readonly selectChange = output<Value>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly valueSelected = linkedSignal(() => this.optionSelected());
  protected readonly openSelect = signal(false);
  protected abstract readonly placeholder: Signal<string>;
  /** What the box shows of the chosen value. */
  protected abstract readonly nameSelect: Signal<string | undefined>;
  protected abstract readonly rows: Signal<readonly SelectBoxRow<Value>[]>;

  protected showDropdown(): void {
    this.openSelect.update((isOpen) => !isOpen);
  }

  protected select(value: Value): void {
    this.valueSelected.set(value);
    this.selectChange.emit(value);
    this.close();
  }

  /** Closes the list when a click or the focus goes elsewhere. */
  protected clickout(target: EventTarget | null): void {
    if (target instanceof Node && !this.host.contains(target)) this.openSelect.set(false);
  }

  /** Closes the list, but not the dialog around it. */
  protected escape(event: Event): void {
    if (!this.openSelect()) return;
    event.stopPropagation();
    this.close();
  }

  private close(): void {
    this.openSelect.set(false);
    this.host.querySelector('button')?.focus();
  }
}
