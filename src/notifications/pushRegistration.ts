import { useEffect } from 'react';

import { KEYCHAIN } from '@/core/build';
import { loadCapabilities, UNKNOWN_CAPABILITIES } from '@/core/capabilities';
import { askLater } from '@/core/connection';
import { send } from '@/core/requests';
import { latest, type Run } from '@/lib/latest';
import { serial } from '@/lib/serial';
import { appVersion } from '@/platform/appVersion';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { mayNotify } from './permission';

const PATH = '/api/m/push';
/** ACTIVE while the server sends push messages to the signed-in account. */
const FCM_KEY = 'tavrio.push.fcm';
const ACTIVE = '1';
/** The user has signed out, but the server may not know it yet. */
const LEFT = 'left';
const RETRY_MS = 30_000;

/**
 * The token that was sent to the server since the app started. Has a `userId` once the server confirmed it.
 */
let registered: { token: string; userId?: number } | null = null;
/** The user whom the value of `FCM_KEY` is about; undefined until the first registration after a start. */
let flagOf: number | undefined;

const queue = serial();
const runs = latest();
/** The running registration request, if any. */
let posting: Promise<unknown> = Promise.resolve();

/** Registers this device for push messages while somebody is signed in. */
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

/** Ends the push messages for the signed-in account. Never fails. */
export async function unregisterPush(): Promise<void> {
  runs.stop();
  if (!registered && !(await fcmActive())) return;
  await secureStore.set(FCM_KEY, LEFT, KEYCHAIN).catch(clearFlag);
  // A running registration can't be cancelled, only withdrawn once it is done.
  await posting;
  const token = registered?.token;
  registered = null;
  if (!token) return;
  try {
    await send('DELETE', PATH, { token }, { live: true });
    if (await isLeft()) await clearFlag();
  } catch {
    // The flag stays, so the phone's push token is deleted instead.
  }
}

/** True while the server's push messages reach this device. The app then posts no notifications itself. */
export const fcmActive = () => isFlag(ACTIVE);

const isLeft = () => isFlag(LEFT);

const isFlag = (flag: string): Promise<boolean> =>
  secureStore.get(FCM_KEY).then(
    (kept) => kept === flag,
    () => false,
  );

/**
 * Deletes the push token after a sign-out, so that the phone's next user gets none of the account's messages.
 */
function leave(run: Run): void {
  void queue(() => dropLeft(run, () => leave(run))).catch(() => undefined);
}

/** Deletes the token if a user has signed out. If that isn't possible yet, fails and tries again later. */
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
  // Android also reports the token that was just requested.
  if (!run.current || isRegistered(userId, reported)) return;

  const capabilities = await loadCapabilities(true);
  // Until it is known whether the server sends push messages, the app posts notifications itself.
  if (capabilities === UNKNOWN_CAPABILITIES) {
    askLater(run, () => start(run, userId), RETRY_MS);
  }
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
