import { useRouter } from 'expo-router';

import { useInFront } from './useInFront';

/**
 * Leaves a screen: back, or home from one that the app was opened with. Nothing where it was left
 * already, by a second tap or while something was being saved: that would close the one beneath.
 */
export function useLeave(): () => void {
  const router = useRouter();
  const inFront = useInFront();
  return () => {
    if (!inFront()) return;
    if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
