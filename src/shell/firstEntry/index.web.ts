import { router } from 'expo-router';

// Imported here, so that the browser's back button closes open panels from the first page on.
import '@/platform/backButton';

/**
 * The browser's history stores the first page's navigation state before its tabs exist. Going back to it
 * would build a second home with a feed of its own, so the state is stored again after a while.
 */
export function completeFirstEntry(): () => void {
  const timer = setTimeout(() => router.setParams({}), 2000);
  return () => clearTimeout(timer);
}
