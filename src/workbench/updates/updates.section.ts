/*
 * Offers three dialogs by name, all opened through one method so that they share the same options.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

/** What tells of a new version, and no page opens. */
@Component({
  selector: 'workbench-updates',
  imports: [Openers],
  template: '<workbench-openers [dialogs]="dialogs" />',
})
export class UpdatesSection {
  private readonly navigation = inject(NavigationService);

  protected readonly dialogs = {
    'Forced update': () => this.open('ForceUpdateAppModal'),
    'Version check': () => this.open('UpdateAppModal'),
    'Intro video': () => this.open('IntroVideoModal'),
  };

  private open(name: 'ForceUpdateAppModal' | 'UpdateAppModal' | 'IntroVideoModal'): Promise<unknown> {
    // Without a backdrop dismissal, a tap beside the dialog does not close it, so it has to be
    // closed from within.
    return this.navigation.openDialog(name, {}, { backdropDismiss: false });
  }
}
