import type { WritableSignal } from '@angular/core';

/** What the small dialogs share: "NotificationModal", "InformationModal" and "NotificationFileModal". */
export interface NotificationTexts {
  readonly messageTitle?: string;
  /** Markup; the opener escapes what it joins into it. */
  readonly message?: string;
  readonly textBtnConfirm?: string;
  readonly footerLink?: string;
}

export const TypeNotificationEnum = {
  WARNING: 'warning',
  SUCCESS: 'success',
  DELETE: 'delete',
  ALERT: 'alert',
  INFO: 'info',
  RETRY: 'retry',
  ALERTLEAVE: 'leave',
  ALERTSTARS: 'stars',
  IMAGE: 'image',
  STATUSCHANGE: 'status_change',
} as const;
export type TypeNotificationEnum = (typeof TypeNotificationEnum)[keyof typeof TypeNotificationEnum];

/** What the dialog shows of the data, which otherwise are the opener's own. */
export interface NotificationData {
  readonly [own: string]: unknown;
  /** Of `IMAGE`: the picture's address. */
  readonly image?: string;
  /** Of `ALERTSTARS`: what the stars rate, at each tap. */
  readonly evidence?: { readonly vote: WritableSignal<number> };
  /** Of `STATUSCHANGE`: a warning, and the label of the second button. */
  readonly alertText?: string;
  readonly textBTN?: string;
}

export interface ModalNotification extends NotificationTexts {
  readonly type: TypeNotificationEnum;
  /** Handed back when the user agrees. */
  readonly data?: NotificationData;
}

/** Only `confirm` is an agreement. */
export interface NotificationResult {
  readonly confirm?: true;
  readonly type?: TypeNotificationEnum;
  readonly data?: NotificationData;
  readonly close?: true;
  readonly linkClick?: true;
}
