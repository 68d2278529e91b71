import { useRouter } from 'expo-router';

import { useInFront } from './useInFront';

/**
 * Gives the way back from a screen, or home where there is nothing to go back to. Does nothing once the
 * screen has been left, as by a second tap: that would close the screen beneath.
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
