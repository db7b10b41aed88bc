/*
 * Decides what a user may do with a shipment and carries it out: opening, editing, exporting,
 * viewing charts and removing. Permissions, the platform and the tab of the listing together
 * determine what is offered, as signals for the buttons and as conditions in the option sheet.
 * Most actions only navigate, while a removal asks for confirmation, calls the server and then
 * reports back to the listing. An instance must be created in an injection context, since its
 * fields call inject().
 */
import { computed, inject } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { Spreadsheets } from '@/util/shipments/spreadsheets';
import type { OfficeListing } from './office-listing';

/**
 * Used both by the confirmation dialog and as the title of the failure notice, so that the two
 * read alike.
 */
const NOT_REMOVED = 'Envio não pode ser excluído';

/** What head office can do with a shipment of its list. */
export class OfficeActions {
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly service = inject(ChecklistService);
  private readonly session = inject(SessionService);
  private readonly sheet = inject(OptionSheetService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly removing = new Action({ coversScreen: true });
  private readonly sheets = new Spreadsheets((title, text) => this.notice.showFeedback(title, text, 'error'));
  /**
   * The listing is read when the signal is evaluated, not while the fields are initialised, which
   * can be before the constructor has assigned it. Read eagerly, it could still be undefined here.
   */
  private readonly listsDrafts = computed(() => this.listing.status() === ChecklistStatusEnum.DRAFT);
  private readonly seesStores = computed(() => this.session.hasPermission('checklist_list_stores'));

  readonly mayCreate = computed(() => this.session.hasPermission('checklist_create'));
  /** A draft has no stores to follow yet, and opens in the wizard. */
  readonly mayOpen = computed(() =>
    this.listsDrafts() ? this.mayCreate() || this.session.hasPermission('checklist_edit') : this.seesStores(),
  );

  constructor(private readonly listing: OfficeListing) {}

  goToChecklistStoresPage(checklist: ChecklistRow): void {
    // A draft is passed on by its id alone, while the stores page receives the whole row.
    if (this.listsDrafts()) this.goToCheckListCreatePage(checklist.id);
    else void this.navigation.push('ChecklistListingSupplierStoresPage', { checklist });
  }

  /**
   * Null stands for no existing shipment, which is what a call without an argument passes on.
   */
  goToCheckListCreatePage(checklistId: number | null = null): void {
    void this.navigation.push('ChecklistCreatePage', { checklistId });
  }

  presentOptions(checklist: ChecklistRow): void {
    const { session, isWeb } = this;
    // Each condition is worked out when the sheet opens, so the sheet reflects the tab and
    // permissions of that moment. On a phone the first two are false whatever the permissions; a
    // user there who sees stores and charts is left with export, stores and charts for an active
    // shipment. For a draft, the last two drop out as well.
    void this.sheet.choose<unknown>(
      [
        {
          text: 'Editar envio',
          icon: 'create-outline',
          when: isWeb && session.hasPermission('checklist_edit'),
          handler: () => this.goToCheckListCreatePage(checklist.id),
        },
        {
          text: 'Excluir envio',
          icon: 'trash-outline',
          destructive: true,
          when: isWeb && session.hasPermission('checklist_remove'),
          handler: () => this.remove(checklist),
        },
        {
          text: 'Exportar lista',
          icon: 'download-outline',
          when: this.seesStores(),
          handler: () => this.export(checklist),
        },
        {
          text: 'Visualizar Lojas',
          icon: 'list-outline',
          when: !this.listsDrafts() && this.seesStores(),
          handler: () => this.goToChecklistStoresPage(checklist),
        },
        {
          text: 'Gráficos',
          icon: 'bar-chart-outline',
          when: !this.listsDrafts() && session.hasPermission('checklist_dashboard_view'),
          handler: () => this.goToGraphics(checklist),
        },
      ],
      { title: { plain: checklist.name }, cancel: 'Cancelar' },
    );
  }

  private goToGraphics(checklist: ChecklistRow): Promise<void> {
    return this.navigation.push('ChecklistGraphicsPage', { checklist });
  }

  private export({ id, name }: ChecklistRow): Promise<void> {
    // The request is handed over as a function, so it starts only when the download calls it. A
    // shipment named "Natal" is saved as "Natal.xls".
    return this.sheets.download(() => this.service.export(id), `${name}.xls`);
  }

  private async remove({ id }: ChecklistRow): Promise<void> {
    // Taken before the first wait, because the tab may have changed by the time the server
    // answers. The total that goes down is then still that of the tab where the removal began:
    // with 5 drafts it becomes 4, even if the active ones are on the screen by now.
    const status = this.listing.status();
    const isConfirmed = await this.questions.confirmByTyping({
      title: 'Digite abaixo "excluir envio" para confirmar',
      word: 'excluir envio',
      confirm: 'Excluir',
      cancel: 'Cancelar',
      notDeleted: NOT_REMOVED,
      mistyped: 'Você não digitou a confirmação corretamente.',
    });
    // Nothing has been sent to the server up to here, so stopping leaves the shipment untouched.
    if (!isConfirmed) return;
    const isRemoved = await this.removing.run(
      () => this.service.remove(id),
      () => this.notice.showFeedback(NOT_REMOVED, 'Um ou mais itens já foram entregues na lojas.', 'error'),
    );
    // The listing lowers its total itself and loads the rows afresh, so this must not run for a
    // removal that failed.
    if (isRemoved) this.listing.removed(status);
  }
}
