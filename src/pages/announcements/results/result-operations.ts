/*
 * Carries out what the results page can do besides listing: export, edit and delete options, the
 * filter dialog, moves to other pages and phone calls. The state of the lists lives in the
 * injected AnnouncementResults. It is read at the moment of each action, and it is told when a
 * filter or a grouping changes. The class itself holds only the progress of the export. Its fields
 * call inject(), so it has to be created in an injection context.
 */
import { inject } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import type { GroupingResult, ResultsTab } from '@/interfaces/announcements/announcement-results';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { AnnouncementActionsService } from '@/util/announcements/announcement-actions.service';
import { reportedGroup } from '@/util/announcements/reported-group';
import { Action } from '@/util/failure/action';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { PhoneCallService } from '@/util/stores/phone-call.service';
import { AnnouncementResults } from './announcement-results';

/** What can be done from the results page beside looking at its lists. The screen offers only the export. */
export class ResultOperations {
  private readonly actions = inject(AnnouncementActionsService);
  private readonly calls = inject(PhoneCallService);
  private readonly files = inject(StoredFileService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly results = inject(AnnouncementResults);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly sheet = inject(OptionSheetService);
  private readonly isApp = inject(PlatformService).isApp;

  private readonly announcement = this.results.summary.announcement;

  readonly exporting = new Action({
    // A 401 passes without a notice here, while a failure with another status shows the general
    // error.
    onFailure: (error) => statusOf(error) !== 401 && this.notice.showError(),
  });

  async exportAnnouncement(): Promise<void> {
    await this.exporting.run(async () => {
      const { url, fileName } = await this.service.getReportxlsAnnouncement(this.announcement().id);
      // Awaited inside the action, so that a file that cannot be opened or saved counts as a
      // failed export too, and not only a failed request.
      await (this.isApp ? this.files.open(url, fileName) : this.files.saveInBrowser(url, fileName));
    });
  }

  async presentOptions(): Promise<void> {
    // Read once, so that both options and the title of the sheet concern the same announcement,
    // even if the summary changes meanwhile.
    const announcement = this.announcement();
    const options = [
      this.actions.editOption(announcement),
      this.actions.deleteOption(announcement, () => this.navigation.push('AnnouncementsListingAdmPage')),
    ];
    await this.sheet.choose(options, { title: { plain: announcement.title } });
  }

  async goToAnnouncementsFiltersModal(): Promise<void> {
    const filter = await this.navigation.openDialog('AnnouncementsFiltersModal', {
      announcement: this.announcement(),
    });
    // A dialog that ends without a filter leaves the present one in force.
    if (filter) this.results.applyFilter(filter);
  }

  async goToAnnouncementsListingAdmReportPage(row: GroupingResult): Promise<void> {
    // Read once, so that the row's group and the grouping sent with it come from the same choice
    // of tab.
    const grouping = this.results.grouping();
    await this.navigation.push('AnnouncementsListingAdmReportPage', {
      announcement: this.announcement(),
      group: reportedGroup(row, grouping),
      grouping: grouping ?? '',
    });
  }

  async goToAnnouncementListingStoreDetailPage(): Promise<void> {
    await this.navigation.push('AnnouncementListingStoreDetailPage', {
      announcement: this.announcement(),
      isAdm: true,
    });
  }

  changeGroupTypeByEvent({ value }: { readonly value: ResultsTab }): void {
    this.results.changeGroupType(value);
  }

  clearSelectedGroup(): void {
    this.results.onCloseGroupCard();
    this.results.changeGroupType('store');
  }

  /** Of the summary the page keeps the percentages, and no quantity to add up. */
  totalStatusQuantity(): number {
    return 0;
  }

  confirmCall(phones: readonly string[]): Promise<void> {
    return this.calls.confirmCall(phones);
  }
}
