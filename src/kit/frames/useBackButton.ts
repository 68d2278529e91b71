import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { onBack } from '@/platform/backButton';

/** Runs `goBack` when Android's back button is pressed on this screen, while `active`. */
export function useBackButton(goBack: () => void, active = true): void {
  const focused = useIsFocused();
  const runGoBack = useEffectEvent(goBack);
  useEffect(() => {
    if (!focused || !active) return;
    return onBack(() => {
      runGoBack();
      return true;
    });
  }, [focused, active]);
}
