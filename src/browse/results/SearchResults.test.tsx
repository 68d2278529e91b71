import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import { FeedApi } from '../feed';

import { SearchResults, type SearchResultsProps } from './SearchResults';

const mockSession = { user: { id: 1 } as { id: number } | null, meta: { cats: [], govs: [] } };

jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => select(mockSession),
}));
jest.mock('@/core/marketApi', () => ({ Api: { listings: jest.fn(), searchIntent: jest.fn() } }));
jest.mock('expo-router', () => ({ useFocusEffect: () => {}, useRouter: () => ({}) }));
jest.mock('@/catalog/ListingCard', () => ({ ListingCard: () => null }));

const listings = jest.mocked(Api.listings);
const intent = jest.mocked(Api.searchIntent);
const onChange = jest.fn();
const props: SearchResultsProps = {
  value: { country: 'EG', q: 'كنبة', max: 5 },
  onChange,
  onOpenFilters: () => {},
  onClearAll: () => {},
  byUser: true,
};

const page = (total: number, more = {}) => ({
  items: Array.from({ length: total }, (_, id) => ({ id, title: '' })),
  page: 1,
  pages: 1,
  total,
  ...more,
});

const settle = () => act(async () => void jest.runAllTimers());

async function show(changes: Partial<SearchResultsProps> = {}) {
  render(<SearchResults {...props} {...changes} />);
  await settle();
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockSession.user = { id: 1 };
  listings.mockResolvedValue(page(7));
  intent.mockResolvedValue({ watching: true });
});

test("a user's own words are watched for them", async () => {
  await show();
  expect(intent).toHaveBeenCalledTimes(1);
  screen.getByText('7 نتيجة');
  screen.getByText('سننبهك عند إضافة منتج يطابق هذا البحث.');
  screen.rerender(<SearchResults {...props} value={{ country: 'EG', max: 5 }} />);
  await settle();
  expect(screen.queryByText('سننبهك عند إضافة منتج يطابق هذا البحث.')).toBeNull();
});

test.each([
  ['a guest', {}, true],
  ['a search that a link brought', { byUser: false }, false],
  ['a search without words', { value: { cat: 'cars' } }, false],
])('nothing is watched for %s', async (_who, changes, guest) => {
  if (guest) mockSession.user = null;
  await show(changes);
  expect(intent).not.toHaveBeenCalled();
});

test("a wider search carries the empty one's token until something else changes", async () => {
  listings.mockResolvedValue(page(0, { recovery: 'r1' }));
  jest.spyOn(FeedApi, 'count').mockResolvedValue(3);
  await show();
  screen.getByText('لا نتائج لـ«كنبة» بهذه الفلاتر');
  fireEvent.press(screen.getByText('احذف السعر (+3)'));
  const [[wider]] = onChange.mock.calls;
  expect(wider).toEqual({ country: 'EG', q: 'كنبة' });

  screen.rerender(<SearchResults {...props} value={wider} />);
  await settle();
  expect(listings).toHaveBeenLastCalledWith(expect.objectContaining({ recovery: 'r1' }));
  screen.rerender(<SearchResults {...props} value={{ ...wider, days: 7 }} />);
  await settle();
  expect(listings).toHaveBeenLastCalledWith(expect.objectContaining({ recovery: undefined }));
});

test('who will hear of new finds is not asked whether they want to', async () => {
  listings.mockResolvedValue(page(0));
  await show({ onClearAll: undefined });
  screen.getByText('سننبهك عند إضافة منتج يطابق هذا البحث.');
  expect(screen.queryByText('نبّهني عند التوفر')).toBeNull();
  expect(screen.queryByText('أو وسّع البحث بمسح الفلاتر')).toBeNull();
  screen.unmount();
  intent.mockRejectedValue(new Error());
  await show();
  screen.getByText('نبّهني عند التوفر');
  screen.getByText('أو وسّع البحث بمسح الفلاتر');
});

test('an alert asked for in the filters opens with the results, unless a guest asked', async () => {
  await show({ alertSignal: 5 });
  expect(screen.getByDisplayValue('كنبة')).toBeTruthy();
  screen.unmount();
  mockSession.user = null;
  await show({ alertSignal: 6 });
  expect(screen.queryByDisplayValue('كنبة')).toBeNull();
});
