import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { timeFormatter } from './time-formatter';

interface DeadlineNotification {
  /** The text "1" while the deadline is near; anything else once it has passed. */
  readonly type: string | number;
  readonly manualName: string;
  readonly dataEnd: string;
}

/** Warns a store that a manual's deadline is near or has passed. */
@Component({
  selector: 'modal-manual-ending',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './manual-ending.modal.html',
  styleUrl: './manual-ending.modal.scss',
})
export class ManualEndingModal {
  readonly notification = input.required<DeadlineNotification>();

  readonly dialog = inject<DialogRef<{ readonly confirm?: true }>>(DialogRef);

  protected readonly isNear = computed(() => this.notification().type === '1');
  protected readonly manual = computed(() => escapeMarkup(this.notification().manualName));
  protected readonly timeFormatter = timeFormatter;
}
