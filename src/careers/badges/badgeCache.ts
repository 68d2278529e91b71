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
      for (const user of users) badges.set(user, reply[user] ?? []);
    });
    return { users, loaded };
  }

  function loadInBatch(user: number): Promise<void> {
    batch = batch ?? startBatch();
    batch.users.add(user);
    return batch.loaded;
  }

  return {
    known: (user: number): SkillBadge[] => badges.get(user) ?? [],
    async of(user: number): Promise<SkillBadge[]> {
      if (!badges.has(user)) await loadInBatch(user);
      return badges.get(user) ?? [];
    },
    /** To be called when a user gets a new badge. */
    forget: (user: number): void => void badges.delete(user),
  };
}
