import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { setSelectedMarket } from '@/core/settings';
import { isRecord } from '@/lib/collections';
import { storedJson } from '@/lib/storedJson';
import { withRetries } from '@/lib/withRetries';
import { layoutDirection } from '@/platform/direction';
import { reloadApp } from '@/platform/reload';
import { settingsStore } from '@/platform/settingsStore';

import { isEnglish, setLanguage, type Language } from './language';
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
const TRIED_DIRECTION_KEY = 'tavrio.direction.tried';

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
  const { language } = await restorePreferences();
  if (language === 'en') await openPhrasebook().catch(() => undefined);
  await applyDirection().catch(() => undefined);
}

/** Stores a change, then publishes it; a change of language reloads the app. */
export async function setPreferences(patch: Partial<UserPreferences>): Promise<void> {
  await preferences.load();
  // Unlike `update`, `replace` works even if the stored settings can't be read.
  const { language } = await preferences.replace((current) => {
    const next = { ...current, ...patch };
    if (next.market !== current.market && !patch.browseLocation) next.browseLocation = {};
    checkPreferences(next);
    return next;
  });
  if ((language === 'en') !== isEnglish()) await restartIn(language);
}

/**
 * Reads the stored preferences and sets the language. Never reloads the app, so background work can use it.
 */
export async function restorePreferences(): Promise<UserPreferences> {
  const storedPreferences = await preferences.load();
  setLanguage(storedPreferences.language);
  return storedPreferences;
}

export const getPreferences = (): UserPreferences => preferences.store.getState();

/** Returns the preferences or a part of them. The component renders again when that part changes. */
export function usePreferences(): UserPreferences;
export function usePreferences<T>(selector: (state: UserPreferences) => T): T;
export function usePreferences<T>(selector?: (state: UserPreferences) => T) {
  return useStore(preferences.store, selector ?? ((state) => state as T));
}

function clean(raw: unknown): UserPreferences {
  const record = isRecord(raw) ? raw : {};
  const market = marketOf(record.market);
  return {
    phoneCountry: isPhoneCountry(record.phoneCountry) ? record.phoneCountry : market,
    browseLocation: locationParams(isRecord(record.browseLocation) ? record.browseLocation : {}),
    market,
    language: record.language === 'en' ? 'en' : 'ar',
    largeText: record.largeText === true,
    localReminders: record.localReminders === true,
    quietEnabled: record.quietEnabled === true,
    quietStart: isHour(record.quietStart) ? record.quietStart : 22,
    quietEnd: isHour(record.quietEnd) ? record.quietEnd : 8,
  };
}

function checkPreferences(next: UserPreferences): void {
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
  const isApplied = layoutDirection.isRtl() === rtl;
  layoutDirection.set(rtl, language);
  if (isApplied) {
    void settingsStore.delete(TRIED_DIRECTION_KEY).catch(() => undefined);
    return;
  }
  if ((await settingsStore.get(TRIED_DIRECTION_KEY)) === language) return;
  await restartIn(language);
}

async function restartIn(language: Language): Promise<void> {
  layoutDirection.set(language === 'ar', language);
  await settingsStore.set(TRIED_DIRECTION_KEY, language);
  await reloadApp('Language');
}
