import { Component, inject, input } from '@angular/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** What the ring says in its middle, and how much of it fills (0 to 1). */
export interface PendingRing {
  readonly before: string;
  readonly count?: number;
  readonly after?: string;
  readonly filled: number;
}

/** Asks whether to leave unfinished work. Answers true to leave, false to go on with it. */
@Component({
  selector: 'pm-leave-dialog',
  imports: [DialogFrame],
  templateUrl: './leave-dialog.html',
  styleUrl: './leave-dialog.scss',
})
export class LeaveDialog {
  readonly title = input.required<string>();
  /** Absent when all is done and only has to be handed in. */
  readonly ring = input<PendingRing>();
  readonly text = input.required<string>();
  readonly stay = input.required<string>();
  readonly leave = input.required<string>();

  readonly dialog = inject<DialogRef<boolean>>(DialogRef);
}
