/*
 * Compares what the pipes write with expected texts, mostly in tables of input and output. Pipes
 * that inject a service are created in an injection context, the others with a plain `new`. One
 * case renders a component instead, because a change of language shows only when the view is
 * checked again.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { dayjs } from '@/util/dates/dates';
import { CountedPipe } from './counted.pipe';
import { CurrencyFormatPipe } from './currency-format.pipe';
import { DateFormatPipe } from './date-format.pipe';
import { FigurePipe } from './figure.pipe';
import { LessTextPipe } from './less-text.pipe';
import { ManualNamedPipe } from './manual-named.pipe';
import { NormalizeNamePipe } from './normalize-name.pipe';
import { SafePipe } from './safe.pipe';
import { TimeFormatPipe } from './time-format.pipe';

// Particles stay small even as the first word, as in "do Centro". Only spaces part words, so what
// follows an apostrophe or a hyphen is not capitalised. Blank text becomes empty, while null stays
// null.
it.each([
  ['LOJA DO CENTRO E NORTE', 'Loja do Centro e Norte'],
  ['  DO   CENTRO ', 'do Centro'],
  ['ÁLVARO D’ÁVILA-MAIA', 'Álvaro D’ávila-maia'],
  ['   ', ''],
  [null, null],
])('normalizeName writes %j as %j', (name, shown) => {
  const pipe = TestBed.runInInjectionContext(() => new NormalizeNamePipe());
  expect(pipe.transform(name)).toBe(shown);
});

// Text of exactly 144 characters is left whole; at 145 it is cut to 140 plus three dots. The limit
// "all" parses to NaN, with which no length compares as greater, so nothing is cut. Lines ended by
// markup are joined with a space only where neither side has one.
it.each([
  ['a'.repeat(144), undefined, 'a'.repeat(144)],
  ['a'.repeat(145), undefined, `${'a'.repeat(140)}...`],
  ['<p>Vitrine&nbsp;de\nverão</p>', '40', 'Vitrine de\nverão'],
  ['<p>Vi<b>tri</b>ne.</p><p>Mesa<br>Arara </p><p>Caixa</p>', '40', 'Vitrine. Mesa Arara Caixa'],
  [
    '<ul><li>Caixas<ul><li>no corredor</li></ul></li></ul><table><tr><td>Loja</td><td>12</td></tr></table>',
    '40',
    'Caixas no corredor Loja 12',
  ],
  ['Vitrine de\r\nverão', '40', 'Vitrine de verão'],
  ['a < b', 'all', 'a < b'],
  ['<p>&lt;R$ 50</p>mas <M> some > <G>', '40', '<R$ 50 mas <M> some > <G>'],
])('lessText shortens %j within %j to %j', (content, limit, shown) => {
  expect(new LessTextPipe().transform(content, 'none', limit)).toBe(shown);
});

// The element must be there before the call, since the pipe looks it up by id. A limit of 10
// leaves 6 characters and the dots.
it('lessText leaves both texts on the element, the full one without what could run', () => {
  document.body.innerHTML = '<p id="text"></p>';
  new LessTextPipe().transform('<b onclick="x()">Vitrine de verão</b>', 'text', 10);
  const element = document.getElementById('text')!;
  expect(element.getAttribute('data-newContent')).toBe('Vitrin...');
  expect(element.getAttribute('data-originalContent')).toBe('<b>Vitrine de verão</b>');
});

// 1.005 is held in binary as slightly less, so it rounds down to 1,00. A decimal comma is not
// readable as a number and gives zero. The minus follows the currency sign.
it.each([
  [1234567.891, 'R$ 1.234.567,89'],
  [-1234.5, 'R$ -1.234,50'],
  [1.005, 'R$ 1,00'],
  ['12.5', 'R$ 12,50'],
  ['12,5', 'R$ 0,00'],
  [null, 'R$ 0,00'],
])('currencyFormat writes %j as %j', (value, shown) => {
  expect(new CurrencyFormatPipe().transform(value)).toBe(shown);
});

// No language is set here, so the commas come from the pipe's fallback to "pt-br". "3/12" is
// returned as it came because it is text, whereas NaN as a number is formatted and ends up empty.
it.each([
  [1234.567, '1.234,57'],
  ['33.3%', '33,3%'],
  ['3/12', '3/12'],
  [NaN, ''],
  [null, ''],
])('figure writes %j as %j', (value, shown) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const pipe = TestBed.runInInjectionContext(() => new FigurePipe());
  expect(pipe.transform(value)).toBe(shown);
});

// Without decimals there is no fraction and so no decimal delimiter; the point in "1.000" is the
// one between groups.
it('currencyFormat writes whole numbers without a sign', () => {
  expect([-25, 1000].map((value) => new CurrencyFormatPipe().transform(value, '', 0))).toEqual([
    '-25',
    '1.000',
  ]);
});

describe('dates', () => {
  // The clock stands at noon, three hours after the 09:00 from which `timeFormat` measures below.
  beforeEach(() => void vi.useFakeTimers({ now: new Date('2024-03-01T12:00:00-03:00') }));
  afterEach(() => void vi.useRealTimers());

  // 01:30 UTC is 22:30 of the day before at three hours behind, which in a leap year is 29
  // February. With an input pattern that puts the day first, 05/03 is read as 5 March and written
  // as 03/05.
  it.each([
    ['2024-03-31', 'DD/MM/YYYY', undefined, '31/03/2024'],
    ['2024-03-01T01:30:00Z', 'DD/MM HH:mm', undefined, '29/02 22:30'],
    ['2024-02-29 00:05:00', 'YYYY/MM/DD - h:mm A', undefined, '2024/02/29 - 12:05 AM'],
    ['05/03/2024 - 14:07', 'MM/DD h:mm A', 'DD/MM/YYYY [-] HH:mm', '03/05 2:07 PM'],
    [null, 'DD/MM/YYYY', undefined, ''],
    ['amanhã', 'DD/MM/YYYY', undefined, ''],
  ])('dateFormat writes %j by %j, read by %j, as %j', (date, pattern, inputPattern, shown) => {
    expect(new DateFormatPipe().transform(date, pattern, inputPattern)).toBe(shown);
  });

  it("timeFormat writes a time between in one language and leaves all other dates in the user's", () => {
    const pipe = new TimeFormatPipe();
    expect(pipe.transform('2024-03-01T09:00:00-03:00', 'en')).toBe('3 hours');
    // Asked between the two calls, this shows that the English one did not switch the language for
    // dates elsewhere.
    expect(dayjs().format('MMMM')).toBe('março');
    expect(pipe.transform('2024-03-01T09:00:00-03:00')).toBe('3 horas');
  });
});

// Zero takes the plural, as does the dash, which is not a number. The text "1" is converted before
// the comparison and takes the singular.
it.each([
  [0, '0 lojas'],
  ['1', '1 loja'],
  ['-', '- lojas'],
])('counted writes %j as %j', (count, shown) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService({ lang: 'pt-br' })] });
  const common = { store: 'Loja', stores: 'Lojas' };
  TestBed.inject(TranslateService).setTranslation('pt-br', { common });
  const pipe = TestBed.runInInjectionContext(() => new CountedPipe());
  expect(pipe.transform(count, 'store')).toBe(shown);
});

// The pipe's arguments never change here, so a pure pipe would keep its first result and the
// second expectation would fail.
it('counted follows a change of language', async () => {
  @Component({ imports: [CountedPipe], template: `{{ 2 | counted: 'store' }}` })
  class Listed {}
  TestBed.configureTestingModule({ providers: [provideTranslateService({ lang: 'pt-br' })] });
  const texts = TestBed.inject(TranslateService);
  texts.setTranslation('pt-br', { common: { stores: 'Lojas' } });
  texts.setTranslation('en', { common: { stores: 'Stores' } });
  const page = TestBed.createComponent(Listed);
  await page.whenStable();
  expect(page.nativeElement.textContent).toBe('2 lojas');
  texts.use('en');
  await page.whenStable();
  expect(page.nativeElement.textContent).toBe('2 stores');
});

// A refused value comes back as empty text, but an unknown type throws.
it('safe lets nothing through that could run', () => {
  const pipe = new SafePipe();
  expect(pipe.transform('<p style="color: red" onclick="x()">a</p>')).toBe('<p style="color: red">a</p>');
  expect(pipe.transform('javascript:alert(1)', 'resourceUrl')).toBe('');
  expect(pipe.transform('https://pelomar.example/a', 'resourceUrl')).toBe('https://pelomar.example/a');
  expect(pipe.transform('alert(1)', 'script')).toBe('');
  // Each plain object inherits `toString`, so a lookup by name that ignored this would find
  // something. The cast is needed to pass a type the signature rules out.
  expect(() => pipe.transform('a', 'toString' as 'html')).toThrow('Invalid safe type specified: toString');
});

it.each([
  ['  summer   SALE 2024 ', '#SummerSale2024'],
  [' ', ''],
])('manualNamed writes %j as %j', (name, shown) => {
  expect(TestBed.runInInjectionContext(() => new ManualNamedPipe()).transform(name)).toBe(shown);
});
