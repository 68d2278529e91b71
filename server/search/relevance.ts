import { SPEC_PROFILES } from '@/catalog/profiles';
import { toEnglish } from '@/locale/english';

import { CATEGORIES, sectionOf } from '../catalogue';
import type { Listing } from '../state';
import { factsOf } from './facts';
import { deniedBy } from './together';
import { bare, begins, wordsOf } from './words';

interface Relevance {
  /** 0 when one of the words is nowhere in the listing. */
  score: number;
  /** Its title or kind holds one of the words: it's the thing itself, not something said of it. */
  itself: boolean;
  /** It stands among things of the kind that the first word names: "chargers and power banks". */
  amongThem: boolean;
}

/** How well a listing answers the words. Without words, everything answers. */
export function relevance(words: readonly string[], listing: Listing): Relevance {
  const points = words.map((word) => pointsFor(word, listing));
  // "2019", a part's number, "no experience": no thing is named, and only its facts can answer.
  const isFact = words.every((word) => /\d/.test(word) || deniedBy(word));
  // Who looks for a charger wants none of the phones that come with one.
  const isBeside = points[0] === IN_BODY && (isFact || isKind(words[0]!));
  if (points.includes(0) || isBeside) return { score: 0, itself: false, amongThem: false };
  return {
    score: points.reduce((sum, each) => sum + each, 1),
    itself: isFact || points.some((each, at) => each > IN_FACTS && !/^\d+$/.test(words[at]!)),
    amongThem: textsOf(listing).things.includes(words[0] ?? ''),
  };
}

/** Which part of the typed words the title holds just so, and not by another name. */
export function plainly(typed: string, { title }: Listing): number {
  const words = bare(typed).split(' ');
  const said = bare(title).split(' ');
  return words.filter((word) => said.includes(word)).length / words.length;
}

/** Whether the word is what a listing is called by first. */
export const isCalled = (word: string, listing: Listing) => pointsFor(word, listing) >= CALLED;

/** Whether things of a kind go by this word, also when none is for sale. */
export const isKind = (word: string) => KINDS.has(word);

/** "مراتب ومخدات" are mattresses and pillows; "مستلزمات زفاف" are no wedding. */
const thingsIn = (name: string) => name.split(/ و/).flatMap((each) => wordsOf(each).slice(0, 1));

const KINDS = new Set(CATEGORIES.flatMap(({ subs }) => subs.flatMap(({ name }) => thingsIn(name))));

const [IN_BODY, IN_FACTS, CALLED] = [1, 2, 5];

/** A listing is first of all what its kind and its title begin with. */
function pointsFor(word: string, listing: Listing): number {
  const { kind, title, facts, body } = textsOf(listing);
  const placeIn = (text: string[]) => text.findIndex((one) => begins(one, word));
  const [inKind, inTitle] = [placeIn(kind), placeIn(title)];
  if (inKind === 0) return CALLED + 1;
  if (inTitle >= 0) return inTitle === 0 ? CALLED : 4;
  if (inKind > 0) return 3;
  if (placeIn(facts) >= 0) return IN_FACTS;
  return placeIn(body) >= 0 ? IN_BODY : 0;
}

/** "And" is written together with the next word, which is one of its own all the same. */
function apart(words: readonly string[]): string[] {
  return words.flatMap((word) => (/^و.{3}/.test(word) ? [word, word.slice(1)] : [word]));
}

interface Texts {
  /** What its subcategory is for. */
  things: string[];
  /** The subcategory, its family, the make and the model. */
  kind: string[];
  title: string[];
  facts: string[];
  body: string[];
}

/** By the attributes: an edited listing has new ones. */
const known = new WeakMap<Listing['attrs'], Texts>();

function textsOf(listing: Listing): Texts {
  const texts = known.get(listing.attrs) ?? read(listing);
  known.set(listing.attrs, texts);
  return texts;
}

/** A fridge has a subcategory of its own, and is a home appliance all the same. */
const APPLIANCES = SPEC_PROFILES.find(({ id }) => id === 'appliance')!.subs;

function read({ title, body, attrs, sub: slug }: Listing): Texts {
  const { cat, sub } = sectionOf(slug);
  const family = APPLIANCES.includes(slug) && 'أجهزة منزلية';
  const make = [family, attrs.brand, attrs.model, attrs.creator].filter(Boolean).join(' ');
  const names = [sub.name, toEnglish(sub.name)].join(' ');
  // Who drives also delivers, but a mattress is no pillow.
  const isWork = ['jobs', 'services'].includes(cat.slug);
  // "Cats and dogs" doesn't tell which of them it is.
  const isOneThing = !/ و/.test(sub.name) || sub.slug === 'books';
  return {
    things: thingsIn(sub.name),
    kind: [...(isOneThing ? wordsOf(names) : ['']), ...wordsOf(make)],
    title: apart(wordsOf(title)),
    facts: [
      ...(isWork ? apart(wordsOf(names)) : wordsOf(names)),
      ...wordsOf([cat.name, toEnglish(cat.name), factsOf(attrs)].join(' ')),
    ],
    body: wordsOf(body),
  };
}
