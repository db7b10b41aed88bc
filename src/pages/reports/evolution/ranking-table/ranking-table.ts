/*
 * Works out which columns the ranking has, in what order and under which titles, and leaves the
 * rows to the SortedList it is given. The grouping of the filters picks the relation column
 * through RELATIONS, and the platform picks the order. Grouping and months are read through
 * computed signals, so new inputs reshape the table without any call.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { TrendComponent } from '@/components/trend/trend.component';
import type { EvolutionFilter, EvolutionGrouping } from '@/interfaces/dashboard/evolution-report';
import { FigurePipe } from '@/pipes/figure.pipe';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NoticeService } from '@/util/notice/notice.service';
import type { SortedList } from '@/util/paged-list/sorted-list';
import { PlatformService } from '@/util/platform/platform.service';
import { GROUPING_NAMES } from '@/util/reports/evolution-texts';
import { shortened } from '@/util/texts/shortened';
import type { RankingColumn, RankingRow } from '../ranking-row';

/** What stands beside the name: the groups of a person, or who answers for a store or a group. */
const RELATIONS: Readonly<Record<EvolutionGrouping, 'group' | 'responsible' | null>> = {
  store: 'responsible',
  group: 'responsible',
  supervisor: 'group',
  commercial: 'group',
  viewer: 'group',
  category: null,
};

/** Who has moved how far, in whatever order the user wants. On a phone the evolution stands next to the name. */
@Component({
  selector: 'ranking-table',
  imports: [
    AvatarComponent,
    FigurePipe,
    IonIcon,
    ListStateComponent,
    SortHeaderComponent,
    TableComponent,
    TranslatePipe,
    TrendComponent,
  ],
  templateUrl: './ranking-table.html',
  styleUrl: './ranking-table.scss',
})
export class RankingTable {
  readonly ranking = input.required<SortedList<RankingColumn, RankingRow>>();
  readonly filters = input.required<EvolutionFilter>();
  /** The first and the last, as they are read. */
  readonly months = input.required<readonly string[]>();

  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /**
   * Read once when the table is made, so the order of the columns is settled for its lifetime.
   */
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly grouping = computed(() => this.filters().grouping);
  protected readonly groupingName = computed(() => GROUPING_NAMES[this.grouping()]);
  private readonly relation = computed(() => RELATIONS[this.grouping()]);
  /**
   * Told by the relation: supervisor, commercial and viewer have 'group', while store and group
   * have 'responsible' and category has null. A new grouping of people needs 'group' in RELATIONS
   * to be counted here.
   */
  protected readonly isOfPeople = computed(() => this.relation() === 'group');
  /**
   * For stores the web gets responsible, firstMonth, average, lastMonth, evolution, and a phone
   * gets evolution, firstMonth, average, lastMonth, responsible. A category has no relation and so
   * four columns. The const assertions keep the names as literals instead of plain strings.
   */
  protected readonly columns = computed(() => {
    const relation = this.relation();
    const relations = relation ? [relation] : [];
    return this.isWeb
      ? ([...relations, 'firstMonth', 'average', 'lastMonth', 'evolution'] as const)
      : (['evolution', 'firstMonth', 'average', 'lastMonth', ...relations] as const);
  });
  /**
   * Holds a title for both relations, though columns has at most one of them. The first and last
   * month are headed by their dates, so months has to hold the first at 0 and the last at 1.
   */
  protected readonly titles = computed(() => ({
    group: this.translate.instant('common.groups'),
    responsible: this.translate.instant('common.responsible'),
    firstMonth: this.months()[0],
    average: this.translate.instant('common.average'),
    lastMonth: this.months()[1],
    evolution: this.translate.instant('common.evolution'),
  }));

  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly shortened = shortened;

  /**
   * The group is plain text from the data, so it is escaped first: a "<" in a name then stays a
   * character and does not begin a tag.
   */
  protected showInfoGroups(group: string): void {
    this.notice.showHelp(this.translate.instant('common.groups'), escapeMarkup(group));
  }
}
