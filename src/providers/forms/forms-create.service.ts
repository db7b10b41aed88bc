/*
 * Sends head office's edits of a form to the server, one request for each change. The ids show the
 * nesting: a form takes sections, a section takes categories, a category takes subcategories and
 * questions, and a question takes options. A parent therefore has to be stored before anything can
 * be added to it. The service holds no copy of the form, so callers merge the returned parts
 * themselves or read the form again with get.
 */
import { inject, Injectable } from '@angular/core';
import type { QuestionTypeCode } from '@/Enums/forms.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { FormBasicData, FormDetail } from '@/interfaces/forms/checklist-form';
import type {
  CatalogueCategory,
  CategoryPlacement,
  FormCategory,
  FormQuestion,
  FormQuestionOption,
  FormSection,
  OptionDraft,
} from '@/interfaces/forms/form-content';

/** Forms as head office writes them. A `categoryId` is that of a category or subcategory in the form. */
@Injectable({ providedIn: 'root' })
export class FormsCreateService {
  private readonly http = inject(HttpService);

  create(data: FormBasicData): Promise<ApiResponse<FormDetail>> {
    return this.http.post('/forms', data);
  }

  update(id: number, data: FormBasicData): Promise<unknown> {
    return this.http.put(path`/forms/${id}`, data);
  }

  /** With `viewStore` 0 the stores do not see the form. */
  saveStores(id: number, stores: readonly number[], viewStore: 0 | 1): Promise<unknown> {
    // Both values travel together, so a caller that changes just the stores has to repeat the
    // current viewStore.
    return this.http.put(path`/forms/${id}/stores`, { stores, viewStore });
  }

  get(id: number): Promise<ApiResponse<FormDetail>> {
    return this.http.get(path`/forms/${id}`);
  }

  addSection(formId: number): Promise<ApiResponse<FormSection>> {
    // The body is empty because the caller has nothing to say about a new section; the stored one
    // comes back in the answer.
    return this.http.put(path`/forms/${formId}/sections`, {});
  }

  deleteSection(sectionId: number): Promise<unknown> {
    return this.http.delete(path`/forms/sections/${sectionId}`);
  }

  getCategories(): Promise<ApiResponse<readonly CatalogueCategory[]>> {
    return this.http.get('/forms/categories');
  }

  /** Answers with those that the page did not have before. */
  addCategories(
    sectionId: number,
    categories: readonly CategoryPlacement[],
  ): Promise<ApiResponse<readonly FormCategory[]>> {
    return this.http.put(path`/forms/sections/${sectionId}/categories`, { categories });
  }

  getSubCategories(catalogueId: number): Promise<ApiResponse<readonly CatalogueCategory[]>> {
    // Takes the id of a catalogue entry, not that of a category placed in a form, as
    // addSubCategories does. Both are plain numbers, so the compiler does not notice a mix-up.
    return this.http.get(path`/forms/categories/${catalogueId}/subCategories`);
  }

  /** Answers with those that the category did not have before. */
  addSubCategories(
    categoryId: number,
    subCategories: readonly CategoryPlacement[],
  ): Promise<ApiResponse<readonly FormCategory[]>> {
    return this.http.put(path`/forms/categories/${categoryId}/formSubCategories`, { subCategories });
  }

  saveCategory(categoryId: number, description: string): Promise<unknown> {
    return this.http.put(path`/forms/categories/${categoryId}`, { description });
  }

  deleteCategory(categoryId: number): Promise<unknown> {
    return this.http.delete(path`/forms/categories/${categoryId}`);
  }

  addQuestion(
    categoryId: number,
    question: string,
    code: QuestionTypeCode,
  ): Promise<ApiResponse<FormQuestion>> {
    // A question starts as not required. That flag, the weight and the description are set later
    // through editQuestion.
    return this.http.put(path`/forms/categories/${categoryId}/questions`, {
      question,
      code,
      required: false,
    });
  }

  editQuestion(
    questionId: number,
    edited: Pick<FormQuestion, 'question' | 'description' | 'weight' | 'required' | 'send_evidences'>,
  ): Promise<unknown> {
    // The five fields are picked by hand because a whole FormQuestion also fits the parameter's
    // type. Passing `edited` straight on would then send its other properties too.
    const { question, description, weight, required, send_evidences } = edited;
    const body = { question, description, weight, required, send_evidences };
    return this.http.put(path`/forms/questions/${questionId}`, body);
  }

  addOption(questionId: number, data: OptionDraft): Promise<ApiResponse<Pick<FormQuestionOption, 'id'>>> {
    // The answer is typed with the id alone, so the caller keeps the option's other values from
    // its own draft.
    return this.http.put(path`/forms/questions/${questionId}/options`, data);
  }

  deleteQuestion(questionId: number): Promise<unknown> {
    return this.http.delete(path`/forms/questions/${questionId}`);
  }

  /** Refused with 406 and the reason when the form is not ready. */
  enable(formId: number): Promise<unknown> {
    return this.http.put(path`/forms/${formId}/enable`, {});
  }

  disable(formId: number): Promise<unknown> {
    return this.http.put(path`/forms/${formId}/disable`, {});
  }
}
