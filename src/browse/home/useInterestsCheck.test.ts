/*
 * Follows the interests check through two users, with the idle flag and the moment of the reply
 * under the test's control.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { Api } from '@/core/marketApi';
import type { DiscoverySettings } from '@/core/wire/discovery';
import { showHook } from '@/testing/showScreen';

import { initialDiscovery } from '../interests/discovery';
import { useInterestsCheck } from './useInterestsCheck';

test('opens the interests page once for each user, even if they leave it without choosing', async () => {
  const discovery = jest.spyOn(Api, 'discovery').mockResolvedValue(initialDiscovery);
  const { address, signIn, update } = await showHook(() => useInterestsCheck(true));
  const setIdle = (idle: boolean) => update(() => useInterestsCheck(idle));
  expect(discovery).not.toHaveBeenCalled();

  // Holds back the reply, so that the flag can change while the request is under way.
  let answer!: (settings: DiscoverySettings) => void;
  discovery.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await signIn('buyer');
  await setIdle(false); // The user already searches when the reply comes.
  // The reply is dropped because the flag had changed, and the user doesn't count as asked yet.
  await act(async () => answer(initialDiscovery));
  expect(address()).toBe('/screen');

  await setIdle(true);
  expect(address()).toBe('/interests');
  await act(async () => router.back());
  // Further idle phases don't open the page again, since the user's id is now remembered.
  for (const idle of [false, true, false, true]) await setIdle(idle);
  expect(address()).toBe('/screen');

  // Another user has another id and is asked anew.
  await signIn('seller');
  expect(address()).toBe('/interests');
});
