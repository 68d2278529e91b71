import { useRouter } from 'expo-router';

import { useSession } from '@/core/SessionProvider';

/** `need(fn)` runs `fn` for a signed-in user and leads a guest to the sign-in screen. */
export function useSignedIn(): (fn: () => void) => void {
  const signedIn = useSession((session) => session.user !== null);
  const router = useRouter();
  return (fn) => (signedIn ? fn() : router.push('/auth'));
}
