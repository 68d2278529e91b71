import { useRouteParams } from '@/kit/frames/useRouteParams';

import { SellerPage } from './SellerPage';

/** Where listings and stories lead. */
export function SellerScreen() {
  const { id, tab } = useRouteParams('id', 'tab');
  return <SellerPage seller={id} tab={tab} />;
}

/** Where the business directory and one's own profile lead. */
export function StorefrontScreen() {
  const { seller, tab } = useRouteParams('seller', 'tab');
  return <SellerPage seller={seller} tab={tab} />;
}
