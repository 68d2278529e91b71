import { Redirect } from 'expo-router';

import { useRouteParams } from '@/kit/frames/useRouteParams';

/** The short address of a listing, as people share it. A broken one leads home. */
export function WebListingLink() {
  const { id = '' } = useRouteParams('id');
  if (!/^\d{1,10}$/.test(id)) return <Redirect href="/" />;
  return <Redirect href={{ pathname: '/listing/[id]', params: { id } }} />;
}
