import { useState } from 'react';

import { notifyError } from '../data/errors';
import { useAction, type Action } from '../data/useAction';
import {
  entriesOf,
  readForm,
  type Entries,
  type Faults,
  type FormField,
  type FormRecord,
} from './formModel';
import { useAlertOnceLeft } from './useAlertOnceLeft';

export interface Form<Fields extends readonly FormField[] = readonly FormField[]> extends Pick<
  Action,
  'run' | 'busy' | 'error' | 'notice'
> {
  fields: Fields;
  entries: Entries;
  faults: Faults;
  /** Whether there is unsaved input. Also true while it is being saved. */
  changed: boolean;
  /** Returns the entries that have changed since the form was filled or saved. */
  changedEntries: () => Entries;
  /** The number of refused attempts. Each one scrolls to the first invalid field. */
  refusals: number;
  set: (key: string, entry: unknown) => void;
  /** Replaces all entries with the values of a record. Without one, empties the form. */
  reset: (record?: Partial<FormRecord<Fields>>) => void;
  /**
   * Calls `save` with the record, or shows the errors if a field is invalid. Returns whether it was saved.
   * `doneText` is the message after a success.
   */
  submit: (save: (record: FormRecord<Fields>) => unknown, doneText?: string) => Promise<boolean>;
}

/**
 * A form from a list of fields. `FormPage` and `FormSheet` draw it with its button. Anywhere else `FormFields`
 * draws the fields, and a button calls `form.submit(save)`.
 *
 * `const form = useForm([{ key: 'price', label: 'السعر', kind: 'money', required: true }])`
 *
 * `alerts` says which errors open an alert: all if it is true, none if it is false. By default only a save that
 * fails after the form was closed opens an alert.
 */
export function useForm<const Fields extends readonly FormField[]>(
  fields: Fields,
  initial: Partial<FormRecord<Fields>> = {},
  { alerts, visible = true }: { alerts?: boolean; visible?: boolean } = {},
): Form<Fields> {
  const [entries, setEntries] = useState(() => entriesOf(fields, initial));
  const [faults, setFaults] = useState<Faults>({});
  /** The entries when the form was filled or last saved. */
  const [savedEntries, setSavedEntries] = useState(entries);
  const [refusals, setRefusals] = useState(0);
  const { run, busy, error, notice, clearMessages } = useAction({ alerts });
  const alertOnceLeft = useAlertOnceLeft(visible);
  // The React compiler memoizes this function, so typing renders only one field again.
  const set = (key: string, entry: unknown) => {
    setEntries((entries) => ({ ...entries, [key]: entry }));
    setFaults((faults) => (faults[key] ? { ...faults, [key]: '' } : faults));
  };
  return {
    fields,
    entries,
    faults,
    changed: entries !== savedEntries,
    changedEntries: () =>
      Object.fromEntries(
        Object.entries(entries).filter(([key, entry]) => entry !== savedEntries[key]),
      ),
    refusals,
    run,
    busy,
    error,
    notice,
    set,
    reset(next = {}) {
      const newEntries = entriesOf(fields, next);
      setEntries(newEntries);
      setSavedEntries(newEntries);
      setFaults({});
    },
    async submit(save, doneText) {
      const result = readForm(fields, entries);
      setFaults(result.faults);
      const [fault] = Object.values(result.faults);
      if (fault) {
        setRefusals(refusals + 1);
        // Removes the message of the previous attempt.
        clearMessages();
        if (alerts) notifyError(new Error(fault));
        return false;
      }
      const task = () => save(result.record as FormRecord<Fields>);
      const isSaved = await run(alerts === undefined ? alertOnceLeft(task) : task, doneText);
      // If `save` has called `reset`, those values stay.
      if (isSaved) setSavedEntries((current) => (current === savedEntries ? entries : current));
      return isSaved;
    },
  };
}
