import { Redirect } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

/** Redirects the short address of a shared link to the listing, or home if the id is invalid. */
export function WebListingLink() {
  const { id = '' } = useRouteParams('id');
  if (!/^\d{1,10}$/.test(id)) return <Redirect href="/" />;
  return <Redirect href={{ pathname: '/listing/[id]', params: { id } }} />;
}
