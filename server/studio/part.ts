import type { StudioReply } from '@/core/wire/studio/document';

import type { Account, State } from '../state';
import type { ShopDatabase } from './database';

/** The member, the time and the data that an action works with. */
export interface Context {
  state: State;
  /** The shops' data. Only actions may change it. */
  db: ShopDatabase;
  me: Account;
  /** ISO time. */
  now: string;
  newId(): string;
}

/** Checks the sent fields and changes the data. If it refuses, its changes of `db` are discarded. */
export type Act = (context: Context, input: Record<string, unknown>) => void;

/** Actions that belong together, and their part of the document that the member receives. */
export interface Part<Document> {
  actions: Record<string, Act>;
  dataFor(context: Context): Partial<Document>;
}

export type StudioPart = Part<StudioReply>;
