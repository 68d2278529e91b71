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

/**
 * The visible part of a picture. `x` and `y` work like CSS `object-position`: 0 shows the left or top edge, 1
 * the right or bottom edge. `z` is the zoom factor.
 */
export type StoryCrop = Read<typeof readCrop>;
const readCrop = record({ x: or(number, 0.5), y: or(number, 0.5), z: or(number, 1) });

/** A listing that is shown as a story for a few days. */
export type Story = Read<typeof readStory>;
const readStory = record({
  id: number,
  listing: maybe(number),
  image: maybe(text),
  crop: maybe(readCrop),
  caption: maybe(text),
  created_at: maybe(text),
  expires: or(text, ''),
  /** For the owner only. */
  views: maybe(number),
  mine: or(flag, false),
  /** Whether it has expired. */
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
      /** In percent. */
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

/** A manual transfer from a mobile wallet. The story appears once the money has arrived. */
export type StoryPayment = Read<typeof readStoryPayment>;
const readStoryPayment = record({
  story: number,
  /** "pending" or "paid". Any other value means that the payment has expired. */
  status: text,
  /** The phone number of the wallet that the seller paid from, once they have entered it. */
  payer: orNull(text),
  days: number,
  /** Whole Egyptian pounds. */
  amount: number,
  wallet: text,
  /** The reference number for the support team. */
  reference: maybe(asText),
});
export const readStoryPaymentReply = record({ payment: ifThere(readStoryPayment) });

/** The stories of a market, and what a new story costs. */
export type StoryFeed = Read<typeof readStoryFeed>;
export const readStoryFeed = record({
  items: list(readStory),
  free: or(flag, false),
  /** Amounts in whole Egyptian pounds. */
  plans: list(record({ days: number, amount: number })),
  /** The pending payments for the member's own stories. */
  pending: list(readStoryPayment),
});

/** A new story, or the payment that it needs first. */
export const readAddedStory = record({ id: maybe(number), payment: ifThere(readStoryPayment) });
