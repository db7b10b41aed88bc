/*
 * Holds the name, description, schedule and cover of a form and saves them, creating the form or
 * updating it. One edited record is shared by the parts, so a single send covers them. A save runs
 * check, then send, which for a stored form first reads and fills in the server's values and then
 * builds the body. The form id, null until creation, decides between the two requests.
 */
import { inject, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import type { FormBasicData, FormDetail } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { Action } from '@/util/failure/action';
import { withLinksInNewWindow } from '@/util/markup/links';
import { NoticeService } from '@/util/notice/notice.service';
import { CoverChoice } from '@/util/photos/cover-choice';
import { FIXED_SOURCE_TEXTS } from '@/util/photos/source-texts';
import type { EditedForm, ReadForm } from '../edited-form';
import { Schedule } from './schedule';

const COVER_TEXTS = { ...FIXED_SOURCE_TEXTS, edit: 'Editar foto', change: 'Trocar foto' };

/** What the first step holds. Its first save creates the form. */
export class BasicData {
  private readonly forms = inject(FormsCreateService);
  private readonly notice = inject(NoticeService);
  private readonly saving = new Action({ coversScreen: true, onFailure: (error) => this.tellFailure(error) });
  /**
   * Must stand above the cover, whose initializer already hands this record on.
   */
  private readonly record = new EditedRecord();

  readonly formName = signal('');
  /** Markup. Unknown until a stored form has arrived. */
  readonly formDescription = signal<string | null>(null);
  readonly schedule: Schedule;
  readonly cover = new CoverChoice({
    record: this.record,
    texts: COVER_TEXTS,
    tellRefusal: () =>
      this.notice.showFeedback('Ops!', 'Ops, arquivo não suportado. Inserir arquivo png ou jpg', 'error'),
  });

  constructor(private readonly form: EditedForm) {
    this.schedule = new Schedule(form, this.record);
    this.record.add(this.formName, this.formDescription);
  }

  fill(stored: FormDetail): void {
    this.record.follow([this.formName, stored.name]);
    // A stored form without a description gives '', which is known to be empty; null would make
    // check refuse the save.
    this.record.follow([this.formDescription, stored.description ?? '']);
    this.schedule.fill(stored);
    this.cover.fill(stored.photo);
  }

  /** False when something keeps it from being saved, which is told. */
  check(): boolean {
    if (!this.formName().trim() || !this.schedule.isComplete()) {
      const warning = 'Por favor preencher os campos obrigatórios antes de continuar';
      this.notice.showFeedback('Aviso', warning, 'warning');
      return false;
    }
    // The stored description could not be read, and a save would erase it.
    if (this.formDescription() === null) this.tellFailure();
    return this.formDescription() !== null;
  }

  /**
   * False when check refuses or the request fails. The saveButton flag governs just the success
   * message; the warnings of check appear either way.
   */
  async saveBasicData({ saveButton, read }: { saveButton: boolean; read?: ReadForm }): Promise<boolean> {
    // Read before the save, because create sets the id and the message would then speak of an
    // update.
    const isNew = this.form.formId() === null;
    if (!this.check() || !(await this.saving.run(() => this.send(read)))) return false;
    const message = isNew ? 'Checklist criado com sucesso' : 'Checklist atualizado com sucesso';
    if (saveButton) this.notice.showFeedback('Sucesso!', message, 'success');
    return true;
  }

  /**
   * Neither checks nor catches: a caller other than saveBasicData has to call check first and
   * handle a rejection.
   */
  async send(read: ReadForm = () => this.form.read()): Promise<void> {
    const formId = this.form.formId();
    if (formId !== null) this.fill(await read());
    // The body is built inside the callback, so it is made after fill has run.
    await this.record.send(() => (formId === null ? this.create() : this.forms.update(formId, this.body())));
    // Reached only after a successful send; after a failure the picked day still counts as unsaved
    // and can be changed.
    this.schedule.editingStartDate.set(false);
  }

  private async create(): Promise<void> {
    // From here on send updates instead of creating. If the request fails, the id stays null and
    // the next send creates again.
    this.form.formId.set(recordOf(await this.forms.create(this.body())).id);
    this.form.formStatusCode.set(FormsEnum.DRAFT);
  }

  private body(): FormBasicData {
    const { startDate, startHour, endHour, daysRepetition } = this.schedule;
    // Without a new cover the photo key is left out of the body altogether, whereas an empty
    // description is sent as null.
    const photo = this.cover.base64Cover();
    return {
      name: this.formName().trim(),
      description: withLinksInNewWindow(this.formDescription() ?? '').trim() || null,
      startDate: startDate(),
      startHour: startHour(),
      endHour: endHour(),
      daysRepetition: daysRepetition(),
      ...(photo && { photo }),
    };
  }

  private tellFailure(error?: unknown): void {
    this.form.tellFailure(error, 'Ocorreu um erro! Tente mais tarde.');
  }
}
