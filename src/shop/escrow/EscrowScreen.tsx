/*
 * Decides what a visitor to the protected purchase page sees. Without the `escrow` capability
 * there is just a notice. Otherwise a `deal` in the route opens the seller's shipping form, and a
 * `listing` loads its payment data and opens the buyer's form, or shows why the listing can't be
 * bought this way.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { readListingPayment } from '@/core/wire/payments';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { ProtectedPurchase } from './ProtectedPurchase';
import { ShipDeal } from './ShipDeal';

/** The page for protected purchases: the buyer pays Tavrio here, and the seller books the courier. */
export function EscrowScreen() {
  const { listing, deal } = useRouteParams('listing', 'deal');
  const { escrow } = useCapabilities();
  if (!escrow) {
    return (
      <Screen title="الشراء المحمي">
        <Empty
          glyph={ShieldCheck}
          title="الشراء المحمي غير متاح بعد"
          message="اتفق مع البائع وعاين المنتج قبل أي دفع."
        />
      </Screen>
    );
  }
  // `deal` wins if the route has both params. The keys mount a new form when the id changes;
  // without them an address typed for one listing or deal would still stand in the form of the
  // next.
  return (
    <MemberScreen title={deal ? 'شحن الصفقة' : 'الشراء المحمي'} scroll={false}>
      {deal ? (
        <ShipDeal key={deal} dealId={deal} />
      ) : (
        <Buy key={listing} listingId={Number(listing)} />
      )}
    </MemberScreen>
  );
}

function Buy({ listingId }: { listingId: number }) {
  const info = useResource(() => Pay.listing(listingId).then(readListingPayment), [listingId]);
  return (
    <Loaded of={info}>
      {(data) => {
        // `escrow` may be missing, an error or a quote. The `in` check narrows it to the quote
        // that ProtectedPurchase requires.
        const { escrow } = data;
        if (escrow && !('error' in escrow)) {
          return (
            <ProtectedPurchase
              listingId={listingId}
              quote={escrow}
              info={data}
              onNewInfo={info.setData}
            />
          );
        }
        return (
          <Empty
            glyph={ShieldCheck}
            title="الشراء المحمي غير متاح لهذا الإعلان"
            message={escrow?.error}
          />
        );
      }}
    </Loaded>
  );
}
