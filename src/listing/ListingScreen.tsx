/*
 * Shows one listing without letting the user change it. The id from the route becomes a request,
 * `readListingPage` turns the reply into typed data, and `Loaded` passes the listing on to
 * `Details`, which only lays it out.
 */
import { thumb } from '@/core/media';
import { Api } from '@/core/marketApi';
import { readListingPage, type ListingDetail } from '@/core/wire/listing';
import { num } from '@/kit/format';
import { Box } from '@/kit/primitives';
import { RetryImage } from '@/kit/RetryImage';
import { Screen } from '@/kit/Screen';
import { Loaded } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useResource } from '@/kit/useResource';
import { useRouteParams } from '@/kit/useRouteParams';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';

/** A plain page of a listing: its picture, price, place and words. */
export function ListingScreen() {
  const id = Number(useRouteParams('id').id);
  // If `readListingPage` throws, the promise is rejected, just as when the request itself fails.
  const resource = useResource(() => Api.listing(id).then(readListingPage), [id]);
  return (
    <Screen title="الإعلان">
      <Loaded of={resource}>{({ listing }) => <Details listing={listing} />}</Loaded>
    </Screen>
  );
}

function Details({ listing }: { listing: ListingDetail }) {
  // Either name may be missing or empty. The filter drops it before `translate`, which is why the
  // `!` holds, and the separator appears only between two names: a listing with just a city shows
  // the city alone.
  const place = [listing.city, listing.gov].filter(Boolean).map((name) => translate(name!));
  return (
    <Box style={{ gap: 12 }}>
      {listing.img ? (
        <RetryImage
          source={thumb(listing.img)}
          contentFit="cover"
          style={{ width: '100%', aspectRatio: 1.2, borderRadius: 18 }}
          accessibilityLabel={listing.title}
        />
      ) : null}
      <Text userContent size={20} weight="bold">
        {listing.title}
      </Text>
      <Text userContent size={22} weight="black" color={colors.navy}>
        {`${num(listing.price)} ${translate(currencyLabel(listing.currency))}`}
      </Text>
      <Text userContent color={colors.ink2}>
        {place.join(' · ')}
      </Text>
      <Text userContent size={15}>
        {listing.body ?? ''}
      </Text>
    </Box>
  );
}
