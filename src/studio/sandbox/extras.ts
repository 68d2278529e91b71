import type { MarketState } from '@/core/wire/market';
import { shared } from '@/kit/data/shared';
import type { FieldProps } from '@/kit/forms/Field';

/** What the sections share; each reads it with `useExtras`. */
export interface Extras {
  state: MarketState;
  /** Sends an action; a failure opens the error alert, and gives false. `key` tells rows apart. */
  act: (
    action: string,
    fields: object,
    options?: { key?: string; done?: string },
  ) => Promise<boolean>;
  busyWith: (key: string) => boolean;
  /** The text of a field: as typed, or as it is kept. */
  typed: <Kept extends string | number>(key: string, kept: Kept) => Kept | string;
  /** The props of such a field. */
  field: (key: string, kept: string | number) => Pick<FieldProps, 'value' | 'onChangeText'>;
}

export const [ExtrasContext, useExtras] = shared<Extras>();
