import type { AnnouncementStoreStatus } from '../../../src/interfaces/announcements/announcement.ts';
import { Refusal } from '../../refusal.ts';
import type { Attachment } from './announcements.ts';

/** How far one store is with one announcement. Times are milliseconds. */
export interface Reading {
  status: AnnouncementStoreStatus;
  /** When it came to that status; null while it is not opened. */
  changedAt: number | null;
  /** By the attachment's id, from the store's first report on. */
  readonly played: Map<number, Playing>;
}

export interface Playing {
  /** Seconds: where the player stood last. */
  readonly position: number;
  /** Percent: the furthest that it has come. */
  readonly progress: number;
}

/** Seconds. A player that has ended may stand a frame short of the length that it tells. */
const END_MARGIN = 0.25;

export function unopened(): Reading {
  return { status: 'NV', changedAt: null, played: new Map() };
}

export function open(reading: Reading): void {
  if (reading.status === 'NV') Object.assign(reading, { status: 'AB', changedAt: Date.now() });
}

/** Only with every attachment seen or heard to its end. A second confirmation changes nothing. */
export function confirm(reading: Reading, attachments: readonly Attachment[]): void {
  if (reading.status === 'LD') return;
  if (attachments.some(({ id }) => reading.played.get(id)?.progress !== 100)) {
    throw new Refusal(406, 'Veja todos os anexos antes de confirmar a leitura');
  }
  Object.assign(reading, { status: 'LD', changedAt: Date.now() });
}

/** Takes a player's report. Going back loses nothing, and a medium of unknown length makes no progress. */
export function play(
  reading: Reading,
  attachment: Attachment,
  position: number,
  told: number | null,
): Playing {
  const length = told || attachment.duration;
  const earlier = reading.played.get(attachment.id)?.progress ?? 0;
  const playing = { position, progress: Math.max(earlier, length ? percentAt(position, length) : 0) };
  reading.played.set(attachment.id, playing);
  return playing;
}

function percentAt(position: number, length: number): number {
  return position >= length - END_MARGIN ? 100 : Math.floor((100 * position) / length);
}
