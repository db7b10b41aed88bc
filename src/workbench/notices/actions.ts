/*
 * Turns a record of named callbacks into a titled row of buttons: the keys become the labels, and
 * a click looks its callback up by key and runs it.
 */
import { Component, computed, input } from '@angular/core';

/** Buttons for what a developer can try, each by its name. */
@Component({
  selector: 'workbench-actions',
  template: `
    <h2>{{ title() }}</h2>
    <div>
      @for (name of names(); track name) {
        <button type="button" class="pm-button quiet" (click)="actions()[name]()">{{ name }}</button>
      }
    </div>
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: var(--pm-space-2);
    }
  `,
})
export class Actions {
  readonly title = input.required<string>();
  readonly actions = input.required<Readonly<Record<string, () => void>>>();

  /**
   * Recomputed when the record changes; object keys are unique, as the template's track expression
   * needs.
   */
  protected readonly names = computed(() => Object.keys(this.actions()));
}
