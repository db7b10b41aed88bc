/*
 * Turns the body of a report request into an order for a PDF. The body is read once, when the
 * order is made, so a malformed one fails there and not in the background. Photos are selected
 * then for the counts, and again at each `write` for the pages. `sectionsOf` sorts them under
 * headings and `framesOf` turns each into one or two pictures with a caption.
 */
import { type PdfPhoto, plainText } from '../../pdf.ts';
import { threadOf } from '../evaluation/comments.ts';
import { beginManualPdf } from '../manuals/documents/manual-pdf.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import type { Order } from './generated-file.ts';
import { countPhotos } from './photo-archive.ts';
import { type PhotoRequest, type PhotoSelection, readPhotoRequest, selectPhotos } from './photo-request.ts';
import { PROFILE_CARETAKERS, OPTION } from './reports.ts';
import type { StorePhoto } from './store-photos.ts';

const COVER = { columns: 1, height: 280 };
const PHOTOS = { columns: 3, height: 120 };
/** Each photo after its reference. */
const PAIRS = { columns: 4, height: 100 };

/** The photos of a manual, as the application's form asks for them. */
export function photoReport(network: Network, body: unknown, ownStore: Store | null): Order {
  const request = readPhotoRequest(body);
  // A function and not a value, because `covers` needs the photos of now and `write` those of the
  // moment it runs. A photo judged in between is in the file though `covers` did not count it.
  const select = () => selectPhotos(network, request, ownStore);
  return {
    type: 'report_photos',
    format: 'pdf',
    covers: countPhotos(select().photos),
    request: body,
    write: () => writePdf(select(), request),
  };
}

async function writePdf(
  { manual, executions, photos }: PhotoSelection,
  request: PhotoRequest,
): Promise<Buffer> {
  const shows = (option: keyof typeof OPTION) => request.customize.has(OPTION[option]);
  const { cover } = manual.settings;
  const pdf = await beginManualPdf('Relatório de fotos', manual);
  if (shows('cover') && cover) await pdf.photos([{ url: cover }], COVER);
  if (shows('summary')) {
    // An execution is one store's work on the manual, so several photos from a store count once.
    // With 10 executions and 7 photos from 4 of them, the summary says 4 with and 6 without.
    const senders = new Set(photos.map(({ evidence }) => evidence.execution)).size;
    pdf.heading('Resumo');
    pdf.text(`Lojas com fotos: ${senders}. Lojas sem fotos: ${executions.length - senders}.`);
  }

  const sections = sectionsOf(photos, request, manual.network);
  if (!sections.size) pdf.text('Nenhuma foto deste manual corresponde aos filtros.');
  // With references each photo yields two frames, so the four columns hold two whole pairs in a
  // row.
  const frame = shows('reference') ? PAIRS : PHOTOS;
  for (const [title, own] of sections) {
    pdf.heading(`${title} (${own.length})`, frame.height + 60);
    await pdf.photos(
      own.flatMap((photo) => framesOf(photo, shows)),
      frame,
    );
  }
  return pdf.end();
}

function framesOf(
  { evidence, picture, space }: StorePhoto,
  shows: (option: keyof typeof OPTION) => boolean,
): PdfPhoto[] {
  const { execution, vote, task } = evidence;
  const { name, responsible, address, city } = execution.store;
  // Options that are off leave `false` here, and `filter(Boolean)` drops it with empty texts
  // before the lines are joined. A vote of 0 gives no line either.
  const lines = [
    name,
    space.space.name,
    shows('responsible') && responsible.userName,
    shows('address') && `${address}, ${city.name} - ${city.state}`,
    shows('stars') && vote > 0 && `${vote} de 5 estrelas`,
    ...(shows('comments') ? threadOf(evidence).map(({ text }) => plainText(text ?? '')) : []),
  ];
  const photo = { url: picture.url, caption: lines.filter(Boolean).join('\n') };
  return shows('reference') ? [{ url: task.picture.url, caption: 'Referência' }, photo] : [photo];
}

/** In the order of the report's type. A photo stands under each of its reasons, and of its store's groups. */
function sectionsOf(
  photos: readonly StorePhoto[],
  { type, profile, groups }: PhotoRequest,
  network: Network,
): Map<string, StorePhoto[]> {
  const shownGroups = network.groups.filter(({ id }) => !groups.size || groups.has(id));
  const titlesOf = ({ evidence, space }: StorePhoto): string[] => {
    const { store } = evidence.execution;
    if (type === 2) return [store.name];
    // `selectPhotos` lets only photos with an evaluation through, which is what the `!` relies on.
    if (type === 4) return evidence.evaluation!.reasons.map(({ description }) => description);
    if (type !== 3) return [space.space.name];
    if (PROFILE_CARETAKERS[profile]) return [PROFILE_CARETAKERS[profile](store).userName];
    return shownGroups.filter(({ stores }) => stores.includes(store)).map(({ name }) => name);
  };
  const sections = new Map<string, StorePhoto[]>();
  for (const photo of photos) {
    // A photo with two reasons enters two sections, so the counts in the headings can add up to
    // more than there are photos. One without a title enters none.
    for (const title of titlesOf(photo)) sections.set(title, [...(sections.get(title) ?? []), photo]);
  }
  return sections;
}
