import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { isRecord } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { httpsUrl } from '@/lib/httpsUrl';
import { orNull } from '@/lib/read';
import { appVersion } from '@/platform/appVersion';
import { links } from '@/platform/links';
import { secureStore } from '@/platform/secureStore';

import { IS_PRODUCTION, PRODUCTION_ORIGIN } from './build';
import { get } from './requests';
import { readRelease, type Release } from './wire/release';

/** A release of the app, as the server describes it. */
export interface ReleaseInfo {
  versionCode: number;
  versionName: string | null;
  /** Older builds must be updated before they can be used. */
  minVersionCode: number | null;
  downloadUrl: string;
  notes: string | null;
}

export interface AppUpdateState {
  release: ReleaseInfo | null;
  /** Whether the server wants the app to ask users to update. */
  prompt: boolean;
  /** The version code of the release that the user has postponed. */
  snoozeCode: number | null;
  snoozeUntil: number;
  /** Compared with `snoozeUntil`. Updated only when the app comes to the front, to interrupt nobody. */
  now: number;
}

/** Posts an Android notification about a release. */
export interface UpdateNotifier {
  /** Returns false if the user doesn't allow notifications. */
  post(release: ReleaseInfo): Promise<boolean>;
  remove(): Promise<void>;
}

export const updateStore = createStore<AppUpdateState>(() => ({
  release: null,
  prompt: false,
  snoozeCode: null,
  snoozeUntil: 0,
  now: Date.now(),
}));

export const useAppUpdate = () => useStore(updateStore);

export const updatesSupported = () => IS_PRODUCTION;

/** The version code of the installed app; 0 if the build has none. */
export const installedVersionCode = () => wholeAboveZero(appVersion.code) ?? 0;

export const updateAvailable = ({ release }: AppUpdateState) =>
  release !== null && release.versionCode > installedVersionCode();

/** Whether the user must update before going on. Never true for a build without a version code. */
export function updateForced(state: AppUpdateState): boolean {
  const installedCode = installedVersionCode();
  const minimumCode = state.release?.minVersionCode ?? 0;
  return updateAvailable(state) && installedCode > 0 && installedCode < minimumCode;
}

export function updatePromptDue(state: AppUpdateState): boolean {
  if (!updateAvailable(state)) return false;
  if (updateForced(state)) return true;
  const isSnoozed =
    state.snoozeCode === state.release?.versionCode && state.now < state.snoozeUntil;
  return state.prompt && !isSnoozed;
}

/** Asks the server for the newest release, at most every six hours unless forced. Never fails. */
export function checkForUpdate(force = false): Promise<void> {
  if (!force && Date.now() - lastCheck < CHECK_EVERY_MS) return Promise.resolve();
  runningCheck ??= check().finally(() => {
    runningCheck = undefined;
  });
  return runningCheck;
}

export const refreshUpdateClock = () => updateStore.setState({ now: Date.now() });

/** Hides the prompt for the current release for a day. A newer release is offered at once. */
export function snoozeUpdate(): void {
  const code = updateStore.getState().release?.versionCode;
  if (code === undefined) return;
  const now = Date.now();
  const until = now + SNOOZE_MS;
  updateStore.setState({ snoozeCode: code, snoozeUntil: until, now });
  secureStore.set(SNOOZE_KEY, JSON.stringify({ code, until })).catch(() => undefined);
}

/** Opens the page where the release can be downloaded. Never fails. */
export async function openUpdateDownload(url?: unknown): Promise<void> {
  const address = httpsAddress(url) ?? updateStore.getState().release?.downloadUrl ?? DOWNLOAD_PAGE;
  await links.open(address).catch(() => undefined);
}

export function setUpdateNotifier(newNotifier: UpdateNotifier): void {
  notifier = newNotifier;
}

const CHECK_EVERY_MS = 6 * 60 * 60 * 1000;
const SNOOZE_MS = DAY;
const SNOOZE_KEY = 'tavrio.update.snooze';
const NOTIFIED_KEY = 'tavrio.update.notified';
const DOWNLOAD_PAGE = `${PRODUCTION_ORIGIN}/download/android`;

let lastCheck = 0;
let runningCheck: Promise<void> | undefined;
let snoozeLoaded: Promise<void> | undefined;
let notifier: UpdateNotifier | undefined;

async function check(): Promise<void> {
  lastCheck = Date.now();
  try {
    await (snoozeLoaded ??= loadSnooze());
    const reply = await get('/api/m/app-version', { live: true, timeoutMs: 15000 });
    const newest = orNull(readRelease)(reply);
    const release = newest && releaseOf(newest);
    const prompt = newest?.prompt ?? false;
    updateStore.setState({ release, prompt, now: Date.now() });

    const state = updateStore.getState();
    if (!updateAvailable(state)) void notifier?.remove().catch(() => undefined);
    else if (release && (prompt || updateForced(state))) await notifyOnce(release);
  } catch {
    // Lets the next call check again at once.
    lastCheck = 0;
  }
}

async function notifyOnce(release: ReleaseInfo): Promise<void> {
  const code = String(release.versionCode);
  const notifiedCode = await secureStore.get(NOTIFIED_KEY).catch(() => null);
  if (notifiedCode === code || !(await notifier?.post(release))) return;
  await secureStore.set(NOTIFIED_KEY, code).catch(() => undefined);
}

async function loadSnooze(): Promise<void> {
  try {
    const snooze: unknown = JSON.parse((await secureStore.get(SNOOZE_KEY)) ?? 'null');
    if (!isRecord(snooze)) return;
    const code = wholeAboveZero(snooze.code);
    if (code === null) return;
    const until = typeof snooze.until === 'number' ? snooze.until : 0;
    updateStore.setState({ snoozeCode: code, snoozeUntil: until });
  } catch {
    // An unreadable snooze counts as none.
  }
}

const releaseOf = (release: Release): ReleaseInfo => ({
  versionCode: release.versionCode,
  versionName: release.versionName?.slice(0, 32) || null,
  minVersionCode: release.minVersionCode ?? null,
  downloadUrl: httpsAddress(release.downloadUrl) ?? DOWNLOAD_PAGE,
  notes: release.notes?.trim().slice(0, 1500) || null,
});

const wholeAboveZero = (value: unknown) =>
  Number.isSafeInteger(value) && (value as number) > 0 ? (value as number) : null;

const httpsAddress = (value: unknown) =>
  typeof value === 'string' ? httpsUrl(value)?.href : undefined;
