/*
 * Runs the owner's tools on a test screen and checks both what the user sees and the bodies of the
 * PUT requests. The steps within a test build on one another: the first test saves options, starts
 * an auction, cancels it and then turns on price drops for the same listing.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WHOLE_HELP } from '@/kit/forms/formModel';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { OwnerTools } from './OwnerTools';

/**
 * The header of the card. The tools load their data when it is pressed.
 */
const OPEN = 'أدوات البيع: البدل والتسليم والمزاد والخفض التلقائي';
/**
 * The listing for both tests. Its price of 10000 is the start price of the auction, and its pickup
 * delivery shows up in the saved options.
 */
const GAMES =
  'جهاز ألعاب\ngaming | 10000 | المعادي | seller | 2h | console white | delivery:pickup';

test('an owner changes how a listing is sold', async () => {
  // Filled in by prepare. Tools reads the variable when it renders, so the id must be set by then.
  let id = 0;
  const Tools = () => <OwnerTools id={id} currency="EGP" />;
  const { sent } = await showScreen(<Tools />, {
    as: 'seller',
    prepare: (marketplace) => void (id = marketplace.publish(GAMES)[0]!),
  });
  // A function, so that each check sees the requests sent up to that moment.
  const writes = () => sent(`PUT /api/m/listings/${id}/options`);
  await press(OPEN);

  await press('أقبل البدل');
  await press('حفظ الخيارات');
  screen.getByText('حُفظت خيارات الإعلان.');

  const reserve = 'سعر احتياطي (اختياري — لا يُعرض للمزايدين)';
  write(reserve, 'عشرة آلاف');
  await press('ابدأ المزاد');
  expect(alerts.at(-1)?.text).toBe(WHOLE_HELP);
  // The reserve was written in words, so the form failed before a request was made. The save of
  // the options is still the only one.
  expect(writes()).toEqual([{ swap: true, delivery: ['pickup'] }]);

  write(reserve, '9,000');
  await press('ابدأ المزاد');
  expect(alerts.at(-1)?.text).toBe('السعر الاحتياطي يجب ألا يقل عن سعر البداية.');
  // After a refusal the typed text must still be there for the owner to correct.
  expect(screen.getByLabelText(reserve).props.value).toBe('9,000');

  write(reserve, '12,000');
  await press('ابدأ المزاد');
  // The increment field was left blank, so 200 is the usual step for this price, and 72 hours is
  // the form's first choice.
  expect(writes().at(-1)).toEqual({ auction: { increment: 200, hours: 72, reserve: 12_000 } });
  screen.getByText('مزاد قائم — 0 مزايدة.');
  // Price drops are not offered during a live auction. They return after it is cancelled, as the
  // next steps need.
  expect(screen.queryByText('خفض السعر تلقائيًا')).toBeNull();

  await press('إلغاء المزاد');
  write('أقل سعر تقبله (ج.م)', '8000');
  await press('فعّل الخفض التلقائي');
  // The 5 and the 7 are the form's starting values. Only the floor was typed.
  screen.getByText(/^يُخفض 5٪ كل 7 أيام حتى 8,000 ج.م/);
});

test('the owner’s tools do not undo changes that were made on another page', async () => {
  let id = 0;
  const Tools = () => <OwnerTools id={id} currency="EGP" />;
  const { marketplace, sent } = await showScreen(<Tools />, {
    as: 'seller',
    prepare: (marketplace) => void (id = marketplace.publish(GAMES)[0]!),
  });
  await press(OPEN);
  // Leaving the screen takes the focus away, which makes OwnerTools start afresh.
  act(() => router.push('/elsewhere'));
  const { seller } = visitorsOf(marketplace);
  // Stands for an edit made elsewhere: delivery changes from pickup to shipping while the tools
  // are out of view.
  await seller.call(`PUT listings/${id}/options`, { swap: true, delivery: ['shipping'] });
  act(() => router.back());
  await wait();

  // The card is closed again after the return, and opening it loads the options anew. With the old
  // ones, the save would have sent pickup back.
  await press(OPEN);
  await press('حفظ الخيارات');
  expect(sent(`PUT /api/m/listings/${id}/options`)).toEqual([
    { swap: true, delivery: ['shipping'] },
  ]);
});
