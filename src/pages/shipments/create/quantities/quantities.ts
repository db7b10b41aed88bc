import { computed, inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { ITEM_DELETED } from '@/util/shipments/library-texts';
import { cellErrorsMessage } from '@/util/shipments/sheet-upload';
import { type EditedShipment, NOT_IMPORTED, OOPS } from '../edited-shipment';
import { QuantityGrid } from './quantity-grid';

const NO_LONGER_HELD =
  'Estes itens ou lojas já não fazem parte do envio, e as quantidades digitadas para eles foram descartadas:';

/** The grid's dealings with the server: its quantities, its items and its spreadsheet. */
export class Quantities {
  private readonly checklists = inject(ChecklistService);
  private readonly items = inject(ChecklistItemService);
  private readonly navigation = inject(NavigationService);
  private readonly lifetime = new Lifetime();

  readonly grid = new QuantityGrid();
  readonly stepThreeValidate = computed(() => this.grid.itemList().length > 0);

  constructor(private readonly edited: EditedShipment) {}

  /**
   * The grid changes only once they have come: its empty cells would be saved over them. False when something that was
   * typed went with what others have taken out, which is told.
   */
  async loadQuantities(reading = this.edited.read()): Promise<boolean> {
    const [stored, answer] = await Promise.all([reading, this.checklists.getItemsQuantities(this.edited.id)]);
    const lost = this.grid.load(stored, recordOf(answer).stores);
    if (!lost.length) return true;
    this.edited.tell('O envio foi alterado', { plain: `${NO_LONGER_HELD} ${lost.join(', ')}.` });
    return false;
  }

  /** False when it failed, or when not all that was typed could be saved: either is told. */
  async saveQuantities(): Promise<boolean> {
    if (!this.grid.hasSomethingToSend) return true;
    return this.edited.write(async () => {
      // A save replaces the whole grid, also what others have changed in it meanwhile.
      const isWhole = await this.loadQuantities();
      if (this.grid.hasSomethingToSend) {
        await this.grid.send((body) => this.checklists.updateQuantities(this.edited.id, body));
      }
      return isWhole;
    }, 'Ocorreu um erro ao gravar as quantidades, este envio já pode ter sido recebido por alguma loja e não pode ser alterado.');
  }

  /** The library saves the shipment's items itself, and the return from it loads them. */
  async addItem(type: 'add' | 'lib'): Promise<void> {
    if (!(await this.saveQuantities()) || this.lifetime.hasEnded) return;
    await this.navigation.push('ItemListPage', { checklistId: this.edited.id, type });
  }

  async remove(item: ChecklistItem): Promise<void> {
    if (!(await this.saveQuantities())) return;
    const isRemoved = await this.edited.write(async () => {
      await this.items.associateItensToChecklist(this.edited.id, new Map([[item.id, false]]));
      this.grid.drop(item);
      return this.edited.loadChecklist();
    }, 'Não foi possível excluir o item. O checklist precisa ter pelo menos um item ou este checklist já pode ter sido recebido por alguma loja e não poderá ser alterado.');
    if (isRemoved) this.edited.tell(...ITEM_DELETED, TypeNotificationEnum.SUCCESS);
  }

  /** The server writes the quantities that it has into the sheet. */
  async export(): Promise<void> {
    const { sheets, id, sheetName } = this.edited;
    if (!this.stepThreeValidate()) {
      this.edited.tell(OOPS, 'Por favor inclua pelo menos 1 item para concluir a exportação.');
    } else if (await this.saveQuantities()) {
      await sheets.download(() => this.checklists.export(id), sheetName);
    }
  }

  /** Changes only the grid; the next save sends it. */
  async import(): Promise<void> {
    const upload = await this.edited.sheets.choose();
    if (!upload) return;
    await this.edited.write(async () => {
      // What the shipment does not hold by then has come by the sheet.
      await this.loadQuantities();
      const read = recordOf(await this.checklists.import(this.edited.id, upload));
      this.grid.takeImport(read);
      const problems = cellErrorsMessage(
        read.errors,
        'Confira as quantidade importadas para os demais itens e lojas e clique em Salvar Rascunho.',
      );
      if (problems) this.edited.tell(OOPS, problems);
      else
        this.edited.tell('Tudo importado!', 'Confira as quantidade importadas e clique em Salvar Rascunho.');
    }, NOT_IMPORTED);
  }
}
