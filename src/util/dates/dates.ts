import dayjs, { type PluginFunc } from 'dayjs/esm';
import portuguese from 'dayjs/esm/locale/pt-br';
import customParseFormat from 'dayjs/esm/plugin/customParseFormat';
import relativeTime from 'dayjs/esm/plugin/relativeTime';

/**
 * In English 02/12 can be either of two days. A pattern such as "DD/MM/YYYY" or "DD/MM" therefore names the month where
 * that is the language: "02 Dec 2026", "02 Dec".
 */
const nameMonthsInEnglish: PluginFunc = (_, { prototype }) => {
  const { format } = prototype;
  prototype.format = function (pattern) {
    const isEnglish = this.locale() === 'en';
    return format.call(this, isEnglish && pattern?.includes('/') ? withMonthName(pattern) : pattern);
  };
};

function withMonthName(pattern: string): string {
  return pattern
    .replace(/\bMM\b/, 'MMM')
    .replace(/\bYY\b/, 'YYYY')
    .replaceAll('/', ' ');
}

dayjs.extend(nameMonthsInEnglish);
dayjs.extend(customParseFormat);
dayjs.extend(relativeTime);
dayjs.locale({
  ...portuguese,
  relativeTime: {
    future: 'em %s',
    past: 'há %s',
    s: 'agora',
    m: '1 min',
    mm: '%d min',
    h: '1 hora',
    hh: '%d horas',
    d: '1 dia',
    dd: '%d dias',
    M: '1 mês',
    MM: '%d meses',
    y: '1 ano',
    yy: '%d anos',
  },
});

/**
 * Dates for the whole application. They are written in one current locale, `dayjs.locale()`:
 * "pt-br" at first, then the user's language.
 */
export { dayjs };
