/*
 * Maps a section name to a function that imports its component on demand. Nothing is loaded until
 * an entry is called, and the module system keeps a loaded module, so later calls don't fetch it
 * again. A failed import rejects the returned promise, which the caller has to handle.
 */
import type { Type } from '@angular/core';

/** One section for each kind of thing that developers look at. */
export const SECTIONS: Readonly<Record<string, () => Promise<Type<unknown>>>> = {
  // The path is a literal, which lets the bundler find the module and split it off; a path put
  // together at run time would prevent that.
  look: () => import('./look/look.section').then((m) => m.LookSection),
  components: () => import('./components/components.section').then((m) => m.ComponentsSection),
  cards: () => import('./cards/cards.section').then((m) => m.CardsSection),
  account: () => import('./account/account.section').then((m) => m.AccountSection),
  inputs: () => import('./inputs/inputs.section').then((m) => m.InputsSection),
  updates: () => import('./updates/updates.section').then((m) => m.UpdatesSection),
  dashboard: () => import('./dashboard/dashboard.section').then((m) => m.DashboardSection),
  announcements: () => import('./announcements/announcements.section').then((m) => m.AnnouncementsSection),
  // The name of an entry needn't match its folder: this one lives under shipments, and execution
  // under manuals.
  library: () => import('./shipments/library.section').then((m) => m.LibrarySection),
  execution: () => import('./manuals/execution.section').then((m) => m.ExecutionSection),
  evaluation: () => import('./evaluation/evaluation.section').then((m) => m.EvaluationSection),
  forms: () => import('./forms/forms.section').then((m) => m.FormsSection),
  navigation: () => import('./navigation/sample-steps').then((m) => m.SampleSteps),
  notices: () => import('./notices/notices.section').then((m) => m.NoticesSection),
  icons: () => import('./icons/icons.section').then((m) => m.IconsSection),
  pieces: () => import('./pieces/pieces.section').then((m) => m.PiecesSection),
  photos: () => import('./photos/photos.section').then((m) => m.PhotosSection),
};
