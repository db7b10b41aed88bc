import { NgComponentOutlet } from '@angular/common';
import { Component, input, output, type Type } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';

/** An order in which a list can stand. The texts are translated already. */
export interface SortChoice<Value extends string = string> {
  readonly value: Value;
  readonly icon: Type<unknown>;
  readonly title: string;
  readonly subtitle: string;
}

/** The content of a dialog that chooses the order of a list. One press chooses. */
@Component({
  selector: 'pm-sort-sheet',
  imports: [DialogFrame, NgComponentOutlet, TranslatePipe],
  templateUrl: './sort-sheet.component.html',
  styleUrl: './sort-sheet.component.scss',
})
export class SortSheetComponent<Value extends string> {
  readonly choices = input.required<readonly SortChoice<Value>[]>();
  /** The order in force. */
  readonly sortBy = input<string | null>();
  readonly chosen = output<Value>();
  readonly cancelled = output();
}
