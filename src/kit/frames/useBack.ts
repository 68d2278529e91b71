import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { onBack } from '@/platform/backButton';

/** The phone's own way back does what the button on the screen does, as long as it is `active`. */
export function useBack(goBack: () => void, active = true): void {
  const focused = useIsFocused();
  const newest = useEffectEvent(goBack);
  useEffect(() => {
    if (!focused || !active) return;
    return onBack(() => {
      newest();
      return true;
    });
  }, [focused, active]);
}
