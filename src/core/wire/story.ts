import {
  asText,
  flag,
  ifThere,
  itemsOf,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

/** Where a picture lies behind its frame: shares of what hangs over, and the zoom. */
export type StoryCrop = Read<typeof readCrop>;
const readCrop = record({ x: or(number, 0.5), y: or(number, 0.5), z: or(number, 1) });

/** One listing, shown as a picture for some days. */
export type Story = Read<typeof readStory>;
const readStory = record({
  id: number,
  listing: maybe(number),
  image: maybe(text),
  crop: maybe(readCrop),
  caption: maybe(text),
  created_at: maybe(text),
  expires: or(text, ''),
  /** For its owner. */
  views: maybe(number),
  mine: or(flag, false),
  /** Its days are over. */
  ended: or(flag, false),
  seen: maybe(flag),
  title: or(text, ''),
  seller: orNull(
    record({
      id: or(number, 0),
      name: or(text, ''),
      avatar: orNull(text),
      verified: or(flag, false),
      /** The kind of business. */
      business: orNull(text),
      businessEn: maybe(text),
    }),
  ),
  item: orNull(
    record({
      id: number,
      title: text,
      price: maybe(number),
      free: or(flag, false),
      currency: maybe(text),
      /** Percent. */
      discount: orNull(number),
      oldPrice: orNull(number),
      cat_name: maybe(text),
      sub_name: maybe(text),
      city: maybe(text),
      img: maybe(text),
      fav: maybe(flag),
    }),
  ),
});

export const readStories = itemsOf(readStory);

/** A transfer by hand from a mobile wallet, which puts a story in front once it has arrived. */
export type StoryPayment = Read<typeof readStoryPayment>;
const readStoryPayment = record({
  story: number,
  /** "pending", "paid", or whatever says that its time has run out. */
  status: text,
  /** The number it was paid from, once the seller has told it. */
  payer: orNull(text),
  days: number,
  /** Whole Egyptian pounds. */
  amount: number,
  wallet: text,
  /** What to tell the support. */
  reference: maybe(asText),
});
export const readPaymentReply = record({ payment: ifThere(readStoryPayment) });

/** The stories of a market, and on what terms its members make one. */
export type StoryFeed = Read<typeof readStoryFeed>;
export const readStoryFeed = record({
  items: list(readStory),
  free: or(flag, false),
  /** Amounts in whole Egyptian pounds. */
  plans: list(record({ days: number, amount: number })),
  /** What the member has not paid yet. */
  pending: list(readStoryPayment),
});

/** A story that stands, or what is to be paid for it first. */
export const readAddedStory = record({ id: maybe(number), payment: ifThere(readStoryPayment) });
