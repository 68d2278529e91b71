/*
 * Follows the duplicate warning through the whole panel: no request for a short title, one request
 * after a pause, and a link that opens the similar listing.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, wait } from '@/testing/showScreen';

import { PublishQuality } from './PublishQuality';

const panel = (title: string, phone = '') => (
  <PublishQuality
    title={title}
    body=""
    price="890000"
    free={false}
    images={0}
    attrs={{}}
    sub="cars-sale"
    phone={phone}
  />
);

test('PublishQuality warns of a similar listing of the seller after a pause in typing', async () => {
  // Four letters are one too few for a check, however long the wait.
  const app = await showScreen(panel('هيون'), { as: 'seller' });
  const requestCount = () => app.sent('POST /api/m/listings/check').length;
  await wait(1000);
  expect(requestCount()).toBe(0);

  // The second change comes after 500 ms and restarts the 600 ms pause, so the request goes out
  // only during the last wait, 700 ms after that change.
  await app.update(panel('هيونداي إلنترا', '010'));
  await wait(500);
  await app.update(panel('هيونداي إلنترا', '0101'));
  await wait(500);
  expect(requestCount()).toBe(0);
  await wait(200);
  expect(requestCount()).toBe(1);

  // The warning stays if a request fails.
  app.marketplace.misbehave({ path: /check/, how: { status: 500 } });
  await app.update(panel('هيونداي إلنترا', '01012'));
  await wait(700);
  expect(screen.getByText('يبدو أن لديك إعلانًا مشابهًا')).toBeOnTheScreen();
  await press('هيونداي إلنترا AD موديل 2019 فبريكا بالكامل — 895,000');
  expect(app.address()).toMatch(/^\/listing\/\d+$/);
});
