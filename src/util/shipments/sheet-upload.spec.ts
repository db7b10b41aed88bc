/*
 * Checks that the ending of the name alone decides how a sheet travels, and how cell errors become
 * one message.
 */
import { cellErrorsMessage, sheetUpload } from './sheet-upload';

describe('a chosen spreadsheet', () => {
  // The name is cut at its last dot, so 'lojas.v2.xls' passes and 'lojas.xls.csv' does not.
  // Without a dot only the last letter is looked up, which matches no ending.
  it.each([
    ['lojas.v2.xls', 'data:application/vnd.ms-excel;base64,QUI='],
    ['lojas.xlsx', 'data:application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;base64,QUI='],
    ['lojas.XLSX', undefined],
    ['lojas.xls.csv', undefined],
    ['xls', undefined],
  ])('named %s travels as %s', (fileName, resource) => {
    const fileData = 'data:application/octet-stream;base64,QUI=';
    expect(sheetUpload({ fileName, fileData })?.resource).toBe(resource);
  });
});

describe('the message on an imported sheet', () => {
  const quoted = { cell: 'C2', error: '<b>x</b> não serve', isStructural: false };

  it('lists the cells, with what they quote as text', () => {
    // `[^<>]+` fails on a raw tag, so the quoted bold must arrive escaped.
    expect(cellErrorsMessage([quoted, { ...quoted, cell: 'D3', error: 'Vazia' }], 'Confira.')).toMatch(
      /células: <br>C2 - [^<>]+ não serve<br>D3 - Vazia\.<br><br>Confira\.$/,
    );
  });

  it('names no cells of a sheet that is off the model', () => {
    expect(cellErrorsMessage([quoted, { ...quoted, isStructural: true }], '')).toMatch(/^Modelo de planilha/);
  });
});
