import { useRouteParams } from '@/kit/frames/useRouteParams';

import { SellerPage } from './SellerPage';

/** The route that listings and stories link to. */
export function SellerScreen() {
  const { id, tab } = useRouteParams('id', 'tab');
  return <SellerPage seller={id} tab={tab} />;
}

/** The route that the business directory and the user's own profile link to. */
export function StorefrontScreen() {
  const { seller, tab } = useRouteParams('seller', 'tab');
  return <SellerPage seller={seller} tab={tab} />;
}
