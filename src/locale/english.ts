import { AVAILABILITY_PHRASES } from './dictionaries/availability';
import { CORE_PHRASES } from './dictionaries/core';
import type { Phrases } from './dictionaries/phrases';
import { FEATURE_PHRASES, GENERAL_PHRASES } from './dictionaries/tables';

const PLACEHOLDER = /\{(\d+)\}/g;

// Loaded with the first English text: whoever reads Arabic never pays for the dictionaries.
const pieces = merged([CORE_PHRASES, ...FEATURE_PHRASES, ...GENERAL_PHRASES]);
const wholes = merged([CORE_PHRASES, AVAILABILITY_PHRASES]);
const templates = [...pieces]
  .filter(([arabic]) => isTemplate(arabic))
  .map(([arabic, english]) => template(arabic, english))
  // "… في {0} · {1}" before "… في {0}", wherever they are written.
  .sort((a, b) => b.literals.join('').length - a.literals.join('').length);

/** The English of an Arabic interface text, or the text itself when no table holds it. */
export function toEnglish(text: string): string {
  const exact = findWhole(text);
  if (exact !== undefined) return exact;

  const key = normal(text);
  if (!key) return text;
  const english = findWhole(key);
  if (english !== undefined) {
    const start = text.length - text.trimStart().length;
    return text.slice(0, start) + english + text.slice(text.trimEnd().length);
  }
  return fromPrefix(key) ?? fromTemplate(key) ?? fromList(key) ?? fromAmount(key) ?? text;
}

const findWhole = (key: string) => wholes.get(key) ?? pieces.get(key);

function normal(text: string): string {
  return text.trim().replace(/\s+/g, ' ');
}

/** The first table that holds a key gives its English. */
function merged(tables: readonly Phrases[]): ReadonlyMap<string, string> {
  const all = new Map<string, string>();
  for (const table of tables) {
    for (const arabic in table) {
      if (!all.has(arabic)) all.set(arabic, table[arabic] as string);
    }
  }
  return all;
}

interface Template {
  /** The Arabic text between the placeholders. */
  literals: readonly string[];
  longest: string;
  /** The placeholders' numbers in order of position. */
  indices: readonly string[];
  pattern?: RegExp;
  english: string;
}

function isTemplate(arabic: string): boolean {
  return arabic.includes('{0}');
}

function template(arabic: string, english: string): Template {
  const literals = normal(arabic).split(/\{\d+\}/);
  return {
    literals,
    longest: literals.reduce((long, one) => (one.length > long.length ? one : long)),
    indices: Array.from(arabic.matchAll(PLACEHOLDER), ([, index]) => index as string),
    english,
  };
}

function fromTemplate(key: string): string | null {
  for (const one of templates) {
    if (!key.includes(one.longest)) continue;
    one.pattern ??= new RegExp(`^${one.literals.map(escaped).join('(.+?)')}$`);
    const found = one.pattern.exec(key);
    if (!found) continue;
    // A replacer function: "$&" in somebody's text is no instruction.
    return one.english.replace(PLACEHOLDER, (_, index: string) => {
      const capture = found[one.indices.indexOf(index) + 1] ?? '';
      return pieces.get(capture) ?? fromList(capture) ?? fromAmount(capture) ?? capture;
    });
  }
  return null;
}

const escaped = (literal: string) => literal.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/** "القاهرة، الجيزة +2": a list of names that are all known. */
function fromList(key: string): string | null {
  const [, names = '', others = ''] = /^(.+?)( \+\d+)?$/.exec(key) ?? [];
  const english = names.split('، ').map((name) => pieces.get(name));
  const known = english.length > 1 && english.every((name) => name !== undefined);
  return known ? english.join(', ') + others : null;
}

/** "860,000 ج.م", also before somebody's own words: "860,000 ج.م · كنبة". */
function fromAmount(key: string): string | null {
  const [, amount, sign = '', words = ''] = /^([\d.,]+) (\S+)( · .+)?$/.exec(key) ?? [];
  const currency = pieces.get(sign);
  return currency && /^[A-Z]{3}$/.test(currency) ? `${amount} ${currency}${words}` : null;
}

/** Texts that go on with a name or an amount as it was typed. */
function fromPrefix(key: string): string | null {
  const rest = (prefix: string) => (key.startsWith(prefix) ? key.slice(prefix.length) : null);
  const name = rest('أهلًا، ');
  if (name !== null) return `Hello, ${name}`;
  const offer = rest('عرض سعر:');
  if (offer !== null) return `Offer:${offer.replace('ج.م', 'EGP')}`;
  const recording = rest('إيقاف التسجيل');
  if (recording !== null) return `Stop recording${recording.replace('ث', 's')}`;
  return null;
}
