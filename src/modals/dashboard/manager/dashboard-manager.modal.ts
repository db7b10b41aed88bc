/*
 * Gathers its separate inputs into one contact for the contact sheet, and closes when the sheet
 * asks for it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ContactSheetComponent } from '@/components/stores/contact-sheet/contact-sheet.component';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Whom to ask about a store's report. Its parameters are a `ManagerContact`. */
@Component({
  selector: 'modal-dashboard-manager',
  imports: [ContactSheetComponent],
  template: '<pm-contact-sheet [contact]="contact()" (onClose)="cancel()" />',
})
export class DashboardManagerModal {
  readonly name = input.required<string>();
  readonly image = input.required<string>();
  readonly role = input.required<string>();
  readonly email = input<string | null>();
  readonly phone = input<string | null>();
  readonly localization = input<string | null>();
  readonly dialog = inject<DialogRef<Record<string, never>>>(DialogRef);

  /**
   * The inputs stay separate because dialog parameters are set one by one by name. The sheet knows
   * `localization` as `place`; email, phone and place may be missing or null.
   */
  protected readonly contact = computed(() => ({
    name: this.name(),
    image: this.image(),
    role: this.role(),
    email: this.email(),
    phone: this.phone(),
    place: this.localization(),
  }));

  /**
   * Closes with an empty object and not without a result, as the type of the dialog reference
   * allows no fields.
   */
  protected cancel(): void {
    void this.dialog.close({});
  }
}
