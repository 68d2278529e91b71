import { router } from 'expo-router';

/**
 * The browser's history notes the first page before that has its parts: its back button would build
 * another one, with another feed. Once the page stands, it is noted again.
 */
export function completeFirstEntry(): () => void {
  const timer = setTimeout(() => router.setParams({}), 2000);
  return () => clearTimeout(timer);
}
