/*
 * Assembles the reply for a product page, and finds the products that are compatible with a
 * device. The page makes one rule context for the visitor and hands it to the sorting, the offers
 * and the looks, so they all use the same moment and the same group prices. Size chart, compatible
 * devices and room fit are then derived from the open offers. Guests get the same page without the
 * `personal` part. Both entry points build device keys and compatibility lists with the same
 * helpers, so they agree on what fits.
 */
import type { PersonalFit, ProductLook, ShopProduct } from '@/core/wire/shop/product';
import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import { compatList, deviceKey } from '@/shop/rules/compat';
import { commerceOf, type RuleContext } from '@/shop/rules/database';
import { fitCheck } from '@/shop/rules/fit';
import { GOVERNORATES, isGov } from '@/shop/rules/governorates';
import { commerceUnit } from '@/shop/rules/prices';
import { isOfferOpen } from '@/shop/rules/sales';
import { metaFor } from '@/shop/rules/stores';
import { commerceView } from '@/shop/rules/view';

import { iso, refuse, type Call } from '../http';
import type { Account, State } from '../state';
import type { ShopDatabase } from '../studio/database';
import { offerIdsAtGroupPrice, type buyingGroups } from './groups';
import { offerFor } from './offer';
import { hasBought } from './purchases';
import type { productQuestions } from './questions';
import { productReviews } from './reviews';
import type { roomsAndDevices } from './roomsAndDevices';

interface ShopParts {
  home: ReturnType<typeof roomsAndDevices>;
  groups: ReturnType<typeof buyingGroups>;
  questions: ReturnType<typeof productQuestions>;
}

/** The visitor as the shop's rules need them. Guests have the id 0, which matches no account. */
export function visitorContext(state: State, viewer: Account | null): RuleContext {
  // The id also selects the offers at a group price below, so the context is valid for this
  // visitor only. The time is read once, which keeps a deal from ending halfway through a page.
  const id = viewer?.id ?? 0;
  const now = iso(state.now());
  return {
    actor: { id },
    now,
    id: () => crypto.randomUUID(),
    commerce: { group: offerIdsAtGroupPrice(state.studio, id, now) },
  };
}

/**
 * An unknown product is refused with 404, but a known one without open offers still gets a page,
 * with an empty list of offers.
 */
export function productPage(state: State, parts: ShopParts, call: Call): ShopProduct {
  const db = state.studio;
  const product =
    db.products.find(({ id }) => id === call.req.param('id')) ?? refuse(404, 'المنتج غير موجود.');
  const viewer = call.get('viewer');
  const context = visitorContext(state, viewer);
  const slug = call.req.query('gov');
  // A missing or unknown governorate becomes '' rather than an error, and the page is then built
  // without one.
  const governorate = isGov(slug) ? slug : '';

  // Prices are compared as this visitor would pay them for one piece, not as listed, so a deal can
  // move an offer up.
  const offers = sortOffers(
    db.offers.filter((offer) => offer.product === product.id && isOfferOpen(offer, context.now)),
    call.get('market'),
    (offer) => commerceUnit(db, offer, context, 1),
  );
  // Offers without extra data add nothing to `extras`. The chart is the first in the shop's list
  // that at least one open offer names.
  const { id, title, brand, model, specs } = product;
  const extras = offers.flatMap((offer) => metaFor(db, offer.id) ?? []);
  const chart = commerceOf(db).charts.find((chart) =>
    extras.some(({ sizeChart }) => sizeChart === chart.id),
  );
  // The list depends on the offer's extra data and the product's specs, so offers of one product
  // can differ. The page merges them without duplicates, while `personal.devices` names the offers
  // that fit each device.
  const devicesFor = (offer: CatalogOffer) => compatList(metaFor(db, offer.id), specs);

  return {
    product: { id, title, brand, model, specs },
    governorate,
    governorates: [...GOVERNORATES],
    offers: offers.map((offer) => offerFor(state, offer, governorate, context)),
    ...productReviews(state, id, viewer, call.req.query('sort')),
    questions: parts.questions.of(id, viewer),
    ...(chart && {
      sizeChart: { name: chart.name, columns: chart.columns, rows: chart.rows, fit: chart.fit },
    }),
    compat: [...new Set(offers.flatMap(devicesFor))],
    looks: looksWith(db, product, context),
    ...(viewer && {
      personal: {
        groups: parts.groups.onProduct(
          viewer,
          offers.map((offer) => offer.id),
        ),
        fit: fitInRooms(
          parts.home.roomsOf(viewer),
          extras.flatMap(({ dims }) => dims ?? []),
        ),
        devices: parts.home.devicesOf(viewer).map((device) => ({
          ...device,
          fits: offers
            .filter((offer) => devicesFor(offer).includes(deviceKey(device.brand, device.model)))
            .map((offer) => offer.id),
        })),
        bought: hasBought(db, viewer.id, id),
      },
    }),
  };
}

/** Offers in the visitor's market come first, then those in stock, then new goods, then the lowest prices. */
function sortOffers(
  offers: CatalogOffer[],
  market: string,
  priceOf: (offer: CatalogOffer) => number,
): CatalogOffer[] {
  // Each weight exceeds the sum of the smaller ones, so a later criterion can't outweigh an
  // earlier one. A used, sold-out offer in the visitor's market has rank 3 and still precedes a
  // new one in stock elsewhere, with rank 4.
  const rank = ({ country, stock, condition }: CatalogOffer) =>
    (country === market ? 0 : 4) + (stock ? 0 : 2) + (condition === 'new' ? 0 : 1);
  // Price only decides between equal ranks. The sort changes the given array, so callers must pass
  // a copy, as `productPage` does with its filtered list.
  return offers.sort((a, b) => rank(a) - rank(b) || priceOf(a) - priceOf(b));
}

/**
 * Returns the products with at least one offer whose compatibility list contains the device, or
 * nothing when no device is given.
 */
export function accessoriesFor(
  { studio }: State,
  device: { brand: string; model: string } | undefined,
): Pick<CatalogProduct, 'id' | 'title'>[] {
  if (!device) return [];
  const key = deviceKey(device.brand, device.model);
  const isAccessory = ({ id, specs }: CatalogProduct) =>
    studio.offers
      .filter((offer) => offer.product === id)
      .some((offer) => compatList(metaFor(studio, offer.id), specs).includes(key));
  return studio.products.filter(isAccessory).map(({ id, title }) => ({ id, title }));
}

/**
 * Active looks that contain an offer of this product. The look's own price comes from
 * `commerceView`, and `full` is what its items cost separately.
 */
function looksWith(db: ShopDatabase, { id }: CatalogProduct, context: RuleContext): ProductLook[] {
  const offerOf = (offerId: string) => db.offers.find((offer) => offer.id === offerId);
  return commerceView(db, context)
    .looks.filter(
      ({ active, offers }) => active && offers.some((item) => offerOf(item.id)?.product === id),
    )
    .map(({ id: lookId, image, title, room, offers, price, currency }) => {
      // An item whose offer no longer exists is dropped here, so it's neither listed nor counted
      // in `full`.
      const items = offers.flatMap(({ id: offerId, quantity }) => {
        const offer = offerOf(offerId);
        return offer ? { offer, quantity } : [];
      });
      // `full` uses listed prices without deals: two pieces at 300 and one at 500 make 1100.
      return {
        id: lookId,
        image,
        title,
        room,
        items: items.map(({ offer, quantity }) => ({
          offer: offer.id,
          product: offer.product,
          title: offer.title,
          quantity,
        })),
        price,
        full: items.reduce((sum, { offer, quantity }) => sum + offer.price * quantity, 0),
        currency,
      };
    });
}

/**
 * Gives one entry per size, in the order of `sizes`, with the result for each room. A door measure
 * that is 0 or missing becomes Infinity, so an unmeasured door can't make a product fail to fit.
 */
const fitInRooms = (
  rooms: ReturnType<ShopParts['home']['roomsOf']>,
  sizes: { w: number; d: number; h: number }[],
): PersonalFit['fit'] =>
  sizes.map((size) => ({
    rooms: rooms.map(({ id, name, door_width, door_height, ...room }) => ({
      id,
      name,
      ...fitCheck(size, {
        ...room,
        doorWidth: door_width || Infinity,
        doorHeight: door_height || Infinity,
      }),
    })),
  }));
