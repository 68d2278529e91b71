import { useFocusEffect, useNavigationContainerRef } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';

import { stackWith } from './navigation';

/** Returns to the home screen that is already open. A new one would load its feed again. */
export function returnHome({
  current: screens,
}: ReturnType<typeof useNavigationContainerRef>): void {
  // Two steps: if the page below has unsaved input, the user can refuse the second one and stay there.
  if (screens?.canGoBack()) screens.goBack();
  const home = StackActions.popTo('(tabs)', { screen: 'index' });
  screens?.dispatch({ ...home, target: stackWith('(tabs)', screens.getRootState())?.key });
}

/** The screen for routes that this build leaves out. */
export function GoHome() {
  const screens = useNavigationContainerRef();
  useFocusEffect(() => returnHome(screens));
  return null;
}
