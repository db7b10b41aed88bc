import { computed, inject, Injectable, signal } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { AlertService } from '@/util/alert/alert.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { Description } from './description/description';
import { EditedShipment, NOT_STORED, OOPS } from './edited-shipment';
import { publicationProblem } from './quantities/publication-problem';
import { Quantities } from './quantities/quantities';
import { Stores } from './stores/stores';

export const Step = { DESCRIPTION: 0, STORES: 1, ITEMS: 2, PUBLISHED: 3 } as const;

/** The shipment that is being planned, step by step, and what concerns it as a whole: loading, moving on, publishing. */
@Injectable()
export class ShipmentWizard {
  private readonly alerts = inject(AlertService);
  private readonly checklists = inject(ChecklistService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly lifetime = new Lifetime();
  private readonly pressing = new Action();
  private readonly publication = new SingleWrite();
  private readonly shown = signal<number>(Step.DESCRIPTION);

  readonly edited = new EditedShipment(() => this.loadChecklist());
  readonly description = new Description(this.edited);
  readonly stores = new Stores(this.edited);
  readonly quantities = new Quantities(this.edited);

  readonly slideIndex = this.shown.asReadonly();
  /** The step that is shown is complete. */
  readonly itsValid = computed(() => {
    const { description, stores, quantities } = this;
    const tests = [description.stepOneValidate, stores.stepTwoValidate, quantities.stepThreeValidate];
    return tests.at(this.slideIndex())?.() ?? true;
  });

  /** On each showing of the page: the library may have changed the items meanwhile. */
  enter(): Promise<void> {
    return this.notice.whileLoading(async () => {
      const suppliers = this.description.loadSuppliers();
      if (this.edited.checklistId() === null) this.description.description.update((text) => text ?? '');
      else await this.loadChecklist();
      await suppliers;
    });
  }

  /** Runs what a button stands for, unless the press before is still at work. */
  press(work: () => Promise<unknown>): void {
    void this.pressing.run(work);
  }

  /** Every move saves the step that is left. Only a description that is not stored keeps the user from going on. */
  async goToSlide(target: number): Promise<void> {
    const left = this.slideIndex();
    if (target > left && !this.validate()) return;
    if (!(await this.save()) && left === Step.DESCRIPTION) return;
    if (!this.lifetime.hasEnded) this.show(target);
  }

  /** Only the publication leads past the items. */
  goToNextSlide(): Promise<void> {
    return this.goToSlide(Math.min(this.slideIndex() + 1, Step.ITEMS));
  }

  /** Saves the step that is shown, by its button or because it is left. False when that failed, which is told. */
  async save({ saveButton = false } = {}): Promise<boolean> {
    switch (this.slideIndex()) {
      case Step.DESCRIPTION:
        return this.saveDescription();
      case Step.STORES:
        return this.stores.saveStores({ saveButton });
      case Step.ITEMS:
        return this.quantities.saveQuantities();
      default:
        return true;
    }
  }

  /** The stores first: those of a save that has failed are not in the grid yet. */
  async confirmPublication(): Promise<void> {
    if (!(await this.stores.saveStores())) return;
    // What others have changed meanwhile is checked too, and seen before it goes out.
    if (!(await this.notice.whileLoading(() => this.loadChecklist()))) return;
    const question = {
      title: 'Deseja confirmar a publicação do envio?',
      confirm: 'Confirmar',
      cancel: 'Cancelar',
    };
    if (this.validatePublication() && (await this.questions.confirm(question))) await this.publish();
  }

  private validate(): boolean {
    if (!this.itsValid()) this.edited.tell(OOPS, 'Todos os campos obrigatórios devem ser informados.');
    return this.itsValid();
  }

  private validatePublication(): boolean {
    const problem = publicationProblem(this.quantities.grid);
    if (problem) this.edited.tell('Confira os itens!', { plain: problem });
    return !problem;
  }

  private async publish(): Promise<void> {
    if (!(await this.quantities.saveQuantities())) return;
    const { edited } = this;
    // One that runs already reads as published whatever becomes of this request.
    const wasDraft = edited.checklistData()?.status.code === ChecklistStatusEnum.DRAFT;
    const send = () =>
      this.publication.send(
        () => this.checklists.publish(edited.id),
        async () => wasDraft && !(await edited.isDraft()),
      );
    if (!(await edited.write(send, NOT_STORED))) return;
    this.show(Step.PUBLISHED);
    this.tracking.action('Publicou Envio');
  }

  private show(step: number): void {
    this.shown.set(step);
    if (step !== Step.STORES) return;
    void this.stores.choice.refresh();
    void this.stores.showHint();
  }

  private async saveDescription(): Promise<boolean> {
    const { checklistId, checklistData } = this.edited;
    // The fields of a shipment that could not be read would overwrite it.
    if (checklistId() !== null && !checklistData()) {
      await this.notice.whileLoading(() => this.loadChecklist());
      return false;
    }
    const isNew = checklistId() === null;
    if (!(await this.description.saveChecklist())) return false;
    if (isNew) this.stores.fill({ groups: checklistData()?.groups ?? [], stores: [] });
    return true;
  }

  private async loadChecklist(): Promise<boolean> {
    const { edited } = this;
    try {
      const reading = edited.read().then((stored) => {
        this.description.fill(stored);
        edited.checklistData.set(stored);
        return stored;
      });
      const isWhole = await this.quantities.loadQuantities(reading);
      this.stores.fill(await reading);
      return isWhole;
    } catch {
      if (!this.lifetime.hasEnded) void this.offerRetry();
      return false;
    }
  }

  private async offerRetry(): Promise<void> {
    const { confirm } = await this.alerts.notify({
      type: TypeNotificationEnum.RETRY,
      title: 'Encontramos um problema!',
      message: 'Não foi possivel carregar o envio.<br>Se o problema persistir contate nosso suporte.',
      button: 'Tentar Novamente',
    });
    if (!confirm) return;
    await this.notice.whileLoading(() => this.loadChecklist());
    if (this.slideIndex() !== Step.DESCRIPTION) await this.stores.choice.getGroups();
  }
}
