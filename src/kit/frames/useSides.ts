import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { layoutDirection } from '@/platform/direction';

/**
 * Keeps a window's content clear of the phone's own buttons, and of its camera, where those stand at
 * the side.
 */
export function useSides() {
  const { left, right } = useSafeAreaInsets();
  const [paddingStart, paddingEnd] = layoutDirection.isRtl() ? [right, left] : [left, right];
  return { paddingStart, paddingEnd };
}
