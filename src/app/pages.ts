import { PAGE_REGISTRY } from '@/util/navigation/page-registry';
import type { SoundEntries } from '@/util/navigation/page-types';
import { ACCOUNT } from './registry/account';
import { ANNOUNCEMENTS } from './registry/announcements';
import { CHAT } from './registry/chat';
import { COMMON } from './registry/common';
import { DASHBOARD } from './registry/dashboard';
import { EVALUATION } from './registry/evaluation';
import { FILTERS } from './registry/filters';
import { FORMS } from './registry/forms';
import { GALLERY } from './registry/gallery';
import { HOME } from './registry/home';
import { MANUALS } from './registry/manuals';
import { NOTIFICATIONS } from './registry/notifications';
import { PHOTOS } from './registry/photos';
import { REPORTS } from './registry/reports';
import { SEGMENTS } from './registry/segments';
import { SHIPMENTS } from './registry/shipments';
import { STORES } from './registry/stores';

/** Every page, dialog and popover of the application under the class name by which it is opened. */
export const PAGES = {
  ...ACCOUNT,
  ...ANNOUNCEMENTS,
  ...CHAT,
  ...COMMON,
  ...DASHBOARD,
  ...EVALUATION,
  ...FILTERS,
  ...FORMS,
  ...GALLERY,
  ...HOME,
  ...MANUALS,
  ...NOTIFICATIONS,
  ...PHOTOS,
  ...REPORTS,
  ...SEGMENTS,
  ...SHIPMENTS,
  ...STORES,
};

declare module '@/util/navigation/page-types' {
  interface Registry {
    readonly application: typeof PAGES;
  }
}

/** Hands the registry to the navigation. The compiler holds each entry against its page here. */
export const providePages = () => ({
  provide: PAGE_REGISTRY,
  useValue: PAGES satisfies SoundEntries<keyof typeof PAGES>,
});
