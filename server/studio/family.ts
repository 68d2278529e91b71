import type { StudioReply } from '@/core/wire/studio/document';

import type { Account, State } from '../state';
import type { ShopDatabase } from './database';

/** Who asks, when, and of what. */
export interface Desk {
  state: State;
  /** To read, and in an action to change. */
  db: ShopDatabase;
  me: Account;
  /** ISO text. */
  now: string;
  /** A new id. */
  id(): string;
}

/** Checks what was sent and changes the database, or refuses: then nothing has changed. */
export type Act = (desk: Desk, sent: Record<string, unknown>) => void;

/** Actions that belong together, and what a member's document tells of their outcome. */
export interface Part<Document> {
  actions: Record<string, Act>;
  about(desk: Desk): Partial<Document>;
}

export type Family = Part<StudioReply>;
