import type { Id } from '@/core/wire/id';
import type { SpecialistsState } from '@/core/wire/specialists/document';

/** Does something to the open file; `key` tells its buttons apart. */
export type Change = (action: string, fields?: object, key?: string) => Promise<boolean>;

/** What an action on a file begins with: which one it is, as the server last told of it. */
export const atRevision = (newest: SpecialistsState | null, id: Id) => ({
  id,
  revision: newest?.expert.find((file) => file.id === id)?.revision,
});
