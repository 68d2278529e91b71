import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { onLastBack } from '@/platform/backButton';

import { mayLeave } from './Alert';
import { useLeave } from './useLeave';

/** While something on this screen isn't saved, whoever goes back is asked first. */
export function useUnsaved(unsaved: boolean): void {
  const navigation = useNavigation();
  usePreventRemove(unsaved, async ({ data: { action } }) => {
    // Some browsers tell of their back button only once the address has changed.
    const gone = action.type === 'RESET';
    if (await mayLeave(!gone)) navigation.dispatch(action);
  });

  const leave = useLeave();
  const goBack = useEffectEvent(() => {
    if (!unsaved || !navigation.isFocused()) return false;
    leave();
    return true;
  });
  useEffect(() => onLastBack(() => goBack()), []);
}
