import { inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { NewQuestion } from '@/interfaces/forms/form-content';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { SingleWrite } from '@/util/failure/single-write';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { Turns } from '@/util/wait/turns';
import type { EditedForm } from '../edited-form';
import type { FormOutline } from './form-outline';
import type { CategoryEntry } from './outline-entries';
import { QuestionEntry } from './question-entry';
import { typedDeletion } from './typed-deletion';

/** Adds, saves and deletes the questions of the categories and subcategories. */
export class FormQuestions {
  private readonly confirmations = inject(QuestionService);
  private readonly forms = inject(FormsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  /** The saves of notes, of which nobody awaits each. */
  private readonly notes = new Turns();

  /** Just added or found incomplete, in a list that may be longer than the screen; its panel comes into view. */
  readonly unseen = signal<QuestionEntry | undefined>(undefined);

  constructor(
    private readonly form: EditedForm,
    private readonly outline: FormOutline,
  ) {}

  /** False when a question that is not saved lacks something. That is told, and then the question comes into view. */
  check(): boolean {
    for (const { section, category, owner } of this.outline.places()) {
      for (const question of owner.questions()) {
        const lack = !question.saved() && question.lack();
        if (!lack) continue;
        this.outline.goToSection(section);
        this.outline.goToCategory(category);
        for (const folded of [owner, question]) folded.hidden.set(false);
        void this.notice.awaitFeedback('Aviso', lack, 'info').then(() => this.unseen.set(question));
        return false;
      }
    }
    return true;
  }

  /** Stores what stands open on any page. */
  async send(): Promise<void> {
    for (const { owner } of this.outline.places()) {
      await this.saveSubcategory(owner);
      for (const question of owner.questions()) if (!question.saved()) await this.store(question);
    }
  }

  async addCategoryQuestion(target: CategoryEntry): Promise<void> {
    const dialog = this.navigation.openDialog('NewQuestionModal', { store: this.creationIn(target) });
    // A note has no save of its own: it is stored while the author writes the next question. Beneath the dialog nobody
    // would see a failure, so the note waits for another try.
    const saveNote = () => this.saveSubcategory(target);
    saveNote()
      .catch(() => dialog.then(saveNote))
      .catch((error) => this.form.tellFailure(error));
    if (!(await dialog)) return;
    target.hidden.set(false);
    this.unseen.set(target.questions().at(-1));
  }

  async saveQuestion(question: QuestionEntry): Promise<void> {
    const lack = question.lack();
    if (lack) return this.notice.showFeedback('Aviso', lack);
    await this.outline.change(() => this.store(question));
  }

  async confirmDeleteQuestion(question: QuestionEntry, owner: CategoryEntry): Promise<void> {
    const deletion = typedDeletion({
      subject: `pergunta "${question.question()}"`,
      notDeleted: 'Pergunta não excluída',
    });
    if (await this.confirmations.confirmByTyping(deletion)) await this.deleteQuestion(question, owner);
  }

  /** Sends one question until it is stored, and adds it once however often that is tried. */
  private creationIn(target: CategoryEntry): (asked: NewQuestion) => Promise<boolean> {
    const before = target.questions();
    const creation = new SingleWrite();
    return ({ question, code }) => {
      const create = async () => {
        const created = recordOf(await this.forms.addQuestion(target.id, question, code));
        target.questions.update((questions) => [...questions, QuestionEntry.created(created)]);
      };
      const isStored = async () => {
        await this.outline.read();
        const created = target
          .questions()
          .find((one) => one.question() === question && !before.includes(one));
        created?.begin();
        return !!created;
      };
      return this.outline.change(() => creation.send(create, isStored));
    };
  }

  private saveSubcategory(subcategory: CategoryEntry): Promise<void> {
    return this.notes.take(async () => {
      const note = subcategory.description();
      if (note === subcategory.storedDescription) return;
      await this.forms.saveCategory(subcategory.id, note);
      subcategory.storedDescription = note;
    });
  }

  /** With a lost option it stays open, once all have answered: the next save sends the stored ones with their ids. */
  private async store(question: QuestionEntry): Promise<void> {
    await this.forms.editQuestion(question.id, question.draft());
    const options = question.options().map(async (option) => {
      option.id = recordOf(await this.forms.addOption(question.id, option.draft())).id;
    });
    await Promise.allSettled(options);
    await Promise.all(options);
    question.saved.set(true);
  }

  private async deleteQuestion(question: QuestionEntry, owner: CategoryEntry): Promise<void> {
    await this.outline.change(async () => {
      await this.forms.deleteQuestion(question.id);
      owner.questions.update((questions) => questions.filter((other) => other !== question));
    });
  }
}
