/*
 * Runs `List` on the real FlashList with invented measurements, to check what happens when a list
 * is replaced by a shorter one or by one with other columns. The sizes are a window 400 wide and
 * 900 high and rows of 100, so scroll offsets translate directly into items.
 */
import { act, fireEvent, render } from '@testing-library/react-native';
import { Text } from 'react-native';

import { List } from './index';

/** The height of the header above the first row. */
let mockHeaderHeight = 0;

jest.unmock('./index');
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const tall = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: tall(900),
    // Read at each measurement, so a test sets the header's height before it renders.
    measureFirstChildLayout: () => ({ ...tall(900)(), y: mockHeaderHeight }),
    measureItemLayout: tall(100),
  };
});

const listOf = (length: number, numColumns = 1) => (
  <List
    numColumns={numColumns}
    testID="list"
    data={Array.from({ length }, (_, index) => index)}
    keyExtractor={String}
    renderItem={({ item }) => <Text>{item}</Text>}
  />
);

jest.useFakeTimers();

it('List does not throw when a row reports its size after a shorter list has replaced it', () => {
  const { getByText, rerender } = render(listOf(5));
  let row = getByText('4');
  // Climbs from the text to the nearest ancestor that listens for its layout. The handler is taken
  // before the rerender, because the row is gone afterwards.
  while (!row.props.onLayout) row = row.parent!;
  const { onLayout } = row.props;
  rerender(listOf(2));
  const layout = { x: 0, y: 0, width: 400, height: 300 };
  expect(() => act(() => onLayout({ nativeEvent: { layout } }))).not.toThrow();
});

it('List keeps its position when the number of columns changes', () => {
  const { getByText, queryByText, getByTestId, rerender } = render(listOf(300, 2));
  act(() => jest.runAllTimers());
  // With two columns, 5000 is the top of row 50, whose first item is 100. With three columns, the
  // same item sits in row 33.
  const scroll = { contentOffset: { x: 0, y: 5000 }, contentSize: { width: 400, height: 15_000 } };
  fireEvent.scroll(getByTestId('list'), { nativeEvent: scroll });
  act(() => jest.runAllTimers());
  getByText('100');
  rerender(listOf(300, 3));
  act(() => jest.runAllTimers());
  getByText('100');
  // Item 0 would be drawn if the new list had started at the top.
  expect(queryByText('0')).toBeNull();
});

it('List stays at the top when the columns change while its header fills the screen', () => {
  // Taller than the 900 of the window, so at offset 0 no row counts as the first visible one and
  // the new list starts at its top.
  mockHeaderHeight = 1000;
  const { getByText, rerender } = render(listOf(300, 2));
  act(() => jest.runAllTimers());
  rerender(listOf(300, 3));
  act(() => jest.runAllTimers());
  getByText('0');
});
