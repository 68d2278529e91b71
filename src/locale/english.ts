import { asWritten, hasArabic } from '@/lib/ltr';

import { countInEnglish } from './counted';
import { AVAILABILITY_PHRASES } from './dictionaries/availability';
import { CORE_PHRASES } from './dictionaries/core';
import type { Phrases } from './dictionaries/phrases';
import { FEATURE_PHRASES, GENERAL_PHRASES } from './dictionaries/tables';
import { withArticle } from './withArticle';

const PLACEHOLDER = /\{\d+\}/g;

// This module is loaded with the first English text, so the dictionaries cost nothing in Arabic. The
// tables aren't merged, since that would delay the home screen.
const PIECE_TABLES = [CORE_PHRASES, ...FEATURE_PHRASES, ...GENERAL_PHRASES];
const ALL_TABLES = [AVAILABILITY_PHRASES, ...PIECE_TABLES];

/** The English of an Arabic interface text, or the text itself when no table holds it. */
export function toEnglish(text: string): string {
  if (!hasArabic(text)) return text;
  const exact = findWhole(text);
  if (exact !== undefined) return exact;

  const key = collapseSpaces(text);
  const spacedKey = key.replace(GLUED_TO_NUMBER, '$1 $2');
  const english = findWhole(key) ?? findWhole(spacedKey);
  if (english !== undefined) {
    // Keeps the white space around the text.
    const start = text.length - text.trimStart().length;
    return text.slice(0, start) + english + text.slice(text.trimEnd().length);
  }
  if (text.includes('\n')) return text.split('\n').map(toEnglish).join('\n');
  return (
    fromPrefix(key) ??
    fromTemplate(key) ??
    (spacedKey === key ? null : fromTemplate(spacedKey)) ??
    fromList(key) ??
    fromAmount(key) ??
    fromCount(key) ??
    text
  );
}

/** The server writes "الحد5" for "الحد 5". "و8" and "بـ8" are right as they are. */
const GLUED_TO_NUMBER = /([\u0621-\u0652][\u0621-\u063A\u0641-\u0652؛])(\d)/g;

const findWhole = (key: string) => findIn(ALL_TABLES, key);
const findPiece = (key: string) => findIn(PIECE_TABLES, key);

function findIn(tables: readonly Phrases[], key: string): string | undefined {
  return tables.find((table) => Object.hasOwn(table, key))?.[key];
}

function collapseSpaces(text: string): string {
  return text.trim().replace(/\s+/g, ' ');
}

interface Template {
  arabic: string;
  english: string;
  /** The Arabic text between the placeholders. */
  literals: readonly string[];
  longest: string;
  length: number;
  /** True for "طلب {0}": it translates "طلب 12", but not every sentence that begins with "طلب". */
  brief: boolean;
}

let templates: readonly Template[] | undefined;

/** Returns the longest templates first: "… في {0} · {1}" has to be tried before "… في {0}". */
function allTemplates(): readonly Template[] {
  return PIECE_TABLES.flatMap((table) =>
    Object.keys(table)
      .filter((arabic) => arabic.includes('{0}'))
      .map((arabic) => readTemplate(arabic, table[arabic]!)),
  ).sort((a, b) => b.length - a.length);
}

function readTemplate(arabic: string, english: string): Template {
  const literals = arabic.split(/\{\d+\}/);
  const longest = literals.reduce((a, b) => (b.length > a.length ? b : a));
  const brief = BRIEF.test(literals.join(' ').trim());
  return { arabic, english, literals, longest, length: literals.join('').length, brief };
}

function fromTemplate(key: string): string | null {
  templates ??= allTemplates();
  for (const template of templates) {
    if (!key.includes(template.longest)) continue;
    const pieces = piecesBetween(template.literals, key)?.map(pieceInEnglish);
    if (!pieces) continue;
    if (template.brief && pieces.some(isStillArabic)) continue;
    return fillIn(template, pieces);
  }
  return null;
}

/** Puts the pieces into the English text. They are in the order of the Arabic placeholders. */
function fillIn({ arabic, english }: Template, pieces: readonly string[]): string {
  const placeholders = arabic.match(PLACEHOLDER)!;
  // A function, because `replace` would interpret a "$&" in a user's text.
  return english.replace(PLACEHOLDER, (placeholder, index: number) => {
    const piece = keepWordOrder(pieces[placeholders.indexOf(placeholder)] ?? '');
    const before = english.slice(0, index);
    if (AFTER_EVERY.test(before)) return piece.replace(/^1 /, '');
    return AFTER_WORD.test(before) ? withArticle(piece) : piece;
  });
}

const AFTER_WORD = /[a-z] $/;
/** "every 1 day" is "every day". */
const AFTER_EVERY = /\bevery $/i;

/**
 * Returns the texts in the places of the placeholders, each as short as possible; null if `key` doesn't
 * match. A regular expression with several placeholders could take minutes on a long text.
 */
function piecesBetween(literals: readonly string[], key: string): string[] | null {
  const last = literals.length - 1;
  const end = key.length - literals[last]!.length;
  if (!key.startsWith(literals[0]!) || !key.endsWith(literals[last]!)) return null;
  const pieces: string[] = [];
  let from = literals[0]!.length;
  for (let next = 1; next <= last; next++) {
    const to = next === last ? end : key.indexOf(literals[next]!, from + 1);
    if (to <= from) return null;
    pieces.push(key.slice(from, to));
    from = to + literals[next]!.length;
  }
  return pieces;
}

const pieceInEnglish = (piece: string) =>
  findPiece(piece) ?? fromList(piece) ?? fromAmount(piece) ?? fromCount(piece) ?? piece;

/** Keeps the word order of an Arabic title in an English sentence, even if the title contains a Latin word. */
const keepWordOrder = (piece: string) =>
  hasArabic(piece) && !ISOLATED.test(piece) ? asWritten(piece) : piece;

const ISOLATED = /[\u2066-\u2069]/;

/** Whether a piece is still in Arabic. Ignores users' own words, which `asWritten` marks. */
const isStillArabic = (piece: string) => /[\u0621-\u064A]{2}/.test(piece.replace(USER_WORDS, ''));

/** Matches the literals of a `brief` template: one word, or a few of at most three letters. */
const BRIEF = /^([\u0621-\u0652]+|([\u0621-\u0652.]{1,3}( +|$))+)$/;
const USER_WORDS = /\u2068[^\u2068\u2069]*\u2069/g;

/** Translates a list of names if it knows them all: "القاهرة، الجيزة +2". */
function fromList(key: string): string | null {
  const [, names = '', moreCount = ''] = /^(.+?)( \+\d+)?$/.exec(key) ?? [];
  const english = names.split('، ').map(findPiece);
  const isTranslated = english.length > 1 && english.every((name) => name !== undefined);
  return isTranslated ? english.join(', ') + moreCount : null;
}

/** Translates an amount, also before a user's own words: "860,000 ج.م · كنبة". */
function fromAmount(key: string): string | null {
  const [, amount, sign = '', words = ''] = /^([\d.,]+) (\S+)( · .+)?$/.exec(key) ?? [];
  const currency = findPiece(sign);
  return currency && /^[A-Z]{3}$/.test(currency) ? `${amount} ${currency}${words}` : null;
}

/** Translates a count: "3 سنوات", "سنتين", "سنة واحدة". "سنة" alone isn't a count. */
const fromCount = (key: string) => (COUNT.test(key) ? countInEnglish(key) : undefined);

const COUNT = /^\d|(ان|ين|واحدة?)$/;

/** Translates texts that end with a time, or with a name or an amount as the user typed it. */
function fromPrefix(key: string): string | null {
  const textAfter = (prefix: string) => (key.startsWith(prefix) ? key.slice(prefix.length) : null);
  const name = textAfter('أهلًا، ');
  if (name !== null) return `Hello, ${name}`;
  const time = countInEnglish(textAfter('منذ ') ?? '');
  if (time) return `${time} ago`;
  const offer = textAfter('عرض سعر:');
  if (offer !== null) return `Offer:${offer.replace('ج.م', 'EGP')}`;
  const recording = textAfter('إيقاف التسجيل');
  if (recording !== null) return `Stop recording${recording.replace('ث', 's')}`;
  return null;
}
