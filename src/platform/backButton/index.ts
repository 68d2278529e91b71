import { BackHandler } from 'react-native';

import type { OnBack } from './types';

export const onBack: OnBack = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

/** For a press that nobody else keeps. Here the router has it, which asks before it leaves a screen. */
export const onLastBack: OnBack = () => () => {};
