/*
 * Runs the clicked entry of a record of dialog functions and shows its result as JSON.
 */
import { Component, computed, input, signal } from '@angular/core';

/** Buttons that open a dialog each, and what the last one closed with. */
@Component({
  selector: 'workbench-openers',
  template: `
    @for (name of names(); track name) {
      <button type="button" class="pm-button quiet" (click)="open(name)">{{ name }}</button>
    }
    <output>{{ answer() }}</output>
  `,
  styles: ':host { display: flex; flex-wrap: wrap; gap: var(--pm-space-2) }',
})
export class Openers {
  readonly dialogs = input.required<Readonly<Record<string, () => Promise<unknown>>>>();

  protected readonly answer = signal('');
  protected readonly names = computed(() => Object.keys(this.dialogs()));

  protected async open(name: string): Promise<void> {
    // Emptied before the wait, so that an earlier answer doesn't stand beside a dialog that is
    // still open. An undefined result has no JSON text and shows as 'nothing'.
    this.answer.set('');
    this.answer.set(JSON.stringify(await this.dialogs()[name]()) ?? 'nothing');
  }
}
