/*
 * Holds the dashboard of a shipment together: it owns the data of both tabs, decides which tab is
 * open and exports the spreadsheet. Entering the page or choosing a tab starts the requests, whose
 * answers land in `figures` or `summaries`, and the tabs read them from there. Because the page
 * and not the tab owns these objects, switching tabs loses neither the former answers nor the
 * chosen role.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CustomTab } from '@/interfaces/custom-tab';
import { ChecklistDashboardService } from '@/providers/shipments/checklist-dashboard.service';
import { FailureService } from '@/util/failure/failure.service';
import { FileExport } from '@/util/file/file-export';
import { safeCompleteAddress } from '@/util/markup/safe-address';
import { onBackButton } from '@/util/navigation/back-button';
import { PageRef } from '@/util/navigation/page-ref';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ChartsTab } from './charts-tab/charts-tab';
import { ShipmentFigures } from './shipment-figures';
import { ShipmentSummaries } from './shipment-summaries';
import { TablesTab } from './tables-tab/tables-tab';

type Tab = 'graphics' | 'tables';

/** The dashboard of one shipment, as charts and as tables. */
@Component({
  selector: 'page-checklist-graphics',
  imports: [ChartsTab, CustomTabComponent, IonContent, IonIcon, TablesTab, TitleBarComponent, TranslatePipe],
  templateUrl: './checklist-graphics.page.html',
  styles: 'h2 { font-size: var(--pm-text-lg); overflow-wrap: anywhere }',
})
export class ChecklistGraphicsPage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly failure = inject(FailureService);
  private readonly page = inject(PageRef);
  private readonly service = inject(ChecklistDashboardService);
  private readonly sheet = inject(OptionSheetService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * A failed export is reported to the user's side through the failure service, unlike a failed
   * block of the dashboard, which stays silent.
   */
  private readonly exporting = new FileExport((error) => this.failure.report(error));

  protected readonly tabs = [
    new CustomTab<Tab>('graphics', 'Gráficos'),
    new CustomTab<Tab>('tables', 'Tabelas'),
  ];
  protected readonly navigationActive = signal<Tab>('graphics');
  /**
   * Must be created in a field or the constructor, since it calls `inject` itself. The id goes in
   * as a function because the required input has no value yet at this point.
   */
  protected readonly figures = new ShipmentFigures(() => this.checklist().id);
  protected readonly summaries = new ShipmentSummaries(() => this.checklist().id);

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this whenever the page comes into view, not just on creation, so returning to it
   * asks for fresh figures.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou os gráficos do envio');
    this.figures.buildDashboard();
  }

  protected navigationChanged(tab: Tab): void {
    this.navigationActive.set(tab);
    // Each choice of a tab asks again for that tab's data alone.
    if (tab === 'tables') this.summaries.buildSummaryTables();
    else this.figures.buildDashboard();
  }

  protected presentOptions(): void {
    void this.sheet.choose(
      [{ text: 'Exportar', icon: 'document-text-outline', handler: () => this.exportXlsx() }],
      { title: { plain: this.checklist().name }, cancel: 'Cancelar' },
    );
  }

  protected goBack(): void {
    void this.page.close();
  }

  private exportXlsx(): Promise<void> {
    // Read together before any waiting, so the name of the file and the id of its content belong
    // to the same shipment.
    const { id, name } = this.checklist();
    return this.exporting.run(async () => {
      // The role comes from the tables' data even if that tab was never opened, as `roleSummary`
      // has a value from the start. The page of the user table plays no part.
      const { path } = await this.service.exportSpreadsheet(id, this.summaries.roleSummary());
      return safeCompleteAddress(path);
    }, name);
  }
}
