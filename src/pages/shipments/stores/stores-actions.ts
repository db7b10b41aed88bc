/*
 * Runs the actions on a whole shipment: downloading its spreadsheets, importing deliveries from
 * one, and opening its wizard and charts. Every action reads the checklist of the given
 * `ShipmentStores` at the time it is called. An import goes from the chosen sheet through the
 * upload to its cell errors, and refreshes the stores only when there are none. The class calls
 * `inject`, so it must be made within an injection context.
 */
import { computed, inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { SheetUpload } from '@/interfaces/shipments/spreadsheets';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistDashboardService } from '@/providers/shipments/checklist-dashboard.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { cellErrorsMessage } from '@/util/shipments/sheet-upload';
import { Spreadsheets } from '@/util/shipments/spreadsheets';
import type { ShipmentStores } from './shipment-stores';

/** What can be done with the whole shipment whose stores are shown: its spreadsheets, its wizard and its charts. */
export class StoresActions {
  private readonly dashboard = inject(ChecklistDashboardService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistService);
  private readonly session = inject(SessionService);
  private readonly sheet = inject(OptionSheetService);

  private readonly checklist = computed(() => this.stores.list.checklist());
  private readonly sheets = new Spreadsheets((title, text) => this.notice.showFeedback(title, text, 'error'));
  /**
   * This message is for an upload that fails as a whole; cell errors come with an answer and are
   * told by `changeImport`.
   */
  private readonly importing = new Action({
    coversScreen: true,
    onFailure: () =>
      this.tell('Não foi possível concuir a importação dos dados, tente novamente mais tarde.'),
  });

  readonly mayEdit = computed(() => this.session.hasPermission('checklist_edit'));
  readonly mayExport = computed(() => this.session.hasPermission('checklist_list_stores'));
  readonly maySeeCharts = computed(() => this.session.hasPermission('checklist_dashboard_view'));
  /**
   * One permission rules both directions, export and import, and whoever `isSuperAdm` holds for
   * needs no grant.
   */
  readonly mayExchangeDeliveries = computed(
    () => this.session.isSuperAdm() || this.session.hasPermission('checklist_export_import'),
  );

  constructor(private readonly stores: ShipmentStores) {}

  /**
   * The permissions are read as the sheet is opened; a change while it is open does not reach its
   * options.
   */
  presentOptionsMobile(): void {
    void this.sheet.choose(
      [
        {
          text: 'Exportar lista',
          icon: 'download-outline',
          when: this.mayExport(),
          handler: () => this.export(),
        },
        {
          text: 'Exportar planilha de entregas',
          icon: 'cloud-download-outline',
          when: this.mayExchangeDeliveries(),
          handler: () => this.exportDeliverySpreadsheet(),
        },
        {
          text: 'Importar planilha de entregas',
          icon: 'cloud-upload-outline',
          when: this.mayExchangeDeliveries(),
          handler: () => this.importDeliverySpreadsheet(),
        },
        {
          text: 'Gráficos',
          icon: 'bar-chart-outline',
          when: this.maySeeCharts(),
          handler: () => this.goToGraphics(),
        },
      ],
      { title: { plain: this.checklist().name }, cancel: 'Cancelar' },
    );
  }

  goToChecklistItensPage(): Promise<void> {
    return this.navigation.push('ChecklistCreatePage', { checklistId: this.checklist().id });
  }

  goToGraphics(): Promise<void> {
    return this.navigation.push('ChecklistGraphicsPage', { checklist: this.checklist() });
  }

  export(): Promise<void> {
    const { id, name } = this.checklist();
    // The request is handed over as a function, so it is `download` that starts it. This file is
    // named after the shipment, the delivery spreadsheet after its id: id 7 gives '7.xlsx'.
    return this.sheets.download(() => this.service.export(id), `${name}.xls`);
  }

  async exportDeliverySpreadsheet(): Promise<void> {
    // Asked here too, because the method is public and can be called without going through the
    // option sheet.
    if (!this.mayExchangeDeliveries()) return;
    const { id } = this.checklist();
    await this.sheets.download(() => this.dashboard.exportDeliverySpreadsheet(id), `${id}.xlsx`);
  }

  /** Call it within the press. */
  async importDeliverySpreadsheet(): Promise<void> {
    if (!this.mayExchangeDeliveries()) return;
    // Nothing is awaited before this, so the file picker still opens as part of the user's press,
    // which browsers ask for. Without a choice the import ends silently.
    const upload = await this.sheets.choose();
    if (upload) await this.changeImport(upload);
  }

  private async changeImport(upload: SheetUpload): Promise<void> {
    // Set inside the run and read after it, since an upload that was answered may still list
    // faulty cells.
    let faults: string | null = null;
    const isAnswered = await this.importing.run(async () => {
      const { errors } = recordOf(
        await this.dashboard.importDeliverySpreadsheet(this.checklist().id, upload),
      );
      faults = cellErrorsMessage(errors, 'Confira as dados inseridos na planilha e tente novamente.');
    });
    // Without an answer it is unknown what was imported, so neither the success notice nor a
    // refresh may follow.
    if (!isAnswered) return;
    if (faults) return this.tell(faults);
    this.stores.refresh();
    this.notice.showFeedback('Sucesso!', 'Importação efetuada com sucesso.', 'success');
  }

  private tell(failure: string): void {
    this.notice.showFeedback('Ops!', failure, 'error');
  }
}
