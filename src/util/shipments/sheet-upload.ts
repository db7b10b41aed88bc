import type { CellError, SheetUpload } from '@/interfaces/shipments/spreadsheets';
import type { ChosenFile } from '@/util/file/file-choice.service';
import { escapeMarkup } from '@/util/markup/clean-markup';

/** The media type by the ending of the file's name, which must be in lower case. */
export const SHEET_TYPES: ReadonlyMap<string, string> = new Map([
  ['.xlsx', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'],
  ['.xls', 'application/vnd.ms-excel'],
]);

/** Nothing for what is no spreadsheet. The name decides, since devices label these files with any type. */
export function sheetUpload(file: Pick<ChosenFile, 'fileName' | 'fileData'>): SheetUpload | undefined {
  const type = SHEET_TYPES.get(file.fileName.slice(file.fileName.lastIndexOf('.')));
  const [, content = ''] = file.fileData.split(';base64,');
  return type ? { resource: `data:${type};base64,${content}` } : undefined;
}

/** What is wrong with an imported sheet, as markup; null when nothing is. `advice` follows a list of cells. */
export function cellErrorsMessage(errors: readonly CellError[] | undefined, advice: string): string | null {
  if (!errors?.length) return null;
  if (errors.some(({ isStructural }) => isStructural)) {
    return 'Modelo de planilha diferente do padrão.<br>Por favor, use o template e tente novamente';
  }
  const cells = errors.map(({ cell, error }) => escapeMarkup(`${cell} - ${error}`)).join('<br>');
  return `Alguns dados não poderam ser importados nas seguintes células: <br>${cells}.<br><br>${advice}`;
}
