import { booleanAttribute, Directive, ElementRef, inject, input, signal } from '@angular/core';

/** A box that drops down a list, which closes when a click or the focus goes elsewhere. Only the web shows the list. */
@Directive({
  host: {
    '[class.disabled]': 'disabled()',
    '(document:click)': 'clickout($event.target)',
    '(focusout)': 'clickout($event.relatedTarget)',
    '(keydown.escape)': 'escape($event)',
  },
})
export abstract class DropDown {
  readonly disabled = input(false);
  readonly isWeb = input(false);
  /** Sets what is chosen apart from the placeholder. */
  readonly markPlaceholder = input(false, { transform: booleanAttribute });

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly openSelect = signal(false);

  protected showDropdown(): void {
    this.openSelect.update((isOpen) => !isOpen);
  }

  protected clickout(target: EventTarget | null): void {
    if (target instanceof Node && !this.host.contains(target)) this.openSelect.set(false);
  }

  /** Closes the list, but not the dialog around it. */
  protected escape(event: Event): void {
    if (!this.openSelect()) return;
    event.stopPropagation();
    this.close();
  }

  protected close(): void {
    this.openSelect.set(false);
    this.host.querySelector('button')?.focus();
  }
}
