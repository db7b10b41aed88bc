/*
 * Builds the six lists of things that an evolution report can compare. A list gets its texts, a
 * warning for an empty answer, a loader that asks the service, a picker that opens a dialog and a
 * function that names an item. The period is read when a loader runs, not when the lists are made,
 * so a later load asks for the months chosen by then. The lists share one failure handler.
 */
import { inject } from '@angular/core';
import type { EvolutionGrouping, EvolutionPeople } from '@/interfaces/dashboard/evolution-report';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { closeOnFailure } from '@/util/failure/close-on-failure';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ReportList } from '@/util/reports/report-list';
import type { EvolutionPeriod } from './evolution-period';
import { ITEM_TEXTS } from './item-texts';

/** What can be compared over the period, by grouping. Called while the dialog is created. */
export function itemLists(period: EvolutionPeriod) {
  // Angular's inject() throws outside an injection context, so this cannot be called later, for
  // instance from a click handler.
  const service = inject(IndicatorsStoresService);
  const navigation = inject(NavigationService);
  const notice = inject(NoticeService);
  const onFailure = closeOnFailure();
  const isEvolutionReport = true;
  // A month that is not chosen goes out as the empty text: "2026-03" without an end gives
  // ['2026-03', ''].
  const months = () => [period.start() ?? '', period.end() ?? ''] as const;
  const rowOf = (grouping: EvolutionGrouping) => {
    // Takes the warning's key out, so that the row's texts are load, loading and loaded alone.
    const { none, ...texts } = ITEM_TEXTS[grouping];
    return { texts, onEmpty: () => notice.feedbackByKey('common.warning', none) };
  };

  // The grouping selects what the service returns, while the type goes to the shared users dialog:
  // 'supervisor' is loaded under that name but picked as 'reviewers'.
  const people = (grouping: EvolutionPeople, type: 'reviewers' | 'commercials' | 'viewers') =>
    new ReportList(
      {
        ...rowOf(grouping),
        load: async () => (await service.getUserEvolutionFilter(...months(), grouping)).data,
        pick: (question) =>
          navigation.openDialog('UsersFilterModal', { ...question, type, isEvolutionReport }),
        nameOf: (user) => user.full_name,
      },
      onFailure,
    );

  return {
    store: new ReportList(
      {
        ...rowOf('store'),
        load: async () => (await service.getStoreEvolutionFilter(...months())).data,
        pick: (question) => navigation.openDialog('StoresFilterModal', { ...question, isEvolutionReport }),
        nameOf: (store) => store.nm_store,
      },
      onFailure,
    ),
    group: new ReportList(
      {
        ...rowOf('group'),
        load: async () => (await service.getGroupEvolutionFilter(...months())).data,
        pick: (question) => navigation.openDialog('GroupsFilterModal', { ...question, isEvolutionReport }),
        nameOf: (group) => group.nm_group,
      },
      onFailure,
    ),
    supervisor: people('supervisor', 'reviewers'),
    commercial: people('commercial', 'commercials'),
    viewer: people('viewer', 'viewers'),
    category: new ReportList(
      {
        ...rowOf('category'),
        load: async () => (await service.getCategoryEvolutionFilter(...months())).data,
        pick: (question) =>
          navigation.openDialog('CategoriesFilterModal', { ...question, type: 'filter', isEvolutionReport }),
        nameOf: (category) => category.categoryName,
      },
      onFailure,
    ),
  };
}
