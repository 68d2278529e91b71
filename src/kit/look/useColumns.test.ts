/*
 * Mounts the hook once and changes the window and screen sizes beneath it. The update runs inside
 * `act`, so the hook has drawn again before its result is read.
 */
import { act } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { showHook } from '@/testing/showScreen';

import { useColumns } from './useColumns';

const size = (width: number, height: number) => ({ width, height, scale: 2, fontScale: 1 });

test('useColumns is 3 on a tablet, even while the keyboard is open, and 2 on a phone in landscape', async () => {
  const { result } = await showHook(useColumns);
  const columns = (window: [number, number], screen: [number, number]) => {
    act(() => Dimensions.set({ window: size(...window), screen: size(...screen) }));
    return result.current;
  };
  expect(columns([1180, 820], [1180, 820])).toBe(3);
  // The window has lost half its height, but the screen's shorter side is still 820, above the
  // limit of 500.
  expect(columns([1180, 410], [1180, 820])).toBe(3);
  expect(columns([590, 820], [1180, 820])).toBe(2);
  // 844 is wide enough for three, but the shorter side of 390 is not.
  expect(columns([844, 390], [844, 390])).toBe(2);
  // A foldable phone, unfolded.
  expect(columns([780, 840], [780, 840])).toBe(3);
});
