/*
 * Holds the fixed choices of photo kinds and indicators for the filter dialog, with translation
 * keys instead of finished names.
 */
import type { PhotoStatus } from '@/interfaces/dashboard/filter-data';

/**
 * The first part is the value the filter carries, and PhotoStatus makes the compiler refuse an
 * unknown one; the second is its label's key.
 */
export const PHOTO_KINDS: readonly (readonly [PhotoStatus, name: string])[] = [
  ['AP', 'common.approved_photos'],
  ['RP', 'common.rejected_photos'],
  ['AA', 'common.not_assessed_photos'],
  ['5S', 'common.five_stars_photos'],
];

/** Some are shares, and have the sign before their names. */
export const INDICATORS = [
  { key: 'done', sign: '% ', name: 'common.done_part' },
  { key: 'notApply', sign: '', name: 'common.not_applicable' },
  { key: 'quality', sign: '% ', name: 'common.quality' },
  { key: 'rework', sign: '', name: 'common.redo_index' },
  { key: 'onTime', sign: '% ', name: 'common.on_time' },
  { key: 'storeExecutionTime', sign: '', name: 'common.average_response_time' },
  { key: 'notEvaluated', sign: '', name: 'common.unreviewed_stores' },
];
