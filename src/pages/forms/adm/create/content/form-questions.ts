import { inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import type { EditedForm } from '../edited-form';
import type { CategoryEntry } from './outline-entries';
import { QuestionEntry } from './question-entry';
import { typedDeletion } from './typed-deletion';

/** Adds, saves and deletes the questions of a category or subcategory. */
export class FormQuestions {
  private readonly confirmations = inject(QuestionService);
  private readonly forms = inject(FormsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);

  /** Just added, at the end of a list that may be longer than the screen; its panel comes into view. */
  readonly unseen = signal<QuestionEntry | undefined>(undefined);

  constructor(private readonly form: EditedForm) {}

  async addCategoryQuestion(target: CategoryEntry): Promise<void> {
    if (target.description()) this.saveSubcategory(target);
    const asked = await this.navigation.openDialog('NewQuestionModal');
    if (!asked) return;
    const isAdded = await this.form.change(async () => {
      const created = recordOf(await this.forms.addQuestion(target.id, asked.question, asked.code));
      target.questions.update((questions) => [...questions, QuestionEntry.created(created)]);
      target.hidden.set(false);
    });
    // Only now: Ionic gives the focus back to the menu's button when the loading notice goes, and scrolls there.
    if (isAdded) this.unseen.set(target.questions().at(-1));
  }

  async saveQuestion(question: QuestionEntry): Promise<void> {
    const lack = question.lack();
    if (lack) return this.notice.showFeedback('Aviso', lack);
    await this.form.change(async () => {
      await this.forms.editQuestion(question.id, question.draft());
      question.saved.set(true);
      void this.saveOptions(question);
    });
  }

  async confirmDeleteQuestion(question: QuestionEntry, owner: CategoryEntry): Promise<void> {
    const deletion = typedDeletion({
      subject: `pergunta "${question.question()}"`,
      notDeleted: 'Pergunta não excluída',
    });
    if (await this.confirmations.confirmByTyping(deletion)) await this.deleteQuestion(question, owner);
  }

  /** A note has no save of its own: it is stored while the author writes the next question. */
  private saveSubcategory({ id, description }: CategoryEntry): void {
    this.forms.saveCategory(id, description()).catch(() => this.form.tellFailure());
  }

  /** A lost option unlocks its question, once all have answered: the next save sends the stored ones with their ids. */
  private async saveOptions(question: QuestionEntry): Promise<void> {
    const outcomes = await Promise.allSettled(
      question.options().map(async (option) => {
        option.id = recordOf(await this.forms.addOption(question.id, option.draft())).id;
      }),
    );
    if (outcomes.every(({ status }) => status === 'fulfilled')) return;
    question.saved.set(false);
    this.form.tellFailure();
  }

  private async deleteQuestion(question: QuestionEntry, owner: CategoryEntry): Promise<void> {
    await this.form.change(async () => {
      await this.forms.deleteQuestion(question.id);
      owner.questions.update((questions) => questions.filter((other) => other !== question));
    });
  }
}
