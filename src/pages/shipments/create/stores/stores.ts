import { computed, inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { ServerError } from '@/http-service/server-error';
import type { ChecklistDetail } from '@/interfaces/shipments/checklist';
import type { StoreRowError } from '@/interfaces/shipments/spreadsheets';
import { ChecklistStoreService } from '@/providers/shipments/checklist-store.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { StorageService } from '@/providers/storage/storage.service';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { savedRecipients } from '@/util/shipments/saved-recipients';
import type { SortOrder } from '@/util/sort/sort';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import { type EditedShipment, NOT_IMPORTED, OOPS } from '../edited-shipment';

type StoredChoice = Pick<ChecklistDetail, 'groups' | 'stores'>;

const MODEL_BUTTON = { buttonIcon: 'download', textBtnConfirm: 'FAZER DOWNLOAD DO MODELO' } as const;

const IMPORT_HINT = {
  icon: 'file',
  messageTitle: 'Importar lojas',
  message:
    'Agora é possível importar arquivos .CSV e .XLS com as lojas selecionadas para o envio, faça o download do modelo.<p><b>É possível também selecionar as lojas manualmente.</b></p>',
  checkboxTitle: 'Não mostrar novamente.',
  ...MODEL_BUTTON,
} as const;

const OFF_MODEL = {
  icon: 'danger',
  messageTitle: 'Erro ao importar lojas',
  message:
    'Sua planilha não segue o padrão aceito pelo sistema, faça o download do nosso modelo.<p><b>Qualquer problema entre em contato.</b></p>',
  ...MODEL_BUTTON,
} as const;

/** Which stores receive the shipment: chosen by their groups, or named by a spreadsheet. */
export class Stores {
  private readonly checklists = inject(ChecklistService);
  private readonly checklistStores = inject(ChecklistStoreService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly storage = inject(StorageService);
  private readonly importing = new Action({
    coversScreen: true,
    onFailure: (error) => this.tellImportFailure(error),
  });
  /** As the grid shows them. Null once the server may have others: by an import, by a colleague or by a save not read back. */
  private readonly stored = signal<StoredChoice | null>(null);

  readonly choice = new RecipientChoice({
    readsSaved: 'separately',
    keepsFailedGroup: true,
    shortestSearch: 3,
    searchesCodes: true,
    saved: () => this.readStored(),
    onGroupFailure: () => this.edited.tell(OOPS, 'Erro ao carregar os dados, tente novamente mais tarde!'),
    onLoadFailure: () => undefined,
  });
  /** The direction of the last sort, in this step's tables or in the grid. */
  readonly orderBy = signal<SortOrder>('asc');
  /** The rows that the last import has rejected. */
  readonly errors = signal<readonly StoreRowError[]>([]);

  readonly stepTwoValidate = computed(() => this.choice.countCheckedStores() > 0);
  /** What the filters of both steps offer: these groups, and the states and cities of these stores. */
  readonly groupList = computed(() =>
    this.choice.isLoaded() ? this.choice.chosenGroups() : (this.stored()?.groups ?? []),
  );
  readonly places = computed(() => {
    const saved = this.stored()?.stores;
    return saved?.length ? saved : this.choice.markedStores();
  });

  constructor(private readonly edited: EditedShipment) {}

  fill(stored: StoredChoice): void {
    this.stored.set(stored);
  }

  /**
   * Sends a choice that the server does not have, and reads what has come of it. False when either failed, or when
   * quantities that were typed went with a store: each is told. `saveButton` is a press over the stores that are shown.
   */
  async saveStores({ saveButton = false } = {}): Promise<boolean> {
    const { choice, edited } = this;
    if (saveButton) return choice.insist(() => this.saveStores());
    if (!choice.isUnsent() && this.stored()) return true;
    return edited.write(async () => {
      await choice.save(async (outcome) => {
        await this.checklistStores.save(edited.id, outcome);
        this.stored.set(null);
      });
      return edited.loadChecklist();
    }, 'Não foi possível atualizar a lista de lojas do envio.');
  }

  async showHint(): Promise<void> {
    if ((await this.storage.getShowClue('CREATE_SHIPPING_STORE')) === false) return;
    const answer = await this.navigation.openDialog('NotificationFileModal', { notification: IMPORT_HINT });
    if (answer?.checked) await this.storage.setShowClue('CREATE_SHIPPING_STORE', false);
    if (answer?.confirm) await this.exportStores();
  }

  /** The server writes the stores that it has into the sheet, and keeps at least one. */
  async exportStores(): Promise<void> {
    const { sheets, id, sheetName } = this.edited;
    if (this.stepTwoValidate() && !(await this.saveStores())) return;
    await sheets.download(() => this.checklists.export(id, '/store'), sheetName);
  }

  /** Unlike the quantities' import, it changes the shipment at once. */
  async importStore(): Promise<void> {
    const upload = await this.edited.sheets.choose();
    if (!upload) return;
    const importSheet = async () => {
      // It may change them although its answer is lost.
      this.stored.set(null);
      this.errors.set(recordOf(await this.checklists.import(this.edited.id, upload, '/store')).errors ?? []);
      this.choice.selection.clear();
    };
    // Like a save, it waits for what is still being read.
    const isImported = await this.importing.run(() => this.choice.send(importSheet));
    if (!isImported) return;
    await this.choice.getGroups();
    if (this.stored() && this.choice.selection.hasFailed()) this.edited.tell(OOPS, NOT_IMPORTED);
  }

  private async readStored(): Promise<SavedRecipients> {
    const { choice, edited } = this;
    if (!choice.isLoaded() && !this.stored()) await this.notice.whileLoading(() => edited.loadChecklist());
    const read = await edited.read();
    if (JSON.stringify(read.stores) !== JSON.stringify(this.stored()?.stores)) this.stored.set(null);
    return savedRecipients(read);
  }

  private async tellImportFailure(error: unknown): Promise<void> {
    const isOffModel = error instanceof ServerError && error.body.includes('Arquivo fora do modelo');
    if (!isOffModel) return this.edited.tell(OOPS, NOT_IMPORTED);
    const answer = await this.navigation.openDialog('NotificationFileModal', { notification: OFF_MODEL });
    if (answer?.confirm) await this.exportStores();
  }
}
