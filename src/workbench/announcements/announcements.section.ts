/*
 * Offers three openers around the results of one sample announcement. Pressing one fetches the
 * announcement first. The filter dialog then opens with it at once, whereas the two reports go on
 * to load its results by group and push the report page with a single group.
 */
import { Component, inject } from '@angular/core';
import type { Grouping } from '@/interfaces/announcements/announcement-results';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { reportedGroup } from '@/util/announcements/reported-group';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

/** What belongs to the results of an announcement, but has no button on their page. */
@Component({
  selector: 'workbench-announcements',
  imports: [Openers],
  template: `<workbench-openers [dialogs]="dialogs" />`,
})
export class AnnouncementsSection {
  private readonly navigation = inject(NavigationService);
  private readonly service = inject(AnnouncementsAdmService);

  protected readonly dialogs = {
    'results filter': async () =>
      this.navigation.openDialog('AnnouncementsFiltersModal', { announcement: await this.sample() }),
    'report of a group': () => this.report('group'),
    'report of a supervisor': () => this.report('vm'),
  };

  private async report(grouping: Grouping): Promise<void> {
    const announcement = await this.sample();
    const { data } = await this.service.getAnnouncementsByGroup({ id: announcement.id, grouping });
    // The report is about the first entry of `data` alone, and `grouping` goes along to tell which
    // kind of group it is.
    const group = reportedGroup(Object.values(data)[0], grouping);
    await this.navigation.push('AnnouncementsListingAdmReportPage', { announcement, group, grouping });
  }

  private async sample() {
    const { data } = await this.service.getAnnouncements();
    // Prefers the first title that begins with these words, in exactly this case, and otherwise
    // takes the first announcement of the list.
    return data.find(({ title }) => title.startsWith('Como receber')) ?? data[0];
  }
}
