/*
 * Offers at most one payment step on a listing: promoting it if it is the viewer's own, or buying
 * it with protection. `payAction` makes the first choice from the listing and the flags. For a
 * signed-in buyer the payments service is then asked, and its answer decides whether the button
 * shows and with which price. Both buttons lead through sign-in to a page that receives the
 * listing's id.
 */
import { useRouter } from 'expo-router';
import Rocket from 'lucide-react-native/icons/rocket';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { useSession } from '@/core/SessionProvider';
import type { ListingDetail } from '@/core/wire/listing';
import { readListingPayment } from '@/core/wire/payments';
import { ActionButton } from '@/kit/controls/ActionButton';
import { useQuietResource } from '@/kit/data/useResource';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { egp } from '@/shop/amounts';

import { payAction } from './model';

interface ListingPayActionsProps {
  listing: ListingDetail;
  mine: boolean;
}

/** A button for a protected purchase, or for promoting the viewer's own listing. */
export function ListingPayActions({ listing, mine }: ListingPayActionsProps) {
  const router = useRouter();
  const signInFirst = useSignInFirst();
  const signedIn = useSession((session) => session.user !== null);
  const action = payAction(listing, { mine, flags: useCapabilities() });
  // The offer is fetched only for signed-in viewers; the others get a button without a price.
  const mayBuy = action === 'buy' && signedIn;
  // Resolves to null without a request when there is nothing to ask. `mayBuy` is among the
  // dependencies so that signing in on this page fetches the offer.
  const { data } = useQuietResource(
    async () => (mayBuy ? readListingPayment(await Pay.listing(listing.id)).escrow : null),
    [listing.id, mayBuy],
  );
  // The id is sent as text, as route parameters are strings.
  const openPage = (pathname: '/promote' | '/escrow') =>
    signInFirst(() => router.push({ pathname, params: { listing: String(listing.id) } }));

  if (action === 'promote') {
    return (
      <ActionButton
        title="روّج الإعلان (رفع / تمييز)"
        icon={Rocket}
        kind="outline"
        onPress={() => openPage('/promote')}
      />
    );
  }
  // Must come before the check of `data`, which is null for a signed-out viewer and would hide the
  // button.
  if (action === 'buy' && !signedIn) {
    return (
      <ActionButton
        title="اشترِ بحماية تافريو"
        icon={ShieldCheck}
        kind="outline"
        onPress={() => openPage('/escrow')}
      />
    );
  }
  // Shows nothing while the offer is loading, when there is none, or when the service answers with
  // an `error` instead of an offer. Past this line `data` has a price.
  if (!mayBuy || !data || 'error' in data) return null;
  return (
    <Box style={styles.column}>
      <ActionButton
        title={`اشترِ بحماية تافريو · ${egp(data.price)}`}
        icon={ShieldCheck}
        onPress={() => openPage('/escrow')}
      />
      <Text size={12} color={colors.ink2} style={styles.centred}>
        {data.guarantee
          ? `بائع معتمد: توصيل للمنزل وإرجاع خلال ${countedAfterPreposition(data.returnDays, 'يوم')}. المبلغ يبقى لدى تافريو حتى تؤكد الاستلام.`
          : 'المبلغ يبقى لدى تافريو حتى تؤكد الاستلام.'}
      </Text>
    </Box>
  );
}

const styles = { column: { gap: 6 }, centred: { textAlign: 'center' } } as const;
