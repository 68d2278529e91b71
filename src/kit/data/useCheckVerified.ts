import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useSession } from '@/core/SessionProvider';
import { appActivity } from '@/platform/appState';

/** Checks whether the user has been verified, each time that the screen or the app comes to the front. */
export function useCheckVerified(): void {
  const checkVerified = useSession((session) => session.checkVerified);
  useFocusEffect(
    useCallback(() => {
      void checkVerified();
      return appActivity.onActive(() => void checkVerified());
    }, [checkVerified]),
  );
}
