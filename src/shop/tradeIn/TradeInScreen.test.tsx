/*
 * Plays trade-ins through the screen and through direct calls to the commerce API, as buyer and as
 * seller. The first test follows one request from the typed description to completion; the others
 * cover expiry and the rules for setting prices. Amounts on screen are in pounds, while the API
 * counts in hundredths.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { commerce } from '@/core/commerceApi';
import type { Id } from '@/core/wire/id';
import { readShopper } from '@/core/wire/shopper';
import { readTradeinOffers } from '@/core/wire/tradeIn';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { TradeInScreen } from './TradeInScreen';

/**
 * Reads the requests of whoever is signed in, so the result depends on the last `signIn`.
 */
const requests = async () => (await commerce.me().then(readShopper)).tradeins;
const decide = (id: Id, decision: string) => commerce.act('tradein.decide', { id, decision });

const WORN = { screen: 'scratched', function: 'works' };
/**
 * The case differs from the usual spelling on purpose of matching: a quote must still find offers
 * for it, as it must for the stray spaces typed in the first test.
 */
const PHONE = { brand: 'apple', model: 'IPHONE 13', answers: WORN };

test('trade-in offers go when the device’s description changes, and one can be accepted once', async () => {
  const { signIn } = await showScreen(<TradeInScreen />, { as: 'buyer' });
  write('أو اكتب الماركة', ' apple ');
  write('والموديل', 'iphone  13');
  await press('بها خدوش');
  // One of the two questions is still open, so the button stays disabled until the next press.
  expect(screen.getByLabelText('احسب العرض')).toBeDisabled();
  await press('يعمل بالكامل');
  await press('احسب العرض');
  // 17,500 less a tenth, and 18,200 less 15 percent.
  screen.getByText('15,750 EGP');
  screen.getByText('15,470 EGP');
  expect(screen.getByLabelText('احسب العرض')).toBeEnabled();
  // A changed answer removes the offers. Going back to the earlier answer doesn't restore them, so
  // a new quote is requested.
  await press('مكسورة');
  expect(screen.queryByText('أقبل هذا العرض')).toBeNull();
  await press('بها خدوش');
  await press('احسب العرض');

  // Index 1 is the second card, the offer of 15,470 EGP, which is 1,547,000 in the request below.
  fireEvent.press(screen.getAllByLabelText('أقبل هذا العرض')[1]!);
  await wait();
  screen.getByText('أُرسل طلب الاستبدال للمتجر؛ سيتواصل معك لترتيب الفحص.');
  const [request] = await requests();
  expect(request).toMatchObject({ amount: 1_547_000, status: 'accepted' });
  // Accepting the same offer again must resolve rather than throw, and leave exactly two requests
  // in the list.
  await decide(request!.id, 'accept');
  expect(await requests()).toHaveLength(2);
  // Only the store can confirm that it has received the device.
  await expect(decide(request!.id, 'receive')).rejects.toThrow('غير موجود');

  await signIn('seller');
  // The order matters: completing is refused until the store has marked the device as received.
  await expect(decide(request!.id, 'complete')).rejects.toThrow('تغيّرت حالة الطلب');
  await decide(request!.id, 'receive');
  await decide(request!.id, 'complete');
  await signIn('buyer');
  expect((await requests())[0]?.status).toBe('completed');
});

test('a trade-in offer expires after three days', async () => {
  await showScreen(<TradeInScreen />, { as: 'buyer' });
  const requestsBefore = await requests();
  const { offers } = readTradeinOffers(await commerce.act('tradein.quote', PHONE));
  // One hour past the 72 hours that an offer is valid.
  await wait(73 * 3_600_000);
  await expect(decide(offers[0]!.id, 'accept')).rejects.toThrow('انتهت صلاحية');
  // Compares the whole list, so that a refused acceptance can't leave a changed request behind.
  expect(await requests()).toEqual(requestsBefore);
});

test('only a company’s managers can set its trade-in prices', async () => {
  await showScreen(<TradeInScreen />, { as: 'buyer' });
  const deductions = {
    screen: { scratched: 0, cracked: 0 },
    function: { partial: 0, dead: 0 },
  };
  const rule = { brand: 'Apple', model: 'iPhone 15', base: 100_000, deductions };
  await expect(commerce.act('tradein.rule', { ...rule, company: 'x' })).rejects.toThrow('صلاحية');
  // The error must name the deduction percentages. The new `deductions` replaces the whole object,
  // so besides the null for a scratched screen, the cracked one and the `function` group are
  // absent.
  await expect(
    commerce.act('tradein.rule', { ...rule, deductions: { screen: { scratched: null } } }),
  ).rejects.toThrow('نسب الخصم');
});
