/** The active manuals, the expired ones and the drafts, with the keys of what the list says on each tab. */
export const LISTING_TABS = {
  AT: { title: 'common.active', empty: 'store.no_manual_active', end: 'common.showing_active_manuals' },
  FZ: { title: 'common.expired', empty: 'store.no_manual_completed', end: 'store.showing_completed_manuals' },
  RS: { title: 'common.drafts', empty: 'store.no_manual_draft', end: 'store.showing_draft_manuals' },
} as const;

export type ListingTab = keyof typeof LISTING_TABS;
