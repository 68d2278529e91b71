/*
 * Scrolls a fake page by changing the position that every `View` reports, then counts the drawn
 * rows.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { createScrollListeners, LazyRows, ScrollListenersContext } from './lazy';

test('LazyRows draws 12 of 1000 rows, and 12 more when the page scrolls near the last one', async () => {
  const scrollListeners = createScrollListeners();
  let top = 5000;
  View.prototype.measureInWindow = (callback) => callback(0, top, 390, 900);
  render(
    <ScrollListenersContext value={scrollListeners}>
      <LazyRows items={Array.from({ length: 1000 }, (_, index) => index)} rowHeight={100}>
        {(row) => <Text key={row}>{`row ${row}`}</Text>}
      </LazyRows>
    </ScrollListenersContext>,
  );
  const rowCount = () => screen.getAllByText(/row/).length;
  expect(rowCount()).toBe(12);

  await act(async () => {
    top = 1000;
    scrollListeners.notify();
    // The new placeholder measures itself after the render, so it must be far away again, or a
    // third dozen would follow.
    top = 5000;
  });
  expect(rowCount()).toBe(24);
});
