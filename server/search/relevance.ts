import { SPEC_PROFILES } from '@/classifieds/specProfiles';
import { toEnglish } from '@/locale/english';

import { CATEGORIES, sectionOf } from '../categories';
import type { Listing } from '../state';
import { factsOf } from './facts';
import { deniedBy } from './joinedPhrases';
import { beginsWith, stripArticles, wordsOf } from './words';

interface Relevance {
  /** 0 if the listing doesn't match. */
  score: number;
  /** Whether the listing is the wanted thing, and doesn't only mention it. */
  isWanted: boolean;
  /** Whether the first word is one of the things in the subcategory's name: "chargers and power banks". */
  isInCategoryName: boolean;
}

/** How well a listing matches the words. Without words, every listing does. */
export function relevance(words: readonly string[], listing: Listing): Relevance {
  const points = words.map((word) => pointsFor(word, listing));
  // Words such as "2019" or "no experience" name no thing, so the listing's facts can match them.
  const areFacts = words.every((word) => /\d/.test(word) || deniedBy(word));
  // A search for chargers shouldn't find phones whose text mentions one.
  const isOnlyMentioned = points[0] === IN_BODY && (areFacts || isSubcategoryName(words[0]!));
  if (points.includes(0) || isOnlyMentioned) {
    return { score: 0, isWanted: false, isInCategoryName: false };
  }
  const isInName = words.some((word, index) => points[index]! > IN_FACTS && !/^\d+$/.test(word));
  return {
    score: points.reduce((sum, wordPoints) => sum + wordPoints, 1),
    isWanted: areFacts || isInName,
    isInCategoryName: textsOf(listing).things.includes(words[0] ?? ''),
  };
}

/** The share of the typed words that the title contains literally, without synonyms. */
export function shareInTitle(input: string, { title }: Listing): number {
  const words = stripArticles(input).split(' ');
  const titleWords = stripArticles(title).split(' ');
  return words.filter((word) => titleWords.includes(word)).length / words.length;
}

/** Whether the listing's subcategory or title begins with the word. */
export const isCalled = (word: string, listing: Listing) => pointsFor(word, listing) >= CALLED;

/** Whether a subcategory is named after this word, even if it has no listings. */
export const isSubcategoryName = (word: string) => SUBCATEGORY_NAMES.has(word);

/** The things in a subcategory's name: "مراتب ومخدات" are two, "مستلزمات زفاف" is one. */
const thingsIn = (name: string) => name.split(/ و/).flatMap((part) => wordsOf(part).slice(0, 1));

const SUBCATEGORY_NAMES = new Set(
  CATEGORIES.flatMap(({ subs }) => subs.flatMap(({ name }) => thingsIn(name))),
);

const [IN_BODY, IN_FACTS, CALLED] = [1, 2, 5];

/** The points of a listing for one word. A subcategory or title that begins with it counts most. */
function pointsFor(word: string, listing: Listing): number {
  const { kind, title, facts, body } = textsOf(listing);
  const indexIn = (textWords: string[]) =>
    textWords.findIndex((textWord) => beginsWith(textWord, word));
  const kindIndex = indexIn(kind);
  const titleIndex = indexIn(title);
  if (kindIndex === 0) return CALLED + 1;
  if (titleIndex === 0) return CALLED;
  if (titleIndex > 0) return 4;
  if (kindIndex > 0) return 3;
  if (indexIn(facts) >= 0) return IN_FACTS;
  return indexIn(body) >= 0 ? IN_BODY : 0;
}

/** Adds each word with a leading "و" (and) once more without it, since "و" is written without a space. */
function addWithoutAnd(words: readonly string[]): string[] {
  return words.flatMap((word) => (/^و.{3}/.test(word) ? [word, word.slice(1)] : [word]));
}

interface Texts {
  /** The things that the subcategory's name lists. */
  things: string[];
  /** The words of the subcategory, the make and the model. */
  kind: string[];
  title: string[];
  facts: string[];
  body: string[];
}

/** Cached by `attrs`, because editing a listing replaces that object. */
const textsCache = new WeakMap<Listing['attrs'], Texts>();

function textsOf(listing: Listing): Texts {
  const texts = textsCache.get(listing.attrs) ?? readTexts(listing);
  textsCache.set(listing.attrs, texts);
  return texts;
}

/** Subcategories such as fridges, which are also found as "home appliances". */
const APPLIANCES = SPEC_PROFILES.find(({ id }) => id === 'appliance')!.subs;

function readTexts({ title, body, attrs, sub: slug }: Listing): Texts {
  const { cat, sub } = sectionOf(slug);
  const family = APPLIANCES.includes(slug) ? 'أجهزة منزلية' : '';
  const makeAndModel = [family, attrs.brand, attrs.model, attrs.creator].filter(Boolean).join(' ');
  const names = [sub.name, toEnglish(sub.name)].join(' ');
  // "Drivers and delivery" is one kind of job; "mattresses and pillows" are two things.
  const isWork = ['jobs', 'services'].includes(cat.slug);
  // A subcategory such as "cats and dogs" doesn't say which of them a listing is. An empty word then takes
  // the first place in `kind`, which counts most.
  const isOneThing = !/ و/.test(sub.name) || sub.slug === 'books';
  return {
    things: thingsIn(sub.name),
    kind: [...(isOneThing ? wordsOf(names) : ['']), ...wordsOf(makeAndModel)],
    title: addWithoutAnd(wordsOf(title)),
    facts: [
      ...(isWork ? addWithoutAnd(wordsOf(names)) : wordsOf(names)),
      ...wordsOf([cat.name, toEnglish(cat.name), factsOf(attrs)].join(' ')),
    ],
    body: wordsOf(body),
  };
}
