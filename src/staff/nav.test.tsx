/*
 * Tests that the users of the staff menu share one request and one result, that the menu follows
 * the signed-in account, and how waiting items are counted for the tabs.
 */
import { showHook, wait } from '@/testing/showScreen';

import { useAdminNav } from './nav';
import { ADMIN_TABS, waitingCount } from './tabs';

const NAV_REQUEST = 'GET /api/m/admin-app/nav';
/**
 * Two users with different intervals, as when two screens are mounted at once.
 */
const useTwo = () => [useAdminNav(), useAdminNav(60_000)] as const;

test('useAdminNav sends one request for all its users, and keeps the menu after an error', async () => {
  const { result, sent, marketplace } = await showHook(useTwo, { as: 'staff' });
  expect(sent(NAV_REQUEST)).toHaveLength(1);
  expect(result.current.map(({ nav }) => nav?.name)).toEqual(['ندى عبد الرحمن', 'ندى عبد الرحمن']);
  marketplace.misbehave({ path: /nav/, how: { status: 500 } });
  // Only the faster of the two polls is due after a minute, hence one more request.
  await wait(60_000);
  expect(sent(NAV_REQUEST)).toHaveLength(2);
  expect(result.current[0].nav).not.toBeNull();
});

test('useAdminNav has no menu for guests and buyers', async () => {
  const { result, sent, signIn } = await showHook(useTwo);
  expect([result.current[0], sent(NAV_REQUEST)]).toMatchObject([{ nav: null, loaded: true }, []]);
  await signIn('staff');
  expect(result.current[0].nav).not.toBeNull();
  await signIn('buyer');
  expect(result.current[0]).toMatchObject({ nav: null, loaded: true });
});

test('useAdminNav has no menu, and isn’t "loaded", if the server sends a web page instead', async () => {
  const { result } = await showHook(useTwo, {
    as: 'staff',
    // A web page doesn't tell whether the user is staff, so `loaded` must stay false.
    prepare: ({ misbehave }) => void misbehave({ path: /nav/, how: 'html' }),
  });
  expect(result.current[0]).toMatchObject({ nav: null, loaded: false });
});

test('waitingCount is the number waiting in a tab’s own section; for "more", in all sections without a tab', () => {
  const section = (href: string, count?: number) => ({ href, label: '', icon: '', count });
  const nav = {
    name: '',
    role: '',
    waiting: 0,
    sections: [section('/admin', 3), section('/admin/tickets', 9), section('/admin/x', 2)],
    counts: { tickets: 120 },
  };
  // The first tab gets 3 + 2 = 5 from the sections without a tab; the 9 of the tickets section is
  // left out, as it has one. The tickets tab takes its 120 from `counts`.
  expect(ADMIN_TABS.map((tab) => waitingCount(tab, nav))).toEqual([5, 0, 0, 120, 0, 0]);
});
