/*
 * Gives a row its grip for dragging and a keyboard way to move it by one place. The arrow keys
 * work out the row's position from the DOM and report the move through the enclosing list's own
 * `reorder` output, after which the button takes the focus again.
 */
import { afterNextRender, Component, inject, Injector, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { TranslatePipe } from '@ngx-translate/core';
import { ReorderListComponent } from './reorder-list.component';

/** Moves its row of a `pm-reorder-list`: dragged, or by the arrow keys. A disabled list hides it. */
@Component({
  selector: 'pm-reorder-handle',
  imports: [IonIcon, IonReorder, TranslatePipe],
  template: `
    <ion-reorder>
      <button
        #button
        type="button"
        class="pm-icon-button"
        [title]="'common.reorder_handle' | translate: { name: name() }"
        (keydown.arrowup)="step(button, -1); $event.preventDefault()"
        (keydown.arrowdown)="step(button, 1); $event.preventDefault()"
      >
        <ion-icon name="reorder-three-outline" aria-hidden="true" />
      </button>
    </ion-reorder>
  `,
  styles: 'button { color: var(--pm-text-muted); cursor: inherit }',
})
export class ReorderHandleComponent {
  /** Of the row. */
  readonly name = input.required<string>();

  private readonly list = inject(ReorderListComponent);
  private readonly injector = inject(Injector);

  protected step(button: HTMLElement, by: number): void {
    // Positions count every child element of the group, so anything in it besides the rows would
    // shift them.
    const rows = [...button.closest('ion-reorder-group')!.children];
    const from = rows.findIndex((row) => row.contains(button));
    // Stops at both ends: in the first row an upward step looks up index -1, in the last of three
    // a downward step looks up index 3, and neither exists.
    if (!rows[from + by]) return;
    this.list.reorder.emit({ from, to: from + by });
    // An element that is moved loses the focus.
    afterNextRender(() => button.focus(), { injector: this.injector });
  }
}
