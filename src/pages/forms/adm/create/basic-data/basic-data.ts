import { inject, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistForm, FormBasicData, FormDetail } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { queryDay } from '@/util/dates/days';
import { Action } from '@/util/failure/action';
import { withLinksInNewWindow } from '@/util/markup/links';
import { NoticeService } from '@/util/notice/notice.service';
import { CoverChoice } from '@/util/photos/cover-choice';
import { FIXED_SOURCE_TEXTS } from '@/util/photos/source-texts';
import type { EditedForm } from '../edited-form';
import { Schedule } from './schedule';

const COVER_TEXTS = { ...FIXED_SOURCE_TEXTS, edit: 'Editar foto', change: 'Trocar foto' };

/** What the first step holds. Its first save creates the form. */
export class BasicData {
  private readonly forms = inject(FormsCreateService);
  private readonly notice = inject(NoticeService);
  private readonly saving = new Action({ coversScreen: true, onFailure: () => this.tellFailure() });

  readonly formName = signal('');
  /** Markup. Unknown until a stored form has arrived; the editor reads it only once. */
  readonly formDescription = signal<string | null>(null);
  readonly schedule: Schedule;
  readonly cover = new CoverChoice({
    texts: COVER_TEXTS,
    tellRefusal: () =>
      this.notice.showFeedback('Ops!', 'Ops, arquivo não suportado. Inserir arquivo png ou jpg', 'error'),
  });

  constructor(private readonly form: EditedForm) {
    this.schedule = new Schedule(form);
  }

  /** With what the opener knows of a stored form. */
  begin({ name, startDate }: ChecklistForm): void {
    this.formName.set(name);
    if (startDate) this.schedule.startDate.set(queryDay(startDate));
  }

  fill({ startHour, endHour, daysRepetition, description, photo }: FormDetail): void {
    this.schedule.startHour.set(startHour ?? '');
    this.schedule.endHour.set(endHour ?? '');
    this.schedule.daysRepetition.set(daysRepetition);
    this.formDescription.set(description ?? '');
    this.cover.stored.set(photo || null);
  }

  async saveBasicData({ saveButton }: { saveButton: boolean }): Promise<boolean> {
    if (!this.formName().trim() || !this.schedule.isComplete()) {
      const warning = 'Por favor preencher os campos obrigatórios antes de continuar';
      this.notice.showFeedback('Aviso', warning, 'warning');
      return false;
    }
    const description = this.formDescription();
    if (description === null) {
      // The stored description could not be read, and a save would erase it.
      this.tellFailure();
      return false;
    }

    const formId = this.form.formId();
    const body = this.body(description);
    if (
      !(await this.saving.run(() => (formId === null ? this.create(body) : this.forms.update(formId, body))))
    ) {
      return false;
    }
    this.schedule.editingStartDate.set(false);
    const message = formId === null ? 'Checklist criado com sucesso' : 'Checklist atualizado com sucesso';
    if (saveButton) this.notice.showFeedback('Sucesso!', message, 'success');
    return true;
  }

  private async create(body: FormBasicData): Promise<void> {
    this.form.formId.set(recordOf(await this.forms.create(body)).id);
    this.form.formStatusCode.set(FormsEnum.DRAFT);
  }

  private body(description: string): FormBasicData {
    const { startDate, startHour, endHour, daysRepetition } = this.schedule;
    const photo = this.cover.base64Cover();
    return {
      name: this.formName().trim(),
      description: withLinksInNewWindow(description).trim() || null,
      startDate: startDate(),
      startHour: startHour(),
      endHour: endHour(),
      daysRepetition: daysRepetition(),
      ...(photo && { photo }),
    };
  }

  private tellFailure(): void {
    this.notice.showFeedback('Ops!', 'Ocorreu um erro! Tente mais tarde.', 'error');
  }
}
