import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { onUnhandledBack } from '@/platform/backButton';

import { mayLeave } from '../frames/Alert';
import { useLeave } from '../frames/useLeave';

/** The mounted forms. Each function returns whether its form is in front and has unsaved input. */
const open = new Set<() => boolean>();

/** Whether the user may switch to another part of the screen. Asks them if there is unsaved input. */
export const mayChangeSection = () => mayLeave([...open].some((isUnsaved) => isUnsaved()));

/** The navigation actions that the user was asked about: only one of a screen's forms asks. */
const asked = new WeakSet<object>();

/**
 * Asks before the user leaves unsaved input, by going back or by switching tabs. `tabsKeepIt` means that
 * another tab loses nothing, so only going back asks.
 */
export function useUnsaved(unsaved: boolean, { tabsKeepIt = false } = {}): void {
  const navigation = useNavigation();
  useUnfinished(unsaved);
  usePreventRemove(unsaved, async ({ data: { action } }) => {
    if (asked.has(action)) return;
    asked.add(action);
    // A reset can't be stopped: some browsers report their back button only after the address has changed,
    // and signing in or out removes all screens at once.
    const gone = action.type === 'RESET';
    // With this screen as its `source`, the navigators around its tabs wouldn't know the action.
    if (gone || (await mayLeave(true))) navigation.dispatch({ source: undefined, ...action });
  });

  const leave = useLeave();
  const isUnsaved = useEffectEvent(() => unsaved && navigation.isFocused());
  const goBack = useEffectEvent(() => {
    if (!isUnsaved()) return false;
    leave();
    return true;
  });
  useEffect(() => onUnhandledBack(() => goBack()), []);
  useEffect(() => {
    if (tabsKeepIt) return;
    const entry = () => isUnsaved();
    open.add(entry);
    return () => void open.delete(entry);
  }, [tabsKeepIt]);
}
