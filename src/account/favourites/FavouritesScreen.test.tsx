/*
 * Holds back the server's reply to a save, opens a page of saved listings meanwhile, and checks
 * that the page catches up once the reply is in. The same card stays mounted throughout, and each
 * table row supplies another page with a label to look for.
 */
import { act, screen } from '@testing-library/react-native';

import { ListingCard } from '@/classifieds/ListingCard';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ProfileScreen } from '../profile/ProfileScreen';
import { FavouritesScreen } from './FavouritesScreen';

const LISTING = 'بيانو خشب\nguitars | 9000 | المعادي | seller | 2m | oud brown';

test.each([
  { page: 'the favourites', Page: FavouritesScreen, shown: 'بيانو خشب' },
  { page: 'the profile’s numbers', Page: ProfileScreen, shown: 'المحفوظة: 4' },
])('a listing that is still being saved when $page load is added to them', async (row) => {
  const { Page, shown } = row;
  // The card element holds this very object, so the id that `prepare` writes into it replaces the
  // 0.
  const item = { id: 0, title: 'بيانو' };
  const card = <ListingCard item={item} />;
  const { update } = await showScreen(card, {
    as: 'buyer',
    prepare(market) {
      [item.id] = market.publish(LISTING) as [number];
      market.misbehave({ path: /favorites\/\d/, how: { delay: 3000 } });
    },
  });
  await press('حفظ الإعلان');
  await update(
    <>
      {card}
      <Page />
    </>,
  );
  expect(screen.queryByLabelText(shown)).toBeNull();
  await act(() => wait(3000));
  expect(screen.getByLabelText(shown)).toBeOnTheScreen();
});
