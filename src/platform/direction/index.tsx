import { I18nManager } from 'react-native';

import type { LayoutDirection, LayoutRoot as Root } from './types';

const LATIN_BEFORE_ARABIC = /^[^\n\r\u2028\u2029\u0620-\u06FFa-z]*[a-z].*[\u0620-\u06FF]/gim;
const ARABIC_BEFORE_LATIN = /^[^\n\r\u2028\u2029\u0620-\u06FFa-z]*[\u0620-\u06FF].*[a-z]/gim;

export const layoutDirection: LayoutDirection = {
  isRtl: () => I18nManager.getConstants().isRTL,
  set(rtl) {
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
  },
  // React Native accepts 'start', but its types don't know it.
  textStart: 'start' as 'left',
  // Android ignores `writingDirection`. A line gets its direction from its first letter or direction mark.
  directed: (text, direction) =>
    direction === 'rtl'
      ? text.replace(LATIN_BEFORE_ARABIC, '\u200F$&')
      : text.replace(ARABIC_BEFORE_LATIN, '\u200E$&'),
  // Android measures `x` from the left in both directions.
  scrollX: (fromStart, room) => (layoutDirection.isRtl() ? room - fromStart : fromStart),
};

export const LayoutRoot: Root = ({ children }) => children;
