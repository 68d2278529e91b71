import { useRouter } from 'expo-router';

/** Leaves a screen: back, or home from one that the app was opened with. */
export function useLeave(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace('/'));
}
