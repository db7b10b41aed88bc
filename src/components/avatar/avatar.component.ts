import { Component, input, linkedSignal } from '@angular/core';

const NOBODY = 'assets/imgs/photo-default.svg';

/** A person's round photo, `--avatar-size` wide; a silhouette where there is none or it does not load. */
@Component({
  selector: 'pm-avatar',
  template: '<img loading="lazy" [src]="shown()" [alt]="label()" (error)="fallBack()" />',
  styleUrl: './avatar.component.scss',
})
export class AvatarComponent {
  readonly src = input<string | null>();
  /** Only where the name does not stand beside it. */
  readonly label = input('');

  protected readonly shown = linkedSignal(() => this.src() || NOBODY);

  protected fallBack(): void {
    this.shown.set(NOBODY);
  }
}
