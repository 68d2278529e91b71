import type { SkillBadge } from '@/core/wire/talent';

const BATCH_MS = 30;

type BadgesOf = Readonly<Record<string, SkillBadge[]>>;

/**
 * Caches the badges of users. One request loads all badges that are needed within `BATCH_MS`, such as those
 * of a list of cards. A failure isn't cached.
 */
export function badgeBook(load: (users: number[]) => Promise<BadgesOf>) {
  const known = new Map<number, SkillBadge[]>();
  let open: { users: Set<number>; answer: Promise<BadgesOf> } | null = null;

  function join(user: number): Promise<BadgesOf> {
    if (!open) {
      const users = new Set<number>();
      const answer = new Promise<void>((soon) => setTimeout(soon, BATCH_MS)).then(async () => {
        open = null;
        const found = await load([...users]);
        for (const one of users) known.set(one, found[one] ?? []);
        return found;
      });
      open = { users, answer };
    }
    open.users.add(user);
    return open.answer;
  }

  return {
    known: (user: number): SkillBadge[] => known.get(user) ?? [],
    async of(user: number): Promise<SkillBadge[]> {
      if (!known.has(user)) await join(user);
      return known.get(user) ?? [];
    },
    /** To be called when a user gets a new badge. */
    forget: (user: number): void => void known.delete(user),
  };
}
