import { act, renderHook } from '@testing-library/react-native';

import { api } from './api';
import { loadCapabilities, useCapabilities } from './capabilities';
import { setSelectedMarket } from './settings';

jest.mock('./api', () => ({ api: jest.fn() }));
const server = jest.mocked(api);

const choose = (market: string) => act(async () => setSelectedMarket(market));

test('screens follow the market, and a market seen before needs no request', async () => {
  server.mockResolvedValueOnce({ escrow: 1 }).mockRejectedValueOnce(new Error('offline'));
  const first = renderHook(useCapabilities);
  const second = renderHook(useCapabilities);
  expect(first.result.current).toEqual({});
  await act(async () => undefined);
  expect([first.result.current, second.result.current]).toEqual([
    { escrow: true },
    { escrow: true },
  ]);

  await choose('SA');
  expect(first.result.current).toEqual({});
  await choose('EG');
  expect(first.result.current).toEqual({ escrow: true });
  expect(server).toHaveBeenCalledTimes(2);

  server.mockRejectedValueOnce(new Error('offline'));
  expect(await loadCapabilities(true)).toEqual({ escrow: true });
});
