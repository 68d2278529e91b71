/*
 * Tests the listing card from the outside, by its labels, texts and navigation. The router,
 * session, market API, event tracking and error notices are mocked, while the readers of server
 * records, the token and the offline switch are real. The tests cover saving, opening, malformed
 * records, and which state, price and distance a card shows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { trackProduct } from '@/core/events';
import { Api } from '@/core/marketApi';
import { setOffline } from '@/core/offline';
import { saveToken } from '@/core/token';
import { readListing, readListings, type ListingRecord } from '@/core/wire/listing';
import { notifyError } from '@/kit/errors';

import { ListingCard } from './ListingCard';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with `mock`.
 */
const mockPush = jest.fn();
let mockUser: { id: number } | null = null;

jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));
// The factory reads `mockUser` on each call, so a test can change the user just before it renders.
jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => select({ user: mockUser }),
}));
jest.mock('@/core/marketApi', () => ({ Api: { toggleFav: jest.fn() } }));
// The two fixed traces differ, so a test can tell from the route whether the trace came from
// `newTrace` or from `trackProduct`.
jest.mock('@/core/events', () => ({
  newTrace: () => 'fresh',
  trackProduct: jest.fn(() => 'searched'),
}));
jest.mock('@/kit/errors', () => ({ notifyError: jest.fn(), message: String }));

const toggleFav = jest.mocked(Api.toggleFav);
const phone: ListingRecord = { id: 7, title: 'هاتف', price: 1000, currency: 'EGP', fav: false };
const SAVE = 'حفظ الإعلان';
const SAVED = 'إلغاء حفظ الإعلان';

beforeEach(async () => {
  // Clears the recorded calls but keeps the implementations, so `trackProduct` still returns
  // 'searched'.
  jest.clearAllMocks();
  mockUser = { id: 1 };
  await saveToken('somebody');
});
// The token outlives a single test, so it is removed after each one.
afterEach(() => saveToken(null));

/**
 * The async `act` lets the promises started by the press settle before the next assertion. Several
 * copies of a card may share a label, so the first is pressed.
 */
const press = (label: string) =>
  act(async () => fireEvent.press(screen.getAllByLabelText(label)[0]!));

describe('saving', () => {
  test('shows on every copy of the listing, until a fresh reply knows better', async () => {
    toggleFav.mockResolvedValue({ fav: true });
    const onFavorite = jest.fn();
    render(
      <>
        <ListingCard item={phone} compact onFavorite={onFavorite} />
        <ListingCard item={{ ...phone }} />
      </>,
    );
    await press(SAVE);
    expect(screen.getAllByLabelText(SAVED)).toHaveLength(2);
    expect(onFavorite).toHaveBeenCalledTimes(1);

    // Reads a record as if it had just arrived, for the effect on the hearts; the returned listing
    // isn't used.
    const hear = () => act(() => void readListing({ ...phone, fav: false }));
    hear();
    // A reply that comes right after the press may be older than the save, so its `fav: false`
    // must not undo the heart.
    expect(screen.getAllByLabelText(SAVED)).toHaveLength(2);
    // Moves the clock a minute on, so the age of the press no longer shields the heart and the
    // offline switch alone decides.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    setOffline(1);
    hear();
    // Offline, a record isn't fresh from the server, so it still changes nothing.
    expect(screen.getAllByLabelText(SAVED)).toHaveLength(2);
    setOffline();
    hear();
    // Online again, the same record counts and empties both hearts.
    expect(screen.getAllByLabelText(SAVE)).toHaveLength(2);
    jest.restoreAllMocks();
  });

  test('a save whose reply was lost is not undone by pressing again', async () => {
    // The listing was already saved on the server, so the first toggle removes it and answers
    // false. The second answer, true, must follow from the same single press.
    toggleFav.mockResolvedValueOnce({ fav: false }).mockResolvedValueOnce({ fav: true });
    render(<ListingCard item={phone} />);
    await press(SAVE);
    screen.getByLabelText(SAVED);
  });

  test('a failure is told and changes nothing', async () => {
    toggleFav.mockRejectedValue(new Error('لا يوجد اتصال'));
    render(<ListingCard item={phone} />);
    await press(SAVE);
    expect(notifyError).toHaveBeenCalled();
    // The heart is unsaved as before and can be pressed again.
    expect(screen.getByLabelText(SAVE)).toBeEnabled();
  });

  test('a guest signs in first, and sees nothing of the last user’s', async () => {
    toggleFav.mockResolvedValue({ fav: true });
    const { unmount } = render(<ListingCard item={phone} />);
    // Saves as the signed-in user first, so there is a heart that the guest could wrongly see.
    await press(SAVE);
    unmount();
    mockUser = null;
    await saveToken(null);
    // Forgets the first user's call, so the last assertion speaks of the guest's press alone.
    toggleFav.mockClear();
    render(<ListingCard item={phone} />);
    // Finding the unsaved label is itself a check: the earlier heart doesn't show for the guest.
    await press(SAVE);
    expect(mockPush).toHaveBeenCalledWith('/auth');
    expect(toggleFav).not.toHaveBeenCalled();
  });
});

describe('opening', () => {
  // An undefined `trace` matches a missing one too, since this matcher treats the two as equal.
  const opened = (trace: string | undefined) =>
    expect(mockPush).toHaveBeenCalledWith({ pathname: '/listing/[id]', params: { id: 7, trace } });

  test('counts for the search that found it', async () => {
    render(<ListingCard item={phone} searchTrace="search" />);
    await press(phone.title);
    expect(trackProduct).toHaveBeenCalledWith('listing:7', 'search', undefined, 'search');
    opened('searched');
  });

  test('otherwise only carries a trace, and none for a guest', async () => {
    render(<ListingCard item={phone} />);
    await press(phone.title);
    opened('fresh');
    mockUser = null;
    render(<ListingCard item={phone} searchTrace="search" />);
    await press(phone.title);
    opened(undefined);
    // Covers both halves: a signed-in user without a search, and a guest with one.
    expect(trackProduct).not.toHaveBeenCalled();
  });

  test('a catalogue product leads to its catalogue and has no heart', async () => {
    render(<ListingCard item={{ ...phone, catalogProduct: 'p1', catalogOffer: 'o1' }} />);
    // Uses a query because it returns null when nothing matches, where `getBy` would throw.
    expect(screen.queryByLabelText(SAVE)).toBeNull();
    await press(phone.title);
    expect(mockPush).toHaveBeenCalledWith(
      expect.objectContaining({
        pathname: '/studio',
        params: expect.objectContaining({ product: 'p1', offer: 'o1', country: 'EG' }),
      }),
    );
  });
});

test('a malformed listing takes nothing else with it', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const record = { of: 'another service' };
  // Three kinds of damage: no record at all, an object as the title, and a usable title with
  // several bad lesser fields.
  const reply = [
    null,
    { ...phone, title: record },
    { ...phone, id: 8, title: 'ساعة', city: record, created_at: 5, price: '', attrs: [record] },
  ];
  const listings = readListings({ items: reply });
  // Skips the readers, so the card itself meets an object where it expects a city.
  const unread = { ...phone, city: record } as object as ListingRecord;
  render(
    <>
      {[unread, ...listings].map((item) => (
        <ListingCard key={item.id} item={item} />
      ))}
    </>,
  );
  // Of the four inputs only the watch with id 8 ends up as a listing; the others neither show as
  // one nor stop it from rendering.
  expect(screen.getAllByTestId('listing')).toHaveLength(1);
  expect(screen.queryByText('ساعة')).toBeTruthy();
});

test('one state at a time: sold before reserved before promoted', () => {
  // Reserved and promoted at once; the first render adds sold on top. Each step checks that the
  // stronger state hides a weaker one.
  const item = { ...phone, featured: true, promotion: 'c', attrs: { _reserved: true } };
  const { rerender } = render(<ListingCard compact item={{ ...item, status: 'sold' }} />);
  expect(screen.queryByText('تم البيع')).toBeTruthy();
  expect(screen.queryByText('محجوز')).toBeNull();
  rerender(<ListingCard compact item={item} />);
  expect(screen.queryByText('محجوز')).toBeTruthy();
  expect(screen.queryByText('مُروَّج')).toBeNull();
});

test('a free listing says so, whatever its price', () => {
  // The price of 1000 stays in the record, so the last assertion proves that the card leaves it
  // out.
  const item = { ...phone, market: 'SA', negotiable: true, attrs: { _free: '1' } };
  render(<ListingCard item={item} />);
  expect(screen.getAllByText('مجاني')).toHaveLength(1);
  expect(screen.queryByText('قابل للتفاوض')).toBeNull();
  expect(screen.queryByText(/1,000/)).toBeNull();
});

test('a distance is from "your position" only where the search is around it', () => {
  const near = { ...phone, km: 3 };
  const { rerender } = render(<ListingCard item={near} from={{ src: 'gps' }} />);
  // `getByText` throws when nothing matches, so it serves as the assertion.
  screen.getByText(/3 كم من موقعك/);
  rerender(<ListingCard item={near} from={{ src: 'city' }} />);
  // The `$` requires the text to end right after the distance, which rules out the words "from
  // your position".
  screen.getByText(/3 كم$/);
});
