import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/**
 * For addresses that have no page in this build: goes back to the home that is open, not to a second
 * one.
 */
export function GoHome() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo('/'), [router]));
  return null;
}
