/*
 * Two buttons for the account: one pushes the recovery page, the other opens the password dialog.
 * Both hand the work to the navigation service.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';

/** What belongs to the account and no page opens. */
@Component({
  selector: 'workbench-account',
  template: `
    <button type="button" class="pm-button" (click)="navigation.push('RecoveryPage')">Recovery</button>
    <button type="button" class="pm-button" (click)="changePassword()">Change password</button>
  `,
})
export class AccountSection {
  protected readonly navigation = inject(NavigationService);

  protected changePassword(): void {
    // `backdropDismiss: false` keeps a tap beside the dialog from closing it, and no answer is
    // waited for.
    void this.navigation.openDialog('ChangePassModal', {}, { backdropDismiss: false });
  }
}
