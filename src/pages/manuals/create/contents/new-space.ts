import { inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { ManualSpace, SpaceCategory } from '@/interfaces/manuals/manual-space';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FiltersService } from '@/providers/reports/filters.service';
import { SessionService } from '@/providers/session/session.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { type EditedManual, QUIETLY } from '../edited-manual';
import type { ManualSpaces } from './manual-spaces';

/** A space that the catalogue lacks: it is created, filed under a category and put on the manual. */
export class NewSpace {
  private readonly filters = inject(FiltersService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);

  private readonly categoriesList = new LatestLoad(
    async () => recordOf(await this.manuals.getCategories(this.session.company()!.id)),
    QUIETLY,
  );
  /** By name, those that could not be filed: the server refuses to create them a second time. */
  private readonly unfiled = new Map<string, ManualSpace>();

  /** The form is shown. */
  readonly newSpace = signal(false);
  readonly newSpaceName = signal('');
  readonly categorySelected = signal<SpaceCategory | null>(null);

  constructor(
    private readonly manual: EditedManual,
    private readonly spaces: ManualSpaces,
  ) {}

  loadNewSpaceForm(): void {
    this.newSpace.set(true);
    this.newSpaceName.set('');
    this.categorySelected.set(null);
    void this.categoriesList.ensure();
  }

  async selectCategory(): Promise<void> {
    if (!(await this.categoriesList.ensure())) return this.notice.showError();
    const items = this.categoriesList.value();
    const result = await this.navigation.openDialog('CategoriesFilterModal', { items, type: 'manual' });
    const category = items?.find(({ id }) => id === result?.category);
    if (category) this.categorySelected.set(category);
  }

  async createNewSpace(): Promise<void> {
    const name = this.newSpaceName().trim();
    const category = this.categorySelected();
    if (!category) return;
    if (!name) {
      this.newSpaceName.set('');
      return this.notice.feedbackByKey('common.warning', 'common.blank_space_name');
    }
    const isDone = await this.manual.change(
      () => this.create(name, category),
      (error) => {
        const exists = statusOf(error) === 406 && this.newSpace() && !this.unfiled.has(name);
        if (exists) this.notice.feedbackByKey('common.warning', 'common.space_exists');
        else this.notice.showError();
      },
    );
    if (isDone) this.notice.feedbackByKey('common.success', 'common.new_space_success', 'success');
  }

  private async create(name: string, category: SpaceCategory): Promise<void> {
    const space = this.unfiled.get(name) ?? (await this.store(name));
    this.unfiled.set(name, space);
    await this.manuals.addSpacesInCategory(category.id, space.id);
    this.unfiled.delete(name);
    this.newSpace.set(false);
    await this.spaces.addSpace(space, category);
  }

  /** One whose answer got lost is there under no category: nobody is offered it, and none can be created in its place. */
  private async store(name: string): Promise<ManualSpace> {
    try {
      return recordOf(await this.manuals.createNewSpace(name));
    } catch (error) {
      const [all, categories] = await Promise.all([this.manuals.getSpaces(), this.filters.getSpaces([])]);
      const filed = recordOf(categories).flatMap(({ spaces }) => spaces.map(({ id }) => id));
      const unfiled = recordOf(all).find(({ id, spaceName }) => spaceName === name && !filed.includes(id));
      if (!unfiled) throw error;
      return unfiled;
    }
  }
}
