import {
  either,
  flag,
  list,
  maybe,
  number,
  openRecord,
  or,
  record,
  text,
  type Read,
} from '@/lib/read';

/** Ids come as numbers or as texts; either way they go back as they came. */
const id = either(number, text);

/** What a shop's customers or its team talk about. */
export type TeamThread = Read<typeof readTeamThread>;
const readTeamThread = record({
  id,
  title: or(text, ''),
  messages: list(record({ body: or(text, ''), at: or(text, '') })),
});

/** A model of goods that a business keeps in its catalogue. */
export type CatalogProduct = Read<typeof readProduct>;
const readProduct = record({
  /** The account that made it. */
  owner: number,
  /** A category's slug. */
  category: text,
  gtin: maybe(text),
  title: text,
  brand: text,
  model: text,
  catalogVersion: maybe(number),
});

/** What the app knows of the member's studio document; the rest stays as it came. */
export type StudioState = Read<typeof readStudio>;
export const readStudio = openRecord({
  products: list(readProduct),
  hub: or(
    record({
      tasks: list(
        record({
          id,
          /** ISO time. */
          due: or(text, ''),
          done: or(flag, false),
          archived: or(flag, false),
          remind: or(flag, true),
        }),
      ),
      /** Oldest first. */
      notices: list(record({ id, title: text, body: or(text, ''), read: or(flag, false) })),
    }),
    { tasks: [], notices: [] },
  ),
  /** Orders that come back. */
  recurring: list(record({ id, next: or(text, ''), active: or(flag, false) })),
  /** New in the shops that the member follows. `product` names a catalogue model. */
  discoveryNotices: list(
    record({ id, read: or(flag, false), seller: text, title: text, product: id }),
  ),
  operations: or(record({ threads: list(readTeamThread) }), { threads: [] as TeamThread[] }),
});
