import { Component, input, output } from '@angular/core';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';

export interface Move {
  readonly from: number;
  readonly to: number;
}

export function moved<T>(list: readonly T[], { from, to }: Move): T[] {
  const rest = list.filter((_, index) => index !== from);
  return [...rest.slice(0, to), list[from], ...rest.slice(to)];
}

/**
 * Rows that are dragged by their `pm-reorder-handle`. It only tells the move: its user makes it, with `moved`.
 * The kit measures rows without margins and gaps, so the room between them must be their padding.
 */
@Component({
  selector: 'pm-reorder-list',
  imports: [IonReorderGroup],
  template: `
    <ion-reorder-group [disabled]="disabled()" (ionReorderEnd)="drop($event.detail)">
      <ng-content />
    </ion-reorder-group>
  `,
  styles: ':host, ion-reorder-group { display: block }',
})
export class ReorderListComponent {
  readonly disabled = input(false);
  readonly reorder = output<Move>();

  protected drop({ from, to, complete }: Move & { complete(reorder: boolean): unknown }): void {
    // The kit would move the row's element behind Angular's back.
    complete(false);
    if (from !== to) this.reorder.emit({ from, to });
  }
}
