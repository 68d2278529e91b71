import { StatusBar } from 'react-native';

import { statusBarStyle } from '../look/theme';

interface ScreenStatusBarProps {
  /** "light" over a photo; by default the style of the theme. */
  style?: 'light' | 'dark';
  animated?: boolean;
}

export function ScreenStatusBar({ style = statusBarStyle, animated }: ScreenStatusBarProps) {
  return (
    <StatusBar
      barStyle={style === 'light' ? 'light-content' : 'dark-content'}
      animated={animated}
    />
  );
}
