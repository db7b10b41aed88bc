import { Injector } from '@angular/core';
import { BulkWork } from '@/util/filters/bulk-work';

/**
 * The handle of an open dialog or popover, injected by its component:
 * `readonly dialog = inject<DialogRef<Result>>(DialogRef)`. The field's name and type tell the opener the result.
 */
export class DialogRef<Result = void> {
  constructor(private readonly dismiss: (result?: Result) => Promise<boolean>) {}

  /** Closes this dialog and no other, however many lie above it. */
  close(result?: Result): Promise<boolean> {
    return this.dismiss(result);
  }
}

/** What the component of a dialog injects, its handle included. */
export function dialogInjector(parent: Injector, dismiss: (result?: unknown) => Promise<boolean>): Injector {
  return Injector.create({
    parent,
    providers: [BulkWork, { provide: DialogRef, useValue: new DialogRef<unknown>(dismiss) }],
  });
}
