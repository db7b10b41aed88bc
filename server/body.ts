import dayjs from 'dayjs';
import { Refusal } from './refusal.ts';

/** Gives a value of a request's body as an endpoint wants it, or refuses it with 400. `name` says where it stands. */
export type Reader<T> = (value: unknown, name: string) => T;

/** The members that an endpoint reads. It never sees the others. */
export type Shape = Readonly<Record<string, Reader<unknown>>>;

export type Read<Members extends Shape> = { readonly [Name in keyof Members]: ReturnType<Members[Name]> };

/** What the members of a body can be: `{ name: is.text, stores: is.optional(is.list(is.number)) }`. */
export const is = {
  text(value: unknown, name: string): string {
    return typeof value === 'string' ? value : malformed(name);
  },

  /** The application writes some numbers as texts. */
  number(value: unknown, name: string): number {
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : malformed(name);
  },

  /** A local day with or without its time, as the server writes it: "2026-03-05 08:00:00". */
  dateTime(value: unknown, name: string): string {
    const [, day, time = '00:00', seconds = ':00'] =
      DATE_AND_TIME.exec(is.text(value, name)) ?? malformed(name);
    const written = `${day} ${time}${seconds}`;
    // A 30th of February would be read as a day in March.
    return dayjs(day).format('YYYY-MM-DD') === day ? written : malformed(name);
  },

  /** The same for the end of a period, whose last day counts whole when it comes without a time. */
  endOfPeriod(value: unknown, name: string): string {
    const written = is.text(value, name);
    return is.dateTime(written.includes(' ') ? written : `${written} 23:59`, name);
  },

  /** A day, or the local day of a point in time: "2026-03-05". */
  day(value: unknown, name: string): string {
    const day = dayjs(is.text(value, name));
    return day.isValid() ? day.format('YYYY-MM-DD') : malformed(name);
  },

  /** A time of day: "08:00". */
  time(value: unknown, name: string): string {
    return TIME.exec(is.text(value, name))?.[0] ?? malformed(name);
  },

  /** True or false, also written as 1 or 0. */
  flag(value: unknown, name: string): boolean {
    return FLAGS.get(value) ?? malformed(name);
  },

  /** A list of ids, several joined by commas, a single one, or none. */
  ids(value: unknown, name: string): ReadonlySet<number> {
    const parts = typeof value === 'string' ? value.split(',').filter(Boolean) : [value ?? []].flat();
    return new Set(parts.map((part) => is.number(part, name)));
  },

  oneOf<const T>(...choices: readonly T[]): Reader<T> {
    return (value, name) => (choices.includes(value as T) ? (value as T) : malformed(name));
  },

  list<T>(entry: Reader<T>): Reader<T[]> {
    return (value, name) => (Array.isArray(value) ? value.map((one) => entry(one, name)) : malformed(name));
  },

  record<Members extends Shape>(shape: Members): Reader<Read<Members>> {
    return (value, name) => {
      if (typeof value !== 'object' || !value || Array.isArray(value)) malformed(name);
      const members = Object.entries(shape).map(([member, read]) => [
        member,
        read((value as Record<string, unknown>)[member], member),
      ]);
      return Object.fromEntries(members) as Read<Members>;
    };
  },

  /** Null for what is absent, null or the empty text: the application says "none" in all three ways. */
  optional<T>(read: Reader<T>): Reader<T | null> {
    return (value, name) => (value == null || value === '' ? null : read(value, name));
  },
};

const DATE_AND_TIME = /^(\d{4}-\d\d-\d\d)(?: ((?:[01]\d|2[0-3]):[0-5]\d)(:[0-5]\d)?)?$/;

const TIME = /^(?:[01]\d|2[0-3]):[0-5]\d$/;

const FLAGS = new Map<unknown, boolean>([
  ...[true, 1, '1'].map((value) => [value, true] as const),
  ...[false, 0, '0'].map((value) => [value, false] as const),
]);

function malformed(name: string): never {
  throw new Refusal(400, `Valor inválido: ${name}`);
}
