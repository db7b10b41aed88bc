import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The two dialogs that ask for a new version of the app. */
@Component({
  selector: 'workbench-updates',
  template: `
    <button type="button" class="pm-button" (click)="open('ForceUpdateAppModal')">Forced update</button>
    <button type="button" class="pm-button" (click)="open('UpdateAppModal')">Version check</button>
  `,
})
export class UpdatesSection {
  private readonly navigation = inject(NavigationService);

  protected open(name: 'ForceUpdateAppModal' | 'UpdateAppModal'): void {
    void this.navigation.openDialog(name, {}, { backdropDismiss: false });
  }
}
