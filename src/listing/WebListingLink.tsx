import { Redirect } from 'expo-router';

import { useRouteParams } from '@/kit/useRouteParams';

/** The short address of a listing, as people share it. */
export function WebListingLink() {
  const { id } = useRouteParams('id');
  return <Redirect href={{ pathname: '/listing/[id]', params: { id: id ?? '' } }} />;
}
