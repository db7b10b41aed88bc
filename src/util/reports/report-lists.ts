/*
 * Builds the lists that narrow a report's stores, each a `ReportList` with its own request, picker
 * dialog and row texts. The requests read the chosen manuals and groups at the moment of loading,
 * through `manuals()` and `groups.ids()`. A later change of either therefore reaches a list when
 * that list is loaded again, and until then it keeps its items unless it is cleared. The lists
 * share one failure handler.
 */
import { inject } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import type { FilterId } from '@/interfaces/filter-id';
import { FiltersService } from '@/providers/reports/filters.service';
import { closeOnFailure } from '@/util/failure/close-on-failure';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ReportList } from './report-list';

/** The people who look after the stores, as the server, the picker and the texts call them. */
const PEOPLE = {
  responsibles: {
    role: RolesEnum.APROVADOR,
    type: 'reviewers',
    none: 'common.no_reviewers',
    texts: { load: 'common.load_reviewers', loading: 'common.loading_reviewers', loaded: 'common.reviewers' },
  },
  comercials: {
    role: RolesEnum.COMERCIAL,
    type: 'commercials',
    none: 'common.no_commercial',
    texts: {
      load: 'common.load_commercial',
      loading: 'common.loading_commercial',
      loaded: 'common.commercials',
    },
  },
  viewers: {
    role: RolesEnum.VISUALIZADOR,
    type: 'viewers',
    none: 'common.no_viewers',
    texts: { load: 'common.load_viewers', loading: 'common.loading_viewers', loaded: 'common.viewers' },
  },
} as const;

/**
 * What the stores of a report are narrowed by, under the names of the request's fields. All depend on the chosen
 * manuals, and the people and stores on the chosen groups too. Called while the dialog is created.
 */
export function reportLists(manuals: () => readonly FilterId[]) {
  // `inject` works only in an injection context, and the constructor of `ReportList` calls it too,
  // so the lists have to be created here and not later in a callback.
  const service = inject(FiltersService);
  const navigation = inject(NavigationService);
  const notice = inject(NoticeService);
  const onFailure = closeOnFailure();
  // Gives back a function, so that the notice appears when a load turns out empty and not while
  // the lists are being built.
  const warn = (text: string) => () => notice.feedbackByKey('common.warning', text);

  // It has a name of its own because the lists of people and stores read its chosen ids.
  const groups = new ReportList(
    {
      texts: { load: 'common.load_groups', loading: 'common.loading_groups', loaded: 'common.groups' },
      load: async () => (await service.getGroups(manuals())).groups,
      onEmpty: warn('common.no_groups'),
      pick: (question) => navigation.openDialog('GroupsFilterModal', question),
      // The chosen names are joined for the row: groups "North" and "South" show as "North,
      // South".
      nameOf: (group) => group.nm_group,
    },
    onFailure,
  );
  const people = (field: keyof typeof PEOPLE) => {
    const { role, type, none, texts } = PEOPLE[field];
    return new ReportList(
      {
        texts,
        // With no group chosen an empty array goes along. The role is what sets the requests of
        // the three kinds of people apart.
        load: async () => (await service.getResponsibles(manuals(), groups.ids(), role)).users,
        onEmpty: warn(none),
        // The three kinds share one dialog, and `type` tells it which of them is asked for.
        pick: (question) => navigation.openDialog('UsersFilterModal', { ...question, type }),
        nameOf: (user) => user.full_name,
      },
      onFailure,
    );
  };

  return {
    groups,
    responsibles: people('responsibles'),
    comercials: people('comercials'),
    viewers: people('viewers'),
    stores: new ReportList(
      {
        texts: { load: 'common.load_stores', loading: 'common.loading_stores', loaded: 'common.stores' },
        // There is no `onEmpty` here: when no store is found, the row goes back to its "load" text
        // without a notice, provided nothing was chosen.
        load: async () => (await service.getStores(manuals(), groups.ids())).stores,
        pick: (question) => navigation.openDialog('StoresFilterModal', question),
        nameOf: (store) => store.nm_store,
      },
      onFailure,
    ),
    spaces: new ReportList(
      {
        texts: { load: 'common.load_spaces', loading: 'common.loading_spaces', loaded: 'common.spaces' },
        load: async () => (await service.getSpaces(manuals())).data,
        pick: (question) => navigation.openDialog('SpacesFilterModal', { ...question, type: 'filter' }),
        nameOf: (space) => space.spaceName,
      },
      onFailure,
    ),
  };
}
