/*
 * Checks that a stored request survives the way into the form and back: `StoredReportService`
 * turns it into filters, and `photoReportRequest` turns those into a request again. The service
 * under test is the real one, while the lists of the server come from a fake
 * `ReportFiltersService`.
 */
import { TestBed } from '@angular/core/testing';
import type { PhotoReportRequest } from '@/interfaces/reports/photo-report';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { photoReportRequest } from './photo-report-filters';
import { StoredReportService } from './stored-report.service';

/**
 * Its manual, type and profile are all in the fake lists. Each case replaces whole fields of it.
 */
const REQUEST: PhotoReportRequest = {
  format: 'pdf',
  manuals: [7],
  type: 2,
  profile: 1,
  stores: [31, 32],
  responsibles: [],
  groups: [],
  spaces: [],
  customize: {},
};

/** Spaces 1 to 65 in three pages, and an empty category. */
const SPACES = Array.from({ length: 65 }, (_, index) => ({ id: index + 1, nm_space: '' }));
const CATEGORIES = [
  { categoryId: 10, nm_category: 'Vitrine', totalSpace: 65 },
  { categoryId: 11, nm_category: 'Caixa', totalSpace: 0 },
];

function restore(request: PhotoReportRequest) {
  // `group` decides whether chosen groups are sent at all; with profile 1 both `responsibles` and
  // `groups` stay empty.
  const profile = (id: number, group: boolean) => ({ id, title: '', icon: '', group });
  const lists = {
    getReportData: async () => ({ path: null, event: { data: JSON.stringify(request) } }),
    getManuals: async () => ({ data: [{ id: 6 }, { id: 7, end: '2026-03-05 23:59:00' }] }),
    getTypes: async () => [{ id: 1 }, { id: 2 }],
    getProfile: async () => [profile(1, false), profile(2, true), profile(5, true)],
    getCustom: async () => ({ cover: { options: [{ id: 1 }] }, photos: { options: [{ id: 2 }, { id: 3 }] } }),
    // One category a page, so the second is found only by asking for page 2.
    getSpaceCategories: async ({ page }: { page: number }) => ({
      data: [CATEGORIES[page - 1]],
      last_page: 2,
    }),
    // With a size of 30, ids 30 and 31 lie on either side of a page's edge and 65 is on page 3,
    // since 65 / 30 rounds up to 3.
    getSpaces: async ({ group, page, size }: Record<'group' | 'page' | 'size', number>) => ({
      data: group === 10 ? SPACES.slice((page - 1) * size, page * size) : [],
      last_page: group === 10 ? Math.ceil(SPACES.length / size) : 1,
    }),
  };
  TestBed.configureTestingModule({ providers: [{ provide: ReportFiltersService, useValue: lists }] });
  return TestBed.inject(StoredReportService).getReportDataFormatted('hash');
}

it.each<Partial<PhotoReportRequest>>([
  {},
  { profile: 2, responsibles: [4], spaces: [1, 30, 31, 65] },
  { profile: 5, groups: [8, 9], stores: [], customize: { 1: true, 3: true } },
])('a form that is filled from a stored request asks for the same report: %o', async (choice) => {
  const request = { ...REQUEST, ...choice };
  // `photoReportRequest` throws without a manual, type or profile, so one that is not restored
  // fails the case as well.
  expect(photoReportRequest(await restore(request))).toEqual(request);
});

// The id 99 is in none of the fake lists.
it('leaves empty what the server no longer lists', async () => {
  const filters = await restore({
    ...REQUEST,
    manuals: [99],
    type: 99,
    profile: 99,
    customize: { 99: true },
  });
  expect(filters).toMatchObject({ manual: null, type: null, profile: null, configs: [], spaces: [] });
});
