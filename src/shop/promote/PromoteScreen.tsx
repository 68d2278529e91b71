import Rocket from 'lucide-react-native/icons/rocket';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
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
  const { promotions, eligibility } = useCapabilities();
  const obstacle = !DIGITAL_PURCHASES
    ? DIGITAL_OFF
    : !promotions && (eligibility?.reason || 'الترويج المدفوع غير متاح بعد');
  if (obstacle) {
    return (
      <Screen title={TITLE}>
        <Empty glyph={Rocket} title={obstacle} />
      </Screen>
    );
  }
  return (
    <MemberScreen title={TITLE} scroll={false}>
      <Promotion listing={Number(listing)} />
    </MemberScreen>
  );
}

function Promotion({ listing }: { listing: number }) {
  const offer = useResource(() => Pay.listing(listing).then(readListingPayment), [listing]);
  return (
    <Loaded of={offer}>
      {(found) => {
        const obstacle = found.eligibility?.reason || (!found.own && 'يمكنك ترويج إعلاناتك فقط');
        if (obstacle) return <Empty glyph={Rocket} title={obstacle} />;
        return <PromotionOffer listing={listing} offer={found} reload={offer.reload} />;
      }}
    </Loaded>
  );
}

const TITLE = 'ترويج الإعلان';
