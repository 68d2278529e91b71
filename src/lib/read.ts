import { hasKey, isRecord } from './collections';
import { numberOf } from './digits';

/**
 * Turns something from outside into a value that the app can rely on, or throws `Unreadable`.
 * A record that travels is described once, as a reader, and its type follows from it:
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
 * A screen reads where it loads: `useResource(() => Api.shop(id).then(readShop), [id])`.
 */
export type Reader<T> = (value: unknown) => T;

/** The type that a reader gives. */
export type Read<R> = R extends Reader<infer T> ? T : never;

export class Unreadable extends Error {
  constructor() {
    super('حدث خطأ من جهتنا. حاول مجددًا بعد قليل.');
  }
}

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : unreadable());

export const number: Reader<number> = (value) =>
  typeof value === 'number' && Number.isFinite(value) ? value : unreadable();

/** The same where one may come as the other: what a form sent as typed isn't always converted. */
export const asText: Reader<string> = (value) =>
  typeof value === 'number' ? String(value) : text(value);
export const asNumber: Reader<number> = (value) => number(numberOf(value));

export const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : unreadable());

/** For what only the server understands and gets back as it came. */
export const anything: Reader<unknown> = (value) => value;

export function oneOf<const T extends string | number>(...choices: readonly T[]): Reader<T> {
  return (value) => (choices.includes(value as T) ? (value as T) : unreadable());
}

/** Only what passes a test as well. */
export const where =
  <T>(read: Reader<T>, test: (value: T) => boolean): Reader<T> =>
  (value) => {
    const found = read(value);
    return test(found) ? found : unreadable();
  };

/** Whichever reader understands it first. */
export function either<A, B>(first: Reader<A>, second: Reader<B>): Reader<A | B> {
  return (value) => attempt(first, value, second);
}

/** The rows of a reply that is a list: "{ items: [...] }". */
export const itemsOf = <T>(read: Reader<T>): Reader<T[]> => {
  const reply = record({ items: list(read) });
  return (value) => reply(value).items;
};

/** Missing when it is null or can't be read. */
export const maybe = <T>(read: Reader<T>): Reader<T | undefined> => or(read, undefined);

/** Missing when it is null. For what would mislead by its absence: there, it has to be readable. */
export const ifThere =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value) =>
    value === undefined || value === null ? undefined : read(value);

export const orNull = <T>(read: Reader<T>): Reader<T | null> => or(read, null);

export const or =
  <T, const Other>(read: Reader<T>, other: Other): Reader<T | Other> =>
  (value) =>
    value === undefined || value === null ? other : attempt(read, value, () => other);

/** The rows of a list that can be read. */
export const rows =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) => {
    if (!Array.isArray(value)) return unreadable();
    const found: T[] = [];
    for (const row of value) attempt((one) => found.push(read(one)), row, ignore);
    return found;
  };

/** The same, and none when there is no list. */
export function list<T>(read: Reader<T>): Reader<T[]> {
  const own = rows(read);
  return (value) => (Array.isArray(value) ? own(value) : []);
}

/** Values by key: those that can be read. */
export const table =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (value) => {
    const found: [string, T][] = [];
    for (const [key, entry] of Object.entries(isRecord(value) ? value : {})) {
      attempt((one) => found.push([key, read(one)]), entry, ignore);
    }
    return Object.fromEntries(found);
  };

/** A record with these fields and no others. */
export function record<const Fields extends FieldReaders>(
  fields: Fields,
): Reader<RecordOf<Fields>> {
  const entries = Object.entries(fields);
  return (value) => {
    if (!isRecord(value)) return unreadable();
    const found: Record<string, unknown> = {};
    for (const [key, read] of entries) {
      const own = read(value[key]);
      if (own !== undefined) found[key] = own;
    }
    return found as RecordOf<Fields>;
  };
}

/** A record with these fields, and whatever else it holds as it came. */
export function openRecord<const Fields extends FieldReaders>(
  fields: Fields,
): Reader<RecordOf<Fields> & { [other: string]: unknown }> {
  const known = record(fields);
  return (value) => {
    const found = known(value);
    const others = Object.entries(value as object).filter(([key]) => !hasKey(fields, key));
    return Object.assign(Object.fromEntries(others), found);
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

/** Always the same one: fields are often missing, and each new error would write down its stack. */
const UNREADABLE = new Unreadable();

function unreadable(): never {
  throw UNREADABLE;
}
