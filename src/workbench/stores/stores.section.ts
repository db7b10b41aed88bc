/*
 * Opens the dialogs in which stores are chosen and shows how many groups and stores the choice
 * holds. Both buttons end in the one `profile` signal, which is also where the next dialog gets
 * its starting choice from.
 */
import { Component, inject, signal } from '@angular/core';
import { ProfileItem } from '@/util/filters/profile-item';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The stores of a report, as a page has them chosen. */
@Component({
  selector: 'workbench-stores',
  template: `
    <button type="button" class="pm-button" (click)="chooseProfile()">Profile</button>
    <button type="button" class="pm-button" (click)="chooseGroups()">
      Groups, as on the page of photo reports
    </button>
    @if (profile(); as profile) {
      <output>
        {{ profile.title }}: {{ profile.selectedGroups().length }} groups,
        {{ profile.selectedStores().length }} stores
      </output>
    }
  `,
})
export class StoresSection {
  private readonly navigation = inject(NavigationService);
  private readonly isWeb = inject(PlatformService).isWeb;

  protected readonly profile = signal<ProfileItem | null>(null);

  protected async chooseProfile(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'ProfileFilterDesktopModal' : 'PhotosReportProfileFilterModal',
      { selected: this.profile() },
    );
    // Closing without an answer keeps the former choice, while an answer with an empty or absent
    // list clears it to null and hides the output.
    if (answer) this.profile.set(answer.selected?.[0] ?? null);
  }

  protected async chooseGroups(): Promise<void> {
    const profile = new ProfileItem({ id: 5, title: 'Grupo de lojas', icon: 'icon-group2', group: true });
    // Like a stored request, it knows nothing but the ids.
    const last = this.profile();
    // Only a choice made under the same id is carried over; after any other profile the dialog
    // starts without one.
    if (last?.id === profile.id)
      profile.restore({ groups: last.selectedGroups(), stores: last.selectedStores() });
    await this.navigation.openDialog('PhotosReportProfileStoreFilterDesktopModal', {
      selected: profile,
      group: true,
      saveAndCloseButtons: true,
    });
    // The dialog's result is not read: the object handed to it becomes the profile, however it was
    // closed. Being a new object each time, it always counts as a change for the signal.
    this.profile.set(profile);
  }
}
