/*
 * Loads the stores behind one row of an announcement's results and offers them to the template
 * together with the row's own shares. The announcement, the row and the row's kind come in as
 * inputs; the kind decides which filter narrows the request to that row. The nested answer is
 * flattened into a single list of stores, held by a loader that is started once the inputs are
 * set.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CallButtonComponent } from '@/components/stores/call-button/call-button.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import type { Announcement, AnnouncementStoreStatus } from '@/interfaces/announcements/announcement';
import type { ReportedGroup, ResultsTab } from '@/interfaces/announcements/announcement-results';
import { CountedPipe } from '@/pipes/counted.pipe';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { GraduallyPipe } from '@/pipes/gradually.pipe';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import type { Tone } from '@/theme/tone';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/**
 * Typed as a full Record, so a state code added to AnnouncementStoreStatus does not compile until
 * it has a tone and a title here.
 */
const STATES: Readonly<Record<AnnouncementStoreStatus, { readonly tone: Tone; readonly title: string }>> = {
  NV: { tone: 'neutral', title: 'common.not_read_plural' },
  AB: { tone: 'warning', title: 'common.open_plural' },
  LD: { tone: 'success', title: 'common.read_plural' },
};

/**
 * Names the query field that takes the row's id. `store` and the empty string have no entry, and
 * then the request is narrowed by nothing but the announcement.
 */
const FILTER_FIELDS: Partial<Record<ResultsTab | '', 'groups' | 'responsibles' | 'commercials'>> = {
  group: 'groups',
  vm: 'responsibles',
  commercial: 'commercials',
};

/** How far each store of one group or person is with an announcement. */
@Component({
  selector: 'page-announcements-listing-adm-report',
  imports: [
    AvatarComponent,
    CallButtonComponent,
    CountedPipe,
    DateFormatPipe,
    GraduallyPipe,
    IonContent,
    IonIcon,
    TitleBarComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './announcements-listing-adm-report.page.html',
  styleUrl: './announcements-listing-adm-report.page.scss',
})
export class AnnouncementsListingAdmReportPage implements OnInit {
  readonly announcement = input.required<Announcement>();
  readonly group = input.required<ReportedGroup>();
  /** What kind of row `group` is. */
  readonly grouping = input.required<ResultsTab | ''>();

  private readonly notice = inject(NoticeService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly pageRef = inject(PageRef);

  protected readonly states = STATES;
  /**
   * `status` holds a list for each state, so it is flattened first. States without stores drop
   * out: quantities 1, 0 and 3 leave two shares.
   */
  protected readonly shares = computed(() =>
    this.group()
      .status.flat()
      .filter(({ quantity }) => quantity > 0),
  );
  protected readonly stores = new LatestLoad(() => this.getAnnouncementReport(), {
    onFailure: tellAndLeave(),
  });

  /**
   * Required inputs throw when read before they are bound. The loader therefore gets a function
   * that reads them later, and the first load waits for this hook.
   */
  ngOnInit(): void {
    void this.notice.whileLoading(() => this.stores.reload());
  }

  /**
   * Ionic calls this at each entry, also on coming back from a page above, whereas ngOnInit runs
   * once for the instance.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o relatório de administrador de comunicados');
  }

  /**
   * For announcement 7 and a `vm` row with id 4 the query is { id: 7, responsibles: [4] }. Without
   * a matching field the spread adds no key at all.
   */
  private async getAnnouncementReport() {
    const field = FILTER_FIELDS[this.grouping()];
    const query = { id: this.announcement().id, ...(field && { [field]: [this.group().id] }) };
    const entries = recordOf(await this.service.getAnnouncementsReport(query));
    // Both levels are objects keyed by something the list does not need, so only their values are
    // kept. An empty answer gives an empty list.
    return Object.values(entries).flatMap(({ stores }) => Object.values(stores));
  }
}
