import { hasKey, isRecord } from './collections';
import { numberOf } from './digits';

/**
 * Turns a value from outside, such as a server's reply, into a typed one, or throws `Unreadable`.
 * Each record is described once, as a reader, and its type follows from it:
 *
 *     export const readShop = record({
 *       id: number,
 *       name: text,
 *       phone: maybe(text),         // string, or missing
 *       rating: orNull(number),     // number, or null
 *       city: or(text, ''),         // always there
 *       items: list(readListing),   // rows that can't be read are left out
 *     });
 *     export type Shop = Read<typeof readShop>;
 *
 * A screen reads a reply where it loads it: `useResource(() => Api.shop(id).then(readShop), [id])`.
 */
export type Reader<T> = (value: unknown) => T;

/** The type that a reader returns. */
export type Read<R> = R extends Reader<infer T> ? T : never;

export class Unreadable extends Error {
  constructor() {
    super('حدث خطأ من جهتنا. حاول مجددًا بعد قليل.');
  }
}

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : unreadable());

export const number: Reader<number> = (value) =>
  typeof value === 'number' && Number.isFinite(value) ? value : unreadable();

/** Like `text` and `number`, but also accept a number sent as text, and the reverse. */
export const asText: Reader<string> = (value) =>
  typeof value === 'number' ? String(value) : text(value);
export const asNumber: Reader<number> = (value) => number(numberOf(value));

export const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : unreadable());

/** Accepts any value: for data that the app only sends back to the server. */
export const anything: Reader<unknown> = (value) => value;

export function oneOf<const T extends string | number>(...choices: readonly T[]): Reader<T> {
  return (value) => (choices.includes(value as T) ? (value as T) : unreadable());
}

/** Reads a value that must also pass a test. */
export const checked =
  <T>(read: Reader<T>, test: (value: T) => boolean): Reader<T> =>
  (value) => {
    const result = read(value);
    return test(result) ? result : unreadable();
  };

/** Tries the first reader, then the second. */
export function either<A, B>(first: Reader<A>, second: Reader<B>): Reader<A | B> {
  return (value) => attempt(first, value, second);
}

/** Reads the rows of a reply such as "{ items: [...] }". */
export const itemsOf = <T>(read: Reader<T>): Reader<T[]> => {
  const reply = record({ items: list(read) });
  return (value) => reply(value).items;
};

/** Gives undefined if the value is missing, null or unreadable. */
export const maybe = <T>(read: Reader<T>): Reader<T | undefined> => or(read, undefined);

/** Like `maybe`, but throws if the value is unreadable: for fields whose absence would mislead the user. */
export const ifThere =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value) =>
    value === undefined || value === null ? undefined : read(value);

export const orNull = <T>(read: Reader<T>): Reader<T | null> => or(read, null);

export const or =
  <T, const Fallback>(read: Reader<T>, fallback: Fallback): Reader<T | Fallback> =>
  (value) =>
    value === undefined || value === null ? fallback : attempt(read, value, () => fallback);

/** Reads a list and leaves out the rows that can't be read. Throws if the value isn't a list. */
export const listOrThrow =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) => {
    if (!Array.isArray(value)) return unreadable();
    const rows: T[] = [];
    const addRow = (row: unknown) => rows.push(read(row));
    for (const row of value) attempt(addRow, row, ignore);
    return rows;
  };

/** Like `listOrThrow`, but returns an empty list if the value isn't a list. */
export function list<T>(read: Reader<T>): Reader<T[]> {
  const readRows = listOrThrow(read);
  return (value) => (Array.isArray(value) ? readRows(value) : []);
}

/** Reads an object with any keys and leaves out the values that can't be read. */
export const table =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (value) => {
    const entries: [string, T][] = [];
    for (const [key, entry] of Object.entries(isRecord(value) ? value : {})) {
      const addEntry = () => entries.push([key, read(entry)]);
      attempt(addEntry, entry, ignore);
    }
    return Object.fromEntries(entries);
  };

/** Reads an object with these fields and drops all others. */
export function record<const Fields extends FieldReaders>(
  fields: Fields,
): Reader<RecordOf<Fields>> {
  const entries = Object.entries(fields);
  return (value) => {
    if (!isRecord(value)) return unreadable();
    const result: Record<string, unknown> = {};
    for (const [key, read] of entries) {
      const field = read(value[key]);
      if (field !== undefined) result[key] = field;
    }
    return result as RecordOf<Fields>;
  };
}

/** Like `record`, but keeps all other fields as they came. */
export function openRecord<const Fields extends FieldReaders>(
  fields: Fields,
): Reader<RecordOf<Fields> & { [other: string]: unknown }> {
  const readFields = record(fields);
  return (value) => {
    const result = readFields(value);
    const otherFields = Object.entries(value as object).filter(([key]) => !hasKey(fields, key));
    return Object.assign(Object.fromEntries(otherFields), result);
  };
}

type FieldReaders = Readonly<Record<string, Reader<unknown>>>;

type RecordOf<Fields> = Flat<
  {
    -readonly [K in keyof Fields as undefined extends Read<Fields[K]> ? never : K]: Read<Fields[K]>;
  } & {
    -readonly [K in keyof Fields as undefined extends Read<Fields[K]> ? K : never]?: Read<
      Fields[K]
    >;
  }
>;

type Flat<T> = { [K in keyof T]: T[K] };

function attempt<A, B>(read: Reader<A>, value: unknown, otherwise: Reader<B>): A | B {
  try {
    return read(value);
  } catch (failure) {
    if (failure instanceof Unreadable) return otherwise(value);
    throw failure;
  }
}

const ignore = () => undefined;

/** One shared error: fields are often missing, and recording a stack trace for each would take time. */
const UNREADABLE = new Unreadable();

function unreadable(): never {
  throw UNREADABLE;
}
