/*
 * Renders the buy-again page as a buyer and checks what its add button does to the cart, when the
 * link to the cart shows, and which rows the list returns. Tests that need one known row replace
 * `commerce.buyAgain` with a spy. The cart is read back through `loadStudio`, so they check the
 * saved state and not just the button's text.
 */
import { screen } from '@testing-library/react-native';

import { PREVIEW_ONLY_ROUTES } from '@/core/build';
import { commerce } from '@/core/commerceApi';
import { loadStudio } from '@/core/documents';
import { readBoughtItems, type BuyAgainItem } from '@/core/wire/shop/lists';
import { press, showScreen, wait } from '@/testing/showScreen';

import { BuyAgainScreen } from './BuyAgainScreen';

/**
 * Three pieces were bought but two are in stock, so the button offers min(3, 2) = 2. `offerNow`
 * differs from `offer`, which brings up the note about another seller.
 */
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

test('buying again adds no more pieces than are in stock, from the new seller if the old offer is gone', async () => {
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [ITEM] });
  // With no route counted as preview-only, the link to the cart may show. The next test leaves
  // this out and expects no link.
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

test('after buying again there is no link to the cart if this build closes its route', async () => {
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [ITEM] });
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  await press('أضف 2 للسلة');
  screen.getByText('أضيف للسلة ✓');
  expect(screen.queryByText('الذهاب إلى السلة')).toBeNull();
  jest.restoreAllMocks();
});

test('the list shows each product once, at its current price', async () => {
  await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  const items = await commerce.buyAgain().then(readBoughtItems);
  // A repeated offer would make the set smaller than the list.
  expect(new Set(items.map(({ offer }) => offer)).size).toBe(items.length);
  const { offers } = await loadStudio();
  for (const { offerNow, regular } of items.filter(({ available }) => available)) {
    // `regular` is compared, not `price`, because `price` may be lower during a sale.
    expect(regular).toBe(offers.find(({ id }) => id === offerNow)?.price);
  }
});

test('a second press after a lost reply adds the pieces once, a press after a success adds them again', async () => {
  const item = { ...ITEM, offerNow: 'espresso-50-1' };
  jest.spyOn(commerce, 'buyAgain').mockResolvedValue({ items: [item] });
  const { marketplace } = await showScreen(<BuyAgainScreen />, { as: 'buyer' });
  marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
  await press('أضف 2 للسلة');
  await wait(60_000);
  marketplace.behave();
  // The cart already holds 2, the quantity last sent, so `addToCart` sends nothing this time.
  await press('أضف 2 للسلة');
  expect((await loadStudio()).cart).toMatchObject([{ quantity: 2 }]);
  // The success cleared that record, so this press counts as new: 2 + 2 = 4.
  await press('أضيف للسلة ✓');
  expect((await loadStudio()).cart).toMatchObject([{ quantity: 4 }]);
  jest.restoreAllMocks();
});
