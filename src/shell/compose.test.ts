/*
 * Tests what sign-out and account deletion leave behind, with the real session from `compose`
 * talking to a marketplace server in the same process. Each test signs in as the demo buyer,
 * leaves data on the phone, ends the login through the store and checks the phone again. Both use
 * the one `session`, so each starts it and disposes of it.
 */
import { keepAnchor } from '@/browse/home/openingFeed';
import { rememberSearch } from '@/browse/recentSearches';
import { draftOf } from '@/chat/useDraft';
import { hasUnfinishedWork } from '@/core/unfinished';
import { getPreferences, setPreferences } from '@/locale/preferences';
import { savePlace } from '@/locale/savedPlaces';
import { markStorySeen } from '@/stories/seen';
import { broken, secureValues } from '@/testing/device';
import { loadPlan, readPlan, savePlan } from '@/tools/planning/plan';

import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { session } from './compose';

jest.mock('expo-router', () => ({ router: {} }));

beforeAll(() => {
  const marketplace = createMarketplace();
  // Requests don't reach the network: they go straight to the marketplace's handler.
  globalThis.fetch = ((address: string, init: RequestInit) =>
    marketplace.fetch(new Request(address, init))) as typeof fetch;
});

test('after sign-out, a draft that could not be saved on a phone without free storage no longer delays a restart', async () => {
  await session.start();
  const { login, logout } = session.store.getState();
  const { phone, password } = DEMO_ACCOUNTS.buyer;
  await login(phone, password);
  // From here on writing a file fails, so the draft below stays unsaved and counts as unfinished
  // work.
  broken.add('files.writeText');
  draftOf(session.store.getState().user!.id, 1).change(() => 'لسه متاح؟');
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(hasUnfinishedWork()).toBe(true);
  await logout();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(hasUnfinishedWork()).toBe(false);
  session.dispose();
  broken.clear();
});

test('deleting an account removes its personal data from the phone, but not that of others', async () => {
  await session.start();
  const { login, deleteAccount } = session.store.getState();
  const { phone, password } = DEMO_ACCOUNTS.buyer;
  await login(phone, password);
  rememberSearch('هدية لزوجتي');
  await savePlace({ label: 'home', name: 'بيتنا', market: 'EG', lat: 30.05, lng: 31.33 });
  keepAnchor(Date.now());
  const plan = { ...readPlan(null), note: 'المفتاح مع البواب' };
  const { id } = session.store.getState().user!;
  const otherId = id + 1;
  for (const owner of [undefined, id, otherId]) await savePlan(owner, 'moving', plan);
  await setPreferences({ browseLocation: { lat: 30.05, lng: 31.33, radius: 5, label: 'البيت' } });
  markStorySeen(500);
  await new Promise((resolve) => setTimeout(resolve, 500));
  // An array counts when it isn't empty. A value without a length, such as an object, counts by
  // being stored at all. A missing key is read as `[]`, whose length 0 gives false.
  const traces = () =>
    ['tavrio.recent-searches', 'tavrio.places.v1', 'tavrio.feed-anchor', 'tavrio.stories.seen'].map(
      (key) => Boolean(JSON.parse(secureValues.get(key) ?? '[]').length ?? secureValues.get(key)),
    );
  // Without this, the check after the deletion would pass even if nothing had been stored.
  expect(traces()).toEqual([true, true, true, true]);

  await deleteAccount();
  session.dispose();
  expect(traces()).toEqual([false, false, false, false]);
  expect(getPreferences().browseLocation).toEqual({});
  // The plan made without an account goes as well, and both read as `readPlan(null)` again.
  for (const owner of [undefined, id]) {
    expect(await loadPlan(owner, 'moving')).toEqual(readPlan(null));
  }
  expect(await loadPlan(otherId, 'moving')).toEqual(plan);
});
