/*
 * Checks, through the same calls that a shopper makes, that the product page agrees with the cart,
 * the checkout quote and the list of deals, and that questions with unwanted text are refused.
 * Each test arrives in its own marketplace, so carts and groups changed by one test don't reach
 * the next.
 */
import { readFlashDeals } from '@/core/wire/shop/lists';
import { readShopProduct } from '@/core/wire/shop/product';
import { shopper, visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/** A buyer in a new marketplace. */
function arrive() {
  // Both visitors belong to the same marketplace, so the seller can join a group that the buyer
  // started.
  const { buyer, seller } = visitorsOf(createMarketplace());
  const { call, act, studio } = shopper(buyer);
  const productOf = (id: string) => call(`commerce/products/${id}?gov=cairo`).then(readShopProduct);
  return { call, act, studio, productOf, seller };
}

/**
 * The governorate must match the `gov` in `productOf`, because fees and delivery days are compared
 * between the two.
 */
const CHECKOUT = {
  address: '7 شارع النصر، مدينة نصر',
  method: 'shipping',
  carrier: 'standard',
  governorate: 'cairo',
  coupon: '',
  consent: true,
};

test('the order has the price, shipping fee and delivery day of the product page', async () => {
  const { act, studio, productOf } = arrive();
  const { products, cart, companies } = await studio();
  // The cart has to be empty first, since the test reads only the first quote and its first line.
  for (const { offer } of cart) await act('cart.set', { offer, quantity: 0 });

  let compared = 0;
  for (const { id } of products) {
    const { offers } = await productOf(id);
    for (const offer of offers) {
      const isColleague = companies.some(({ owner }) => owner === offer.seller);
      const isBuyable = offer.currency === 'EGP' && offer.stock > 0 && !offer.bulky && !isColleague;
      if (!isBuyable) continue;
      await act('cart.set', { offer: offer.id, quantity: 1 });
      const { quote } = await act('checkout.quote', CHECKOUT);
      // The offer's id is on both sides only so that a failure shows which offer differs.
      expect([offer.id, quote[0]?.lines[0]?.unit, quote[0]?.shipping]).toEqual([
        offer.id,
        offer.deal?.price ?? offer.price,
        offer.shipping.fee,
      ]);
      expect(quote[0]?.commerce?.promise?.date).toBe(offer.promise?.date);
      // Taking the offer out again keeps the next one alone in the quote.
      await act('cart.set', { offer: offer.id, quantity: 0 });
      compared++;
    }
  }
  // Without this, the test would pass even if the filter above skipped every offer.
  expect(compared).toBeGreaterThan(20);
});

test('a flash deal has the same price in the list of deals and on its product page', async () => {
  const { call, productOf } = arrive();
  const deals = await call('commerce/deals?country=EG').then(readFlashDeals);
  for (const deal of deals.filter(({ live }) => live)) {
    const { offers } = await productOf(deal.product);
    // A product can have several offers and the deal belongs to one of them, so it's enough that
    // one offer has this price.
    expect(offers.map((offer) => offer.deal?.price)).toContain(deal.dealPrice);
  }
  expect(deals.some(({ live }) => live)).toBe(true);
});

test('each member of a complete buying group can buy one piece at the group price', async () => {
  const { call, act, productOf, seller } = arrive();
  const offer = 'wh-1000xm5-1';
  const { group } = (await productOf('wh-1000xm5')).offers.find(({ id }) => id === offer)!;
  const start = () => call('commerce', { action: 'group.start', offer });
  const { id } = await start();
  // Starting the group again returns the same one.
  expect(await start()).toEqual({ id });

  // Another member has already joined, so the seller completes the group.
  await seller.call('commerce', { action: 'group.join', id });
  // Only a quote is requested and no order is placed, which is why the group is still unused at
  // the end.
  const pricesFor = async (quantity: number) => {
    const { cart } = await act('cart.set', { offer, quantity });
    const { quote } = await act('checkout.quote', CHECKOUT);
    // The cart already shows the price that the order will have.
    return [cart[0]?.ownPrice, quote[0]?.lines[0]?.unit];
  };
  expect(await pricesFor(1)).toEqual([group!.price, group!.price]);
  // The group price covers one piece, so with two the cart has no own price and the unit price is
  // higher.
  const [ownPrice, unit] = await pricesFor(2);
  expect(ownPrice).toBeUndefined();
  expect(unit).toBeGreaterThan(group!.price);
  expect((await productOf('wh-1000xm5')).personal?.groups).toMatchObject([
    { id, unlocked: true, used: false },
  ]);
  const titles = (await call('notifications')).items.map(({ title }: { title: string }) => title);
  expect(titles).toContain('اكتملت مجموعتك، وسعرها مفتوح لك');
});

// The phone number is in Arabic digits, so it's refused only if digits are converted before the
// check. The last text has 2 characters, and a question needs 8.
test.each([
  ['a phone number', 'راسلني على ٠١٠١٢٣٤٥٦٧٨ من فضلك'],
  ['a link', 'شاهد www.example.com قبل الشراء'],
  ['too little text', 'كم'],
])('a question with %s is refused', async (_, body) => {
  await expect(
    arrive().call('commerce', { action: 'qa.ask', product: 'wh-1000xm5', body }),
  ).rejects.toThrow();
});
