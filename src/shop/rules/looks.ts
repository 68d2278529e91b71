/*
 * Lets a store sell several of its offers together for less than their separate prices, and lets a
 * shopper put such a set into the cart. Saving reads and checks the pieces first, since the store,
 * currency and country of the look come from the first piece. Looks are paused by a flag rather
 * than removed, and addLookToCart treats a paused look as unavailable. Each function writes once,
 * after its last check, so a refusal changes nothing.
 */
import { MANAGER_ROLES, isOwnStore, mayActFor } from '@/core/companies';
import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import type { ShopLook } from '@/core/wire/studio/commerce';
import { deny } from '@/lib/deny';

import {
  commerceOf,
  withSaved,
  writeCommerce,
  type RuleContext,
  type StudioDatabase,
} from './database';
import { fieldsIn, isEmpty, listIn, readInteger, readText, type Body } from './input';
import { isOfferOpen } from './sales';
import { isSameStore, ownedOffer } from './stores';

interface Item {
  offer: CatalogOffer;
  quantity: number;
}

export function saveLook(database: StudioDatabase, body: Body, context: RuleContext): void {
  const items = readItems(database, body.offers, context.actor.id);
  const firstOffer = items[0].offer;
  const { seller, company, currency, country } = firstOffer;
  const price = readInteger(body.price, 1, 10_000_000_000, 'سعر المجموعة');
  // Quantities count: two pieces at 5000 and one at 2000 make 12000, so the look may cost at most
  // 11999.
  const fullPrice = items.reduce((sum, { offer, quantity }) => sum + offer.price * quantity, 0);
  if (price >= fullPrice) deny('سعر المجموعة يجب أن يقل عن مجموع أسعار القطع.');

  const { looks } = commerceOf(database);
  // An id from another store finds nothing here and is refused below, so a save cannot replace
  // that store's look.
  const oldLook = looks.find((look) => look.id === body.id && isSameStore(look, firstOffer));
  if (!isEmpty(body.id) && !oldLook) deny('المجموعة غير متاحة.');
  // Saving sets active to true, so editing a paused look also puts it back on sale.
  const newLook: Omit<ShopLook, 'id'> = {
    seller,
    company,
    currency,
    country,
    image: readImage(body.image),
    title: readText(body.title, 3, 100, 'اسم المجموعة'),
    room: readText(body.room, 0, 60, 'الغرفة'),
    offers: items.map(({ offer, quantity }) => ({ id: offer.id, quantity })),
    price,
    active: true,
  };
  writeCommerce(database, {
    looks: withSaved(looks, { ...newLook, id: oldLook?.id ?? context.id() }),
  });
}

export function pauseLook(database: StudioDatabase, body: Body, { actor }: RuleContext): void {
  const { looks } = commerceOf(database);
  const look = looks.find(({ id }) => id === body.id) ?? deny('المجموعة غير موجودة.');
  if (!mayActFor(database.companies, look, actor.id, MANAGER_ROLES))
    deny('لا تملك صلاحية هذه المجموعة.');
  // Only the boolean true resumes a look; a missing value or the text 'true' pauses it.
  const active = body.active === true;
  writeCommerce(database, {
    looks: looks.map((item) => (item === look ? { ...look, active } : item)),
  });
}

/** Puts the pieces of a look into the cart. The look's discount is applied when the order is priced. */
export function addLookToCart(database: StudioDatabase, body: Body, context: RuleContext): void {
  const look = commerceOf(database).looks.find(({ id, active }) => id === body.id && active);
  if (!look) return deny('المجموعة غير متاحة.');
  const userId = context.actor.id;
  const offerOf = (offerId: string) => database.offers.find(({ id }) => id === offerId);

  // The new cart is built in this variable and stored after the loop. If the third piece is
  // refused, the first two are not left in the cart.
  let cart: CartLine[] = database.carts[userId] ?? [];
  for (const item of look.offers) {
    const offer = offerOf(item.id) ?? deny('إحدى قطع المجموعة لم تعد متاحة.');
    const cartLine = cart.find((line) => line.offer === offer.id);
    // Pieces already in the cart count towards the stock: with 2 there and 3 in the look, 5 must
    // be available.
    const quantity = (cartLine?.quantity ?? 0) + item.quantity;
    const canBuy =
      isOfferOpen(offer, context.now) &&
      offer.stock >= quantity &&
      !isOwnStore(database.companies, offer, userId);
    if (!canBuy) deny('تغير توافر إحدى قطع المجموعة.');
    // A cart holds offers of one country. An empty cart passes, and pieces added earlier in this
    // loop are compared as well.
    if (cart.some((line) => offerOf(line.offer)?.country !== offer.country)) {
      deny('أكمل طلب السوق الحالي قبل تغيير البلد.');
    }
    cart = cartLine
      ? cart.map((line) => (line === cartLine ? { ...cartLine, quantity } : line))
      : [...cart, { offer: offer.id, quantity }];
  }
  database.carts = { ...database.carts, [userId]: cart };
}

/**
 * The tuple type promises a first item, which the check for at least two entries guarantees.
 * Callers rely on it when they use items[0].
 */
function readItems(database: StudioDatabase, value: unknown, userId: number): [Item, ...Item[]] {
  const entries = listIn(value);
  if (entries.length < 2 || entries.length > 10) deny('اختر من 2 إلى 10 منتجات للمجموعة.');
  const items = entries.map((item) => {
    const { id, quantity = 1 } = fieldsIn(item);
    return {
      offer: ownedOffer(database, id, userId, MANAGER_ROLES),
      quantity: readInteger(quantity, 1, 20, 'الكمية'),
    };
  }) as [Item, ...Item[]];
  // lookDiscount matches each entry to an order line by offer id. Two entries for the same sofa
  // would both be met by a single sofa, giving the discount too early.
  if (new Set(items.map(({ offer }) => offer.id)).size < items.length) {
    deny('لا تكرر المنتج داخل المجموعة.');
  }
  const firstOffer = items[0].offer;
  // bestLook compares one store and one currency per look with the order, so all pieces must share
  // them.
  const isTogether = ({ offer }: Item) =>
    isSameStore(offer, firstOffer) &&
    offer.currency === firstOffer.currency &&
    offer.country === firstOffer.country;
  if (!items.every(isTogether)) deny('منتجات المجموعة من المتجر والسوق نفسهما.');
  return items;
}

function readImage(value: unknown): string {
  const image = readText(value, 0, 300, 'الصورة');
  // An empty text passes, so a look may have no image.
  return /^$|^https:\/\/|^\/media\/[0-9a-f-]+\.jpg$/.test(image)
    ? image
    : deny('اختر صورة مرفوعة أو رابط HTTPS.');
}
