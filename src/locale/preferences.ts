import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { setSelectedMarket } from '@/core/settings';
import { isRecord } from '@/lib/collections';
import { withRetries } from '@/lib/withRetries';
import { storedJson } from '@/lib/storedJson';
import { layoutDirection } from '@/platform/direction';
import { reloadApp } from '@/platform/reload';
import { settingsStore } from '@/platform/settingsStore';

import { isEnglish, settleLanguage, type Language } from './language';
import { locationParams, type LocationScope } from './locationScope';
import { isMarket, marketOf, type MarketCode } from './markets';
import { countries } from './phones';
import { openPhrasebook } from './phrasebook';

/** The user's settings on this device. Signing in or out doesn't change them. */
export interface UserPreferences {
  /** The country whose calling code the sign-in screens use: an `id` of `countries`. */
  phoneCountry: string;
  browseLocation: LocationScope;
  market: MarketCode;
  language: Language;
  largeText: boolean;
  /** Device reminders for appointments and tasks. */
  localReminders: boolean;
  quietEnabled: boolean;
  /** The quiet hours begin at `quietStart` and end at `quietEnd`: hours from 0 to 23, in device time. */
  quietStart: number;
  quietEnd: number;
}

const KEY = 'zelqa.preferences.v3';
const DIRECTION_TRIED = 'tavrio.direction.tried';

const preferences = storedJson<UserPreferences>({
  where: {
    read: () => withRetries(() => settingsStore.get(KEY)),
    write: (text) => settingsStore.set(KEY, text, KEYCHAIN),
  },
  clean,
  fallback: clean({}),
});

// Subscribes before any screen does, so that requests already use a new market when the screens change.
preferences.store.subscribe(({ market }) => setSelectedMarket(market));

/** Reads the preferences at the start. Never fails; reloads the app if its layout direction is wrong. */
export async function loadPreferences(): Promise<void> {
  const { language } = await readPreferences();
  if (language === 'en') await openPhrasebook().catch(() => undefined);
  await applyDirection().catch(() => undefined);
}

/** Stores a change, then publishes it; a change of language reloads the app. */
export async function setPreferences(patch: Partial<UserPreferences>): Promise<void> {
  await preferences.load();
  // Unlike `update`, `replace` works even if the stored settings can't be read.
  const { language } = await preferences.replace((now) => {
    const next = { ...now, ...patch };
    if (next.market !== now.market && !patch.browseLocation) next.browseLocation = {};
    check(next);
    return next;
  });
  if ((language === 'en') !== isEnglish()) await startAgainIn(language);
}

/** Reads the stored preferences without ever reloading the app, as background work needs. */
export async function readPreferences(): Promise<UserPreferences> {
  const stored = await preferences.load();
  settleLanguage(stored.language);
  return stored;
}

export const getPreferences = (): UserPreferences => preferences.store.getState();

/** Returns the preferences or a part of them. The component renders again when that part changes. */
export function usePreferences(): UserPreferences;
export function usePreferences<T>(selector: (now: UserPreferences) => T): T;
export function usePreferences<T>(selector?: (now: UserPreferences) => T) {
  return useStore(preferences.store, selector ?? ((now) => now as T));
}

function clean(raw: unknown): UserPreferences {
  const stored = isRecord(raw) ? raw : {};
  const market = marketOf(stored.market);
  return {
    phoneCountry: isPhoneCountry(stored.phoneCountry) ? stored.phoneCountry : market,
    browseLocation: locationParams(isRecord(stored.browseLocation) ? stored.browseLocation : {}),
    market,
    language: stored.language === 'en' ? 'en' : 'ar',
    largeText: stored.largeText === true,
    localReminders: stored.localReminders === true,
    quietEnabled: stored.quietEnabled === true,
    quietStart: isHour(stored.quietStart) ? stored.quietStart : 22,
    quietEnd: isHour(stored.quietEnd) ? stored.quietEnd : 8,
  };
}

function check(next: UserPreferences): void {
  if (!isPhoneCountry(next.phoneCountry)) throw new Error('اختر دولة صحيحة.');
  if (!isMarket(next.market)) throw new Error('اختر سوقًا متاحًا.');
  if (!isHour(next.quietStart) || !isHour(next.quietEnd)) {
    throw new Error('اختر ساعة من 0 إلى 23.');
  }
}

function isPhoneCountry(value: unknown): value is string {
  return countries.some(({ id }) => id === value);
}

function isHour(value: unknown): value is number {
  return Number.isInteger(value) && (value as number) >= 0 && (value as number) <= 23;
}

/**
 * A phone applies a direction at the next start, so a wrong one reloads the app. Some phones never apply it.
 * So that they don't reload for ever, there is only one try for each language.
 */
async function applyDirection(): Promise<void> {
  const { language } = getPreferences();
  const rtl = language === 'ar';
  const inForce = layoutDirection.isRtl() === rtl;
  layoutDirection.want(rtl, language);
  if (inForce) {
    void settingsStore.delete(DIRECTION_TRIED).catch(() => undefined);
    return;
  }
  if ((await settingsStore.get(DIRECTION_TRIED)) === language) return;
  await startAgainIn(language);
}

async function startAgainIn(language: Language): Promise<void> {
  layoutDirection.want(language === 'ar', language);
  await settingsStore.set(DIRECTION_TRIED, language);
  await reloadApp('Language');
}
