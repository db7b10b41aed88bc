/*
 * Derives the icons and colours from the type of the notification through a fixed table, and
 * answers with what the user did. Confirming returns the type and data as they came. A vote takes
 * another way: it is written into the signal that the opener passed within `data`, not into the
 * result.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, input, signal, type Type } from '@angular/core';
import { StarChoiceComponent } from '@/components/star-choice/star-choice.component';
import { BigSuccessIcon } from '@/icons/icons/big-success.icon';
import { BigTooltipIcon } from '@/icons/icons/big-tooltip.icon';
import { CheckIcon } from '@/icons/icons/check.icon';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import { DangerIcon } from '@/icons/icons/danger.icon';
import { DeleteIcon } from '@/icons/icons/delete.icon';
import { RefreshIcon } from '@/icons/icons/refresh.icon';
import { IconReverseTimeIcon } from '@/icons/icons/time-reverse.icon';
import type {
  ModalNotification,
  NotificationData,
  NotificationResult,
  TypeNotificationEnum,
} from '@/interfaces/modal-notification';
import type { Tone } from '@/theme/tone';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DialogCard } from '../dialog-card/dialog-card';

/**
 * Every part is optional, and a missing one means that the kind has none or keeps the usual one.
 */
interface Look {
  readonly icon?: Type<unknown>;
  /** The colour of the icon. */
  readonly sign?: Tone;
  readonly buttonIcon?: Type<unknown>;
  /** Of the main button, where it is not the usual one. */
  readonly tone?: Tone;
}

/**
 * The `Record` type makes the compiler ask for an entry whenever a kind is added. `stars` and
 * `image` have no icon of their own, and `alert` has none for its button.
 */
const LOOKS: Readonly<Record<TypeNotificationEnum, Look>> = {
  warning: { icon: DangerIcon, sign: 'warning', buttonIcon: CheckIcon, tone: 'dark' },
  success: { icon: BigSuccessIcon, sign: 'success', buttonIcon: CheckIcon, tone: 'success' },
  delete: { icon: DeleteIcon, sign: 'danger', buttonIcon: DeleteIcon, tone: 'danger' },
  alert: { icon: DangerIcon, sign: 'danger', tone: 'danger' },
  info: { icon: BigTooltipIcon, sign: 'primary', buttonIcon: CloseBtnIcon },
  retry: { icon: DangerIcon, sign: 'warning', buttonIcon: RefreshIcon },
  leave: { icon: DangerIcon, sign: 'warning', buttonIcon: CheckIcon },
  stars: { buttonIcon: CheckIcon },
  image: { buttonIcon: CheckIcon },
  status_change: { icon: DangerIcon, sign: 'warning', buttonIcon: CheckIcon },
};

/** A small message or question of one of ten kinds. */
@Component({
  selector: 'modal-notification',
  imports: [StarChoiceComponent, CloseBtnIcon, DialogCard, IconReverseTimeIcon, NgComponentOutlet],
  templateUrl: './notification.modal.html',
  styleUrl: './notification.modal.scss',
})
export class NotificationModal {
  readonly notification = input.required<ModalNotification>();
  readonly dialog = inject<DialogRef<NotificationResult>>(DialogRef);

  /**
   * A type that is not in the table at run time gets an empty look instead of an error.
   */
  protected readonly look = computed<Look>(() => LOOKS[this.notification().type] ?? {});
  protected readonly data = computed<NotificationData>(() => this.notification().data ?? {});
  /** The stars start empty, whatever the vote was. */
  protected readonly stars = signal(0);

  /**
   * `data` is the opener's own object, or undefined if none was given; the `{}` of the `data`
   * signal is not returned.
   */
  protected confirmAndClose(): void {
    const { type, data } = this.notification();
    void this.dialog.close({ confirm: true, type, data });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true });
  }

  /**
   * Counts as a close too: `linkClick` is all that sets it apart from `closeModal`.
   */
  protected onClickLink(): void {
    void this.dialog.close({ close: true, linkClick: true });
  }

  /**
   * Choosing 4 sets both the stars shown here and the vote of the evidence to 4, at once and
   * before any confirmation. Without evidence only the stars change.
   */
  protected votePunctuation(punctuation: number): void {
    this.stars.set(punctuation);
    this.data().evidence?.vote.set(punctuation);
  }
}
