/*
 * Lists the options for a phone and closes with either the option taken or a mark that the dialog
 * was only closed.
 */
import { Component, inject, input } from '@angular/core';
import { CalendarIcon } from '@/icons/icons/calendar.icon';
import { sameId } from '@/interfaces/filter-id';
import type { Option, OptionsData } from '@/interfaces/option';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/**
 * `select` sets `confirm` and `option` together, and `closeModal` sets `close` alone, so the
 * opener can tell the two apart.
 */
interface CustomSelectOptionsResult {
  readonly confirm?: true;
  readonly option?: Option;
  readonly close?: true;
}

/** The options of a `custom-select` on a phone. */
@Component({
  selector: 'modal-custom-select-options',
  imports: [CalendarIcon, DialogFrame],
  templateUrl: './custom-select-options.modal.html',
  styleUrl: './custom-select-options.modal.scss',
})
export class CustomSelectOptionsModal {
  readonly data = input<OptionsData>();
  readonly selected = input<Option | null>();
  readonly dialog = inject<DialogRef<CustomSelectOptionsResult>>(DialogRef);

  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly sameId = sameId;

  protected select(option: Option): void {
    void this.dialog.close({ confirm: true, option });
  }

  protected closeModal(): void {
    void this.dialog.close({ close: true });
  }
}
