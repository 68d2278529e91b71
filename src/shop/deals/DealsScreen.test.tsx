/*
 * Switches markets while the deals request is slowed down or failing, and counts the prices on
 * screen to see whose deals are shown.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, wait } from '@/testing/showScreen';

import { DealsScreen } from './DealsScreen';

test('the deals of the old market stay while the new ones load, and go if that fails', async () => {
  const { marketplace } = await showScreen(<DealsScreen />);
  // Only prices in EGP are counted, so the count falls to 0 once the old market's deals are gone.
  const priceCount = () => screen.queryAllByText(/EGP/).length;
  expect(priceCount()).toBeGreaterThan(0);
  const failure = { status: 500, error: 'تعطل' };
  const heal = marketplace.misbehave({ path: /deals/, how: { delay: 900 } });
  await press('السعودية');
  expect(priceCount()).toBeGreaterThan(0);
  await wait(900);
  expect(priceCount()).toBe(0);

  heal();
  await press('مصر');
  // This time the request fails, so the error must replace Egypt's deals.
  marketplace.misbehave({ path: /deals/, how: failure });
  await press('الإمارات');
  screen.getByText('تعطل');
  expect(priceCount()).toBe(0);
});
