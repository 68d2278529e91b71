import { router } from 'expo-router';

// From the first page on, the browser's back button closes what is open.
import '@/platform/backButton';

/**
 * The browser's history stores the first page's navigation state before its tabs exist. Going back to it
 * would build a second home with a feed of its own, so the state is stored again once the page stands.
 */
export function completeFirstEntry(): () => void {
  const timer = setTimeout(() => router.setParams({}), 2000);
  return () => clearTimeout(timer);
}
