import type { MarketState } from '@/core/wire/market';
import { createSharedContext } from '@/kit/data/createSharedContext';
import type { FieldProps } from '@/kit/forms/Field';

/** The state and actions that all sections share. They read them with `useSandbox`. */
export interface Sandbox {
  state: MarketState;
  /** Sends an action. Shows an alert and returns false if it fails. `key` tells the buttons of rows apart. */
  act: (
    action: string,
    fields: object,
    options?: { key?: string; done?: string },
  ) => Promise<boolean>;
  busyWith: (key: string) => boolean;
  /** The text of a field: the typed one, or else the saved one. */
  textOf: <Saved extends string | number>(key: string, savedValue: Saved) => Saved | string;
  /** The props of a field with that text. */
  fieldProps: (
    key: string,
    savedValue: string | number,
  ) => Pick<FieldProps, 'value' | 'onChangeText'>;
}

export const [SandboxContext, useSandbox] = createSharedContext<Sandbox>();
