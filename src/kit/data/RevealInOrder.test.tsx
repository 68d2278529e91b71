/*
 * Checks the reveal order by rendering one page in different loading states and listing the texts
 * that aren't hidden. A loading `Late` renders nothing, so its text is missing even when its part
 * is shown.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { RevealInOrder, useHidePartsBelow } from './RevealInOrder';

function Late({ name, loading }: { name: string; loading: boolean }) {
  useHidePartsBelow(loading);
  return loading ? null : <Text>{name}</Text>;
}

const page = (firstLoads: boolean, secondLoads: boolean) => (
  <RevealInOrder>
    <Late name="first" loading={firstLoads} />
    {firstLoads ? null : <Text>between</Text>}
    <Late name="second" loading={secondLoads} />
    <Text>last</Text>
  </RevealInOrder>
);
const shownTexts = () =>
  ['first', 'between', 'second', 'last'].filter((text) => screen.queryByText(text));

// With the clock stopped, the 2500 ms timeout can't reveal parts in the first test.
beforeEach(() => jest.useFakeTimers());

test('RevealInOrder hides a loaded part until those above have loaded, but not when they load again later', async () => {
  await render(page(true, false));
  expect(shownTexts()).toEqual([]);
  await screen.rerender(page(false, false));
  expect(shownTexts()).toEqual(['first', 'between', 'second', 'last']);
  await screen.rerender(page(true, false));
  // Everything was shown once, so `second` stays although `first` loads again.
  expect(shownTexts()).toEqual(['second', 'last']);
});

test('RevealInOrder shows the other parts after three seconds if one does not load', async () => {
  await render(page(true, true));
  await act(() => jest.advanceTimersByTime(3000));
  // The timeout reveals all parts, but only `last` has content.
  expect(shownTexts()).toEqual(['last']);
});
