import { Redirect, useLocalSearchParams } from 'expo-router';

/** The short address of a listing, as people share it. */
export function WebListingLink() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Redirect href={{ pathname: '/listing/[id]', params: { id } }} />;
}
