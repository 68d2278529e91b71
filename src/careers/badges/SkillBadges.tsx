import { vtGet } from '@/core/topics';
import { readBadgesOf } from '@/core/wire/talent';
import { useQuietResource } from '@/kit/data/useResource';

import { badgeBook } from './badgeBook';
import { BadgeList } from './BadgeList';

export const badges = badgeBook(
  async (users) => readBadgesOf(await vtGet('talent', 'badges', { users: users.join(',') })).badges,
);

/** The badges of any user, by id: for CVs and applications. */
export function SkillBadges({ user }: { user: number }) {
  const { data } = useQuietResource(() => badges.of(user), [user]);
  return <BadgeList badges={data ?? badges.known(user)} />;
}
