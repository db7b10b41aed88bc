import { Component, effect, ElementRef, inject, input, model } from '@angular/core';
import { BackButton } from '@/util/navigation/back-button';
import { FabComponent } from '../fab/fab.component';

/** A floating button that offers several actions: the buttons it holds rise above it, over the dimmed page. */
@Component({
  selector: 'pm-fab-menu',
  imports: [FabComponent],
  template: `
    @if (open()) {
      <div class="backdrop" aria-hidden="true" (click)="open.set(false)"></div>
    }
    <button
      pm-fab
      iconOnly
      [icon]="open() ? 'close' : 'add'"
      [attr.aria-expanded]="open()"
      (click)="open.set(!open())"
    >
      {{ label() }}
    </button>
    @if (open()) {
      <div class="actions"><ng-content /></div>
    }
  `,
  styleUrl: './fab-menu.component.scss',
  host: { slot: 'fixed', '(keydown.escape)': 'open.set(false)' },
})
export class FabMenuComponent {
  readonly label = input.required<string>();
  /** An action leaves the menu open: the page closes it when the action is under way. */
  readonly open = model(false);

  constructor() {
    const backButton = inject(BackButton);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    effect((onCleanup) => {
      if (this.open()) onCleanup(backButton.register(() => this.open.set(false), host));
    });
  }
}
