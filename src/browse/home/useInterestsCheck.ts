import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readDiscovery } from '@/core/wire/discovery';

/** Ids of the users who were already asked since the app's start. */
const askedUsers = new Set<number>();

/** Opens the interests page for users who never chose any: once, and only while `idle`. */
export function useInterestsCheck(idle: boolean): void {
  const router = useRouter();
  const userId = useSession((session) => session.user?.id);
  useEffect(() => {
    if (!idle || userId === undefined || askedUsers.has(userId)) return;
    let current = true;
    Api.discovery()
      .then(readDiscovery)
      .then(
        ({ configured }) => {
          if (!current) return;
          askedUsers.add(userId);
          if (!configured) router.push('/interests');
        },
        () => undefined,
      );
    return () => {
      current = false;
    };
  }, [idle, userId, router]);
}
