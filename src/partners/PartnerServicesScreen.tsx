/*
 * Chooses between the partner's queue and the customer's view by the `as` parameter of the route,
 * and hands the other parameters to the customer's view.
 */
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { CustomerView } from './CustomerView';
import { QueueView } from './QueueView';

/** Inspections by partners. Members order them here, and partners work on them. */
export function PartnerServicesScreen() {
  // Missing parameters become empty strings. A `listing` that is empty, 0 or not a number ends up
  // as undefined, since `Number` gives 0 or NaN for it.
  const {
    as,
    kind = '',
    listing = '',
    vertical = '',
  } = useRouteParams('as', 'kind', 'listing', 'vertical');
  const isPartner = as === 'partner';
  return (
    <MemberScreen
      title={isPartner ? 'طلبات الفحص المسندة إليّ' : 'خدمات الفحص والتوثيق'}
      scroll={false}
    >
      {isPartner ? (
        <QueueView />
      ) : (
        <CustomerView kind={kind} listingId={Number(listing) || undefined} vertical={vertical} />
      )}
    </MemberScreen>
  );
}
