/*
 * Checks when a `MenuSheet` reports that it has closed and when it runs the chosen item. `Menu`
 * holds the visibility and logs both events in one list, so the tests can compare their order,
 * while fake timers drive the slide and the delay after it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import Trash from 'lucide-react-native/icons/trash';
import { useState } from 'react';

import { MenuSheet } from './ItemSheets';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
// The promise never settles, so the motion setting can't change in the middle of a test.
jest.mock('@/platform/motion', () => ({
  motion: { isReduced: () => new Promise(() => {}), onChange: () => () => {} },
}));

let log: string[];
let closedAt: number;
let actedAt: number;

function Menu() {
  const [visible, setVisible] = useState(true);
  return (
    <MenuSheet
      visible={visible}
      onClose={() => {
        log.push('closed');
        closedAt = Date.now();
        setVisible(false);
      }}
      items={['أول', 'ثان'].map((label) => ({
        key: label,
        label,
        icon: Trash,
        color: '#000',
        onPress: () => {
          log.push(label);
          actedAt = Date.now();
        },
      }))}
    />
  );
}

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  log = [];
});

test('MenuSheet runs only the item that was pressed first, after the panel has closed', () => {
  render(<Menu />);
  // Long enough for the 240 ms opening slide.
  wait(300);
  const second = screen.getByRole('button', { name: 'ثان' });
  fireEvent.press(screen.getByRole('button', { name: 'أول' }));
  // The first press has already started the closing, so this one must be ignored.
  fireEvent.press(second);
  wait(1000);
  expect(log).toEqual(['closed', 'أول']);
  // Fake timers also move `Date.now()`, so the gap is exactly `ACTION_DELAY_MS`.
  expect(actedAt - closedAt).toBe(120);
  expect(screen.queryByText('أول')).toBeNull();
});

test('MenuSheet runs the pressed item even if its screen is gone by then', () => {
  render(<Menu />);
  wait(300);
  fireEvent.press(screen.getByRole('button', { name: 'أول' }));
  // The closing animation and the timeout after it have to finish without the component.
  screen.unmount();
  wait(1000);
  expect(log).toEqual(['closed', 'أول']);
});

test('a press outside the panel closes a MenuSheet without running an item', () => {
  render(<Menu />);
  wait(300);
  fireEvent.press(screen.getByRole('button', { name: 'إغلاق' }));
  wait(1000);
  expect(log).toEqual(['closed']);
});
