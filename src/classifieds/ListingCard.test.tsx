/*
 * Draws listing cards against a simulated server and checks saving, opening, spoken texts, and how
 * cards cope with news and malformed data. Many checks read the accessibility value of a card,
 * because it holds price, status and place in a single string. News about a listing is simulated
 * by passing a reply straight to a reader such as `readListings`; the cards on screen must react
 * to it without getting new props.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { Api } from '@/core/marketApi';
import { setOffline } from '@/core/offline';
import { readListing, readListings, type ListingRecord } from '@/core/wire/listing';
import { readOwnListings } from '@/core/wire/ownListings';
import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ListingCard } from './ListingCard';

/**
 * Has no market, status, photo or place, so the tests add what they are about.
 */
const phone: ListingRecord = { id: 1001, title: 'هاتف', price: 1000, currency: 'EGP', fav: false };
const SAVE = 'حفظ الإعلان';
const UNSAVE = 'إلغاء حفظ الإعلان';

describe('saving a listing on its card', () => {
  // The second card gets a copy, so only the id ties the two together. Only the first has the
  // callback, which shows that it runs once for a press.
  test('marks every card of the listing, until a later reply says otherwise', async () => {
    const onFavorite = jest.fn();
    await showScreen(
      <>
        <ListingCard item={phone} compact onFavorite={onFavorite} />
        <ListingCard item={{ ...phone }} />
      </>,
      { as: 'buyer' },
    );
    await press(SAVE);
    expect(screen.getAllByLabelText(UNSAVE)).toHaveLength(2);
    expect(onFavorite).toHaveBeenCalledTimes(1);

    // Right after the press, a reply with `fav: false` may have been sent before the save, so it
    // must not clear the hearts. A minute later it counts, but not while the app is offline.
    const receive = () => act(() => void readListing({ ...phone, fav: false }));
    receive();
    expect(screen.getAllByLabelText(UNSAVE)).toHaveLength(2);
    await wait(60_000);
    setOffline(1);
    receive();
    expect(screen.getAllByLabelText(UNSAVE)).toHaveLength(2);
    setOffline();
    receive();
    expect(screen.getAllByLabelText(SAVE)).toHaveLength(2);
  });

  test('is not undone by a second press after the first reply was lost', async () => {
    await showScreen(<ListingCard item={phone} />, { as: 'buyer' });
    // Saves on the server without telling the card, which is the state after a lost reply. The
    // card still offers to save, and a plain toggle would now remove the listing from the saved
    // ones.
    await Api.toggleFav(phone.id);
    await press(SAVE);
    screen.getByLabelText(UNSAVE);
  });

  test('shows an alert and stays unsaved when the request fails', async () => {
    await showScreen(<ListingCard item={phone} />, {
      as: 'buyer',
      prepare: ({ misbehave }) => misbehave({ path: /favorites/, how: { status: 503 } }),
    });
    await press(SAVE);
    expect(alerts).toHaveLength(1);
    // The button must be usable again, not stay busy after the failure.
    expect(screen.getByLabelText(SAVE)).toBeEnabled();
  });

  test('leads a guest to sign-in, who does not see what the last user saved', async () => {
    const { address, session } = await showScreen(<ListingCard item={phone} />, { as: 'buyer' });
    await press(SAVE);
    await act(() => session.getState().logout());
    // Returns to the card as a guest. The next press looks for the "save" label, so it would fail
    // if the card still showed the buyer's save.
    act(() => router.replace('/screen'));
    await press(SAVE);
    expect(address()).toBe('/auth');
  });
});

test('cards show the latest known price and status of a listing, until a newer list says otherwise', async () => {
  const overpriced = { ...phone, deal: 12, n: 5 };
  // Both cards show listing 1001, but in different currencies. The replies below give prices in
  // pounds, so the second card must keep its 1,000 riyals throughout.
  await showScreen(
    <>
      <ListingCard compact item={overpriced} />
      <ListingCard item={{ ...overpriced, currency: 'SAR' }} />
    </>,
  );
  const spokenTexts = () =>
    screen.getAllByLabelText(phone.title).map(({ props }) => props.accessibilityValue.text);
  const inRiyals = '1,000 ر.س، أعلى من السوق 12٪';
  expect(spokenTexts()).toEqual(['1,000 ج.م، أعلى من السوق 12٪', inRiyals]);

  // Whatever `news` leaves out, such as `deal` or `status`, is absent from the reply unless
  // `phone` has it.
  const receive = (read: (reply: unknown) => unknown, news: object) =>
    act(() => void read({ items: [{ ...phone, ...news }] }));
  // This list reply alone leaves the card at 1,000. After a reply with the user's own listings,
  // list replies count as well, and the last of 950 and 900 stays. The 12% are gone then, because
  // these replies have no `deal`.
  receive(readListings, { price: 900 });
  expect(spokenTexts()).toEqual(['1,000 ج.م، أعلى من السوق 12٪', inRiyals]);
  receive(readOwnListings, {});
  for (const price of [950, 900]) receive(readListings, { price });
  expect(spokenTexts()).toEqual(['900 ج.م', inRiyals]);
  // A positive `deal` is read out as above the market and a negative one as below: 12 gave "above
  // by 12%", -10 gives "below by 10%".
  receive(readOwnListings, { price: 800, deal: -10, n: 5, status: 'sold' });
  expect(spokenTexts()).toEqual(['800 ج.م، تم البيع، أقل من السوق 10٪', inRiyals]);
  // Accepting this reply while offline would bring back the price of 1,000 and lose the sale.
  setOffline(1);
  receive(readListings, overpriced);
  expect(spokenTexts()).toEqual(['800 ج.م، تم البيع، أقل من السوق 10٪', inRiyals]);
  setOffline();
  // This reply may have been sent before the sale.
  receive(readListings, overpriced);
  expect(spokenTexts()).toEqual(['800 ج.م، تم البيع، أقل من السوق 10٪', inRiyals]);
  // Twenty seconds later a list reply is new enough to win. It has neither status nor `deal`, so
  // only the price of 700 remains.
  const later = Date.now() + 20_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  receive(readListings, { price: 700 });
  expect(spokenTexts()).toEqual(['700 ج.م', inRiyals]);
  clock.mockRestore();
});

describe('opening a listing from its card', () => {
  const EVENT = 'POST /api/m/events';

  test('is counted for the search that found the listing', async () => {
    const trace = 't1700000000000_a_b';
    const card = <ListingCard item={phone} searchTrace={trace} />;
    const { address, sent } = await showScreen(card, { as: 'buyer' });
    await press(phone.title);
    // Without a catalogue offer the target is made from the id. Event and address carry the same
    // trace, which connects the two.
    const event = expect.objectContaining({ kind: 'search', target: 'listing:1001', trace });
    expect(sent(EVENT)).toEqual([{ events: [event] }]);
    expect(address()).toBe(`/listing/1001?trace=${trace}`);
  });

  test('outside a search puts a trace into the address for members, and none for guests', async () => {
    const member = await showScreen(<ListingCard item={phone} />, { as: 'buyer' });
    await press(phone.title);
    expect(member.address()).toMatch(/^\/listing\/1001\?trace=t/);
    // Removes the member's card, so that the title pressed below can only be the guest's.
    screen.unmount();
    // A guest gets no trace even if the card was found by a search.
    const guest = await showScreen(<ListingCard item={phone} searchTrace="search" />);
    await press(phone.title);
    expect(guest.address()).toBe('/listing/1001');
    expect([...member.sent(EVENT), ...guest.sent(EVENT)]).toEqual([]);
  });

  test('leads to the catalogue for a catalogue product, which has no heart', async () => {
    const item = { ...phone, catalogProduct: 'p1', catalogOffer: 'o1' };
    const { address } = await showScreen(<ListingCard item={item} />);
    expect(screen.queryByLabelText(SAVE)).toBeNull();
    await press(phone.title);
    // `campaign` and `trace` have no value here and stay out of the address. `EG` is the fallback
    // for a listing without a market.
    expect(address()).toBe('/studio?section=catalog&product=p1&offer=o1&country=EG');
  });
});

test('a malformed listing leaves the other listings of the reply on screen', async () => {
  // React logs errors even if a boundary catches them, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const record = { of: 'another service' };
  // The last listing is wrong only in fields that a card can do without, so it has to stay.
  const reply = [
    null,
    { ...phone, title: record },
    { ...phone, id: 8, title: 'ساعة', city: record, created_at: 5, price: '', attrs: [record] },
  ];
  const listings = readListings({ items: reply });
  // Bypasses the reader, so that a card really gets an object as its city. Rendering it fails, and
  // `CardGuard` leaves its place empty.
  const unread = { ...phone, city: record } as object as ListingRecord;
  await showScreen(
    <>
      {[unread, ...listings].map((item) => (
        <ListingCard key={item.id} item={item} />
      ))}
    </>,
  );
  expect(screen.getAllByTestId('listing')).toHaveLength(1);
  expect(screen.queryByText('ساعة')).toBeTruthy();
});

test('a card shows one status: sold before reserved before promoted', async () => {
  // Reserved and promoted are both set from the start, so each step shows which label wins over
  // the others.
  const item = { ...phone, featured: true, promotion: 'c', attrs: { _reserved: true } };
  const { update } = await showScreen(<ListingCard compact item={{ ...item, status: 'sold' }} />);
  expect(screen.queryByText('تم البيع')).toBeTruthy();
  expect(screen.queryByText('محجوز')).toBeNull();
  await update(<ListingCard compact item={item} />);
  expect(screen.queryByText('محجوز')).toBeTruthy();
  expect(screen.queryByText('مُروَّج')).toBeNull();
});

test('a screen reader gets the price and place of a card, and the listing that its heart is for', async () => {
  const item = { ...phone, city: 'المعادي', status: 'sold', attrs: { condition: 'جديد' } };
  await showScreen(<ListingCard compact item={item} />);
  const spokenText = (label: string) => screen.getByLabelText(label).props.accessibilityValue.text;
  expect(spokenText(phone.title)).toBe('1,000 ج.م، تم البيع، جديد، المعادي');
  // The heart's label is the same on every card, so its value has to name the listing.
  expect(spokenText(SAVE)).toBe(phone.title);
});

test('a free listing shows "free" instead of its price', async () => {
  const item = { ...phone, market: 'SA', negotiable: true, attrs: { _free: '1' } };
  await showScreen(<ListingCard item={item} />);
  // One, not two: the word stands in place of the price, and `hideFree` keeps it out of the badges
  // on the photo.
  expect(screen.getAllByText('مجاني')).toHaveLength(1);
  expect(screen.queryByText('قابل للتفاوض')).toBeNull();
  expect(screen.queryByText(/1,000/)).toBeNull();
});

test('a distance is "from your position" only if the search is around the phone’s position', async () => {
  const nearbyPhone = { ...phone, km: 3 };
  const { update } = await showScreen(<ListingCard item={nearbyPhone} from={{ src: 'gps' }} />);
  screen.getByText(/3 كم من موقعك/);
  await update(<ListingCard item={nearbyPhone} from={{ src: 'city' }} />);
  // The `$` makes sure that no words follow the distance.
  screen.getByText(/3 كم$/);
});
