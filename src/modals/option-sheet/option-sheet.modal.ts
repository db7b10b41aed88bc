/*
 * Runs the callback of the one entry that is chosen, and lets the arrow keys move the focus
 * between the buttons.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PlatformService } from '@/util/platform/platform.service';

interface SheetEntry {
  readonly text: string;
  readonly icon?: string;
  readonly destructive?: boolean;
  readonly choose: () => void;
}

/** A few things to do, of which one is chosen. Opened through `OptionSheetService`. */
@Component({
  selector: 'modal-option-sheet',
  imports: [DialogFrame, IonIcon, NgTemplateOutlet, TranslatePipe],
  templateUrl: './option-sheet.modal.html',
  styleUrl: './option-sheet.modal.scss',
  host: {
    '[class.menu]': 'isWeb',
    '(document:keydown.arrowdown)': 'move($event, 1)',
    '(document:keydown.arrowup)': 'move($event, -1)',
  },
})
export class OptionSheetModal {
  readonly entries = input.required<readonly SheetEntry[]>();
  readonly title = input('');
  readonly cancel = input.required<string>();
  readonly dialog = inject<DialogRef>(DialogRef);

  protected readonly isWeb = inject(PlatformService).isWeb;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private isChosen = false;

  protected choose(entry: SheetEntry): void {
    // A second click while the dialog is still closing must not run another entry.
    if (this.isChosen) return;
    this.isChosen = true;
    // Closing is started first but not awaited, so the entry's action begins without waiting for
    // the sheet to go.
    void this.dialog.close();
    entry.choose();
  }

  /** The arrow keys go round the entries. */
  protected move(event: Event, step: 1 | -1): void {
    const buttons = [...this.host.querySelectorAll('button')];
    const index = buttons.findIndex((button) => button === document.activeElement);
    // With no button focused the index is -1. Down gives -1 + 1 = 0, the first; up starts from 0
    // instead and gives -1, which `at` reads as the last. Of four buttons, down from the last is 4
    // % 4 = 0.
    const start = index < 0 && step < 0 ? 0 : index;
    buttons.at((start + step) % buttons.length)?.focus();
    event.preventDefault();
  }
}
