import type { Id } from '@/core/wire/id';
import type { SpecialistsState } from '@/core/wire/specialists/document';

/** Sends an action for the open file. `key` tells which of its buttons is busy. */
export type ChangeFile = (action: string, fields?: object, key?: string) => Promise<boolean>;

/** The fields that each action on a file needs: its id, and the last known revision. */
export const idAndRevision = (newest: SpecialistsState | null, id: Id) => ({
  id,
  revision: newest?.expert.find((file) => file.id === id)?.revision,
});
