/*
 * Writes one store's sheet as a PDF, from top to bottom: the form, the store and who answered, the
 * points, then the questions by category. It works for a sheet that has not been sent too.
 */
import { Pdf } from '../../../pdf.ts';
import type { Uploads } from '../../../uploads.ts';
import { readable } from '../../dates.ts';
import type { Store } from '../../stores/stores.ts';
import { categoriesIn, questionsIn } from '../content.ts';
import type { Form } from '../form.ts';
import type { Sheet } from '../sheet.ts';

/**
 * Four columns match the most photos that a question may have, see `checkRoomForPhoto`.
 */
const PHOTO_ROW = { columns: 4, height: 100 };

/** One sheet with its answers and photos, as a PDF. */
export async function writeSheetReport(
  form: Form,
  store: Store,
  sheet: Sheet,
  uploads: Uploads,
): Promise<Buffer> {
  const pdf = await Pdf.begin('Respostas do checklist', form.name, uploads);
  const state = sheet.answeredAt ? `Enviado em ${readable(sheet.answeredAt)}` : 'Não enviado';
  pdf.text(`${store.name} · ${sheet.user.userName}`);
  pdf.note(`${state} · ${sheet.pointsIn(questionsIn(form.sections))} pontos`);
  // Subcategories come right after their category, which has a heading even when it holds no
  // questions itself.
  for (const { topic, questions } of categoriesIn(form.sections)) {
    pdf.heading(topic.name);
    // Numbers start again at 1 in each category.
    for (const [index, question] of questions.entries()) {
      pdf.subheading(`${index + 1} - ${question.text}`, 20);
      pdf.text(sheet.textOf(question) ?? 'Sem resposta');
      await pdf.photos(sheet.photosOf(question), PHOTO_ROW);
    }
  }
  return pdf.end();
}
