import { act, renderHook } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import type { DiscoverySettings } from '@/core/wire/discovery';

import { initialDiscovery } from '../interests/discovery';
import { useInterestsCheck } from './useInterestsCheck';

const mockPush = jest.fn();
const mockRouter = { push: mockPush };
let mockUser: { id: number } | null;

jest.mock('expo-router', () => ({ useRouter: () => mockRouter }));
jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => select({ user: mockUser }),
}));

const discovery = jest.spyOn(Api, 'discovery');

test('asks for interests once, however often somebody comes back without choosing', async () => {
  discovery.mockResolvedValue(initialDiscovery);
  mockUser = null;
  const { rerender } = renderHook((idle: boolean) => useInterestsCheck(idle), {
    initialProps: true,
  });
  const look = (idle: boolean) => act(async () => rerender(idle));
  expect(discovery).not.toHaveBeenCalled();

  let answer!: (settings: DiscoverySettings) => void;
  discovery.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  mockUser = { id: 1 };
  await look(true);
  await look(false); // Already searching when the answer comes.
  await act(async () => answer(initialDiscovery));
  expect(mockPush).not.toHaveBeenCalled();

  for (const idle of [true, false, true, false, true]) await look(idle);
  expect(mockPush.mock.calls).toEqual([['/interests']]);

  mockUser = { id: 2 };
  await look(true);
  expect(mockPush).toHaveBeenCalledTimes(2);
});
