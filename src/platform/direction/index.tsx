import { I18nManager } from 'react-native';

import type { LayoutDirection, LayoutRoot as Root } from './types';

export const layoutDirection: LayoutDirection = {
  isRtl: () => I18nManager.getConstants().isRTL,
  want(rtl) {
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
  },
};

export const LayoutRoot: Root = ({ children }) => children;
