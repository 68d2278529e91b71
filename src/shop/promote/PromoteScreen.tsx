/*
 * Decides in two stages whether a listing can be promoted, and shows either the offer or the
 * reason why not. The first stage looks at the build and the capabilities, before `MemberScreen`
 * and any request. The second loads the payment details of the listing and checks the listing
 * itself.
 */
import Rocket from 'lucide-react-native/icons/rocket';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import type { CapabilityFlags } from '@/core/wire/capabilities';
import { readListingPayment } from '@/core/wire/payments';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { DIGITAL_OFF, DIGITAL_PURCHASES } from '../amounts';
import { PromotionOffer } from './PromotionOffer';

/** Sells promotion for one of the user's own listings. */
export function PromoteScreen() {
  const { listing } = useRouteParams('listing');
  const obstacle = obstacleIn(useCapabilities());
  if (obstacle) {
    return (
      <Screen title={TITLE}>
        <Empty glyph={Rocket} title={obstacle} />
      </Screen>
    );
  }
  return (
    <MemberScreen title={TITLE} scroll={false}>
      <Promotion listingId={Number(listing)} />
    </MemberScreen>
  );
}

/** Why nobody can buy promotion here; undefined if it is sold. */
function obstacleIn({ promotions, eligibility }: CapabilityFlags): string | undefined {
  // The order matters: when `DIGITAL_PURCHASES` is off, that answer wins even if `promotions` is
  // on. An empty `reason` falls through to the general text.
  if (!DIGITAL_PURCHASES) return DIGITAL_OFF;
  if (promotions) return undefined;
  return eligibility?.reason || 'الترويج المدفوع غير متاح بعد';
}

function Promotion({ listingId }: { listingId: number }) {
  const info = useResource(() => Pay.listing(listingId).then(readListingPayment), [listingId]);
  return (
    <Loaded of={info}>
      {(data) => {
        // A reason from `eligibility` comes before the check of ownership. For the user's own
        // listing without such a reason the result is `false`, and the offer is shown.
        const obstacle = data.eligibility?.reason || (!data.own && 'يمكنك ترويج إعلاناتك فقط');
        if (obstacle) return <Empty glyph={Rocket} title={obstacle} />;
        return <PromotionOffer listingId={listingId} info={data} reload={info.reload} />;
      }}
    </Loaded>
  );
}

const TITLE = 'ترويج الإعلان';
