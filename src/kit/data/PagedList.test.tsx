/*
 * Renders `PagedList` on top of the real `usePaged` with a scripted `load`, so a page travels from
 * its promise through the hook to a drawn row. Both tests settle the first page before they press
 * or scroll.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Text } from '../look/Text';
import { PagedList } from './PagedList';
import { usePaged } from './usePaged';

jest.mock('expo-router', () => ({ useFocusEffect: () => {}, useRouter: () => ({}) }));
jest.mock('@/core/SessionProvider', () => ({}));
// The factory calls `require` itself because Jest hoists it above the imports.
jest.mock('../content/List', () => ({ List: require('react-native').FlatList }));

// The list renders more rows on a timer, which might fire after the test.
beforeEach(() => void jest.useFakeTimers());

const load = jest.fn();

function Numbers() {
  const list = usePaged<{ id: number }, never>(load, 'numbers', { loadOnFocus: false });
  return (
    <PagedList of={list} testID="list" renderItem={({ item }) => <Text>{`n${item.id}`}</Text>} />
  );
}

/**
 * `hasMore` stays true, so the end of the data is never what stops the loading.
 */
const page = (number: number, ...ids: number[]) => ({
  items: ids.map((id) => ({ id })),
  page: number,
  hasMore: true,
});

/**
 * Here 1000 - 500 - 500 = 0 remains, less than the 250 (half the visible height) below which
 * `handleScroll` loads more.
 */
const atTheEnd = {
  contentOffset: { y: 500, x: 0 },
  contentSize: { height: 1000, width: 300 },
  layoutMeasurement: { height: 500, width: 300 },
};
const settle = () => act(async () => {});
/**
 * The async `act` lets each load finish, since scrolling during a load has no effect.
 */
const scroll = () =>
  act(async () => void fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: atTheEnd }));

test('PagedList offers a retry when the first page fails', async () => {
  load.mockRejectedValueOnce(new Error('لا يوجد اتصال.')).mockResolvedValueOnce(page(1, 1));
  render(<Numbers />);
  await settle();
  screen.getByText('لا يوجد اتصال.');
  await act(async () => void fireEvent.press(screen.getByText('إعادة المحاولة')));
  screen.getByText('n1');
});

test('PagedList shows a button instead of loading by itself after several pages without new items', async () => {
  load.mockReset().mockImplementation(async (number) => page(number, 1));
  render(<Numbers />);
  await settle();
  for (let times = 0; times < 20; times++) await scroll();
  // Pages 1 to 5 all held item 1, so the other 15 scrolls loaded nothing.
  expect(load).toHaveBeenCalledTimes(5);
  load.mockImplementation(async (number) => page(number, number));
  await act(async () => void fireEvent.press(screen.getByText('عرض المزيد')));
  screen.getByText('n6');
  await scroll();
  screen.getByText('n7');
});
