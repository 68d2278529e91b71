import type { SpecField } from '@/core/wire/meta';
import { DAY, HOUR, MINUTE } from '@/lib/durations';

import { fieldsOf } from '../categories';

/**
 * Listings are written as text:
 *
 *   title
 *   subcategory | price | city | seller | age | picture, more pictures | options
 *   spec=value; spec=value
 *   description, on as many lines as it takes
 *
 * with a blank line between two listings.
 */
export interface SeededListing {
  title: string;
  sub: string;
  price: number;
  city: string;
  seller: string;
  /** Milliseconds since it was published. */
  age: number;
  pictures: string[];
  options: Map<string, string>;
  specs: Record<string, string>;
  body: string;
}

export function readListings(text: string): SeededListing[] {
  return text
    .trim()
    .split(/\n\s*\n/)
    .map(readListing);
}

function readListing(block: string): SeededListing {
  const [title = '', facts = '', specs = '', ...body] = block
    .split('\n')
    .map((line) => line.trim());
  const [sub, price, city, seller, age, pictures = '', options = ''] = facts
    .split('|')
    .map((fact) => fact.trim());
  if (!sub || !city || !seller || !age || !Number.isFinite(Number(price))) {
    throw new Error(`Unreadable listing: ${title}`);
  }
  return {
    title,
    sub,
    price: Number(price),
    city,
    seller,
    age: readAge(age),
    pictures: splitList(pictures, ','),
    options: new Map(splitList(options, ' ').map((option) => splitPair(option, ':'))),
    specs: readSpecs(specs, sub, title),
    body: body.join('\n'),
  };
}

const UNITS: Record<string, number> = { m: MINUTE, h: HOUR, d: DAY };

/** Reads an age such as "40m", "3h" or "12d". */
export function readAge(text: string): number {
  const unit = UNITS[text.slice(-1)];
  if (unit === undefined) throw new Error(`No such age: ${text}`);
  return Number(text.slice(0, -1)) * unit;
}

/** Reads a line of specs. Throws if the publishing form would refuse a value. */
function readSpecs(text: string, sub: string, title: string): Record<string, string> {
  const fields = new Map(fieldsOf(sub).map((field) => [field.key, field]));
  const specs = splitList(text, ';').map((spec) => splitPair(spec, '='));
  for (const [key, value] of specs) {
    const field = fields.get(key);
    const isValid = key.startsWith('_') || (field !== undefined && isAllowed(field, value));
    if (!isValid) {
      throw new Error(`${title}: ${key} cannot be "${value}"`);
    }
  }
  return Object.fromEntries(specs);
}

function isAllowed({ type, options }: SpecField, value: string): boolean {
  if (type === 'select') return options?.includes(value) ?? false;
  return type === 'number' ? /^\d+(\.\d+)?$/.test(value) : value !== '';
}

const splitList = (text: string, separator: string) =>
  text
    .split(separator)
    .map((piece) => piece.trim())
    .filter(Boolean);

function splitPair(text: string, separator: string): [string, string] {
  const index = text.indexOf(separator);
  return index < 0 ? [text, ''] : [text.slice(0, index).trim(), text.slice(index + 1).trim()];
}
