/*
 * Drives the state of the results page and its operations against stubbed services, and judges
 * them mainly by the queries that reach the server. Each test builds its own set-up through
 * `open`, which shows an announcement, starts the page and records the queries in order. A test
 * that asks for further pages first waits until the running load is over. Dialogs and option
 * sheets are mocks, so a test decides what the user has chosen.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import type { GroupingResult, ResultsQuery } from '@/interfaces/announcements/announcement-results';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OpenPage } from '@/util/navigation/open-page';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService, type SheetOption } from '@/util/notice/option-sheet.service';
import { QuestionService } from '@/util/notice/question.service';
import { AnnouncementResults } from './announcement-results';
import { ResultOperations } from './result-operations';

/**
 * Suffixes of permission names, not tabs: `supervisor` is what opens the tab `vm`.
 */
const ALL = ['group', 'supervisor', 'commercial'];

/**
 * Each view becomes a permission for a tab, while `others` are taken as full permission names.
 */
function open(views = ALL, others: readonly string[] = []) {
  const permissions = [...views.map((view) => `view_announcement_results_${view}`), ...others];
  const asked: ResultsQuery[] = [];
  // Answers any query alike. The key 9 is written before 2 for the test on order, and three pages
  // leave something for showMore to fetch.
  const answer = async (query: ResultsQuery) => {
    asked.push(query);
    return {
      data: { 9: { id: 9, name: 'Lojas de rua' }, 2: { id: 2, name: 'Lojas de shopping' } },
      meta: { total: 30, last_page: 3 },
    };
  };
  // Both list calls share one recorder, so `asked` holds grouped and store queries in the order in
  // which they were sent.
  const service = { getAnnouncementsByGroup: answer, getAnnouncementsReportStores: answer, delete: vi.fn() };
  const navigation = { openDialog: vi.fn(), push: vi.fn() };
  const sheet = { choose: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      AnnouncementResults,
      { provide: AnnouncementsAdmService, useValue: service },
      { provide: NavigationService, useValue: navigation },
      { provide: OptionSheetService, useValue: sheet },
      { provide: SessionService, useValue: { hasPermission: (name: string) => permissions.includes(name) } },
      {
        provide: NoticeService,
        useValue: { whileLoading: (work: () => unknown) => work(), showSuccess: vi.fn() },
      },
      { provide: QuestionService, useValue: { confirmByTyping: async () => true } },
      { provide: ElementRef, useValue: new ElementRef(document.createElement('div')) },
      ...[FailureService, StoredFileService, TranslateService].map((provide) => ({ provide, useValue: {} })),
      {
        provide: PageRef,
        useValue: new OpenPage('AnnouncementsListingAdmDetailPage', undefined, async () => undefined),
      },
    ],
  });
  const results = TestBed.inject(AnnouncementResults);
  const operations = TestBed.runInInjectionContext(() => new ResultOperations());
  // The announcement has to be given before the start, because the first query already reads its
  // id.
  results.show({ id: 7, title: 'Metas' } as ShownAnnouncement);
  results.start();
  const loaded = () => vi.waitFor(() => expect(results.list().isLoading()).toBe(false));
  return { results, operations, asked, loaded, navigation, service, sheet };
}

// The tabs follow a fixed order, but the page starts on the first permitted grouping; hence the
// second row lists `commercial` first and loads `vm`. Only `group` opens without a status, which
// toStrictEqual tells apart from an empty one.
it.each([
  [ALL, ['group', 'commercial', 'vm', 'store'], [{ id: 7, grouping: 'group', page: 1 }]],
  [
    ['commercial', 'supervisor'],
    ['commercial', 'vm', 'store'],
    [{ id: 7, grouping: 'vm', status: [], page: 1 }],
  ],
  [['commercial'], ['commercial', 'store'], [{ id: 7, grouping: 'commercial', status: [], page: 1 }]],
  [[], [], []],
])('who may see %j has the tabs %j, and the first of them is loaded', (views, tabs, queries) => {
  const { results, asked } = open(views);
  expect(results.types).toEqual(tabs);
  expect(asked).toStrictEqual(queries);
});

// JavaScript lists integer-like keys in rising order, so Object.values gives 2 before 9 whatever
// order they were written in.
it('rows that come keyed by their ids are listed in rising order', async () => {
  const { results, loaded } = open();
  await loaded();
  expect(results.groupsCardData().map(({ title }) => title)).toEqual(['Lojas de shopping', 'Lojas de rua']);
});

it('a filter that is ticked counts once it is applied', async () => {
  const { results, asked, loaded } = open();
  results.segmentChanged('store');
  await loaded();
  results.statusFilter.set('NV');
  // Further pages keep the filter with which the list was loaded, so the ticked state is still
  // absent from page 2. The search then builds the filter anew and goes back to page 1.
  await results.list().showMore();
  expect(asked.at(-1)).toStrictEqual({ id: 7, search: null, sort: null, page: 2 });
  results.search('');
  expect(asked.at(-1)).toStrictEqual({ id: 7, search: null, sort: null, status: ['NV'], page: 1 });
});

describe('what has no button on the page', () => {
  it('toggles a state in the grouped list', () => {
    const { results, asked } = open();
    for (const code of ['LD', 'NV', 'LD', 'NV'] as const) results.filterByStatus(code);
    // The slice leaves out the query from the start. Pressing LD, NV, LD, NV adds both states and
    // then takes them out one after the other.
    expect(asked.slice(1).map(({ status }) => status)).toEqual([['LD'], ['LD', 'NV'], ['NV'], []]);
  });

  it("shows the filter dialog's choice on its own tab, and keeps it for further pages", async () => {
    const { results, operations, asked, loaded, navigation } = open();
    // The dialog mock resolves to nothing here, as when the user closes it, so the opening query
    // stays the only one.
    await operations.goToAnnouncementsFiltersModal();
    expect(asked, 'closed without a choice').toHaveLength(1);

    const choice = { grouping: 'vm', status: ['NV'], groups: [], commercials: [] };
    navigation.openDialog.mockResolvedValue({ ...choice, responsibles: [4] });
    await operations.goToAnnouncementsFiltersModal();
    // The dialog speaks of `responsibles`, the query of `vms`; applyFilter renames the field on
    // the way.
    expect(asked.at(-1)).toStrictEqual({ id: 7, ...choice, vms: [4], page: 1 });
    expect(results.grouping()).toBe('vm');
    await loaded();
    await results.list().showMore();
    // The page's own status list is empty at this point, but the dialog's filter is spread after
    // it and wins. Page 2 also carries search and sort, so only a part is matched.
    expect(asked.at(-1)).toMatchObject({ ...choice, vms: [4], page: 2 });
  });

  it('hands the report a row with the share of each state', async () => {
    const { operations, navigation } = open();
    const status = {
      NV: [{ code: 'NV', quantity: 1 }],
      AB: [{ code: 'AB', quantity: 0 }],
      LD: [{ code: 'LD', quantity: 3 }],
    } as const;
    const row: Partial<GroupingResult> = { name: 'Lojas de rua', total: 4, status };
    await operations.goToAnnouncementsListingAdmReportPage(row as GroupingResult);
    // Shares are taken of the row's total: 1 of 4 gives 25, 0 gives 0 and 3 gives 75.
    expect(navigation.push.mock.lastCall?.[1]).toMatchObject({
      grouping: 'group',
      group: {
        name: 'Lojas de rua',
        qtdStores: 4,
        status: [[{ percent: 25 }], [{ percent: 0 }], [{ percent: 75 }]],
      },
    });
  });

  it('deletes the announcement and opens the listing above', async () => {
    const { operations, navigation, service, sheet } = open(ALL, ['remove_announcement']);
    await operations.presentOptions();
    // The sheet receives options that do not apply as well, marked by `when`. With this one extra
    // permission a single option is left.
    const offered = (sheet.choose.mock.lastCall?.[0] as SheetOption[]).filter(({ when }) => when);
    expect(offered).toHaveLength(1);
    // The handler asks for a typed confirmation, which the stub grants at once, so the deletion
    // goes through.
    await offered[0].handler();
    expect(service.delete).toHaveBeenCalledWith(7);
    expect(navigation.push).toHaveBeenCalledWith('AnnouncementsListingAdmPage');
  });
});
