/*
 * Checks the cards built from raw rows: the badges of a store by state and end date, the marks for
 * its media, and the name and contact of a person. Partial rows are cast to the full types, so a
 * test states just the fields that matter to it.
 */
import { signal } from '@angular/core';
import type { AnnouncementAttachment } from '@/interfaces/announcements/announcement-attachment';
import type { StoreResult } from '@/interfaces/announcements/announcement-results';
import { contactLink } from '@/util/stores/contact-address';
import { employeeCard, type GroupedRow, storeCard, type StoreCardContext } from './card-data';

/**
 * One end lies far behind and the other far ahead, so the real clock can be used without faking
 * the time.
 */
const ENDED = '2020-01-01 10:00:00';
const RUNNING = '2999-01-01 10:00:00';

function card(row: Partial<StoreResult>, announcement: StoreCardContext['announcement']) {
  const store = { status: 'Estado', dateStatus: 'ontem', metrics: [], userFull: { photo: null }, ...row };
  // Returns the key itself, so the expected titles are translation keys.
  const texts = { instant: (key: string | string[]) => key };
  return storeCard(store as StoreResult, { announcement, timeLeft: '3 dias', texts });
}

describe("a store's card", () => {
  const late = { title: 'announcement.delayed', color: 'ORANGE', date: '3 dias' };

  // The delay badge needs both a past end and a state other than 'LD', as the last row shows.
  it.each([
    ['NV', RUNNING, [{ title: 'common.not_open', color: 'RED', header: '', date: '' }]],
    ['NV', ENDED, [{ color: 'RED' }, late]],
    ['AB', ENDED, [{ title: 'Estado', color: 'YELLOW', header: 'Estado common.in', date: 'ontem' }, late]],
    ['LD', ENDED, [{ color: 'GREEN' }]],
  ] as const)('in %s with the end at %s has its badges', (statusCode, dtEnd, badges) => {
    // Properties left out of an expected badge are ignored, but the number of badges must match,
    // so an extra delay badge would fail.
    expect(card({ statusCode }, { dtEnd }).statusList).toMatchObject(badges);
  });

  it('marks the media that the announcement carries by how far the store is with each', () => {
    // The mixed case is deliberate input: 'IMAGE' must count as a file, and 'video' must meet the
    // metric 'Video'. Audio has a metric but no attachment, and so stays null.
    const attachments = [{ type: 'IMAGE' }, { type: 'video' }] as AnnouncementAttachment[];
    const metrics = [
      { type_media: 'Video', visualized: true, progress: 50 },
      { type_media: 'audio', visualized: true, progress: 100 },
      { type_media: 'file', visualized: true, progress: '100' },
    ];
    expect(card({ metrics }, { dtEnd: RUNNING, attachments }).medias).toEqual({
      file: { type: 'attach', color: 'green' },
      video: { type: 'video', color: 'yellow' },
      audio: null,
    });
    expect(card({ metrics }, { dtEnd: RUNNING }).medias).toEqual({ file: null, video: null, audio: null });
  });
});

it('a person is named by two words, and has no link for a missing phone', () => {
  const row: Partial<GroupedRow> = {
    name: 'Ana de Souza',
    email: 'ana@x.example',
    phone: '',
    activateAnimations: signal(true),
  };
  const { name, phone, email } = employeeCard(row as GroupedRow);
  expect([name, phone, contactLink('tel', phone), contactLink('mailto', email)]).toEqual([
    'Ana de',
    ' - ',
    null,
    'mailto:ana@x.example',
  ]);
});
