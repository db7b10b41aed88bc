/*
 * Presents the indicators in tabs, and lets the user filter and export them. The active tab, the
 * opened kind of reasons and the orientation are separate signals: `shows` turns the tab into what
 * is visible, which differs between desktop and phone, while `returnToView` resets the other two
 * whenever the user changes the tab, opens the filters or goes back. The filter object holds the
 * record that the export reads, and gets a new one only when the filter dialog returns an answer.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ButtonActionPageComponent } from '@/components/button-action-page/button-action-page.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import type { ReasonName } from '@/components/dashboard/indicators/reason-tab/reason-kind-card';
import { ReasonTabComponent } from '@/components/dashboard/indicators/reason-tab/reason-tab.component';
import { SpaceTabComponent } from '@/components/dashboard/indicators/space-tab/space-tab.component';
import { SummaryTabComponent } from '@/components/dashboard/indicators/summary-tab/summary-tab.component';
import { RankingTabComponent } from '@/components/dashboard/ranking-tab/ranking-tab.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { RolesEnum } from '@/Enums/roles.enum';
import { FilterIcon } from '@/icons/icons/filter.icon';
import { CustomTab } from '@/interfaces/custom-tab';
import { CountedPipe } from '@/pipes/counted.pipe';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { SessionService } from '@/providers/session/session.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { IndicatorsExport } from '@/util/dashboard/indicators-export';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ReportFilter } from './report-filter';

type View = 'summary' | 'reason' | 'space' | 'ranking';

/** The indicators of the manuals: how the stores do, why photos are sent back, which spaces are weak, who leads. */
@Component({
  selector: 'page-dash-report',
  imports: [
    ButtonActionPageComponent,
    CountedPipe,
    CustomTabComponent,
    FilterIcon,
    IonContent,
    RankingTabComponent,
    ReasonTabComponent,
    SearchBoxComponent,
    SpaceTabComponent,
    SummaryTabComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './dash-report.page.html',
  styleUrl: './dash-report.page.scss',
})
export class DashReportPage {
  /** For whom the page opens; without it, for the signed-in user. */
  readonly profileType = input<string | null>();

  private readonly destinations = inject(DestinationsService);
  private readonly indicators = inject(IndicatorsStoresService);
  private readonly navigation = inject(NavigationService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * Has to stand before `tabs`, whose initialiser reads it.
   */
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly session = inject(SessionService);

  private readonly exporting = new IndicatorsExport();
  protected readonly filter = new ReportFilter();
  /** The desktop shows all but the ranking on one screen. */
  protected readonly tabs = [
    new CustomTab<View>('summary', 'common.summary'),
    ...(this.isWeb
      ? []
      : [new CustomTab<View>('reason', 'common.reasons'), new CustomTab<View>('space', 'common.spaces')]),
    new CustomTab<View>('ranking', 'common.ranking'),
  ];
  protected readonly navigationActive = signal<View>('summary');
  /** The kind of reasons that a phone shows in full. */
  protected readonly reasonSelected = signal<ReasonName | undefined>(undefined);
  /**
   * Undefined means upright; the constructor turns it into 'portrait' for the frame.
   */
  protected readonly orientation = signal<'landscape' | undefined>(undefined);

  /**
   * Null and undefined both fall back to the role from the session, so a page opened without a
   * profile type still gets an answer.
   */
  protected readonly isStore = computed(
    () => (this.profileType() ?? this.session.roleParent()) === RolesEnum.LOJA,
  );
  protected readonly title = computed(() => {
    // An opened kind of reasons goes first, whatever the tab, because the title then serves as the
    // way back to the view.
    if (this.reasonSelected()) return 'common.return';
    return this.shows('ranking') ? 'common.ranking' : 'common.indicators_ranking';
  });

  constructor() {
    // The orientation is handed over as a signal and not as a value, since it changes while the
    // page is open.
    usePhoneFrame({ statusBar: 'blue', orientation: computed(() => this.orientation() ?? 'portrait') });
    // The device's back button takes the same path as the page's own, so it too closes an opened
    // kind of reasons before it leaves.
    onBackButton(() => this.goBack());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o ranking/indicadores');
  }

  protected shows(view: View): boolean {
    const active = this.navigationActive();
    // On the desktop only the question "ranking or not" counts. With 'summary' active, 'space'
    // gives false === false and is shown, while 'ranking' gives true === false and is hidden. With
    // 'ranking' active it is the other way round. A phone shows exactly the active view.
    return this.isWeb ? (view === 'ranking') === (active === 'ranking') : view === active;
  }

  protected navigationChanged(view: View): void {
    this.navigationActive.set(view);
    // Neither an opened kind of reasons nor the landscape format is carried over to the next tab.
    this.returnToView();
  }

  protected async openFilters(): Promise<void> {
    // Happens before the dialog opens, so the view is reset even where the user dismisses the
    // filters.
    this.returnToView();
    const answer = await this.navigation.openDialog(this.isWeb ? 'FilterDashWebModal' : 'FilterDashModal', {
      selected: this.filter.selection(),
      isStore: this.isStore(),
    });
    // A dismissed dialog gives no answer, and the present record stays, so nothing loads again. An
    // answer replaces the record, which makes the views load anew.
    if (answer) this.filter.apply(answer.selected);
  }

  protected exportXlsx(): void {
    // Read at the moment of the export. The record also contains a manual that `adopt` has added
    // to it since, so the file covers the same as the figures on screen.
    const filters = DashboardUtils.getParametersExportXlsx(this.filter.data());
    void this.exporting.run(() => this.indicators.exportXlsxNew(filters));
  }

  protected changeScreenOrientation(wish?: 'portrait'): void {
    // The argument works in reverse of what one might expect: a call with 'portrait' clears the
    // signal, and a call without one turns to landscape.
    this.orientation.set(wish ? undefined : 'landscape');
  }

  protected goBack(): void {
    // Must be read before `returnToView` clears it; afterwards it would be undefined, and each
    // step back would leave the page. With a kind of reasons open, the first step closes it and
    // the second goes home.
    const isReading = this.reasonSelected();
    this.returnToView();
    if (!isReading) void this.destinations.goBackToHomePage();
  }

  /** Upright, and with the reasons of all kinds. */
  private returnToView(): void {
    // The active tab is left alone, so the user stays in the view that they were reading.
    this.reasonSelected.set(undefined);
    this.orientation.set(undefined);
  }
}
