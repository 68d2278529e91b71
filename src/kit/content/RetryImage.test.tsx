/*
 * Checks when `RetryImage` starts another attempt, with fake timers in place of real waiting. The
 * mocked image view writes each mount to `mockMounts`, so the length of that list is the number of
 * attempts. The tests send load and error events to a view by its address, and reach the
 * foreground event through the listener that the mocked app activity keeps.
 */
import { act, render, screen } from '@testing-library/react-native';

import { RetryImage } from './RetryImage';

let clock = Date.now();
let mockMounts: string[] = [];
let mockBecomeActive: () => void;

jest.mock('@/platform/image', () => {
  const { useEffect, useState } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  return {
    ImageView: (props: { source: { uri: string } }) => {
      // Holds the address from the view's first render. A view that is reused for a new source
      // therefore adds no entry, and only a real remount counts as an attempt.
      const [first] = useState(props.source.uri);
      useEffect(() => void mockMounts.push(first), [first]);
      return <View testID={props.source.uri} {...props} />;
    },
  };
});
jest.mock('@/platform/appState', () => ({
  appActivity: {
    onActive: (listener: () => void) => {
      // Set only once an image has given up, because `RetryImage` starts listening then. Calling
      // it earlier would fail.
      mockBecomeActive = listener;
      return () => {};
    },
  },
}));

const picture = (uri: string) => <RetryImage source={{ uri }} />;
const fire = (uri: string, event: 'onError' | 'onLoad') =>
  act(() => screen.getByTestId(uri).props[event]({}));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Fails all four attempts, after which the image stops retrying by itself. */
function failAll(uri: string) {
  for (const pause of [2000, 6000, 15000]) {
    fire(uri, 'onError');
    wait(pause);
  }
  fire(uri, 'onError');
}

beforeEach(() => {
  jest.useFakeTimers();
  // `RetryImage` keeps the time of its last joint retry in a module variable that outlives a test.
  // Moving the clock 1,000 seconds ahead keeps that time from blocking retries here.
  jest.setSystemTime((clock += 1e6));
  mockMounts = [];
});

test('a failed image is tried four times, and again when the app returns to the foreground', () => {
  render(picture('a'));
  for (const [pause, attempts] of [
    [2000, 2],
    [6000, 3],
    [15000, 4],
  ] as const) {
    fire('a', 'onError');
    // Stops one millisecond short, to prove that the attempt starts at the full pause and not
    // before.
    wait(pause - 1);
    expect(mockMounts).toHaveLength(attempts - 1);
    wait(1);
    expect(mockMounts).toHaveLength(attempts);
  }
  fire('a', 'onError');
  wait(60_000);
  expect(mockMounts).toHaveLength(4);

  act(() => mockBecomeActive());
  expect(mockMounts).toHaveLength(5);
  // The foreground retry was mount 5 and began a new series, so its three delayed retries lead to
  // 8.
  failAll('a');
  expect(mockMounts).toHaveLength(8);
});

test('an image that loads makes failed ones try again, at most every ten seconds', () => {
  render(
    <>
      {picture('a')}
      {picture('b')}
    </>,
  );
  failAll('a');
  fire('b', 'onLoad');
  // Four mounts come from `failAll`, and the fifth from the load of `b`.
  expect(mockMounts.filter((uri) => uri === 'a')).toHaveLength(5);
  wait(9000 - 1);
  fire('b', 'onLoad');
  expect(mockMounts.filter((uri) => uri === 'a')).toHaveLength(5);
});

test('a new source cancels the retries of the old one', () => {
  render(picture('a'));
  fire('a', 'onError');
  screen.rerender(picture('b'));
  wait(2000);
  // The view was reused for `b`, so no mount was added, and the pending retry of `a` was cleared.
  expect(mockMounts).toEqual(['a']);
  fire('b', 'onError');
  wait(2000);
  expect(mockMounts).toEqual(['a', 'b']);
});
