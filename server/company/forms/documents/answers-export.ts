/*
 * Turns a form into a spreadsheet of two pages, one with the sent sheets of all rounds and one
 * with the state of the running round. The first has a row for each sent sheet, so a store can
 * have several rows or none. Its columns come from the questions as the form has them now, and
 * `cellsOf` fills them in the same order.
 */
import { type Cell, writeSpreadsheet } from '../../../spreadsheet.ts';
import { readable } from '../../dates.ts';
import { type Question, questionsIn } from '../content.ts';
import { answeredStores, type Form } from '../form.ts';
import type { Sheet } from '../sheet.ts';

const STORE_COLUMNS = [{ title: 'Código' }, { title: 'Loja', width: 42 }];

/** A spreadsheet with every sheet that was sent, and with who has answered in the running round. */
export function writeAnswersExport(form: Form): Promise<Buffer> {
  const questions = questionsIn(form.sections);
  const answered = answeredStores(form);
  return writeSpreadsheet([
    {
      name: 'Respostas',
      columns: [
        ...STORE_COLUMNS,
        { title: 'Responsável', width: 26 },
        { title: 'Enviado em', width: 18 },
        { title: 'Pontos' },
        ...questions.flatMap(({ text, takesPhotos }) => [
          { title: text },
          ...(takesPhotos ? [{ title: `Fotos: ${text}` }] : []),
        ]),
      ],
      rows: form.stores.flatMap(({ id, code, name }) =>
        (form.sheets.get(id) ?? []).flatMap((sheet) =>
          sheet.answeredAt
            ? [[code, name, sheet.user.userName, readable(sheet.answeredAt), ...cellsOf(sheet, questions)]]
            : [],
        ),
      ),
    },
    {
      name: 'Lojas',
      columns: [...STORE_COLUMNS, { title: 'Situação', width: 16 }],
      rows: form.stores.map((store) => [
        store.code,
        store.name,
        answered.has(store) ? 'Respondeu' : 'Não respondeu',
      ]),
    },
  ]);
}

/**
 * Gives the cells from "Pontos" onwards. A question that takes photos needs two cells here because
 * it has two columns: with one such question and one without, that makes 1 + 2 + 1 = 4. The
 * addresses of its photos share one cell, a line for each.
 */
function cellsOf(sheet: Sheet, questions: readonly Question[]): Cell[] {
  const addressesOf = (question: Question) =>
    sheet
      .photosOf(question)
      .map(({ url }) => url)
      .join('\n');
  return [
    sheet.pointsIn(questions),
    ...questions.flatMap((one) => [sheet.textOf(one), ...(one.takesPhotos ? [addressesOf(one)] : [])]),
  ];
}
