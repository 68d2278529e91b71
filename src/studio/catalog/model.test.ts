/*
 * Checks the two catalogue functions together: the grouped offers from groupOffers are what
 * findProducts uses to tell which products a store offers.
 */
import { readOffer, readProduct } from '@/core/wire/studio/catalogue';

import { findProducts, groupOffers } from './model';

const product = (id: string, title: string) =>
  readProduct({ id, owner: 1, title, brand: 'Sony', category: 'electronics' });
const offer = (id: string, productId: string, price: number, shipping: number, country = 'EG') =>
  readOffer({ id, product: productId, seller: 1, title: id, price, shipping, country });

const PRODUCTS = [product('a', 'سماعة'), product('b', 'كاميرا WH'), product('c', 'كاميرا')];
/**
 * With shipping, 'dear' costs 100 + 20 = 120 and 'near' 110 + 0 = 110, so sorting by price alone
 * would give the opposite order. 'far' is the cheapest but belongs to another country.
 */
const OFFERS = [
  offer('dear', 'c', 100, 20),
  offer('near', 'c', 110, 0),
  offer('far', 'b', 9, 0, 'SA'),
];

test('offers are sorted by price with shipping, and models keep the server’s order', () => {
  const filter = { country: 'EG', companyId: '', condition: '' };
  const offers = groupOffers(OFFERS, filter);
  expect(offers.get('c')?.map(({ id }) => id)).toEqual(['near', 'dear']);
  const productIdsFor = (search: string, companyId = '') =>
    findProducts(PRODUCTS, offers, { search, productId: '', companyId }).map(({ id }) => id);
  expect(productIdsFor('')).toEqual(['a', 'b', 'c']);
  // The search is one piece of text, not separate words: product b reads "… wh sony …" in lower
  // case, which contains "wh sony" but not "sony wh".
  expect(productIdsFor(' sony wh')).toEqual([]);
  expect(productIdsFor('wh SONY')).toEqual(['b']);
  // With a store chosen, only the models that it offers.
  expect(productIdsFor('', 'shop')).toEqual(['c']);
});
