/*
 * Checks the cards that storeCard builds, with cardOf laying each case's fields over a small
 * default record. The cases cover the description made from markup, the choice and order of the
 * media marks, and the colour that a mark takes from its metric.
 */
import type { Announcement } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementAttachment,
  AttachmentMetric,
} from '@/interfaces/announcements/announcement-attachment';
import { storeCard } from './listing-cards';

const texts = { instant: (key: string | string[]) => key };

function cardOf(given: Partial<Announcement>) {
  const announcement = {
    content: '',
    covers: [],
    attachments: [],
    user: { userName: 'Ana' },
    status: { code: 'NV' },
    dtStart: '2026-03-05 09:00:00',
    dtEnd: '2026-03-06 09:00:00',
    ...given,
  };
  // With isWeb false no reading time is needed, so the defaults leave it out; the cast hides such
  // gaps from the type check.
  return storeCard(announcement as Announcement, { texts, isWeb: false });
}

const attachment = (type: AnnouncementAttachment['type'], metric?: AttachmentMetric) =>
  ({ type, metric }) as AnnouncementAttachment;

// Entities are decoded once only, so "&amp;lt;" ends as "&lt;" and not as "<". A tag cut off at
// the end of the content is dropped.
it.each([
  ['Olá&nbsp;<b>equipe</b>', 'Olá equipe'],
  ['<p>Um.</p><ul><li>Dois<br>e três</li></ul>', 'Um. Dois e três'],
  ['<p>P&amp;D: 1 &lt; 2 &amp;lt;</p>', 'P&D: 1 < 2 &lt;'],
  ['Cortado <a href="https://', 'Cortado'],
  ['<p>Cortado em <b>negrito</', 'Cortado em negrito'],
  ['<p>Cortado <stro', 'Cortado'],
])('describes the text %s as "%s"', (content, description) => {
  expect(cardOf({ content }).description).toBe(description);
});

it('marks the first attachment of each kind, the file first', () => {
  const seen = { visualized: true, progress: 100 };
  const attachments = [
    attachment('audio'),
    attachment('image'),
    attachment('video', seen),
    attachment('file', seen),
  ];
  // The image stands before the file and takes the one "attach" mark, so the file's 100 colours
  // nothing. toEqual passes over a colour that is undefined.
  expect(cardOf({ attachments }).medias).toEqual([
    { type: 'attach' },
    { type: 'video', color: 'green' },
    { type: 'audio' },
  ]);
});

// The text "0" is truthy and gives yellow, while the number 0 counts as no progress.
it.each([
  [{ visualized: true, progress: '100' }, 'green'],
  [{ visualized: true, progress: '40' }, 'yellow'],
  [{ visualized: true, progress: '0' }, 'yellow'],
  [{ visualized: true, progress: 0 }, undefined],
  [{ visualized: true, progress: null }, undefined],
  [{ visualized: false, progress: 100 }, undefined],
])('colours a medium with the metric %o: %s', (metric, color) => {
  expect(cardOf({ attachments: [attachment('video', metric)] }).medias[0].color).toBe(color);
});
