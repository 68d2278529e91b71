import { router, useFocusEffect } from 'expo-router';

/** Back to the home that is there: another one would load a feed of its own. */
export function leadHome(): void {
  // Whoever stays for something unsaved stays on its page.
  if (router.canGoBack()) router.back();
  router.dismissTo('/');
}

/** For addresses that have no page in this build. */
export function GoHome() {
  useFocusEffect(leadHome);
  return null;
}
