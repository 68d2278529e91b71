import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readDiscovery } from '@/core/wire/discovery';

/** Who has been asked in this run of the app: whoever says "later" isn't asked again. */
const asked = new Set<number>();

/** Leads somebody who never chose their interests to them, once, and only while `idle`. */
export function useInterestsCheck(idle: boolean): void {
  const router = useRouter();
  const userId = useSession((session) => session.user?.id);
  useEffect(() => {
    if (!idle || userId === undefined || asked.has(userId)) return;
    let current = true;
    Api.discovery()
      .then(readDiscovery)
      .then(
        ({ configured }) => {
          if (!current) return;
          asked.add(userId);
          if (!configured) router.push('/interests');
        },
        () => undefined,
      );
    return () => {
      current = false;
    };
  }, [idle, userId, router]);
}
