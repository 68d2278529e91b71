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

import { requestPermission } from './permission';

const PATH = '/api/m/push';
/** The key under which the phone stores whether the account gets push messages: ACTIVE or SIGNED_OUT. */
const FCM_KEY = 'tavrio.push.fcm';
/** The server sends push messages to the signed-in account. */
const ACTIVE = '1';
/** The user has signed out, but the server may not know it yet. */
const SIGNED_OUT = 'left';
const RETRY_MS = 30_000;

/**
 * The token that was sent to the server since the app started. `confirmedFor` is the user for whom the server has
 * accepted it.
 */
let sentToken: { token: string; confirmedFor?: number } | null = null;
/** The user whom the value of `FCM_KEY` is about; undefined until the first registration after a start. */
let flagUserId: number | undefined;

const queue = serial();
const runs = latest();
/** The running registration request, if any. */
let registration: Promise<unknown> = Promise.resolve();

/** Registers this device for push messages while somebody is signed in. */
export function usePushRegistration(userId: number | undefined): void {
  useEffect(() => {
    const run = runs.next();
    if (!userId) return dropAfterSignOut(run);
    startRegistration(run, userId);
    const stopListening = notifications.onPushToken((token) =>
      startRegistration(run, userId, token),
    );
    return () => {
      stopListening();
      runs.stop();
    };
  }, [userId]);
}

/** Ends the push messages for the signed-in account. Never fails. */
export async function unregisterPush(): Promise<void> {
  runs.stop();
  if (!sentToken && !(await fcmActive())) return;
  await secureStore.set(FCM_KEY, SIGNED_OUT, KEYCHAIN).catch(clearFlag);
  // A running registration can't be cancelled, only withdrawn once it is done.
  await registration;
  const token = sentToken?.token;
  sentToken = null;
  if (token) await deleteFromServer(token);
}

async function deleteFromServer(token: string): Promise<void> {
  try {
    await send('DELETE', PATH, { token }, { live: true });
    // Somebody may have signed in meanwhile.
    if (await isSignedOut()) await clearFlag();
  } catch {
    // The flag stays, so the phone's push token is deleted instead.
  }
}

/** True while the server's push messages reach this device. The app then posts no notifications itself. */
export const fcmActive = () => hasFlag(ACTIVE);

const isSignedOut = () => hasFlag(SIGNED_OUT);

const hasFlag = (flag: string): Promise<boolean> =>
  secureStore.get(FCM_KEY).then(
    (value) => value === flag,
    () => false,
  );

/**
 * Deletes the push token after a sign-out, so that the phone's next user gets none of the account's messages.
 */
function dropAfterSignOut(run: Run): void {
  void queue(() => dropTokenIfSignedOut(run, () => dropAfterSignOut(run))).catch(() => undefined);
}

/** Deletes the token if a user has signed out. If that isn't possible yet, fails and tries again later. */
async function dropTokenIfSignedOut(run: Run, retry: () => void): Promise<void> {
  if (!run.current || !(await isSignedOut())) return;
  try {
    await notifications.dropPushToken();
  } catch (failure) {
    askLater(run, retry, RETRY_MS);
    throw failure;
  }
  await clearFlag();
}

const startRegistration = (run: Run, userId: number, newToken?: string) =>
  void queue(() => register(run, userId, newToken)).catch(() => undefined);

async function register(run: Run, userId: number, newToken?: string): Promise<void> {
  await dropTokenIfSignedOut(run, () => startRegistration(run, userId));
  if (flagUserId !== undefined && flagUserId !== userId) await clearFlag();
  flagUserId = userId;
  // Android also reports the token that was just requested.
  if (!run.current || isRegistered(userId, newToken)) return;

  const capabilities = await loadCapabilities(true);
  if (capabilities === UNKNOWN_CAPABILITIES) {
    askLater(run, () => startRegistration(run, userId), RETRY_MS);
  }
  // Until it is known whether the server sends push messages, the app posts notifications itself.
  if (!capabilities.pushAndroid) return clearFlag();
  if (!(await requestPermission())) return;

  const token = newToken ?? (await notifications.pushToken().catch(clearFlag));
  if (!token || !run.current || isRegistered(userId, token)) return;
  await registerToken(run, userId, token);
}

async function registerToken(run: Run, userId: number, token: string): Promise<void> {
  sentToken = { token };
  const request = send(
    'POST',
    PATH,
    { token, platform: 'android', appVersion: appVersion.name },
    { live: true },
  ).then(() => {
    sentToken = { token, confirmedFor: userId };
  });
  registration = request.catch(() => undefined);
  await request;
  if (run.current) await secureStore.set(FCM_KEY, ACTIVE, KEYCHAIN);
}

const isRegistered = (userId: number, token?: string) =>
  sentToken !== null && sentToken.token === token && sentToken.confirmedFor === userId;

async function clearFlag(): Promise<void> {
  await secureStore.delete(FCM_KEY).catch(() => undefined);
}
