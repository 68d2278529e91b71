import { vtGet } from '@/core/topics';
import { readSkillBadges } from '@/core/wire/talent';
import { useQuietResource, useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';

import { createBadgeCache } from './badgeCache';
import { BadgeList } from './BadgeList';

export const badgeCache = createBadgeCache(
  async (users) =>
    readSkillBadges(await vtGet('talent', 'badges', { users: users.join(',') })).badges,
);

/** Loads and shows the badges of any user, for CVs and applications. */
export function SkillBadges({ userId }: { userId: number }) {
  const { data } = useQuietResource(() => badgeCache.of(userId), [userId]);
  return <BadgeList badges={data ?? badgeCache.known(userId)} />;
}

/** Whether to wait a moment for the badges of these users. Late badges would move the content. */
export function useBadgesWait(userIds: readonly number[]): boolean {
  return useShortWait(useResource(() => Promise.all(userIds.map(badgeCache.of)), [userIds.join()]));
}
