import { toEnglish } from '@/locale/english';

import { sectionOf } from '../catalogue';
import type { Listing } from '../state';
import { begins, wordsOf } from './words';

/** Facts that would mislead: "never repaired" is no answer to "repair". */
const UNSAID = ['condition', 'serviced', 'repairHistory', 'accidents', 'listingPurpose'];

interface Texts {
  /** The subcategory, the make and the model. */
  kind: string[];
  title: string[];
  facts: string[];
  body: string[];
}

const textsOf = new WeakMap<Listing, Texts>();

function read(listing: Listing): Texts {
  let texts = textsOf.get(listing);
  if (!texts) {
    const { title, body, attrs } = listing;
    const { cat, sub } = sectionOf(listing.sub);
    const facts = Object.entries(attrs)
      .filter(([key, value]) => !key.startsWith('_') && !UNSAID.includes(key) && value !== null)
      .map(([key, value]) => (key === 'rooms' ? `${String(value)} غرف` : String(value)));
    const make = [attrs.brand, attrs.model, attrs.company].filter(Boolean).join(' ');
    const names = [sub.name, toEnglish(sub.name)].join(' ');
    // "Cats and dogs" doesn't tell which of them it is.
    const isOneThing = !/ و/.test(sub.name) || sub.slug === 'books';
    texts = {
      kind: [...(isOneThing ? wordsOf(names) : ['']), ...wordsOf(make)],
      title: wordsOf(title),
      facts: wordsOf([names, cat.name, toEnglish(cat.name), ...facts].join(' ')),
      body: wordsOf(body),
    };
    textsOf.set(listing, texts);
  }
  return texts;
}

interface Relevance {
  /** 0 when one of the words is nowhere in the listing. */
  score: number;
  /** Its title or kind holds one of the words: it's the thing itself, not something said of it. */
  itself: boolean;
}

/** How well a listing answers the words. */
export function relevance(words: readonly string[], listing: Listing): Relevance {
  const texts = read(listing);
  const points = words.map((word) => pointsFor(word, texts));
  if (points.includes(0)) return { score: 0, itself: false };
  // Without words, everything answers.
  const score = points.reduce((sum, each) => sum + each, 1);
  return { score, itself: points.some((each) => each > SAID_OF_IT) };
}

const SAID_OF_IT = 2;
/** More than this has only what a listing is called by first. */
export const THING = 5;

/** A listing is first of all what its kind and its title begin with. */
function pointsFor(word: string, { kind, title, facts, body }: Texts): number {
  const placeIn = (text: string[]) => text.findIndex((one) => begins(one, word));
  const [inKind, inTitle] = [placeIn(kind), placeIn(title)];
  if (inKind === 0) return 6;
  if (inTitle >= 0) return inTitle === 0 ? 5 : 4;
  if (inKind > 0) return 3;
  if (placeIn(facts) >= 0) return SAID_OF_IT;
  return placeIn(body) >= 0 ? 1 : 0;
}
