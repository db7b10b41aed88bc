/*
 * Each of the three ways out closes the dialog with its own flags and the current state of the
 * checkbox. Only confirming also returns the opener's `data`.
 */
import { Component, inject, input, signal } from '@angular/core';
import { DangerIcon } from '@/icons/icons/danger.icon';
import { DownloadIcon } from '@/icons/icons/download.icon';
import { ImportPaperIcon } from '@/icons/icons/import-paper.icon';
import { RefreshIcon } from '@/icons/icons/refresh.icon';
import type { NotificationTexts } from '@/interfaces/modal-notification';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { DialogCard } from '../dialog-card/dialog-card';

interface FileNotification extends NotificationTexts {
  readonly icon?: 'file' | 'danger';
  /** Offers a checkbox, whose state every way of closing answers. */
  readonly checkboxTitle?: string;
  readonly buttonIcon?: 'download' | 'retry';
  /**
   * Not read here, only handed back on confirming, so the opener can recognise what was confirmed.
   */
  readonly data?: unknown;
}

/**
 * `confirm` and `close` never come together. The flags are true or absent, not false.
 */
interface FileNotificationResult {
  readonly checked: boolean;
  readonly confirm?: true;
  readonly data?: unknown;
  readonly close?: true;
  readonly linkClick?: true;
}

/** Tells about the import of a spreadsheet and offers its model. */
@Component({
  selector: 'modal-notification-file',
  imports: [DangerIcon, DialogCard, DownloadIcon, ImportPaperIcon, RefreshIcon],
  templateUrl: './notification-file.modal.html',
})
export class NotificationFileModal {
  readonly notification = input.required<FileNotification>();
  readonly dialog = inject<DialogRef<FileNotificationResult>>(DialogRef);

  protected readonly checked = signal(false);

  protected confirmAndClose(): void {
    void this.dialog.close({ confirm: true, checked: this.checked(), data: this.notification().data });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true, checked: this.checked() });
  }

  /**
   * Sets `close` as well as `linkClick`, so an opener that treats the two differently must test
   * `linkClick` first.
   */
  protected onClickLink(): void {
    void this.dialog.close({ close: true, checked: this.checked(), linkClick: true });
  }
}
