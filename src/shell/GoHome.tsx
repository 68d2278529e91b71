import { useFocusEffect, useNavigationContainerRef } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';

import { stackWith } from './navigation';

/** Back to the home that is there: another one would load a feed of its own. */
export function leadHome({ current: screens }: ReturnType<typeof useNavigationContainerRef>): void {
  // Whoever stays for something unsaved stays on its page.
  if (screens?.canGoBack()) screens.goBack();
  const home = StackActions.popTo('(tabs)', { screen: 'index' });
  screens?.dispatch({ ...home, target: stackWith('(tabs)', screens.getRootState())?.key });
}

/** For addresses that have no page in this build. */
export function GoHome() {
  const screens = useNavigationContainerRef();
  useFocusEffect(() => leadHome(screens));
  return null;
}
