import type { MarketCode } from '@/locale/markets';

import type { Account } from '../state';

/** One family of the specialist document: what its actions do, and its part of the document. */
export interface Family<Part> {
  /** By the action's name. */
  actions: Readonly<Record<string, Act>>;
  /** What one member may see of it. */
  about(member: Account, market: MarketCode): Part;
}

/** An action that may not be refuses, and then has changed nothing. */
export type Act = (member: Account, sent: Readonly<Record<string, unknown>>) => void;
