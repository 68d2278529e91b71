import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** For addresses that have no page: back to the home that is there, not to a second one. */
export function GoHome() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo('/'), [router]));
  return null;
}
