/*
 * Reads the route and shows either the landlord's or the tenant's view of rental applications. Any
 * `as` other than `landlord` means the tenant.
 */
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { LandlordView } from './LandlordView';
import { TenantView } from './TenantView';

/** Applications to rent a home: sent by tenants, decided by its owner. */
export function RentalApplicationScreen() {
  const { as, listing = '' } = useRouteParams('as', 'listing');
  // A missing listing gives 0 and a text that isn't a number gives NaN; both become undefined,
  // meaning no particular listing.
  const listingId = Number(listing) || undefined;
  const RoleView = as === 'landlord' ? LandlordView : TenantView;
  // The key remounts the view when the listing changes, so typed entries and loaded data don't
  // carry over to another home.
  return (
    <MemberScreen
      title={as === 'landlord' ? 'طلبات الإيجار على عقاراتي' : 'طلب إيجار'}
      scroll={false}
    >
      <RoleView key={listingId} listingId={listingId} />
    </MemberScreen>
  );
}
