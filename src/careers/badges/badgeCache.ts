import type { SkillBadge } from '@/core/wire/talent';

const BATCH_MS = 30;

type BadgesByUser = Readonly<Record<string, SkillBadge[]>>;

/**
 * Caches the badges of users. One request loads all badges that are needed within `BATCH_MS`, such as those
 * of a list of cards. A failure isn't cached.
 */
export function createBadgeCache(load: (users: number[]) => Promise<BadgesByUser>) {
  const badges = new Map<number, SkillBadge[]>();
  /** The users of the next request. */
  let batch: { users: Set<number>; loaded: Promise<void> } | null = null;

  function startBatch() {
    const users = new Set<number>();
    const delay = new Promise<void>((resolve) => setTimeout(resolve, BATCH_MS));
    const loaded = delay.then(async () => {
      batch = null;
      const reply = await load([...users]);
      for (const userId of users) badges.set(userId, reply[userId] ?? []);
    });
    return { users, loaded };
  }

  function loadInBatch(userId: number): Promise<void> {
    batch = batch ?? startBatch();
    batch.users.add(userId);
    return batch.loaded;
  }

  return {
    known: (userId: number): SkillBadge[] => badges.get(userId) ?? [],
    async of(userId: number): Promise<SkillBadge[]> {
      if (!badges.has(userId)) await loadInBatch(userId);
      return badges.get(userId) ?? [];
    },
    /** To be called when a user gets a new badge. */
    forget: (userId: number): void => void badges.delete(userId),
  };
}
