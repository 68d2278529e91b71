import { useSession } from '@/core/SessionProvider';
import { vtGet } from '@/core/topics';
import { readTalentProfile } from '@/core/wire/talent';
import { useResource } from '@/kit/data/useResource';

/** Loads what employers see of the signed-in user; null for guests. */
export function useTalentProfile() {
  const user = useSession((session) => session.user?.id);
  return useResource(
    async () => (user ? readTalentProfile(await vtGet('talent', 'profile')) : null),
    [user],
  );
}
