/*
 * Drives the auction panel as a user would, against a test marketplace with one published auction.
 * `show` publishes it and renders the panel, and `agree` answers the confirmation that stands
 * between the form and the request. The tests then compare what was sent, what the screen says and
 * what the marketplace has counted, also when replies are late or lost.
 */
import { screen } from '@testing-library/react-native';

import { WHOLE_HELP } from '@/kit/forms/formModel';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import type { Marketplace } from '../../../server/marketplace';
import { AuctionPanel } from './AuctionPanel';
import { statusText } from './model';

const WATCH = 'ساعة جيب قديمة\nwatches | 1000 | سموحة | amr | 2h | wristwatch silver | auction:2h';

async function show(as?: 'buyer' | 'seller') {
  let id = 0;
  // Runs before the panel is rendered.
  const prepare = (marketplace: Marketplace) => {
    id = marketplace.publish(WATCH)[0]!;
  };
  const Panel = () => <AuctionPanel id={id} currency="EGP" mine={false} />;
  // `showScreen` is awaited first, so `prepare` has set `id` by the time `path` is built. In the
  // reverse order the path would end in 0.
  return { ...(await showScreen(<Panel />, { as, prepare })), path: `/api/m/auctions/${id}` };
}

async function agree() {
  // The last button of the newest alert confirms; the first one refuses.
  alerts.at(-1)?.buttons.at(-1)?.onPress?.();
  await wait();
}

test('the bid form refuses an unreadable ceiling, and reads Arabic digits', async () => {
  const { sent, path } = await show('buyer');
  write(/^سقف/, 'كثير');
  await press('زايد الآن');
  expect(alerts.at(-1)).toMatchObject({ text: WHOLE_HELP });

  write(/^سقف/, '٢,٥٠٠');
  await press('زايد الآن');
  expect(alerts.at(-1)?.text).toContain('مبلغك 1,000 ج.م وسقفك التلقائي 2,500 ج.م.');
  // At this point the confirmation is only on the screen, so nothing may have been sent.
  expect(sent(`POST ${path}`)).toEqual([]);
  await agree();
  expect(sent(`POST ${path}`)).toEqual([{ amount: 1000, max: 2500 }]);
  screen.getByText('أنت صاحب أعلى مزايدة الآن');
  screen.getByText('سقفك الحالي: 2,500 ج.م');
  // With the bid at 1,000, the form now proposes 1,020 as the next one.
  expect(screen.getByLabelText(/^مزايدتك/).props.value).toBe('1020');
});

test('a bid isn’t sent unless the user confirms it', async () => {
  const { marketplace, path } = await show('buyer');
  await press('زايد الآن');
  alerts.at(-1)!.buttons[0]!.onPress!();
  await wait();
  // Asks the marketplace itself, since the panel could be showing an outdated count.
  const { auction } = await visitorsOf(marketplace).guest.call(path);
  expect(auction.bids_count).toBe(0);
});

test('a reply that was requested before a bid does not replace the newer auction', async () => {
  const { marketplace, path } = await show('buyer');
  const heal = marketplace.misbehave({ path, method: 'GET', how: { delay: 400 } });
  await wait(15_000);
  await press('زايد الآن');
  await agree();
  // Outlasts the delay of 400, so that the older reply has arrived before the screen is checked.
  await wait(1000);
  screen.getByText('أنت صاحب أعلى مزايدة الآن');
  heal();
});

test('a bid whose reply was lost counts, and shows no error', async () => {
  const { marketplace, path } = await show('buyer');
  const heal = marketplace.misbehave({ path, method: 'POST', how: 'lost' });
  await press('زايد الآن');
  await agree();
  // Counted after the confirmation, which is an alert too, so only a later one, such as an error,
  // would change the number.
  const alertCount = alerts.length;
  await wait(15_000);
  expect(alerts).toHaveLength(alertCount);
  screen.getByText('أنت صاحب أعلى مزايدة الآن');
  heal();
});

test('guests are led to the sign-in screen', async () => {
  const { address } = await show();
  await press('سجّل دخولك للمزايدة');
  expect(address()).toBe('/auth');
});

// Times are rounded down: 59,500 ms gives 59 seconds, and a day and a half hour gives a day. Once
// the end has passed, even a 'live' auction is shown as ended.
test.each([
  [86_400_000 + 1_800_000, 'live', 'ينتهي بعد يوم'],
  [3_600_000, 'live', 'ينتهي بعد ساعة'],
  [3_599_000, 'live', 'ينتهي بعد 59 دقيقة و59 ثانية'],
  [59_500, 'live', 'ينتهي بعد 59 ثانية'],
  [-1, 'live', 'انتهى'],
  [-1, 'won', 'انتهى بفائز'],
  [NaN, 'live', 'انتهى'],
])('statusText %d ms before the end of a %s auction is "%s"', (msLeft, status, text) => {
  // The current time passed to `statusText` is 0, so the date made from `msLeft` lies exactly that
  // far ahead. NaN needs a text of its own, because `toISOString` throws for an invalid date.
  const ends_at = Number.isNaN(msLeft) ? 'soon' : new Date(msLeft).toISOString();
  expect(statusText({ status, ends_at } as Parameters<typeof statusText>[0], 0)).toBe(text);
});
