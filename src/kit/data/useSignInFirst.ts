import { useRouter } from 'expo-router';

import { useSession } from '@/core/SessionProvider';

/** Returns a function that runs its argument for a signed-in user and leads a guest to sign-in. */
export function useSignInFirst(): (fn: () => void) => void {
  const signedIn = useSession((session) => session.user !== null);
  const router = useRouter();
  return (fn) => (signedIn ? fn() : router.push('/auth'));
}
