import { useRouteParams } from '@/kit/frames/useRouteParams';

import { SellerPage } from './SellerPage';

/** Listings and stories link to this address. */
export function SellerScreen() {
  const { id, tab } = useRouteParams('id', 'tab');
  return <SellerPage seller={id} tab={tab} />;
}

/** The business directory and the user's own profile link to this address. */
export function StorefrontScreen() {
  const { seller, tab } = useRouteParams('seller', 'tab');
  return <SellerPage seller={seller} tab={tab} />;
}
