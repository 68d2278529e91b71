/*
 * Keeps the user's saved places as one list in the secure store and gives it to screens and other
 * callers. Changes go through `places`, whose callbacks get the current list and return the next
 * one; if a callback throws, the call rejects and the list stays as it was. `clean` decides what
 * counts as a place, both for stored data and for a new place before it is saved.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';

import { hasKey, isRecord } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import type { Point } from '@/lib/distance';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

import { roundCoord } from './locationScope';
import { isMarket, type MarketCode } from './markets';

/**
 * The keys are also the list of valid labels: a stored place whose label is missing here is
 * dropped when the list is cleaned.
 */
export const PLACE_LABELS = { home: 'البيت', work: 'العمل', other: 'مكان آخر' } as const;
/**
 * The message in `savePlace` spells out this number, so the two must change together.
 */
export const MAX_PLACES = 5;

/** A place that the user has saved on this device: one home and one workplace at most. */
export interface SavedPlace extends Point {
  /**
   * Unique within the list, because `removePlace` removes every place that has the id.
   */
  id: string;
  label: keyof typeof PLACE_LABELS;
  name: string;
  market: MarketCode;
  gov?: number;
  city?: number;
  localCity?: string;
}

const KEY = 'tavrio.places.v1';

const places = storedJson<readonly SavedPlace[]>({
  where: {
    read: () => secureStore.get(KEY),
    write: (text) => secureStore.set(KEY, text),
  },
  clean,
  fallback: [],
});

export const loadPlaces = (): Promise<readonly SavedPlace[]> => places.load();

export function useSavedPlaces(): readonly SavedPlace[] {
  // `void` makes the effect return undefined, since React would take another return value for a
  // clean-up function.
  useEffect(() => void places.load(), []);
  return useStore(places.store);
}

/** Saves a place. A new home or workplace replaces the old one. */
export async function savePlace(place: Omit<SavedPlace, 'id'>): Promise<void> {
  await places.update((savedPlaces) => {
    // Used only as a test: an invalid place gives an empty list.
    if (!clean([place]).length) throw new Error('حدّد موقع المكان أولًا.');
    // Removes the old home or workplace before the count, so a full list still accepts a
    // replacement. Places labelled 'other' don't replace each other.
    const otherPlaces = savedPlaces.filter(
      ({ label }) => label === 'other' || label !== place.label,
    );
    if (otherPlaces.length >= MAX_PLACES) {
      throw new Error('يمكن حفظ 5 أماكن بحد أقصى. احذف مكانًا أولًا.');
    }
    return [...otherPlaces, { ...place, id: freeId(otherPlaces) }];
  });
}

export async function removePlace(id: string): Promise<void> {
  await places.update((savedPlaces) => savedPlaces.filter((place) => place.id !== id));
}

export async function clearPlaces(): Promise<void> {
  // `replace` works even if the stored list can't be read, so clearing doesn't depend on it.
  await places.replace(() => []);
}

function clean(raw: unknown): readonly SavedPlace[] {
  const validPlaces: SavedPlace[] = [];
  for (const entry of Array.isArray(raw) ? raw : []) {
    // Ids are compared with the places accepted so far, so the first of two equal ids is kept and
    // the later one changes.
    const place = cleanPlace(entry, validPlaces);
    // Places keep their stored order, and valid ones after the fifth are left out.
    if (place && validPlaces.length < MAX_PLACES) validPlaces.push(place);
  }
  return validPlaces;
}

function cleanPlace(raw: unknown, otherPlaces: readonly SavedPlace[]): SavedPlace | null {
  if (!isRecord(raw)) return null;
  const { id, label, name, market, gov, city, localCity } = raw;
  const lat = numberOf(raw.lat);
  const lng = numberOf(raw.lng);
  if (!hasKey(PLACE_LABELS, label) || !isMarket(market) || typeof name !== 'string') return null;
  if (!Number.isFinite(lat) || !Number.isFinite(lng)) return null;
  // Ids are compared as text, so 7 and '7' are the same. An id of 0 is kept, as only null and
  // undefined count as absent.
  const hasUniqueId = id != null && !otherPlaces.some((place) => place.id === String(id));
  return {
    id: hasUniqueId ? String(id) : freeId(otherPlaces),
    label,
    name: name.slice(0, 60),
    market,
    lat: roundCoord(lat),
    lng: roundCoord(lng),
    ...(Number.isInteger(gov) && { gov: gov as number }),
    ...(Number.isInteger(city) && { city: city as number }),
    ...(typeof localCity === 'string' && { localCity: localCity.slice(0, 80) }),
  };
}

/** Returns the time as an id, or the next free number if two places are saved in one millisecond. */
function freeId(otherPlaces: readonly SavedPlace[]): string {
  // If 1000 and 1001 are taken at time 1000, the result is '1002'.
  let id = Date.now();
  while (otherPlaces.some((place) => place.id === String(id))) id++;
  return String(id);
}
