import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { layoutDirection } from '@/platform/direction';

/** The padding that keeps content clear of a navigation bar or camera at the sides of the screen. */
export function useSidePadding() {
  const { left, right } = useSafeAreaInsets();
  const [paddingStart, paddingEnd] = layoutDirection.isRtl() ? [right, left] : [left, right];
  return { paddingStart, paddingEnd };
}
