/*
 * Checks that the physical insets become start and end padding: 48 at the right lands on the start
 * when reading begins there, and on the end otherwise.
 */
import { renderHook } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { layoutDirection } from '@/platform/direction';

import { useSidePadding } from './useSidePadding';

/** A phone in landscape, with its navigation bar on the right. */
const landscape = { top: 0, bottom: 0, left: 0, right: 48 };

test.each([
  ['begins', true, { paddingStart: 48, paddingEnd: 0 }],
  ['ends', false, { paddingStart: 0, paddingEnd: 48 }],
])(
  'with the navigation bar at the right, useSidePadding pads the side where reading %s',
  (_, rtl, sides) => {
    // Set before rendering, because the hook asks for the direction while it renders.
    jest.spyOn(layoutDirection, 'isRtl').mockReturnValue(rtl);
    const { result } = renderHook(useSidePadding, {
      wrapper: ({ children }) => (
        <SafeAreaInsetsContext value={landscape}>{children}</SafeAreaInsetsContext>
      ),
    });
    expect(result.current).toEqual(sides);
  },
);
