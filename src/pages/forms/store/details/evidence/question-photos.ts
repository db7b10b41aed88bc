import { signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { FormEvidenceImage } from '@/interfaces/forms/form-answer-sheet';
import type { FormQuestion, FormQuestionEvidence } from '@/interfaces/forms/form-content';
import type { FormsStoreService } from '@/providers/forms/forms-store.service';

/** Whose sheet it is. */
export interface SheetAddress {
  readonly formId: number;
  readonly storeId?: number;
}

/** The stored photos of one question. Each change goes to the server at once, apart from the answers. */
export class QuestionPhotos {
  private readonly held = signal<readonly FormQuestionEvidence[] | undefined>(undefined);
  private readonly failed = signal(false);

  /** Unknown until they are read. */
  readonly photos = this.held.asReadonly();
  /** The server may have others by now. */
  readonly hasFailed = this.failed.asReadonly();

  constructor(
    private readonly forms: FormsStoreService,
    private readonly sheet: SheetAddress,
    private readonly question: FormQuestion,
  ) {}

  /** Asks the server only when the sheet has not brought them. Never rejects. */
  async load(): Promise<void> {
    const { evidences } = this.question;
    if (evidences) this.held.set(evidences);
    else await this.reload();
  }

  /** False when the server has not answered. Never rejects. */
  async reload(): Promise<boolean> {
    const { formId, storeId } = this.sheet;
    try {
      this.held.set(recordOf(await this.forms.getEvidenceQuestion(formId, this.question.id, storeId)));
      this.failed.set(false);
      return true;
    } catch {
      this.failed.set(true);
      return false;
    }
  }

  /** It stands last, whatever its `index`. */
  async add(photo: string, index: number): Promise<void> {
    const { formId, storeId } = this.sheet;
    const image: FormEvidenceImage = {
      id: '',
      orientation: '',
      resource: photo,
      resourceExtension: '',
      resourceName: '',
      resourceSize: '',
      index,
    };
    const { id, resource, media } = await this.forms.addEvidenceQuestion(
      formId,
      this.question.id,
      image,
      storeId,
    );
    this.held.update((photos = []) => [...photos, { id, url: resource, media }]);
  }

  /** Of a request that failed nobody knows what it has done, so the photos are then read. */
  async remove(photo: FormQuestionEvidence): Promise<void> {
    try {
      await this.forms.removeEvidenceQuestion(photo.id);
      this.held.update((photos) => photos?.filter(({ id }) => id !== photo.id));
    } catch (error) {
      await this.reload();
      if (this.held()?.some(({ id }) => id === photo.id)) throw error;
    }
  }
}
