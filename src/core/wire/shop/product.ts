import {
  anything,
  flag,
  list,
  maybe,
  number,
  or,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from '../id';
import { readShopOffer } from './offer';

export type ShopReview = Read<typeof readReview>;
const readReview = record({
  id: readId,
  author: or(text, ''),
  productRating: number,
  sellerRating: number,
  /** How the size compares with the label: "small", "true" or "large". */
  fit: maybe(text),
  body: or(text, ''),
  media: list(record({ kind: text, uri: text })),
  helpful: or(number, 0),
  /** Whether the viewer has marked the review as helpful. */
  voted: or(flag, false),
  mine: or(flag, false),
});

export type ShopQuestion = Read<typeof readQuestion>;
const readQuestion = record({
  id: readId,
  body: text,
  name: or(text, ''),
  at: or(text, ''),
  mine: or(flag, false),
  answers: list(
    record({
      id: readId,
      body: text,
      name: or(text, ''),
      /** Whether the author works for a store that sells the product. */
      seller: or(flag, false),
      /** Whether the author has bought the product. */
      buyer: or(flag, false),
    }),
  ),
});

/** Offers that are cheaper as a set, such as a furnished room or an outfit. */
export type ProductLook = Read<typeof readLook>;
const readLook = record({
  id: text,
  image: or(text, ''),
  title: text,
  room: or(text, ''),
  items: list(record({ offer: text, product: text, title: or(text, ''), quantity: or(number, 1) })),
  price: number,
  /** The price of the items if they are bought one by one. */
  full: number,
  currency: or(text, 'EGP'),
});

/** The viewer's group purchases of the product, and how it fits their rooms and devices. */
export type PersonalFit = Read<typeof readPersonal>;
const readPersonal = record({
  groups: list(
    record({
      id: text,
      unlocked: or(flag, false),
      used: or(flag, false),
      expires: text,
      joined: number,
      needed: number,
    }),
  ),
  /** One entry for each offer with known dimensions. */
  fit: list(
    record({
      rooms: list(
        record({
          id: readId,
          name: text,
          door: flag,
          space: flag,
          fits: flag,
          /** The remaining space in centimetres. */
          margin: number,
        }),
      ),
    }),
  ),
  devices: list(
    record({
      id: readId,
      label: or(text, ''),
      brand: text,
      model: text,
      /** Empty if the product isn't known to fit the device. */
      fits: list(anything),
    }),
  ),
  bought: or(flag, false),
});

/** A product of the catalogue shop, with all its offers. */
export type ShopProduct = Read<typeof readShopProduct>;
export const readShopProduct = record({
  product: record({
    id: text,
    title: text,
    brand: or(text, ''),
    model: or(text, ''),
    specs: table(text),
  }),
  /** The governorate for shipping fees and delivery dates; empty until one is chosen. */
  governorate: or(text, ''),
  governorates: list(record({ slug: text, name: text })),
  offers: list(readShopOffer),

  reviewStats: or(
    record({
      average: or(number, 0),
      count: or(number, 0),
      withMedia: or(number, 0),
      fit: or(record({ small: number, true: number, large: number }), null),
    }),
    { average: 0, count: 0, withMedia: 0, fit: null },
  ),
  reviews: list(readReview),
  questions: list(readQuestion),

  sizeChart: maybe(
    record({ name: text, columns: list(text), rows: list(list(text)), fit: or(text, '') }),
  ),
  /** The devices that the product fits. */
  compat: list(text),
  looks: list(readLook),
  /** Missing for guests. */
  personal: maybe(readPersonal),
});
