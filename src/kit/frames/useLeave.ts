import { useRouter } from 'expo-router';

import { useInFront } from './useInFront';

/**
 * Returns a function that goes back, or home if there is no previous screen. Calling it again does nothing: a
 * second tap would also close the screen below.
 */
export function useLeave(): () => void {
  const router = useRouter();
  const isInFront = useInFront();
  return () => {
    if (!isInFront()) return;
    if (router.canGoBack()) router.back();
    else router.replace('/');
  };
}
