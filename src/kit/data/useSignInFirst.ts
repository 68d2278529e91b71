import { useRouter } from 'expo-router';

import { useSession } from '@/core/SessionProvider';

/** Returns a function that calls `fn` for signed-in users, but opens the sign-in page for guests. */
export function useSignInFirst(): (fn: () => void) => void {
  const signedIn = useSession((session) => session.user !== null);
  const router = useRouter();
  return (fn) => (signedIn ? fn() : router.push('/auth'));
}
