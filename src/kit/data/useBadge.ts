import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useSession } from '@/core/SessionProvider';
import { appActivity } from '@/platform/appState';

/** For pages that treat the verified otherwise: they learn of it whenever somebody comes to them. */
export function useBadge(): void {
  const checkVerified = useSession((session) => session.checkVerified);
  useFocusEffect(
    useCallback(() => {
      void checkVerified();
      return appActivity.onActive(() => void checkVerified());
    }, [checkVerified]),
  );
}
