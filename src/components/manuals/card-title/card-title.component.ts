/*
 * Lays out the head of a card in one row: the name as a button, the projected content, a clip if
 * there are attachments, and the options button. The name is normalized once in the template and
 * serves as the visible text, as the argument of `showManualName` and as part of the options
 * button's label, so these agree.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';

/** The top of a published manual's card: its name, what is placed in it, the clip of its attachments, its options. */
@Component({
  selector: 'pm-card-title',
  imports: [IonIcon, NormalizeNamePipe, TranslatePipe],
  template: `
    @let name = manual().manualName | normalizeName;
    <h2 class="grows">
      <button type="button" (click)="actions.showManualName(name)">{{ name }}</button>
    </h2>
    <ng-content />
    @if (manual().attachs.length) {
      <ion-icon
        class="clip"
        name="attach-outline"
        role="img"
        [attr.aria-label]="'common.attachments' | translate"
      />
    }
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="('common.options' | translate) + ': ' + name"
      (click)="onOptions.emit()"
    >
      <ion-icon name="ellipsis-vertical" aria-hidden="true" />
    </button>
  `,
  styleUrl: './card-title.component.scss',
  host: { class: 'pm-row title' },
})
export class CardTitleComponent {
  readonly manual = input.required<Manual>();
  /**
   * Carries no value, so the listener has to know which manual its card belongs to.
   */
  readonly onOptions = output();

  /**
   * Protected rather than private because the template calls it.
   */
  protected readonly actions = inject(ManualActionsService);
}
