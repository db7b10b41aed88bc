import { inject, signal, type WritableSignal } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { FormDetail } from '@/interfaces/forms/checklist-form';
import type { CatalogueCategory, CategoryPlacement, FormCategory } from '@/interfaces/forms/form-content';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { following } from '@/util/edited-record/following';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import type { EditedForm } from '../edited-form';
import { CategoryEntry, placements, SectionEntry } from './outline-entries';
import { typedDeletion } from './typed-deletion';

type Catalogue = readonly CatalogueCategory[];

/** A category or a subcategory, and where it is shown. */
interface Place {
  readonly section: SectionEntry;
  readonly category: CategoryEntry;
  readonly owner: CategoryEntry;
}

/** The form's pages with their categories and subcategories, and which of them is shown. */
export class FormOutline {
  private readonly confirmations = inject(QuestionService);
  private readonly forms = inject(FormsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();

  readonly sections = signal<readonly SectionEntry[]>([]);
  readonly selectedSection = signal<SectionEntry | undefined>(undefined);
  readonly selectedCategory = signal<CategoryEntry | undefined>(undefined);
  /** After a failure, until the form is read: the server may have more than is shown, or less. */
  private isUncertain = false;

  constructor(private readonly form: EditedForm) {}

  fill(stored: FormDetail): void {
    this.follow(stored);
    this.goToSection(this.sections().find(({ number }) => number === 1));
  }

  /** Sends a change of what the form asks. */
  change(work: (formId: number) => Promise<unknown>): Promise<boolean> {
    return this.form.change(async (formId) => {
      if (this.isUncertain) await this.read();
      await this.readAfterFailure(() => work(formId));
    });
  }

  /** Shows what colleagues have added and finished, if it can be read. False when the page has been left meanwhile. */
  async refresh(): Promise<boolean> {
    const isDone = await this.form.change(() => this.read().catch(() => undefined));
    return isDone && !this.lifetime.hasEnded;
  }

  /** Of a request that failed nobody knows what it has done, and a colleague may have deleted what it names. */
  async readAfterFailure(work: () => Promise<unknown>): Promise<void> {
    try {
      await work();
    } catch (error) {
      this.isUncertain = true;
      await this.read().catch(() => undefined);
      throw error;
    }
  }

  /** Of all that can hold questions, in the order in which they are asked. */
  places(): Place[] {
    return this.sections().flatMap((section) =>
      section
        .categories()
        .flatMap((category) =>
          [category, ...category.subcategories()].map((owner) => ({ section, category, owner })),
        ),
    );
  }

  goToSection(section: SectionEntry | undefined): void {
    this.selectedSection.set(section);
    this.goToCategory(section?.remembered ?? section?.categories().at(0));
  }

  goToCategory(category: CategoryEntry | undefined): void {
    const section = this.selectedSection();
    if (section) section.remembered = category;
    this.selectedCategory.set(category);
  }

  async addSection(): Promise<void> {
    await this.change(async (formId) => {
      const section = new SectionEntry(recordOf(await this.forms.addSection(formId)));
      this.sections.update((sections) => [...sections, section]);
      this.goToSection(section);
    });
  }

  async confirmDeleteSection(section: SectionEntry): Promise<void> {
    const deletion = typedDeletion({
      subject: `página ${this.sections().indexOf(section) + 1}`,
      loss: 'Após a exclusão todas as informações da página serão perdidas.',
      notDeleted: 'Página não excluída',
    });
    if (await this.confirmations.confirmByTyping(deletion)) await this.deleteSection(section);
  }

  async selectCategories(section: SectionEntry): Promise<void> {
    const catalogue = await this.readCatalogue(() => this.forms.getCategories());
    if (!catalogue) return;
    const isAdded = await this.pick(catalogue, section.categories, (picked) =>
      this.forms.addCategories(section.id, picked),
    );
    if (isAdded) this.selectedCategory.set(section.categories().at(-1));
  }

  async addSubCategories({ id, category, subcategories }: CategoryEntry): Promise<void> {
    const catalogue = await this.readCatalogue(() => this.forms.getSubCategories(category.id));
    if (!catalogue) return;
    if (!catalogue.length) {
      return this.notice.showFeedback('Aviso', 'Não há subcategorias disponíveis para esta categoria.');
    }
    await this.pick(catalogue, subcategories, (picked) => this.forms.addSubCategories(id, picked));
  }

  async confirmDeleteSubCategory(subcategory: CategoryEntry): Promise<void> {
    const deletion = typedDeletion({
      subject: `subcategoria ${subcategory.category.name}`,
      loss: 'Após a exclusão todas as informações da subcategoria serão perdidas.',
      notDeleted: 'Subcategoria não excluída',
    });
    if (await this.confirmations.confirmByTyping(deletion)) await this.deleteSubCategory(subcategory);
  }

  /** Shows what the server has by now. */
  async read(): Promise<void> {
    this.follow(await this.form.read());
    this.isUncertain = false;
    const shown = this.sections().find((section) => section === this.selectedSection());
    if (!shown || !this.selectedCategory()) this.goToSection(shown ?? this.sections().at(0));
  }

  private follow({ sections }: FormDetail): void {
    this.sections.update((known) => following(known, sections, (section) => new SectionEntry(section)));
  }

  private async deleteSection(section: SectionEntry): Promise<void> {
    await this.change(async () => {
      await this.forms.deleteSection(section.id);
      const place = this.sections().indexOf(section);
      this.sections.update((sections) => sections.filter((other) => other !== section));
      this.goToSection(this.sections().at(Math.max(place - 1, 0)));
    });
  }

  private async deleteSubCategory(subcategory: CategoryEntry): Promise<void> {
    const owner = this.selectedCategory();
    await this.change(async () => {
      await this.forms.deleteCategory(subcategory.id);
      owner?.subcategories.update((entries) => entries.filter((other) => other !== subcategory));
    });
  }

  /** Nothing when it has failed, or when the page has been left meanwhile. */
  private async readCatalogue(read: () => Promise<ApiResponse<Catalogue>>): Promise<Catalogue | undefined> {
    let catalogue: Catalogue | undefined;
    await this.form.change(async () => {
      // All that is present goes out with what is added, and would bring back what a colleague has deleted.
      await this.read();
      catalogue = recordOf(await read());
    });
    return this.lifetime.hasEnded ? undefined : catalogue;
  }

  /** Lets the author tick more of the catalogue than is `present`; true when the choice has been stored. */
  private async pick(
    catalogue: Catalogue,
    present: WritableSignal<readonly CategoryEntry[]>,
    send: (picked: CategoryPlacement[]) => Promise<ApiResponse<readonly FormCategory[]>>,
  ): Promise<boolean> {
    const picked = await this.navigation.openDialog('FormCategoriesFilterModal', {
      items: catalogue,
      filterItems: present().map(({ category }) => category.id),
    });
    if (!picked) return false;
    return this.change(async () => {
      const added = recordOf(await send(placements(picked.items, present())));
      present.update((entries) => [...entries, ...added.map((record) => new CategoryEntry(record))]);
    });
  }
}
