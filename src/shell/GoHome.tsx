import { Redirect } from 'expo-router';

/** For addresses that once had a page of their own. */
export function GoHome() {
  return <Redirect href="/" />;
}
