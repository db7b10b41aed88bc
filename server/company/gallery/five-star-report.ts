/*
 * Turns the five-star photos of a manual into a PDF with a heading and a captioned photo grid for
 * each space. The gallery supplies the likes, and the finished document comes back as a buffer.
 */
import { beginManualPdf } from '../manuals/documents/manual-pdf.ts';
import type { Manual } from '../manuals/manual.ts';
import { galleryOf, starPhotosBySpace } from './gallery.ts';

const PHOTOS = { columns: 3, height: 120 };

/** All five-star photos of a manual, space by space, the most liked first. */
export async function writeFiveStarReport(manual: Manual): Promise<Buffer> {
  const gallery = galleryOf(manual.network);
  const spaces = starPhotosBySpace(manual);
  const pdf = await beginManualPdf('Relatório 5 estrelas', manual);
  if (!spaces.length) pdf.text('Nenhuma foto deste manual recebeu 5 estrelas até agora.');
  for (const { space, photos } of spaces) {
    // Likes are counted once per photo, before sorting. The sort is stable, so photos with equal
    // likes stay newest first.
    const captioned = photos
      .map((photo) => ({ ...photo, likes: gallery.likesOf(photo) }))
      .sort((a, b) => b.likes - a.likes)
      .map(({ picture, evidence, likes }) => ({
        url: picture.url,
        caption: `${evidence.execution.store.name}\n${likes} ${likes === 1 ? 'curtida' : 'curtidas'}`,
      }));
    pdf.heading(`${space.space.name} (${photos.length})`, PHOTOS.height + 40);
    await pdf.photos(captioned, PHOTOS);
  }
  return pdf.end();
}
