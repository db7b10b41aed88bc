/*
 * Prepares the groups of one space for its template: the full list on the web, the first two
 * elsewhere, and the number left over. These are computed signals derived from the space input, so
 * they follow a change of its groups by themselves. Adding groups is handed to the shared
 * ManualWizard, with the recipients chosen at the moment of the call.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { SpaceGroup } from '@/interfaces/manuals/manual-space';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { PlatformService } from '@/util/platform/platform.service';
import { shortened } from '@/util/texts/shortened';
import { ManualWizard } from '../../manual-wizard';

const GROUPS_ON_PHONE = 2;

/** The groups to which a space applies, and what in it needs the author's attention. */
@Component({
  selector: 'wizard-space-groups',
  imports: [IonIcon, TranslatePipe],
  templateUrl: './space-groups.html',
  styleUrl: './space-groups.scss',
  host: { class: 'pm-stack tight' },
})
export class SpaceGroups {
  readonly space = input.required<SpaceEntry>();

  protected readonly wizard = inject(ManualWizard);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Null or undefined groups count as none, so the slices and lengths below need no check.
   */
  private readonly groups = computed(() => this.space().groups() ?? []);
  protected readonly shown = computed(() =>
    this.isWeb ? this.groups() : this.groups().slice(0, GROUPS_ON_PHONE),
  );
  /**
   * With five groups this is 3 outside the web and 0 on it.
   */
  protected readonly further = computed(() => this.groups().length - this.shown().length);

  protected nameOf({ groupName }: SpaceGroup): string {
    return this.isWeb ? groupName : shortened(groupName, { above: 20, to: 16 });
  }

  protected addGroupsInSpace(): void {
    void this.wizard.spaces.addGroupsInSpace(this.space(), this.wizard.recipients.choice.chosenGroups());
  }
}
