import { inject, signal } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { recordOf } from '@/http-service/record-of';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import type { ChecklistDetail } from '@/interfaces/shipments/checklist';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { AlertsInTurn } from '@/util/alert/alerts-in-turn';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { Wording } from '@/util/notice/wording';
import { Spreadsheets } from '@/util/shipments/spreadsheets';

export const OOPS = 'Ops!';
export const NOT_STORED = 'Ocorreu um erro ao gravar os dados. Tente mais tarde.';
export const NOT_IMPORTED =
  'Não foi possível concuir a importação dos dados do envio, tente novamente mais tarde.';

/** What all steps of the wizard share: which shipment this is, how it is written to, and how the user is told. */
export class EditedShipment {
  private readonly alerts = new AlertsInTurn();
  private readonly checklists = inject(ChecklistService);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);

  /** A new shipment has none until its creation has answered. */
  readonly checklistId = signal<number | null>(null);
  /** As it was last loaded or described. A publication does not refresh it. */
  readonly checklistData = signal<ChecklistDetail | null>(null);
  readonly sheets = new Spreadsheets((title, message) => this.tell(title, message));

  /**
   * `loadChecklist` takes over all that the server has. False when that failed, or when something that was typed went with
   * what others have taken out: either is told.
   */
  constructor(readonly loadChecklist: () => Promise<boolean>) {}

  /** For the steps after the first, which only a stored shipment reaches. */
  get id(): number {
    const id = this.checklistId();
    if (id === null) throw new Error('The shipment is not stored yet');
    return id;
  }

  async read(): Promise<ChecklistDetail> {
    return recordOf(await this.checklists.get(this.id));
  }

  async isDraft(): Promise<boolean> {
    return (await this.read()).status.code === ChecklistStatusEnum.DRAFT;
  }

  /** Under which both sheets are saved. */
  get sheetName(): string {
    return `${this.checklistData()?.name}.xls`;
  }

  /**
   * Runs requests behind the loading notice. A failure is told with `failure` and gives false, as does work that has
   * told of one itself.
   */
  async write(work: () => Promise<unknown>, failure: string): Promise<boolean> {
    try {
      return (await this.notice.whileLoading(work)) !== false;
    } catch (error) {
      await this.failure.report(error, () => this.tell(OOPS, failure));
      return false;
    }
  }

  tell(title: string, message: Wording, type: TypeNotificationEnum = TypeNotificationEnum.ALERT): void {
    this.alerts.notify({ type, title, message });
  }
}
