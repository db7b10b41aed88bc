/*
 * Spells one wording both ways, as a text and as markup, against a table with a single entry, and
 * compares the pair at once. The rows show that inserted values and `plain` texts are escaped for
 * markup, while tags in the table's own text stay.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { asMarkup, asText, type Wording } from './wording';

// A text that the table lacks comes back unchanged, since `instant` returns a missing key itself.
it.each<[Wording, string, string]>([
  ['common.sent', '<b>{{name}}</b>', '<b>{{name}}</b>'],
  ['Ops! Tente de novo.', 'Ops! Tente de novo.', 'Ops! Tente de novo.'],
  ['', '', ''],
  [{ key: 'common.sent', values: { name: '<i>' } }, '<b><i></b>', '<b>&#60;i&#62;</b>'],
  [{ plain: '<i>' }, '<i>', '&#60;i&#62;'],
  [{ plain: 'common' }, 'common', 'common'],
])('words %j as a text and as markup', (wording, text, markup) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('pt-br', { common: { sent: '<b>{{name}}</b>' } });
  translate.use('pt-br');

  expect([asText(wording, translate), asMarkup(wording, translate)]).toEqual([text, markup]);
});
