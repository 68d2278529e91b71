/*
 * Checks the row keys that `List` hands to FlashList, which is replaced by a mock that draws
 * nothing and records its props.
 */
import { render } from '@testing-library/react-native';

import { List } from './index';

interface Props {
  data: string[];
  keyExtractor: (item: string, at: number) => string;
}

jest.unmock('./index');
const mockFlashList = jest.fn<null, [Props]>(() => null);
jest.mock('@shopify/flash-list', () => ({ FlashList: (props: Props) => mockFlashList(props) }));

const keysOf = (data: string[]) => {
  render(<List data={data} keyExtractor={(item) => item} renderItem={() => null} />);
  const list = mockFlashList.mock.lastCall![0];
  return list.data.map(list.keyExtractor);
};

// Each key starts with the first item's key: a and b give "a a" and "a b", and a new first item
// turns "a a" into "new a".
it('List keeps the keys of its rows while it grows, and changes them all for another first item', () => {
  const before = keysOf(['a', 'b']);
  expect(keysOf(['a', 'b', 'c']).slice(0, 2)).toEqual(before);
  expect(keysOf(['new', 'a', 'b'])).not.toContain(before[0]);
});
