import { useEffect } from 'react';

import { KEYCHAIN } from '@/core/build';
import { loadCapabilities, UNKNOWN } from '@/core/capabilities';
import { askLater } from '@/core/connection';
import { send } from '@/core/requests';
import { latest, type Run } from '@/lib/latest';
import { serial } from '@/lib/serial';
import { appVersion } from '@/platform/appVersion';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { mayNotify } from './permission';

const PATH = '/api/m/push';
/** ACTIVE while the server pushes to whoever is signed in. */
const FCM_KEY = 'tavrio.push.fcm';
const ACTIVE = '1';
/** They have signed out, but the server may not know it. */
const LEFT = 'left';
const RETRY_MS = 30_000;

/** What the server was told of this device since the app has started; whose it is once that was confirmed. */
let registered: { token: string; userId?: number } | null = null;
/** The user the flag was written for, as far as this run of the app knows. */
let flagOf: number | undefined;

const queue = serial();
const runs = latest();
/** The registration on its way to the server, if any. */
let posting: Promise<unknown> = Promise.resolve();

/** Has the server push to this device, for as long as somebody is signed in. */
export function usePushRegistration(userId: number | undefined): void {
  useEffect(() => {
    const run = runs.next();
    if (!userId) return leave(run);
    start(run, userId);
    const stopListening = notifications.onPushToken((token) => start(run, userId, token));
    return () => {
      stopListening();
      runs.stop();
    };
  }, [userId]);
}

/** Ends the pushes for whoever is signed in. Never fails. */
export async function unregisterPush(): Promise<void> {
  runs.stop();
  if (!registered && !(await fcmActive())) return;
  await secureStore.set(FCM_KEY, LEFT, KEYCHAIN).catch(clearFlag);
  // What is on its way can't be called back, only taken back once it has arrived.
  await posting;
  const token = registered?.token;
  registered = null;
  if (!token) return;
  const told = send('DELETE', PATH, { token }, { live: true });
  await told.then(async () => (await isLeft()) && clearFlag()).catch(() => undefined);
}

/** True while the server's pushes reach this device: the app then posts nothing of its own. */
export const fcmActive = () => isFlag(ACTIVE);

const isLeft = () => isFlag(LEFT);

const isFlag = (flag: string): Promise<boolean> =>
  secureStore.get(FCM_KEY).then(
    (kept) => kept === flag,
    () => false,
  );

/** Whoever has the phone next, in a repair shop or for good, reads no messages of an account that left. */
function leave(run: Run): void {
  void queue(() => dropLeft(run, () => leave(run))).catch(() => undefined);
}

/** Where the phone can't give the address up yet, this fails, and `again` is called later. */
async function dropLeft(run: Run, again: () => void): Promise<void> {
  if (!run.current || !(await isLeft())) return;
  try {
    await notifications.dropPushToken();
  } catch (failure) {
    askLater(run, again, RETRY_MS);
    throw failure;
  }
  await clearFlag();
}

const start = (run: Run, userId: number, reported?: string) =>
  void queue(() => register(run, userId, reported)).catch(() => undefined);

async function register(run: Run, userId: number, reported?: string): Promise<void> {
  await dropLeft(run, () => start(run, userId));
  if (flagOf !== undefined && flagOf !== userId) await clearFlag();
  flagOf = userId;
  // The system also reports the token that was just asked for.
  if (!run.current || isRegistered(userId, reported)) return;

  const capabilities = await loadCapabilities(true);
  // Until it is known whether there are pushes the app tells of news by itself.
  if (capabilities === UNKNOWN) askLater(run, () => start(run, userId), RETRY_MS);
  if (!capabilities.pushAndroid) return clearFlag();
  if (!(await mayNotify())) return;

  const token = reported ?? (await notifications.pushToken().catch(clearFlag));
  if (!token || !run.current || isRegistered(userId, token)) return;
  registered = { token };
  const request = send(
    'POST',
    PATH,
    { token, platform: 'android', appVersion: appVersion.name },
    { live: true },
  ).then(() => {
    registered = { token, userId };
  });
  posting = request.catch(() => undefined);
  await request;
  if (run.current) await secureStore.set(FCM_KEY, ACTIVE, KEYCHAIN);
}

const isRegistered = (userId: number, token?: string) =>
  registered !== null && registered.token === token && registered.userId === userId;

async function clearFlag(): Promise<void> {
  await secureStore.delete(FCM_KEY).catch(() => undefined);
}
