import { I18nManager } from 'react-native';

import type { LayoutDirection, LayoutRoot as Root } from './types';

export const layoutDirection: LayoutDirection = {
  isRtl: () => I18nManager.getConstants().isRTL,
  want(rtl) {
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
  },
  // Only the toolkit's types lack the word.
  textStart: 'start' as 'left',
  // A phone measures from the left in both directions.
  scrollX: (fromStart, room) => (layoutDirection.isRtl() ? room - fromStart : fromStart),
};

export const LayoutRoot: Root = ({ children }) => children;
