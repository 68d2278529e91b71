import { screen } from '@testing-library/react-native';

import { PREVIEW_ONLY_ROUTES } from '@/core/build';
import { commerce } from '@/core/commerceApi';
import { loadStudio } from '@/core/documents';
import { readBoughtItems, type BuyAgainItem } from '@/core/wire/shop/lists';
import { press, showScreen, wait } from '@/testing/showScreen';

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
  jest.spyOn(PREVIEW_ONLY_ROUTES, 'has').mockReturnValue(false);
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  screen.getByText('العرض السابق غير متاح؛ هذا عرض بديل من فؤاد.');
  expect(screen.queryByText('الذهاب إلى السلة')).toBeNull();
  await press('أضف 2 للسلة');
  screen.getByText('أضيف للسلة ✓');
  screen.getByText('الذهاب إلى السلة');
  expect((await loadStudio()).cart).toContainEqual({ offer: 'a1647-2', quantity: 2 });
  jest.restoreAllMocks();
});

test('no way leads to a cart that is closed to the public', async () => {
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [ITEM] });
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  await press('أضف 2 للسلة');
  screen.getByText('أضيف للسلة ✓');
  expect(screen.queryByText('الذهاب إلى السلة')).toBeNull();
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

test('pressed again after a lost reply it adds once, and after a success once more', async () => {
  const item = { ...ITEM, offerNow: 'espresso-50-1' };
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [item] });
  const { marketplace } = await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
  await press('أضف 2 للسلة');
  await wait(60_000);
  marketplace.behave();
  await press('أضف 2 للسلة');
  expect((await loadStudio()).cart).toMatchObject([{ quantity: 2 }]);
  await press('أضيف للسلة ✓');
  expect((await loadStudio()).cart).toMatchObject([{ quantity: 4 }]);
  jest.restoreAllMocks();
});
