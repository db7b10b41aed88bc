import dayjs from 'dayjs/esm';
import portuguese from 'dayjs/esm/locale/pt-br';
import customParseFormat from 'dayjs/esm/plugin/customParseFormat';
import relativeTime from 'dayjs/esm/plugin/relativeTime';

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
