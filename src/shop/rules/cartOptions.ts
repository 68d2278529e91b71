/*
 * Checks and stores the choices a shopper makes for the cart, such as gift, addons and delivery
 * slots. saveCartOptions copies the saved options, passes each field that was sent through its own
 * reader, and writes once at the end, so a refusal in any reader leaves the saved options
 * untouched. clearCommerceCart is the counterpart for the time after an order.
 */
import type { CartOptions } from '@/core/wire/studio/commerce';
import { isDay } from '@/lib/dates';
import { deny } from '@/lib/deny';

import { commerceOf, writeCommerce, type RuleContext, type StudioDatabase } from './database';
import { isGov } from './governorates';
import { distinct, entriesIn, fieldsIn, isEmpty, readInteger, readText, type Body } from './input';
import { metaFor } from './stores';

/**
 * Entries beyond these limits are dropped without an error.
 */
const MAX_OFFERS = 50;
const MAX_STORES = 20;

/**
 * Saves options of the shopper's cart. Fields that the body leaves out keep their values. Slots and branches
 * are only checked when the order is priced.
 */
export function saveCartOptions(
  database: StudioDatabase,
  body: Body,
  { actor }: RuleContext,
): void {
  const { cart } = commerceOf(database);
  // A shopper without saved options starts from an empty object, because spreading undefined adds
  // nothing.
  const options: CartOptions = { ...cart[actor.id] };
  const { governorate, gift, addons, slots, branches, points } = body;
  // Only undefined means "left out". Null or an empty value reaches the reader, which clears the
  // governorate.
  if (governorate !== undefined) options.governorate = readGovernorate(governorate);
  if (gift !== undefined) options.gift = readGift(gift);
  if (addons !== undefined) options.addons = readAddons(addons, database);
  if (slots !== undefined) options.slots = readSlots(slots);
  if (branches !== undefined) options.branches = readBranches(branches);
  if (points !== undefined) options.points = readInteger(points, 0, 1_000_000, 'النقاط');
  writeCommerce(database, { cart: { ...cart, [actor.id]: options } });
}

/** Empties the options of a cart after checkout, except for the governorate. */
export function clearCommerceCart(database: StudioDatabase, userId: number): void {
  const { cart } = commerceOf(database);
  const options = cart[userId];
  if (!options) return;
  const { governorate } = options;
  writeCommerce(database, { cart: { ...cart, [userId]: governorate ? { governorate } : {} } });
}

function readGovernorate(value: unknown): string | undefined {
  if (isEmpty(value)) return undefined;
  return isGov(value) ? value : deny('اختر محافظة صحيحة.');
}

function readGift(value: unknown): CartOptions['gift'] {
  if (value === null) return undefined;
  const { wrap, message, to, hidePrices } = fieldsIn(value);
  // The gift is replaced as a whole: sending only a message turns wrapping off. Wrapping needs an
  // exact true, and prices stay hidden unless the value is exactly false.
  return {
    wrap: wrap === true,
    message: readText(message, 0, 250, 'رسالة الهدية'),
    to: readText(to, 0, 60, 'اسم المُهدى إليه'),
    hidePrices: hidePrices !== false,
  };
}

function readAddons(value: unknown, database: StudioDatabase): CartOptions['addons'] {
  const entries = entriesIn(value)
    .slice(0, MAX_OFFERS)
    .map(([offer, values]) => {
      if (!Array.isArray(values)) return deny('الإضافات غير صالحة.');
      // Unknown kinds are refused here, before the offer's extras are looked up.
      const kinds = distinct(values.map(readAddon));
      const extras = metaFor(database, offer);
      // Compared with undefined because a price of 0 is a free service, which must stay available.
      if (kinds.some((kind) => extras?.[kind] === undefined)) {
        deny('الإضافة غير متاحة لهذا المنتج.');
      }
      return [offer, kinds] as const;
    });
  // An empty list removes the offer from the options. The new record replaces the old one, so
  // offers that are not sent lose their addons.
  return Object.fromEntries(entries.filter(([, kinds]) => kinds.length));
}

const readAddon = (value: unknown) =>
  value === 'install' || value === 'haul' ? value : deny('إضافة غير معروفة.');

function readSlots(value: unknown): CartOptions['slots'] {
  const entries = entriesIn(value)
    .slice(0, MAX_STORES)
    .map(([store, slot]) => {
      const { id, date } = fieldsIn(slot);
      // The order is year, month, day: "15-01-2025" is refused.
      if (!isDay(date)) return deny('تاريخ الموعد بصيغة YYYY-MM-DD.');
      return [readText(store, 2, 80), { id: readText(id, 1, 80), date }];
    });
  return Object.fromEntries(entries);
}

function readBranches(value: unknown): CartOptions['branches'] {
  // Only the lengths of the two texts are checked, and the result replaces the earlier choices for
  // all stores.
  const entries = entriesIn(value)
    .slice(0, MAX_STORES)
    .map(([store, branch]) => [readText(store, 2, 80), readText(branch, 1, 80)]);
  return Object.fromEntries(entries);
}
