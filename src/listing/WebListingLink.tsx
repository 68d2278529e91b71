import { Redirect } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

/** Short address of a listing, used in shared links. An invalid one leads home. */
export function WebListingLink() {
  const { id = '' } = useRouteParams('id');
  if (!/^\d{1,10}$/.test(id)) return <Redirect href="/" />;
  return <Redirect href={{ pathname: '/listing/[id]', params: { id } }} />;
}
