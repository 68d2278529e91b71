import { readOffer, readProduct } from '@/core/wire/studio/catalogue';

import { modelsFor, offersByModel } from './model';

const product = (id: string, title: string) =>
  readProduct({ id, owner: 1, title, brand: 'Sony', category: 'electronics' });
const offer = (id: string, model: string, price: number, shipping: number, country = 'EG') =>
  readOffer({ id, product: model, seller: 1, title: id, price, shipping, country });

const PRODUCTS = [product('a', 'سماعة'), product('b', 'كاميرا WH'), product('c', 'كاميرا')];
const OFFERS = [
  offer('dear', 'c', 100, 20),
  offer('near', 'c', 110, 0),
  offer('far', 'b', 9, 0, 'SA'),
];

test('offers are sorted by price with shipping, and models keep the server’s order', () => {
  const filter = { country: 'EG', company: '', condition: '' };
  const offers = offersByModel(OFFERS, filter);
  expect(offers.get('c')?.map(({ id }) => id)).toEqual(['near', 'dear']);
  const modelIdsFor = (search: string, company = '') =>
    modelsFor(PRODUCTS, offers, { search, product: '', company }).map(({ id }) => id);
  expect(modelIdsFor('')).toEqual(['a', 'b', 'c']);
  expect(modelIdsFor(' sony wh')).toEqual([]);
  expect(modelIdsFor('wh SONY')).toEqual(['b']);
  // With a store chosen, only the models that it offers.
  expect(modelIdsFor('', 'shop')).toEqual(['c']);
});
