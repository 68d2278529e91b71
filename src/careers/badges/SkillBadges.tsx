import { vtGet } from '@/core/topics';
import { readBadgesOf } from '@/core/wire/talent';
import { useQuietResource, useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';

import { createBadgeCache } from './badgeCache';
import { BadgeList } from './BadgeList';

export const badgeCache = createBadgeCache(
  async (users) => readBadgesOf(await vtGet('talent', 'badges', { users: users.join(',') })).badges,
);

/** Loads and shows the badges of any user, for CVs and applications. */
export function SkillBadges({ user }: { user: number }) {
  const { data } = useQuietResource(() => badgeCache.of(user), [user]);
  return <BadgeList badges={data ?? badgeCache.known(user)} />;
}

/** Whether to wait a moment for the badges of these users. Late badges would move the content. */
export function useBadgesWait(users: readonly number[]): boolean {
  return useShortWait(useResource(() => Promise.all(users.map(badgeCache.of)), [users.join()]));
}
