import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { onLastBack } from '@/platform/backButton';

import { mayLeave } from '../frames/Alert';
import { useLeave } from '../frames/useLeave';

/** What people write in now. Each tells whether it is in front, with something unsaved. */
const open = new Set<() => boolean>();

/** Whether the open part of the screen in front may make room for another one. */
export const mayChangePart = () => mayLeave([...open].some((isUnsaved) => isUnsaved()));

/** The steps that were asked about: of all that isn't saved on a screen, one asks. */
const asked = new WeakSet<object>();

/**
 * While something on this screen isn't saved, whoever goes back or to another tab is asked first. With
 * `tabsKeepIt` other tabs take nothing away, and only the way back asks.
 */
export function useUnsaved(unsaved: boolean, { tabsKeepIt = false } = {}): void {
  const navigation = useNavigation();
  useUnfinished(unsaved);
  usePreventRemove(unsaved, async ({ data: { action } }) => {
    if (asked.has(action)) return;
    asked.add(action);
    // Some browsers tell of their back button only once the address has changed, and who signs in or out
    // leaves all screens in the same moment.
    const gone = action.type === 'RESET';
    // Repeated in this screen's name, the step would be unknown to the screens around its tabs.
    if (gone || (await mayLeave(true))) navigation.dispatch({ source: undefined, ...action });
  });

  const leave = useLeave();
  const isUnsaved = useEffectEvent(() => unsaved && navigation.isFocused());
  const goBack = useEffectEvent(() => {
    if (!isUnsaved()) return false;
    leave();
    return true;
  });
  useEffect(() => onLastBack(() => goBack()), []);
  useEffect(() => {
    if (tabsKeepIt) return;
    const entry = () => isUnsaved();
    open.add(entry);
    return () => void open.delete(entry);
  }, [tabsKeepIt]);
}
