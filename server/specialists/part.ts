import type { MarketCode } from '@/locale/markets';

import type { Account } from '../state';

/** One part of the specialists' document, and the actions that change it. */
export interface SpecialistPart<Data> {
  actions: Readonly<Record<string, Act>>;
  dataFor(member: Account, market: MarketCode): Data;
}

/** Carries out an action. It must refuse before it changes anything. */
export type Act = (member: Account, body: Readonly<Record<string, unknown>>) => void;
