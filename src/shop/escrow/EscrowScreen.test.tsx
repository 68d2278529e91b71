/*
 * Runs the protected purchase page against a test marketplace, from the buyer's order to the
 * seller's shipment. Tests publish a fixed set of listings, open the screen as buyer or seller and
 * work it through its labels, while moves that the screen doesn't offer, such as making or
 * accepting an offer, go straight through the API. Payments stay open until `endPayment` settles
 * them, so a test decides which one finishes first. The expected totals are the price plus a fee:
 * 950 becomes 969, and an agreed 800 becomes 816.
 */
import { screen } from '@testing-library/react-native';
import { router, type Href } from 'expo-router';
import { act } from 'react';

import { ApiError } from '@/core/api';
import { Api } from '@/core/marketApi';
import { NotificationsApi } from '@/core/notificationsApi';
import { Pay } from '@/core/payApi';
import { readNewConversation, readThread } from '@/core/wire/conversation';
import { readNotifications } from '@/core/wire/notification';
import { readListingPayment, readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { links } from '@/platform/links';
import { alerts } from '@/testing/device';
import { endPayment } from '@/testing/endPayment';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../../../server/marketplace';
import { EscrowScreen } from './EscrowScreen';

/**
 * Blank lines separate the listings, and the second column is the price. The order matters: the
 * names destructured below take the published ids by position, so a block inserted in the middle
 * would shift every name after it.
 */
const ITEMS = `أباجورة للتجربة
living | 950 | سموحة | seller | 2h | chair blue |

رواية للتجربة
books | 120 | سموحة | books | 2h | book blue |

سيارة للتجربة
cars-sale | 92000 | الرياض | fahd | 2h | sedan white |

قالب للتجربة
design-templates | 250 | سموحة | software | 2h | book blue |

مزهرية للتجربة
living | 49 | سموحة | seller | 2h | chair blue |`;
// Each test's marketplace gives these listings the same ids.
const [lamp, novel, inRiyals, download, vase] = createMarketplace().publish(ITEMS);

const show = (listing: number | undefined) =>
  showScreen(<EscrowScreen />, {
    as: 'buyer',
    params: { listing: String(listing) },
    // Publishing the whole list, even for a test of one listing, keeps this marketplace in step
    // with the one above, whose ids the tests use.
    prepare: (marketplace) => marketplace.publish(ITEMS),
  });

/**
 * Long enough for both forms, which want at least 8 characters after trimming.
 */
const ADDRESS = '٧ شارع النصر، الدور الثالث';

// The totals on the page are 950 + 19 for the fee = 969, and with the courier's 65 they come to
// 1034.
test('a listing is held for its first paid purchase, a second payment is refunded, and the seller ships', async () => {
  const openLink = jest.spyOn(links, 'open').mockResolvedValue();
  const { marketplace, sent, address, signIn } = await show(lamp);
  screen.getByText('٩٦٩ ج.م');
  await press('شحن عبر شركة شحن (+٦٥ ج.م)');
  screen.getByText('١٬٠٣٤ ج.م');
  // With its spaces this has 9 characters, but trimmed it has 6, so the button must stay disabled.
  // Counting the raw text would let it pass.
  write('عنوان التسليم بالتفصيل', ' شارع ٧  ');
  expect(screen.getByLabelText('ادفع وأحجز المبلغ لدى تافريو')).toBeDisabled();
  write('عنوان التسليم بالتفصيل', ADDRESS);
  await press('ادفع وأحجز المبلغ لدى تافريو');
  // `requestId` isn't part of the order that the screen builds; it is added further down, in
  // sending the command. Its value differs from run to run, so the test accepts any string.
  expect(sent('POST /api/m/payments')).toEqual([
    {
      requestId: expect.any(String),
      action: 'escrow.create',
      listing: lamp,
      delivery: 'courier',
      address: ADDRESS,
      phone: '01012345678',
      method: 'card',
    },
  ]);
  // An unpaid order leads on to a page whose address carries the payment's id, and the test reads
  // it from there.
  const id = new URLSearchParams(address().split('?')[1]).get('id')!;
  const firstPayment = readPaymentReply(await Pay.intent(id)).payment;
  expect(openLink).toHaveBeenCalledWith(firstPayment.next.url);

  // The second order bypasses the screen, because the screen has moved on to the first payment.
  // Both payments are now open for the same listing.
  const order = { listing: lamp, delivery: 'meetup', method: 'mobile_wallet' };
  const secondReply = await Pay.command({ action: 'escrow.create', ...order });
  const secondPayment = readPaymentReply(secondReply).payment;
  // The order of these two lines decides the outcome: the payment that is settled first gets the
  // listing, and the later one is refunded.
  await endPayment(marketplace, firstPayment, 'paid');
  await endPayment(marketplace, secondPayment, 'paid');
  expect(readPaymentReply(await Pay.intent(firstPayment.id)).payment.status).toBe('paid');
  expect(readPaymentReply(await Pay.intent(secondPayment.id)).payment.status).toBe('refunded');

  await signIn('seller');
  const { items } = readNotifications(await NotificationsApi.page(''));
  const { route } = items.find(({ title }) => title.startsWith('تم بيع منتجك'))!;
  // The notification leads to the real path of the page, but the test shows the screen under
  // `/screen`. Replacing just the path keeps the query, which tells the screen which deal to ship.
  act(() => router.replace(route!.replace('/escrow', '/screen') as Href));
  await wait();
  write('عنوان الاستلام منك بالتفصيل', ADDRESS);
  await press('أوافق — أنشئ الشحنة');
  screen.getByText(/^أُنشئت الشحنة — رقم التتبع: TVR\d+$/);
});

// Both replies must end in the dash: one has an empty tracking number, the other no shipment at
// all.
test.each([{ shipment: { tracking: '' } }, {}])(
  'a shipment that was booked without a tracking number shows as booked',
  async (reply) => {
    // The reply is faked and ShipDeal doesn't load the deal itself, so the id 7 needn't exist in
    // the marketplace.
    jest.spyOn(Pay, 'command').mockResolvedValueOnce(reply);
    await showScreen(<EscrowScreen />, { as: 'seller', params: { deal: '7' } });
    write('عنوان الاستلام منك بالتفصيل', ADDRESS);
    await press('أوافق — أنشئ الشحنة');
    screen.getByText('أُنشئت الشحنة — رقم التتبع: —');
  },
);

// The button is disabled because this delivery needs an address and none has been written. The
// total is 120 + 2.40, with nothing added for shipping.
test('a listing of a certified seller can only be delivered to the door', async () => {
  await show(novel);
  screen.getByText('توصيل من البائع المعتمد للمنزل');
  expect(screen.queryByText('استلام يدًا بيد')).toBeNull();
  expect(screen.getByLabelText('ادفع وأحجز المبلغ لدى تافريو')).toBeDisabled();
  screen.getByText('١٢٢٫٤ ج.م');
});

test('the certified seller gets the buyer’s whole address in the chat, even a long one', async () => {
  const { marketplace } = await show(novel);
  // About 160 characters, well within the 400 that the address field accepts, so the chat must not
  // shorten it.
  const address = `${ADDRESS}، ${'بجوار المسجد الكبير، '.repeat(6)}شقة ٩`;
  const order = { listing: novel, delivery: 'seller', address, phone: '01012345678' };
  const reply = await Pay.command({ action: 'escrow.create', ...order, method: 'card' });
  await endPayment(marketplace, readPaymentReply(reply).payment, 'paid');
  const { id } = readNewConversation(await Api.startConversation(novel!, 'متى يصل؟'));
  const { messages } = readThread(await Api.thread(id));
  // The thread has to open with the address, although the buyer's own question is what started the
  // conversation here.
  expect(messages[0]!.body).toContain(address);
});

// The expected text is the error that came with the listing's quote. EscrowScreen's own message
// for a disabled feature is worded differently, so this also proves that the error is passed on.
test.each([inRiyals, download])(
  'protected purchase isn’t offered for other currencies or for downloads',
  async (listing) => {
    await show(listing);
    screen.getByText('اتفق مع البائع مباشرة وعاين قبل أي دفع.');
  },
);

test('an accepted offer is the price for its buyer only', async () => {
  const { signIn } = await show(lamp);
  const { id } = readNewConversation(await Api.startConversation(lamp!, 'هل ما زالت متاحة؟'));
  await Api.offer(id, 800, 0);
  screen.getByText('٩٥٠ ج.م');
  await signIn('seller');
  const { messages } = readThread(await Api.thread(id));
  // The seller looks the offer up in the thread, since its message id is what `answerOffer` takes.
  await Api.answerOffer(messages.find(({ kind }) => kind === 'offer')!.id, true);
  await signIn('buyer');
  // Going to another listing and back changes the key of `Buy`, which mounts it anew and loads a
  // fresh quote. The agreed 800 plus a fee of 16 makes 816.
  act(() => router.setParams({ listing: String(novel) }));
  await wait();
  act(() => router.setParams({ listing: String(lamp) }));
  await wait();
  screen.getByText('السعر هو العرض المتفق عليه في المحادثة.');
  screen.getByText('٨١٦ ج.م');
});

test('a second press after a lost reply leads to the one payment that was made', async () => {
  const { address } = await show(vase);
  const { fetch } = globalThis;
  // The real request goes out first and the error comes after it, so the server has handled the
  // order though the app believes that it failed. GET requests still get their replies; otherwise
  // the price check before the order would fail and no order would be sent.
  globalThis.fetch = async (to, init) => {
    const reply = await fetch(to, init);
    if (init?.method === 'POST') throw new TypeError('Network request failed');
    return reply;
  };
  await press('رصيد تافريو');
  await press('ادفع وأحجز المبلغ لدى تافريو');
  screen.getByText(/^تعذّر الاتصال/);

  // From here on replies arrive again, so the second press can learn which payment exists.
  globalThis.fetch = fetch;
  await press('ادفع وأحجز المبلغ لدى تافريو');
  expect(address()).toMatch('/pay?id=');
  const { deals } = readPaymentsOverview(await Pay.overview());
  expect(deals.filter(({ title }) => title === 'مزهرية للتجربة')).toHaveLength(1);
});

test('a purchase shows the new total first if the price has changed since the page loaded', async () => {
  const { marketplace, sent } = await show(lamp);
  const { id } = readNewConversation(await Api.startConversation(lamp!, 'هل ما زالت متاحة؟'));
  await Api.offer(id, 800, 0);
  // The seller accepts through a separate visitor, so the buyer stays signed in and the page keeps
  // its outdated quote.
  const { seller } = visitorsOf(marketplace);
  const { messages } = readThread(await seller.call(`conversations/${id}`));
  const offer = messages.find(({ kind }) => kind === 'offer')!;
  await seller.call(`offers/${offer.id}`, { accept: true });

  screen.getByText('٩٦٩ ج.م');
  await press('ادفع وأحجز المبلغ لدى تافريو');
  screen.getByText('تغيّر السعر منذ فتحت الصفحة. راجع الإجمالي ثم ادفع.');
  screen.getByText('٨١٦ ج.م');
  // The first press must stop before the order is sent. It does replace the quote, so the second
  // press compares 816 with 816 and goes through.
  expect(sent('POST /api/m/payments')).toEqual([]);
  await press('ادفع وأحجز المبلغ لدى تافريو');
  expect(sent('POST /api/m/payments')).toHaveLength(1);
  expect(screen.queryByText(/^تغيّر السعر/)).toBeNull();
});

test('the preselected way of paying stays when the page loads again and the server lists another one first', async () => {
  const { marketplace, sent } = await show(lamp);
  const { methods } = readListingPayment(await Pay.listing(lamp!));
  // `toReversed` returns a copy. Reversing in place would also change `methods[0]`, and the
  // expectation at the end would then ask for the wrong method.
  replaceInReplies(marketplace, /payments$/, { methods: methods.toReversed() });
  // Leaving by `push` keeps the screen mounted underneath, so its chosen method has to survive the
  // new data on the way back.
  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  await press('ادفع وأحجز المبلغ لدى تافريو');
  expect(sent('POST /api/m/payments')).toMatchObject([{ method: methods[0]!.key }]);
});

test.each<Visit & { button: string }>([
  { as: 'buyer', params: { listing: String(lamp) }, button: 'ادفع وأحجز المبلغ لدى تافريو' },
  { as: 'seller', params: { deal: '7' }, button: 'أوافق — أنشئ الشحنة' },
])(
  'if the $as has left the page before a refusal, an alert says so',
  async ({ as, params, button }) => {
    // The promise's executor runs at once, so `refuse` is the real reject function before the
    // screen sends anything. The command then hangs until the test has left the page.
    let refuse = (_why: Error) => {};
    const reply = new Promise<unknown>((_done, fail) => (refuse = fail));
    jest.spyOn(Pay, 'command').mockReturnValueOnce(reply);
    const prepare: Visit['prepare'] = (marketplace) => marketplace.publish(ITEMS);
    await showScreen(<EscrowScreen />, { as, params, prepare });
    // The buyer needs no address here, because the preselected delivery is the handover in person.
    if (as === 'seller') write('عنوان الاستلام منك بالتفصيل', ADDRESS);
    await press(button);
    act(() => router.replace('/elsewhere'));
    await wait();
    // `act` lets the rejection reach the screen's handlers before the alert is checked.
    await act(async () => refuse(new ApiError('الصفقة لم تعد متاحة.', 409)));
    expect(alerts).toMatchObject([{ text: 'الصفقة لم تعد متاحة.' }]);
  },
);
