import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { onUnhandledBack } from '@/platform/backButton';

import { mayLeave } from '../frames/Alert';
import { useLeave } from '../frames/useLeave';

/** The mounted forms. Each function returns whether its form is in front and has unsaved input. */
const mountedForms = new Set<() => boolean>();

/** Whether the user may switch to another section of the screen. Asks them if there is unsaved input. */
export const mayChangeSection = () => mayLeave([...mountedForms].some((isUnsaved) => isUnsaved()));

/** Navigation actions that the user was already asked about, so that two forms on a screen don't both ask. */
const askedActions = new WeakSet<object>();

/**
 * Asks for confirmation when the user goes back or switches tabs with unsaved input. With `tabsKeepIt`, the
 * input survives a switch of tabs, so only going back asks.
 */
export function useUnsaved(unsaved: boolean, { tabsKeepIt = false } = {}): void {
  const navigation = useNavigation();
  useUnfinished(unsaved);
  usePreventRemove(unsaved, async ({ data: { action } }) => {
    if (askedActions.has(action)) return;
    askedActions.add(action);
    // A reset can't be stopped: some browsers report their back button only after the address has changed,
    // and signing in or out removes all screens at once.
    const isReset = action.type === 'RESET';
    // `dispatch` would add this screen as the `source`, which the navigators outside the tabs don't know.
    if (isReset || (await mayLeave(true))) navigation.dispatch({ source: undefined, ...action });
  });

  const leave = useLeave();
  const isUnsaved = useEffectEvent(() => unsaved && navigation.isFocused());
  const handleBack = useEffectEvent(() => {
    if (!isUnsaved()) return false;
    leave();
    return true;
  });
  useEffect(() => onUnhandledBack(() => handleBack()), []);
  useEffect(() => {
    if (tabsKeepIt) return;
    const isFormUnsaved = () => isUnsaved();
    mountedForms.add(isFormUnsaved);
    return () => void mountedForms.delete(isFormUnsaved);
  }, [tabsKeepIt]);
}
