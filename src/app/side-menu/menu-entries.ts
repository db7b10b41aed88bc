/*
 * Holds the side menu as one constant table in which each entry carries its own tests instead of
 * state. `SideMenu` runs every `shown` against `MenuRights` inside a computed, so the list is
 * filtered anew when a signal read there changes, and it filters the links of a group the same
 * way. `marked` is asked with the name of the active page, and `open` is handed the
 * `DestinationsService`, so nothing here injects anything. The helpers above the table build the
 * page tests, by exact name or by a part of it.
 */
import { RolesEnum } from '@/Enums/roles.enum';
import type { Rights } from '@/providers/session/rights';
import { holds } from '@/util/navigation/page-registry';
import type { PageName } from '@/util/navigation/page-types';
import type { DestinationsService } from '@/util/destinations/destinations.service';
import { PAGES } from '../pages';

interface Entry {
  /** Key of its text. */
  readonly text: string;
  /** The name of one of the kit's, or the address of a drawing. */
  readonly icon: string;
  /**
   * Must read the rights on each call and keep no result: permissions turn true only some time
   * after the user is known.
   */
  readonly shown: (rights: Rights) => boolean;
  /** Whether the entry stands for the page on top. */
  readonly marked: (page: PageName) => boolean;
}

export interface MenuLink extends Entry {
  /**
   * Gets the service as an argument because the table is built when the module loads, outside any
   * injector.
   */
  readonly open: (destinations: DestinationsService) => unknown;
}

/** Entries that show while their group is open. */
export interface MenuGroup extends Entry {
  /**
   * Filtered by their own `shown` as well. The group's test does not look at them, so a change to
   * one may call for a change to the other.
   */
  readonly entries: readonly MenuLink[];
}

/**
 * No tag tells the two apart: `SideMenu.isGroup` looks for the key `entries`, so a link must not
 * have one.
 */
export type MenuEntry = MenuLink | MenuGroup;

const isPage =
  (...names: readonly PageName[]) =>
  (page: PageName) =>
    names.includes(page);

/** The pages of an area have it in their names. */
const isIn = (area: string) => (page: PageName) => page.toLowerCase().includes(area);

/**
 * The area is compared with the name in lower case, so it has to be written in lower case itself.
 */
const isManuals = isIn('manual');
/**
 * `AnswerStatusPage` lacks "form" in its name and is added by hand. `FormResultsPage` has it but
 * is left to the results link, and `FormGroupChatPage` is taken out too.
 */
const isForms = (page: PageName) =>
  page === 'AnswerStatusPage' ||
  (isIn('form')(page) && !isPage('FormResultsPage', 'FormGroupChatPage')(page));
/**
 * Pages with "checklist" in their name belong here, under the text `common.materials_submission`;
 * the entry with the text `common.checklists` is about the form pages.
 */
const isShipments = (page: PageName) =>
  page === 'ItemListPage' || isIn('checklist')(page) || isIn('deliver')(page);

/**
 * Filtering keeps the order, so entries appear as they stand here. A group's `text` also
 * identifies it as the open one in `SideMenu.toggle`, so no two groups may share a text.
 */
export const MENU: readonly MenuEntry[] = [
  {
    text: 'common.start',
    icon: 'home-outline',
    shown: (rights) => !rights.isSupplier(),
    marked: isPage('HomePage', 'HomeStorePage', 'NewHomeStorePage'),
    open: (to) => to.goToHomePage(),
  },
  {
    text: 'common.manuals',
    icon: 'documents-outline',
    // `MenuRights` answers false to every permission at first, so this group joins the menu later
    // than the start entry.
    shown: (rights) => !rights.isSupplier() && rights.hasPermission('list_manuals'),
    // `EvolutionPage` belongs to a link of this group but has no "manual" in its name.
    marked: (page) => isManuals(page) || page === 'EvolutionPage',
    entries: [
      {
        text: 'common.manuals_list',
        icon: 'document-outline',
        // The group has already asked for `list_manuals`.
        shown: () => true,
        marked: isManuals,
        open: (to) => to.goToManualsListingPageFromMenu(),
      },
      {
        text: 'common.indicators_ranking',
        icon: 'podium-outline',
        shown: holds('view_dashboard'),
        marked: () => false,
        open: (to) => to.goToReportsPage(),
      },
      {
        text: 'common.download_photos',
        icon: 'images-outline',
        shown: (rights) => !rights.isStore() && rights.hasPermission('view_photo_report'),
        marked: () => false,
        open: (to) => to.goToReportsPagePhoto(),
      },
      {
        text: 'common.results_report',
        icon: 'bar-chart-outline',
        shown: holds('generate_end_report'),
        marked: () => false,
        open: (to) => to.goToReportsPageOptionManualReport(),
      },
      {
        text: 'common.progress_report',
        icon: 'trending-up-outline',
        shown: holds('evolution_report'),
        marked: isPage('EvolutionPage'),
        open: (to) => to.goToEvolutionReportFilterModal(),
      },
      {
        text: 'common.photo_report',
        icon: 'image-outline',
        shown: (rights) => !rights.isStore(),
        marked: isPage('PhotosReportDesktopPage'),
        open: (to) => to.goToReportPhotoPage(),
      },
    ],
  },
  {
    text: 'common.announcements',
    icon: 'megaphone-outline',
    shown: (rights) =>
      !rights.isSupplier() &&
      rights.moduleActive('announcements') &&
      rights.hasPermission('list_announcements'),
    marked: isIn('announcement'),
    open: (to) => to.goToAnnouncementsPage(),
  },
  {
    text: 'common.checklists',
    icon: 'copy-outline',
    // Either permission will do, but the module is needed with both.
    shown: (rights) =>
      rights.moduleActive('form') &&
      (rights.hasPermission('form_list') || rights.hasPermission('form_answer')),
    marked: isForms,
    entries: [
      {
        text: 'common.checklists_list',
        icon: 'list-outline',
        shown: () => true,
        marked: isForms,
        open: (to) => to.goToFormsPage(),
      },
      {
        text: 'common.checklists_results',
        icon: 'bar-chart-outline',
        shown: () => true,
        marked: isPage('FormResultsPage'),
        open: (to) => to.goToFormsResultsPage(),
      },
    ],
  },
  {
    text: 'common.materials_submission',
    icon: 'reader-outline',
    // A supplier passes on the first operand, without module or permission, and so does not wait
    // for the permissions. Everyone else needs both and must not be a store.
    shown: (rights) =>
      rights.isSupplier() ||
      (!rights.isStore() && rights.moduleActive('checklist') && rights.hasPermission('checklist_list')),
    marked: isShipments,
    open: (to) => to.goToChecklistPage(),
  },
  {
    text: 'history_download.download_history',
    icon: 'download-outline',
    shown: (rights) => !rights.isStore(),
    marked: isPage('DownloadHistoryPage'),
    open: (to) => to.goToDownloadHistoryPage(),
  },
  {
    text: 'common.settings',
    icon: 'build-outline',
    shown: PAGES.EvaluationReasonsPage.access,
    marked: isPage('EvaluationReasonsPage'),
    entries: [
      {
        text: 'common.evaluation_reasons',
        icon: 'checkbox-outline',
        // Roles are passed straight on to the session, so this test is not held back as
        // permissions are. It counts only once the group's own test has passed.
        shown: (rights) => rights.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM, RolesEnum.APROVADOR),
        marked: isPage('EvaluationReasonsPage'),
        open: (to) => to.goToEvaluationReasonsPage(),
      },
      {
        text: 'common.segmentation',
        icon: 'assets/svg/menu/Category.svg',
        shown: PAGES.SegmentationPage.access,
        marked: isPage('SegmentationPage'),
        open: (to) => to.goToSegmentationPage(),
      },
      {
        text: 'common.users',
        icon: 'assets/svg/menu/user-3.svg',
        shown: PAGES.UsersPage.access,
        marked: isPage('UsersPage'),
        open: (to) => to.goToUsersPage(),
      },
    ],
  },
];
