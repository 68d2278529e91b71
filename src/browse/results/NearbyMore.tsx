/*
 * Looks up listings in a wider radius and shows those that the search itself didn't. It renders
 * nothing if no listing is left to show.
 */
import { ListingCard } from '@/classifieds/ListingCard';
import { useStillShown } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { readListings } from '@/core/wire/listing';
import { useLookup } from '@/kit/data/useLookup';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, listingLayout } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { searchKeyOf, type SearchQuery } from '../query';
import { widerRadius } from './model';

const MAX_LISTINGS = 8;

/** Listings just outside the radius of a search with few results. */
export function NearbyMore({
  value,
  shown: shownIds,
}: {
  value: SearchQuery;
  shown: readonly number[];
}) {
  const radius = widerRadius(value);
  // The key holds the search and the ids already shown, so a change in either makes a new lookup.
  // It is null if there is no wider radius.
  const items = useLookup(radius ? `${searchKeyOf(value)} ${shownIds.join()}` : null, async () => {
    const wider = { ...value, radius, sort: 'near', page: 1 };
    const listings = await Api.listings(wider).then(readListings);
    // The wider circle contains the original one, so the nearest listings may all be shown
    // already. They are filtered out before the cut to eight; the other way round, nothing might
    // remain.
    return listings.filter(({ id }) => !shownIds.includes(id)).slice(0, MAX_LISTINGS);
  });
  // Called before the early return, because hooks must run in the same order in every render.
  const shownListings = useStillShown(items ?? []);
  if (!shownListings.length) return null;
  return (
    <Box style={styles.column}>
      <Text userContent accessibilityRole="header" weight="bold" size={17}>
        {say(`إعلانات أبعد قليلًا (حتى ${radius} كم)`, `A little further away (up to ${radius} km)`)}
      </Text>
      <Text size={13} color={colors.ink2}>
        نتائج نطاقك قليلة، فهذه إعلانات قريبة خارجه مرتبة بالأقرب.
      </Text>
      {shownListings.map((item) => (
        <ListingCard key={item.id} item={item} from={value} expandHorizontal={0} />
      ))}
    </Box>
  );
}

const styles = { column: { gap: listingLayout.rowGap, paddingTop: 20 } } as const;
