import { Component, computed, input, linkedSignal } from '@angular/core';

const NOBODY = 'assets/imgs/photo-default.svg';
const GROUP = 'assets/svg/group-empty.svg';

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
  /** The silhouette is of several people. */
  readonly isGroup = input<boolean>();

  private readonly silhouette = computed(() => (this.isGroup() ? GROUP : NOBODY));
  protected readonly shown = linkedSignal(() => this.src() || this.silhouette());

  protected fallBack(): void {
    this.shown.set(this.silhouette());
  }
}
