/*
 * Runs the whole chat screen against a test marketplace and checks what the user sees, what
 * reaches the server and which alerts appear. The cases centre on sending: slow, refused, lost and
 * repeated requests must neither lose a text nor show it twice. Two tools create these conditions:
 * marketplace.misbehave changes how matching requests are answered, and a replaced
 * globalThis.fetch decides whether a request gets through before its reply is dropped. The waits
 * are matched to these delays and to the reloads of the conversation, so their order and length
 * matter. The conversation id is looked up once before the tests and shared by them.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';

import { pickers } from '@/platform/pickers';
import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { json } from '@/testing/server';
import { press, showScreen, wait } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../../../server/marketplace';
import { useUnreadBadge } from '../useUnreadBadge';
import { ChatScreen } from './ChatScreen';

/** Id of the conversation about the seller's car. It is the same in every test marketplace. */
let id = '';
// Finds the conversation by the start of its title, so the tests don't depend on a fixed number.
// It is stored as a string because route params are strings.
beforeAll(async () => {
  const { items } = await visitorsOf(createMarketplace()).seller.call('conversations');
  id = String(items.find(({ title }: { title: string }) => title.startsWith('هيونداي')).id);
});

/**
 * Passes id when a test calls it, not when the file loads, since id is still empty until beforeAll
 * has run.
 */
const open = () => showScreen(<ChatScreen />, { as: 'seller', params: { id } });

/** Elements that a screen reader announces by itself. */
const announced = () =>
  screen.UNSAFE_root.findAll(
    ({ type, props }) => String(type) === 'View' && props['accessibilityLiveRegion'] === 'polite',
  );

const composer = () => screen.getByLabelText('اكتب رسالتك هنا');

/**
 * Goes through the real input and button, so the draft and the outbox both take part. It returns
 * after the press, which doesn't mean that a delayed request has been answered.
 */
async function sendText(text: string): Promise<void> {
  fireEvent.changeText(composer(), text);
  await press('إرسال الرسالة');
}

// The first id is a number that no conversation has. The second isn't a number at all, so the
// screen's Number(id) gives NaN. Both must end in the same state.
test.each(['987654', 'abc'])(
  'an unknown conversation (%s) shows "page not found" and a button that leads home',
  async (id) => {
    const { address } = await showScreen(<ChatScreen />, { as: 'seller', params: { id } });
    screen.getByText('الصفحة غير موجودة');
    // Trying again can't help when the conversation doesn't exist, so neither the retry button nor
    // the input may be offered.
    expect(screen.queryByText('إعادة المحاولة')).toBeNull();
    expect(screen.queryByLabelText('اكتب رسالتك هنا')).toBeNull();
    await press('العودة للرئيسية');
    expect(address()).toBe('/');
  },
);

/**
 * Makes the result of the hook readable as the child of a text element, outside the chat screen.
 */
const Badge = () => <Text testID="badge">{useUnreadBadge()}</Text>;

// The badge is rendered alone first to learn the counts. With 3 unread in total and 1 of them
// here, otherCount is 2, and that must be shown after opening. The check that unread is above 0
// keeps the test from passing without anything to clear.
test('opening a conversation clears its unread count, even if an older list arrives later', async () => {
  const { marketplace, update } = await showScreen(<Badge />, { as: 'seller', params: { id } });
  const badge = () => screen.getByTestId('badge').props.children;
  const { items } = await visitorsOf(marketplace).seller.call('conversations');
  const { unread } = items.find((conversation: { id: number }) => String(conversation.id) === id);
  const otherCount = badge() - unread;
  expect(unread).toBeGreaterThan(0);

  // The reply is fetched first and held back afterwards. A list requested while the conversation
  // opens can therefore carry the old count and arrive a second later, after the badge was already
  // cleared.
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    const reply = await fetch(address, init);
    const isLate = String(address).endsWith('/conversations');
    if (isLate) await new Promise((resolve) => setTimeout(resolve, 1000));
    return reply;
  };
  await update(
    <>
      <Badge />
      <ChatScreen />
    </>,
  );
  // Checked before and after the late list arrives: the first shows that the count drops at once,
  // the second that the old list doesn't bring it back.
  expect(badge()).toBe(otherCount);
  await wait(1000);
  expect(badge()).toBe(otherCount);
});

test.each([
  ['this year', 0],
  ['another year', 1],
])('the date above messages of %s has a year only if needed', async (_, yearsAgo) => {
  // Noon on January 1 is twelve hours away from either neighbouring day, so the conversion to ISO
  // time and back can't shift the date. For yearsAgo 1 the expected text ends with the previous
  // year, for 0 it ends right after the day.
  const date = new Date(new Date().getFullYear() - yearsAgo, 0, 1, 12);
  await showScreen(<ChatScreen />, {
    as: 'seller',
    params: { id },
    language: 'en',
    prepare: (marketplace) =>
      replaceInReplies(marketplace, /conversations\/\d+$/, { created_at: date.toISOString() }),
  });
  screen.getByText(yearsAgo ? new RegExp(`, January 1, ${date.getFullYear()}$`) : /, January 1$/);
});

/**
 * The pattern ends after the digits, so requests to paths below a conversation, such as its
 * extras, aren't affected. Tests spread this object and override method where they need the GET.
 */
const messageRequest = { path: /conversations\/\d+$/, method: 'POST' };

// Follows one message through its stages. During the 1000 ms delay the bubble is there with the
// sending note, and the input is already empty. After the reply the note is gone and there is
// still one bubble. Then the other side types, and its answer adds exactly one message that can be
// reported.
test('a sent message appears at once, and the answer appears by itself', async () => {
  const { marketplace } = await open();
  expect(announced()).toEqual([]);
  marketplace.misbehave({ ...messageRequest, how: { delay: 1000 } });
  await sendText('أيوه، مناسب');
  screen.getByText('أيوه، مناسب');
  screen.getByText('جارٍ الإرسال…');
  expect(announced()).toHaveLength(1);
  expect(composer().props.value).toBe('');

  await wait(1000);
  expect(screen.queryByText('جارٍ الإرسال…')).toBeNull();
  expect(screen.getAllByText('أيوه، مناسب')).toHaveLength(1);

  await wait(1600);
  screen.getByText('يكتب الآن…');
  const countBefore = screen.getAllByLabelText('إبلاغ عن الرسالة').length;
  await wait(2000);
  expect(screen.queryByText('يكتب الآن…')).toBeNull();
  expect(screen.getAllByLabelText('إبلاغ عن الرسالة')).toHaveLength(countBefore + 1);
  expect(announced()).toHaveLength(2);
});

// The server stores a changed body, so the sent text never comes back literally and can't be
// matched by its wording. The local bubble has to stay until a load that started after sending
// succeeds, and then give way to the server's message.
test('a message that the server changed is shown once, after the next load', async () => {
  await open();
  const { fetch } = globalThis;
  let isSent = false;
  let reachable = false;
  globalThis.fetch = async (address, init) => {
    if (!messageRequest.path.test(new URL(String(address)).pathname)) return fetch(address, init);
    if (init?.method === 'POST') {
      isSent = true;
      return json({});
    }
    // Three phases for loading: before sending, replies are slow, so one can still be under way
    // when the message goes out. After sending, loads fail until reachable is set. From then on
    // they contain the changed message.
    if (isSent && !reachable) throw new TypeError('Network request failed');
    const thread = await (await fetch(address, init)).json();
    const ownMessage = { id: 99_999, sender_id: thread.me, kind: 'text', body: 'كلمني على ***' };
    if (isSent) thread.messages.push({ ...ownMessage, created_at: '2026-05-01T10:00:00Z' });
    else await new Promise((resolve) => setTimeout(resolve, 1000));
    return json(thread);
  };
  // An earlier request is still running, and the next one fails.
  await wait(6000);
  await sendText('كلمني على 0100');
  await wait(1000);
  screen.getByText('كلمني على 0100');
  reachable = true;
  await wait(7000);
  screen.getByText('كلمني على ***');
  expect(screen.queryByText('كلمني على 0100')).toBeNull();
});

// Both presses happen inside one act, so the second comes before the screen has rendered the empty
// input. A button that is only disabled by rendering would be too late here.
test('pressing send twice at once sends one message', async () => {
  const { sent } = await open();
  fireEvent.changeText(composer(), 'تمام');
  const button = screen.getByLabelText('إرسال الرسالة');
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await wait();
  expect(sent(`POST /api/m/conversations/${id}`)).toEqual([{ body: 'تمام', kind: 'text' }]);
});

// The first message meets the delay and is accepted. By the time the others go out, the delay has
// been replaced by a 403. They return above the text typed meanwhile, one per line, and the two
// failures lead to a single alert.
test('messages that could not be sent return to the input in their order', async () => {
  const { marketplace } = await open();
  const behave = marketplace.misbehave({ ...messageRequest, how: { delay: 1000 } });
  await sendText('واحد');
  await sendText('اتنين');
  await sendText('تلاتة');
  behave();
  const error = 'لا يمكن إرسال رسائل في هذه المحادثة.';
  marketplace.misbehave({ ...messageRequest, how: { status: 403, error } });
  fireEvent.changeText(composer(), 'أربعة');
  await wait(1000);
  screen.getByText('واحد');
  expect(screen.queryByText('اتنين')).toBeNull();
  expect(composer().props.value).toBe('اتنين\nتلاتة\nأربعة');
  expect(alerts.map(({ text }) => text)).toEqual([error]);
});

// Rendering an empty fragment unmounts the screen, so the text can't survive in component state.
// Signing in as the buyer in between checks that the seller's draft outlasts a change of account.
// The second half leaves right after pressing send, and the failed text must be back on return.
test('a draft is still there after leaving the conversation or signing in again, even if sending it failed', async () => {
  const { marketplace, update, signIn } = await open();
  fireEvent.changeText(composer(), 'هشوف وأرد');
  await update(<></>);
  await signIn('buyer');
  await signIn('seller');
  await update(<ChatScreen />);
  expect(composer().props.value).toBe('هشوف وأرد');

  marketplace.misbehave({ ...messageRequest, how: { status: 503 } });
  fireEvent.press(screen.getByLabelText('إرسال الرسالة'));
  await update(<></>);
  await update(<ChatScreen />);
  expect(composer().props.value).toBe('هشوف وأرد');
});

// The POST reaches the server before the error is thrown, while loads keep working. The message
// can thus be found in the conversation, and the lost reply must not lead to an alert or a
// returned text.
test('a message whose reply was lost is shown once, without an error', async () => {
  await open();
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    const reply = await fetch(address, init);
    if (init?.method === 'POST') throw new TypeError('Network request failed');
    return reply;
  };
  await sendText('وصلت؟');
  expect(alerts).toEqual([]);
  expect(composer().props.value).toBe('');
  expect(screen.getAllByText('وصلت؟')).toHaveLength(1);
});

// The screen is closed while the outcome is still unknown. On reopening, the thread shows the
// message, and the draft must not offer it a second time.
test('a message that arrived although its reply was lost is not in the input when the conversation opens again', async () => {
  const { marketplace, update } = await open();
  marketplace.misbehave({ ...messageRequest, how: 'lost' });
  await sendText('وصلت وأنا خارج المحادثة');
  await update(<></>);
  await wait(20_000);
  marketplace.behave();
  await update(<ChatScreen />);
  screen.getByText('وصلت وأنا خارج المحادثة');
  expect(composer().props.value).toBe('');
});

// The same text is first sent normally, so one bubble is there from the start. If the second one
// arrives, two bubbles and an empty input are right. If it doesn't, one bubble remains and the
// text is back in the input.
test.each([
  ['arrives', 2, ''],
  ['doesn’t', 1, 'في الطريق'],
])(
  'after reopening the conversation before the reply is lost, a message that %s is there once',
  async (outcome, bubbleCount, draft) => {
    const { update } = await open();
    await sendText('في الطريق');
    const { fetch } = globalThis;
    const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
    // The error comes 14 seconds after the POST: 1 second before the message may be stored and 13
    // after. The screen is reopened in between, and the two waits of 12 seconds together outlast
    // it.
    globalThis.fetch = async (address, init) => {
      if (init?.method !== 'POST') return fetch(address, init);
      await pause(1000);
      if (outcome === 'arrives') await fetch(address, init);
      await pause(13_000);
      throw new TypeError('Network request failed');
    };
    await sendText('في الطريق');
    await update(<></>);
    await update(<ChatScreen />);
    // By then the other side has answered, and the conversation no longer changes.
    await wait(12_000);
    await wait(12_000);
    expect(screen.getAllByText('في الطريق')).toHaveLength(bubbleCount);
    expect(composer().props.value).toBe(draft);
  },
);

// The first question mark is delivered after the delay, the second gets a 503. The delivered one
// must not be taken as proof that the second arrived too, even after later loads.
test('if the second of two identical messages fails, it returns to the input and stays there', async () => {
  const { marketplace } = await open();
  const behave = marketplace.misbehave({ ...messageRequest, how: { delay: 1000 } });
  await sendText('؟');
  await sendText('؟');
  behave();
  marketplace.misbehave({ ...messageRequest, how: { status: 503 } });
  await wait(1000);
  await wait(12_000);
  expect(screen.getAllByText('؟')).toHaveLength(1);
  expect(composer().props.value).toBe('؟');
});

// The first attempt fails and puts the text back. While the second attempt is under way, the user
// types the same words anew. These are a new draft, so the success of the attempt must not clear
// them.
test('text typed while an identical message is sent again stays in the input', async () => {
  const { marketplace } = await open();
  const behave = marketplace.misbehave({ ...messageRequest, how: { status: 503 } });
  await sendText('تمام');
  expect(composer().props.value).toBe('تمام');
  behave();
  marketplace.misbehave({ ...messageRequest, how: { delay: 1000 } });
  await press('إرسال الرسالة');
  fireEvent.changeText(composer(), 'تمام');
  await wait(12_000);
  expect(screen.getAllByText('تمام')).toHaveLength(1);
  expect(composer().props.value).toBe('تمام');
});

test.each([
  ['pressed again at once', 0],
  ['left until the conversation loads again', 7000],
])(
  'a message that arrived although the connection broke is not sent twice: %s',
  async (_, pauseMs) => {
    const { marketplace } = await open();
    const { fetch } = globalThis;
    // Stores the POST but then fails every request, loads included. The app can't find out that
    // the message arrived, so one alert and the returned text are the right result at this point.
    globalThis.fetch = async (address, init) => {
      if (init?.method === 'POST') await fetch(address, init);
      throw new TypeError('Network request failed');
    };
    await sendText('جاي في الطريق');
    expect(alerts).toHaveLength(1);
    expect(composer().props.value).toBe('جاي في الطريق');

    globalThis.fetch = fetch;
    await wait(pauseMs);
    // After the longer pause, a load may already have found the message and emptied the input, and
    // then there is nothing left to press for.
    if (composer().props.value) await press('إرسال الرسالة');
    await wait(7000);
    expect(composer().props.value).toBe('');
    // Asks the server itself, because a duplicate hidden by the screen wouldn't show up in the
    // bubbles.
    const { messages } = await visitorsOf(marketplace).seller.call(`conversations/${id}`);
    expect(messages.filter(({ body }: { body: string }) => body === 'جاي في الطريق')).toHaveLength(
      1,
    );
  },
);

// As with text, the photo reaches the server while the app sees only errors. The second button of
// the alert sends it again. The picker must not open a second time, and the server must end up
// with one image.
test('a photo that failed without a connection is sent again by one press, and arrives once', async () => {
  const { marketplace } = await open();
  const file = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg', size: 1 };
  const pick = jest.spyOn(pickers, 'media').mockResolvedValue([file]);
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    if (init?.method === 'POST') await fetch(address, init);
    throw new TypeError('Network request failed');
  };
  fireEvent.changeText(composer(), 'الخدش من قريب');
  await press('المرفقات والأدوات');
  await press('صورة');
  await wait(1000);
  globalThis.fetch = fetch;
  await act(async () => alerts.at(-1)!.buttons[1]!.onPress!());
  await wait(7000);
  expect(pick).toHaveBeenCalledTimes(1);
  expect(alerts).toHaveLength(1);
  expect(composer().props.value).toBe('');
  expect(screen.getAllByText('الخدش من قريب')).toHaveLength(1);
  const { messages } = await visitorsOf(marketplace).seller.call(`conversations/${id}`);
  expect(messages.filter(({ kind }: { kind: string }) => kind === 'image')).toHaveLength(1);
  // Gives the other tests the real picker back, since the spy sits on an object they share.
  pick.mockRestore();
});

test('messages can be sent while the conversation fails to load, and an identical older one isn’t taken for the sent one', async () => {
  const { marketplace, update, sent } = await open();
  // Only the GET fails, so sending still works. Unmounting first drops the loaded thread, and the
  // screen then shows the full error with its retry button.
  const reopenWithError = async () => {
    marketplace.misbehave({ ...messageRequest, method: 'GET', how: { status: 500 } });
    await update(<></>);
    await update(<ChatScreen />);
    screen.getByText('إعادة المحاولة');
  };
  await reopenWithError();
  await sendText('لسه موجودة');
  expect(sent(`POST /api/m/conversations/${id}`)).toHaveLength(1);
  marketplace.behave();
  await wait(7000);
  expect(screen.getAllByText('لسه موجودة')).toHaveLength(1);

  // The thread now holds an older message with the same words, but the screen couldn't load it
  // before sending. When loading works again, that message must not count as the failed one, so
  // the text stays in the input.
  await reopenWithError();
  marketplace.misbehave({ ...messageRequest, how: { status: 503 } });
  fireEvent.changeText(composer(), 'لسه موجودة');
  await press('إرسال الرسالة');
  marketplace.behave();
  await wait(7000);
  expect(composer().props.value).toBe('لسه موجودة');
});

// The delay keeps the first answer open while the second button is pressed. Accepting came first
// and must win, with no alert from the ignored press.
test('pressing accept and reject at the same time answers an offer only once', async () => {
  const { marketplace } = await open();
  marketplace.misbehave({ path: /offers/, how: { delay: 1000 } });
  await press('قبول');
  await press('رفض');
  await wait(1000);
  within(announced()[0]!).getByText('تم قبول العرض');
  expect(screen.queryByText('رفض')).toBeNull();
  expect(alerts).toEqual([]);
});

test('an agreed meeting is cancelled only after a confirmation', async () => {
  const { marketplace, sent } = await open();
  // 86,400,000 ms is one day, so the meeting lies in the future whenever the test runs.
  const time = new Date(Date.now() + 86_400_000).toISOString();
  const meeting = { kind: 'meeting', place: 'metro', name: 'محطة الدقي', at: time };
  await act(() => visitorsOf(marketplace).seller.call(`conversations/${id}/extras`, meeting));
  await wait(20_000);
  const answers = () => sent(`PATCH /api/m/conversations/${id}/extras`);
  await press('إلغاء الموعد');
  // The first button of the alert declines and must send nothing. Further down, the second button
  // confirms, and exactly then one PATCH goes out.
  alerts.at(-1)?.buttons[0]?.onPress?.();
  await wait();
  expect(answers()).toEqual([]);

  await press('إلغاء الموعد');
  alerts.at(-1)?.buttons[1]?.onPress?.();
  await wait();
  expect(answers()).toMatchObject([{ cancel: true }]);
  screen.getByText('أُلغي الموعد');
});

// The first load has succeeded, so a later failure adds its message to the screen without taking
// the old content away. The next successful load removes the message again.
test('a conversation that fails to reload stays visible, with the error', async () => {
  const { marketplace } = await open();
  marketplace.misbehave({ path: /conversations/, how: { status: 500, error: 'الخدمة متوقفة.' } });
  await wait(7000);
  screen.getByText('الخدمة متوقفة.');
  screen.getByText('بكرة الساعة 5 مناسب؟');
  marketplace.behave();
  await wait(7000);
  expect(screen.queryByText('الخدمة متوقفة.')).toBeNull();
});

// In a plain object used as a lookup table, the key __proto__ finds the object's prototype and not
// undefined, so a check for a missing entry wouldn't notice the unknown value.
test.each([
  { kind: '__proto__', body: '' },
  { kind: 'offer', status: '__proto__' },
])('messages with %j don’t break the conversation', async (odd) => {
  await showScreen(<ChatScreen />, {
    as: 'seller',
    params: { id },
    prepare: (marketplace) => replaceInReplies(marketplace, /conversations\/\d+$/, odd),
  });
  expect(composer()).toBeTruthy();
});
