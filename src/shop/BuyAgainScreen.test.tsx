import { screen } from '@testing-library/react-native';

import { commerce } from '@/core/commerceApi';
import { loadStudio } from '@/core/documents';
import { readBoughtItems, type BuyAgainItem } from '@/core/wire/shop/lists';
import { press, showScreen } from '@/testing/showScreen';

import { BuyAgainScreen } from './BuyAgainScreen';

const ITEM: BuyAgainItem = {
  offer: 'gone',
  offerNow: 'a1647-2',
  sameOffer: false,
  seller: 'فؤاد',
  product: 'a1647',
  image: '',
  title: 'باور بانك',
  variant: '',
  last: '2026-01-05T10:00:00Z',
  times: 1,
  quantity: 3,
  available: true,
  price: 100,
  regular: 100,
  currency: 'EGP',
  stock: 2,
};

test('as many as there are go into the cart, from whoever sells them now', async () => {
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [ITEM] });
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  screen.getByText('العرض السابق غير متاح؛ هذا عرض بديل من فؤاد.');
  expect(screen.queryByText('الذهاب إلى السلة')).toBeNull();
  await press('أضف 2 للسلة');
  screen.getByText('أضيف للسلة ✓');
  screen.getByText('الذهاب إلى السلة');
  expect((await loadStudio()).cart).toContainEqual({ offer: 'a1647-2', quantity: 2 });
  jest.restoreAllMocks();
});

test('what was bought twice stands there once, at the price of today', async () => {
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  const items = await commerce.buyAgain().then(readBoughtItems);
  expect(new Set(items.map(({ offer }) => offer)).size).toBe(items.length);
  const { offers } = await loadStudio();
  for (const { offerNow, regular, available } of items.filter((item) => item.available)) {
    expect([available, regular]).toEqual([true, offers.find(({ id }) => id === offerNow)?.price]);
  }
});
