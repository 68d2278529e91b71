/*
 * Checks how a session keeps user, categories, token and error state consistent through starts,
 * failures, sign-in, sign-out and account deletion. A fake server answers by path from `answers`,
 * which is looked up at each request, so a test can change the server's behaviour midway;
 * replacing `server.answer` changes it for all paths at once. The device's stores and files are
 * fakes too, and outlive a session, so creating a second session imitates a new launch of the app.
 * Time is faked: nothing that waits on a timer goes on until a test advances the clock, with
 * `settle` for work that is already due.
 */
import { latest } from '@/lib/latest';
import { broken, fileTexts, resetDevice, secureValues, setForeground } from '@/testing/device';
import { fakeServer, hanging, json, offline, type SeenRequest } from '@/testing/server';

import { askWithRetry } from './connection';
import { Api } from './marketApi';
import { offlineSnapshot, setOffline } from './offline';
import { createSession, type Session, type SessionCallbacks } from './session';
import { currentToken, saveToken } from './token';
import type { SessionUser } from './wire/user';

/**
 * The tests read and write the fake stores directly under these names, so they must match the ones
 * that the session and token code uses. Otherwise a check that a key is gone would pass without
 * proving anything.
 */
const TOKEN = 'zelqa.market.token';
const USER = 'tavrio.session.user';
const META_FILE = 'file:///documents/tavrio-session-meta.json';
const UNREADABLE = 'حدث خطأ من جهتنا. حاول مجددًا بعد قليل.';
const UNREACHABLE = 'تعذّر الاتصال بتافريو. تحقق من اتصالك بالإنترنت وحاول مجددًا.';

const META = { cats: [], govs: [], attrs: {}, stats: { listings: 5, sellers: 2 } };
/**
 * Derives the fields from the id, so that users are easy to tell apart: 3 gives "user 3" in city
 * 30. An id of 0 serves as an invalid user.
 */
const person = (id: number) => ({ id, name: `user ${id}`, city_id: id * 10 });

type Answer = (request: SeenRequest) => Response | Promise<Response>;

/** The answer for each path; other paths get an empty success. */
let answers: Record<string, Answer>;
let server: ReturnType<typeof fakeServer>;
let callbacks: jest.Mocked<SessionCallbacks>;
let session: Session;

const state = () => session.store.getState();
/**
 * Runs pending promise callbacks and timers that are already due, without letting time pass.
 * Retries that wait some seconds therefore don't start here.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const requestsTo = (path: string) => server.seen.filter((request) => request.path === path);

beforeEach(async () => {
  jest.useFakeTimers();
  resetDevice();
  // The token module is shared by the tests of this file, so a token left by the test before must
  // not sign this one in.
  await saveToken(null);
  answers = {
    '/api/m/meta': () => json(META),
    '/api/m/me': ({ headers }) => {
      // The token itself names the user: "Bearer t3" gives 3. Without the header the result is
      // NaN, which counts as no user and gives a 401.
      const id = Number(headers.Authorization?.replace('Bearer t', ''));
      return id ? json({ user: person(id) }) : json({}, 401);
    },
    '/api/m/auth/login': ({ body }) => {
      // The phone number serves as the user's id, so signing in with "2" returns the token "t2"
      // and user 2. `/api/m/me` later finds the same user from that token.
      const { phone } = JSON.parse(String(body)) as { phone: string };
      return json({ token: `t${phone}`, user: person(Number(phone)) });
    },
  };
  // Looks the path up when the request arrives, not when the server is made, so entries replaced
  // during a test take effect from the next request on.
  server = fakeServer((request) => answers[request.path]?.(request) ?? json({}));
  callbacks = {
    loadPreferences: jest.fn(async () => undefined),
    applyFields: jest.fn(),
    cancelReminders: jest.fn(async () => undefined),
    forgetPush: jest.fn(async () => undefined),
    clearNotifications: jest.fn(async () => undefined),
    clearPrivateFiles: jest.fn(async () => undefined),
    clearUserData: jest.fn(async (_userId: number) => undefined),
    openHome: jest.fn(),
    openWelcome: jest.fn(),
  };
  session = createSession(callbacks);
});

afterEach(() => {
  // Ends the session's repeated requests while the timers are still the faked ones, so that none
  // reaches the next test.
  session.dispose();
  jest.useRealTimers();
});

/** Opens the app on a phone where user 1 signed in the day before. */
async function startSignedIn() {
  await session.start();
  await state().login('1', 'secret');
  await settle();
  // The first session has left token and user on the device; the second one has to find them
  // there.
  session.dispose();
  session = createSession(callbacks);
  // Forgets the requests and callback calls of the day before, so that tests count from this
  // launch. `clearAllMocks` keeps the implementations of the mocks.
  server.seen.length = 0;
  jest.clearAllMocks();
  // Returns without `settle`, so the server's answer about the account may still be on its way.
  // Tests that need it call `settle` themselves.
  await session.start();
}

describe('the start of the app', () => {
  test('shows the welcome screen the first time, and loads the categories from the server', async () => {
    await session.start();
    expect(state()).toMatchObject({ ready: true, onboarded: false, user: null });
    // `start` makes the app ready before the categories are there; they arrive with the server's
    // answer.
    await settle();
    expect(state()).toMatchObject({ meta: META, checking: false, error: null });
    expect(requestsTo('/api/m/me')).toHaveLength(0);

    await state().finishIntro();
    session = createSession(callbacks);
    await session.start();
    // Checked without `settle`: both the finished intro and the categories have to come from the
    // phone.
    expect(state()).toMatchObject({ onboarded: true, meta: META });
  });

  test.each([
    ['no connection', offline],
    ['a server that hangs', hanging],
  ])('with %s the app opens with the stored user and categories', async (_name, answer) => {
    await startSignedIn();
    session.dispose();
    server.answer = answer;
    session = createSession(callbacks);
    await session.start();
    expect(state()).toMatchObject({ ready: true, onboarded: true, user: person(1), meta: META });
    // A hanging server never answers, so the session must give up by itself within these six
    // seconds and then report the same error as without a connection.
    await jest.advanceTimersByTimeAsync(6000);
    expect(state()).toMatchObject({ user: person(1), error: UNREACHABLE, checking: false });
  });

  test.each([
    ['from another server', { origin: 'https://other.example', user: person(1) }],
    ['with an invalid id', { origin: 'https://tavrio.example', user: person(0) }],
  ])('ignores a stored user %s', async (_name, storedUser) => {
    await startSignedIn();
    session.dispose();
    secureValues.set(USER, JSON.stringify(storedUser));
    // With no server to name the user, a user in the state could come only from the store. Null
    // therefore proves that the stored one was rejected.
    server.answer = offline;
    session = createSession(callbacks);
    await session.start();
    expect(state()).toMatchObject({ onboarded: true, user: null });
  });

  test('opens the app although the preferences can’t be read, and recovers later', async () => {
    callbacks.loadPreferences.mockRejectedValueOnce(new Error('Keystore'));
    await session.start();
    expect(state()).toMatchObject({ ready: true, error: 'تعذّر قراءة الإعدادات. أعد فتح التطبيق.' });
    // The rejection was set for one call only, so the repeat after thirty seconds can read the
    // preferences and clear the error.
    await jest.advanceTimersByTimeAsync(30_000);
    expect(state()).toMatchObject({ error: null, meta: META });
  });
});

test('screens are mounted anew for another account, but not when the server names the first user', async () => {
  await startSignedIn();
  session.dispose();
  // Leaves the token but not the user, so the app opens without knowing whose token it has.
  secureValues.delete(USER);
  session = createSession(callbacks);
  await session.start();
  const { accountChanges } = state();
  await settle();
  // Going from no user to user 1 is not a change of account here, as the token stayed the same.
  // Counting it would mount the screens anew during the start.
  expect(state()).toMatchObject({ user: person(1), accountChanges });
  await state().login('2', 'secret');
  const second = state().accountChanges;
  expect(second).toBeGreaterThan(accountChanges);
  await state().logout();
  expect(state().accountChanges).toBeGreaterThan(second);
});

test('a stored token that can’t be decrypted counts as none, and the app opens for a guest', async () => {
  // Fresh modules hold no token in memory, so it must be read from the secure store again. They
  // also bring their own fake device, which is why this test uses `device` and not the one
  // imported above.
  jest.resetModules();
  const device = require('@/testing/device') as typeof import('@/testing/device');
  const { createSession } = require('./session') as typeof import('./session');
  device.secureValues.set('zelqa.market.intro.v4', 'done');
  device.secureStore.get = async (key) => {
    if (key === TOKEN) throw new Error('Could not decrypt');
    return device.secureValues.get(key) ?? null;
  };
  session = createSession(callbacks);
  // Not awaited, because `start` may wait on the faked clock between attempts, and the clock moves
  // only in the next line.
  void session.start();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(state()).toMatchObject({
    ready: true,
    onboarded: true,
    user: null,
    error: null,
    meta: META,
  });
});

test('a member with unreadable keys in the secure store doesn’t see the welcome screen', async () => {
  await startSignedIn();
  session.dispose();
  jest.resetModules();
  const device = require('@/testing/device') as typeof import('@/testing/device');
  const { createSession } = require('./session') as typeof import('./session');
  let failures = 3;
  device.secureStore.get = async (key) => {
    // The token can be read at the fourth attempt: `failures` is 3, 2 and 1 for the three that
    // throw. Other stored keys throw at each attempt, while a key that isn't stored gives null as
    // usual.
    if (key === TOKEN ? failures-- > 0 : secureValues.has(key)) throw new Error('Keystore');
    // Reads the values of the device imported at the top, since `startSignedIn` stored them there
    // before the modules were reset.
    return secureValues.get(key) ?? null;
  };
  secureValues.set('zelqa.market.server', 'https://old.example');
  session = createSession(callbacks);
  void session.start();
  await jest.advanceTimersByTimeAsync(10_000);
  // The stored user stays unreadable, so user 1 can come only from the server's reply to the
  // recovered token.
  expect(state()).toMatchObject({ ready: true, onboarded: true, user: person(1), error: null });
});

describe('an unreachable server', () => {
  beforeEach(async () => {
    answers['/api/m/meta'] = offline;
    await session.start();
    await settle();
  });

  const attempts = () => requestsTo('/api/m/meta').length;

  test('is asked every thirty seconds until it answers', async () => {
    await jest.advanceTimersByTimeAsync(29_999);
    // The start made the first attempt. The second is due at exactly 30,000 ms, so one millisecond
    // earlier there is still one.
    expect(attempts()).toBe(1);
    await jest.advanceTimersByTimeAsync(1);
    expect(attempts()).toBe(2);
    answers['/api/m/meta'] = () => json(META);
    await jest.advanceTimersByTimeAsync(30_000);
    expect(state().error).toBeNull();
    await jest.advanceTimersByTimeAsync(300_000);
    // The third attempt succeeded, so none of the next ten intervals adds another.
    expect(attempts()).toBe(3);
  });

  test('remains the session’s error while it is asked again', async () => {
    answers['/api/m/meta'] = hanging;
    void state().reload();
    // Checked at once, while the request hangs: the error must not vanish during the attempt and
    // come back after it.
    expect(state()).toMatchObject({ checking: true, error: UNREACHABLE });
  });

  test('isn’t asked in the background, but as soon as the app returns', async () => {
    setForeground(false);
    await jest.advanceTimersByTimeAsync(300_000);
    // Ten intervals pass in the background without a request. The return to the foreground then
    // asks immediately, not at the next interval.
    expect(attempts()).toBe(1);
    setForeground(true);
    await settle();
    expect(attempts()).toBe(2);
  });

  test('isn’t asked any more after dispose', async () => {
    session.dispose();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(attempts()).toBe(1);
  });
});

test.each([
  ['refuses', () => json({}, 401)],
  ['answers', () => json([])],
])(
  'a server that fails for the account but %s the screens is asked every thirty seconds only',
  async (_name, answer) => {
    await startSignedIn();
    await settle();
    answers['/api/m/me'] = () => json({}, 500);
    answers['/api/m/favorites'] = answer;
    const screen = latest();
    // Plays the part of a mounted screen, which loads its data again whenever `revision` changes.
    // The danger is a loop: a refused or answered screen request could make the session reload,
    // which would change `revision` again.
    session.store.subscribe(({ revision }, before) => {
      // A phone takes a moment to render the screens.
      const load = () => askWithRetry(screen.next(), Api.favorites).catch(() => undefined);
      if (revision !== before.revision) setTimeout(load, 100);
    });
    server.seen.length = 0;
    await state().reload();
    await jest.advanceTimersByTimeAsync(29_000);
    // One round is three requests: categories, account and favorites. The second round starts
    // after thirty seconds, which makes six by second 31.
    expect(server.seen).toHaveLength(3);
    await jest.advanceTimersByTimeAsync(2000);
    expect(server.seen).toHaveLength(6);
  },
);

test('after a reply from the cache the server is asked again, and its answer ends the offline notice', async () => {
  await session.start();
  await settle();
  const { revision } = state();
  setOffline(Date.now());
  await jest.advanceTimersByTimeAsync(30_000);
  // A rise of exactly one makes the screens load again once, replacing what they had from the
  // cache.
  expect(state().revision).toBe(revision + 1);
  expect(offlineSnapshot()).toBeNull();
});

test('the offline notice stays while the screens get the same cached reply again', async () => {
  await session.start();
  await settle();
  const savedAt = Date.now();
  setOffline(savedAt);
  // Stands for screens that load again on each new `revision` and still get the reply saved at the
  // same time.
  const stop = session.store.subscribe(({ revision }, before) => {
    if (revision !== before.revision) setOffline(savedAt);
  });
  await state().reload();
  expect(offlineSnapshot()).toEqual({ savedAt });
  stop();
  await state().reload();
  // With nobody reporting a cached reply any more, the same reload ends the notice.
  expect(offlineSnapshot()).toBeNull();
});

test('if only the account request fails, it alone is repeated, and the screens don’t load again', async () => {
  await startSignedIn();
  await settle();
  setOffline(Date.now());
  answers['/api/m/me'] = offline;
  await state().reload();
  // The categories arrived, which is enough to end the offline notice, although the account
  // request failed and leaves its error.
  expect(offlineSnapshot()).toBeNull();
  const { error, revision } = state();
  expect(error).toBe(UNREACHABLE);
  answers['/api/m/me'] = () => json({ user: person(1) });
  await jest.advanceTimersByTimeAsync(5000);
  // The account is asked again within five seconds, and `revision` stays the same because the
  // screens' own data was not affected.
  expect(state()).toMatchObject({ error: null, revision });
});

test.each([
  ['don’t load again if all their requests succeeded', () => json({ items: [] }), false],
  ['load again if one of their requests failed', offline, true],
])(
  'once the categories of the start have arrived, the screens %s',
  async (_name, answer, loadsAgain) => {
    answers['/api/m/favorites'] = answer;
    // Takes `revision` after the start but before the categories have arrived, so a rise caused by
    // their arrival can be seen below.
    const { revision } = (await session.start(), state());
    await Api.favorites().catch(() => undefined);
    await settle();
    expect(state()).toMatchObject({ meta: META, checking: false });
    expect(state().revision > revision).toBe(loadsAgain);
  },
);

test('the reply to an earlier reload is ignored', async () => {
  await session.start();
  await settle();
  let answerFirst = (_reply: Response) => {};
  answers['/api/m/meta'] = () => new Promise((resolve) => (answerFirst = resolve));
  const first = state().reload();
  answers['/api/m/meta'] = hanging;
  void state().reload();
  answerFirst(json({ ...META, stats: { listings: 99, sellers: 0 } }));
  await first;
  // The late reply has 99 listings, but META with its 5 stays. `checking` stays true because the
  // second reload is still waiting.
  expect(state()).toMatchObject({ meta: META, checking: true });
});

describe('the user', () => {
  test('is signed out without an error when the server refuses the stored token', async () => {
    // The login reply brings its own user, so this refusal doesn't disturb the sign-in within
    // `startSignedIn`; it hits the stored token at the next launch.
    answers['/api/m/me'] = () => json({ error: 'انتهت الجلسة' }, 401);
    await startSignedIn();
    await settle();
    expect(state()).toMatchObject({ user: null, error: null, onboarded: true });
    expect(secureValues.has(TOKEN) || secureValues.has(USER)).toBe(false);
    expect(callbacks.cancelReminders).toHaveBeenCalled();
    expect(callbacks.forgetPush).toHaveBeenCalled();
  });

  test('is signed out after the first request that the server refuses because of the token', async () => {
    await startSignedIn();
    await settle();
    const { revision } = state();
    answers['/api/m/favorites'] = () => json({ error: 'سجّل الدخول أولًا.' }, 401);
    await expect(Api.favorites()).rejects.toThrow('سجّل الدخول أولًا.');
    await settle();
    // One refused request isn't enough to sign the user out: `/api/m/me` still accepts the token,
    // so the user stays.
    expect(state().user).toMatchObject(person(1));

    answers['/api/m/me'] = () => json({}, 401);
    await expect(Api.favorites()).rejects.toThrow();
    await settle();
    // Now `/api/m/me` refuses the token too, which ends the session. `revision` is unchanged, so
    // this doesn't make the screens load again.
    expect(state()).toMatchObject({ user: null, error: null, revision });
    expect(currentToken()).toBeNull();
  });

  test.each([
    ['fails', () => json({ error: 'عطل مؤقت' }, 500), 'عطل مؤقت'],
    ['sends no valid user', () => json({ user: {} }), UNREADABLE],
  ])('stays signed in when the server %s', async (_name, answer, error) => {
    answers['/api/m/me'] = answer;
    await startSignedIn();
    await settle();
    // The user comes from the phone here. Neither an error nor an unreadable reply says that the
    // token is invalid, so both leave the account alone.
    expect(state()).toMatchObject({ user: person(1), error });
    expect(currentToken()).toBe('t1');
  });

  test.each([
    ['success', () => json({ user: person(1) })],
    ['refusal', () => json({}, 401)],
  ])('is not changed by a late %s for the previous account', async (_name, reply) => {
    let answerLate = (_reply: Response) => {};
    answers['/api/m/me'] = () => new Promise((resolve) => (answerLate = resolve));
    await startSignedIn();
    await settle();
    await state().logout();
    await state().login('2', 'secret');
    answerLate(reply());
    await settle();
    // A late success could bring user 1 back, and a late refusal could delete the new token.
    // State, memory and store are checked separately, as each could be overwritten on its own.
    expect(state().user).toMatchObject(person(2));
    expect(currentToken()).toBe('t2');
    expect(secureValues.get(TOKEN)).toBe('t2');
    expect(secureValues.get(USER)).toContain('user 2');
  });

  test('is replaced when another token was saved outside the session, even if the server fails', async () => {
    await startSignedIn();
    await settle();
    answers['/api/m/me'] = () => json({}, 500);
    await saveToken('t2');
    await state().reload();
    // User 1 doesn't belong to the token "t2", so showing nobody is right until the server has
    // named its owner.
    expect(state().user).toBeNull();
    answers['/api/m/me'] = () => json({ user: person(2) });
    await state().reload();
    expect(state().user).toMatchObject(person(2));
  });
});

describe('signing in', () => {
  test.each([
    ['no token', { user: person(1) }],
    ['no user', { token: 't1', user: { id: '1' } }],
    ['nothing', null],
  ])('fails if the reply has %s', async (_name, reply) => {
    await session.start();
    answers['/api/m/auth/login'] = () => json(reply);
    await expect(state().login('1', 'secret')).rejects.toThrow(UNREADABLE);
    expect(state().user).toBeNull();
    // A reply that is only half usable must not leave a token behind, or the next request would be
    // sent as a user the app doesn't know.
    expect(currentToken()).toBeNull();
  });

  test('works even if nothing can be stored on the phone', async () => {
    await session.start();
    callbacks.cancelReminders.mockRejectedValue(new Error('Reminders'));
    // This clean-up never finishes, so signing in may not wait for it without a limit: it has to
    // be done after the five seconds below.
    callbacks.clearPrivateFiles.mockReturnValue(new Promise(() => {}));
    ['secureStore.set', 'secureStore.delete', 'files.remove', 'files.writeText'].forEach((name) =>
      broken.add(name),
    );
    const signingIn = state().login('1', 'secret');
    await jest.advanceTimersByTimeAsync(5000);
    await signingIn;
    expect(state()).toMatchObject({ user: person(1), onboarded: true });
    // Storing the token failed, so it is held in memory only and serves until the app is closed.
    expect(currentToken()).toBe('t1');
    expect(callbacks.openHome).toHaveBeenCalledTimes(1);
  });

  test('with a token loads its user, and opens home just before the user changes', async () => {
    await session.start();
    await settle();
    const users: (SessionUser | null)[] = [];
    // Records the user at the call and once more a microtask later. The expected null followed by
    // user 3 means that home opens first and the user follows in the same turn, before a timer
    // could run.
    callbacks.openHome.mockImplementation(() => {
      users.push(state().user);
      void Promise.resolve().then(() => users.push(state().user));
    });
    await state().signInWith('t3');
    expect(users).toEqual([null, expect.objectContaining(person(3))]);
    expect(state().onboarded).toBe(true);
    expect([secureValues.get(TOKEN), secureValues.get('zelqa.market.intro.v4')]).toEqual([
      't3',
      'done',
    ]);
  });

  test('with a token keeps it after a lost connection, but not after a refusal', async () => {
    await session.start();
    await settle();
    answers['/api/m/me'] = offline;
    await state().signInWith('t3');
    // A lost connection says nothing about the token, so signing in succeeds without a user, and
    // the repeat after thirty seconds fills in user 3.
    expect(state()).toMatchObject({ user: null, onboarded: true });
    expect(callbacks.openHome).toHaveBeenCalled();
    answers['/api/m/me'] = () => json({ user: person(3) });
    await jest.advanceTimersByTimeAsync(30_000);
    expect(state().user).toMatchObject(person(3));

    answers['/api/m/me'] = () => json({ error: 'انتهت الجلسة' }, 401);
    await expect(state().signInWith('t4')).rejects.toThrow('انتهت الجلسة');
    // The refused "t4" is dropped, and the earlier "t3" isn't put back either.
    expect(currentToken()).toBeNull();
  });
});

test.each([
  ['no connection', offline],
  ['a server that hangs', hanging],
])('signing out works with %s', async (_name, answer) => {
  await startSignedIn();
  await settle();
  server.answer = answer;
  callbacks.forgetPush.mockImplementation(async () => {
    expect(currentToken()).toBe('t1');
    throw new Error('Push');
  });
  // The welcome screen opens while the user is still set, so the screens being left don't have to
  // render without one.
  callbacks.openWelcome.mockImplementation(() => expect(state().user).not.toBeNull());
  await state().logout();
  expect(callbacks.openWelcome).toHaveBeenCalledTimes(1);
  expect(state()).toMatchObject({ user: null, onboarded: true, meta: META });
  expect(secureValues.has(TOKEN) || secureValues.has(USER)).toBe(false);
  // The request still carries "t1", although the token has been removed from the phone by the end.
  expect(requestsTo('/api/m/auth/logout')[0]?.headers.Authorization).toBe('Bearer t1');
  expect(callbacks.clearPrivateFiles).toHaveBeenCalled();
});

describe('deleting the account', () => {
  beforeEach(async () => {
    await startSignedIn();
    await settle();
  });

  test('changes nothing if the server refuses', async () => {
    answers['/api/m/me'] = () => json({ error: 'لديك طلب مفتوح' }, 409);
    await expect(state().deleteAccount()).rejects.toThrow('لديك طلب مفتوح');
    expect(state().user).toMatchObject(person(1));
    expect(callbacks.cancelReminders).not.toHaveBeenCalled();
    // The account still exists after a refusal, so its reminders and private files must be kept.
    expect(callbacks.clearPrivateFiles).not.toHaveBeenCalled();
  });

  test('succeeds without a reply if the token no longer works, and fails if it does', async () => {
    let isDeleted = false;
    answers['/api/m/me'] = ({ method }) => {
      // The deletion never gets a reply here, so the outcome has to be found by asking for the
      // account. If the token still works, the deletion counts as failed; a 401 counts as success,
      // but without a receipt.
      if (method === 'DELETE') return offline();
      return isDeleted ? json({ error: 'سجّل الدخول أولًا.' }, 401) : json({ user: person(1) });
    };
    await expect(state().deleteAccount()).rejects.toThrow('تعذّر الاتصال');
    expect(state().user).toMatchObject(person(1));
    isDeleted = true;
    await expect(state().deleteAccount()).resolves.toBeUndefined();
    expect(callbacks.clearUserData).toHaveBeenCalledWith(1);
    expect(state().user).toBeNull();
  });

  test('returns the receipt even if the server has refused the token to another request in the meantime', async () => {
    let answer = (_reply: Response) => {};
    // The deletion stays open while other requests about the account are refused, as when the
    // server has deleted it but its reply is still on the way.
    answers['/api/m/me'] = ({ method }) =>
      method === 'DELETE' ? new Promise((resolve) => (answer = resolve)) : json({}, 401);
    answers['/api/m/favorites'] = () => json({}, 401);
    const deleted = state().deleteAccount();
    await expect(Api.favorites()).rejects.toThrow();
    // Lets the session react to the refusal first. The pending deletion must still deliver its
    // reference afterwards.
    await settle();
    answer(json({ reference: 'DEL-7' }));
    await expect(deleted).resolves.toBe('DEL-7');
    expect(state().user).toBeNull();
  });

  test.each([
    ['agrees', () => json({ reference: 'DEL-7' }), 'DEL-7', 1],
    ['refuses', () => json({ error: 'لديك طلب مفتوح' }, 409), 'لديك طلب مفتوح', 0],
  ])(
    'tells the user that the server %s, even if they have signed out before the reply',
    async (_, reply, result, cleared) => {
      let answer = (_reply: Response) => {};
      answers['/api/m/me'] = () => new Promise((resolve) => (answer = resolve));
      const deleted = state()
        .deleteAccount()
        .catch((failure: Error) => failure.message);
      const signedOut = state().logout();
      await settle();
      // The token is gone before the deletion is answered, so signing out doesn't wait for that
      // reply.
      expect(secureValues.has(TOKEN)).toBe(false);
      answer(reply());
      expect(await deleted).toBe(result);
      await signedOut;
      // The user's data is cleared only if the server agreed. After a refusal the account still
      // exists, and its data stays even though the user has signed out.
      expect(callbacks.clearUserData).toHaveBeenCalledTimes(cleared);
      expect(state().user).toBeNull();
    },
  );

  test('returns the receipt even if the clean-up on the phone fails', async () => {
    answers['/api/m/me'] = () => json({ reference: 'DEL-7' });
    // The server has already deleted the account at this point, so a failed clean-up must not hide
    // the receipt or stop the remaining steps.
    callbacks.clearUserData.mockRejectedValue(new Error('Drafts'));
    const { revision } = state();
    await expect(state().deleteAccount()).resolves.toBe('DEL-7');
    expect(callbacks.clearUserData).toHaveBeenCalledWith(1);
    expect(state()).toMatchObject({ user: null, revision: revision + 1 });
    // Token, user and stored categories are all removed, although the callback before them failed.
    expect([secureValues.has(TOKEN), secureValues.has(USER), fileTexts.has(META_FILE)]).toEqual([
      false,
      false,
      false,
    ]);
  });
});
