import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { offlineSnapshot } from './offline';

// The same listing stands in many lists at once, each with the record that it was read from. What
// the user has saved or unsaved since is kept here, so that every copy shows the same heart.

interface Listing {
  id: number;
  fav?: boolean;
}

interface Press {
  saved: boolean;
  at: number;
}

/** A reply that arrives so soon may have set out before the press. */
const UNDER_WAY_MS = 15_000;

const presses = createStore<ReadonlyMap<number, Press>>(() => new Map());

/** Whether the user has saved the listing. */
export const useHeart = ({ id, fav = false }: Listing): boolean =>
  useStore(presses, (now) => now.get(id)?.saved ?? fav);

/** To be called with the server's answer to a press on a heart. */
export function pressed(id: number, saved: boolean): void {
  keep(id, { saved, at: Date.now() });
}

/** To be called with every listing that the server sends: its word replaces an older press. */
export function hearOf({ id, fav }: Listing): void {
  const press = presses.getState().get(id);
  if (!press || fav === undefined || press.saved === fav) return;
  // A reply from the phone's cache is older than the press.
  if (offlineSnapshot() || Date.now() - press.at < UNDER_WAY_MS) return;
  keep(id, { saved: fav, at: press.at });
}

/** For whoever signs in next. */
export const forgetHearts = () => presses.setState(new Map(), true);

const keep = (id: number, press: Press) =>
  presses.setState((now) => new Map(now).set(id, press), true);
