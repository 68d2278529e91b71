import { act, renderHook } from '@testing-library/react-native';

import { api, ApiError } from './api';
import { loadCapabilities, useCapabilities } from './capabilities';
import { retryWaiting } from './connection';
import { setSelectedMarket } from './settings';

jest.mock('./api', () => ({ ...jest.requireActual('./api'), api: jest.fn() }));
const server = jest.mocked(api);

beforeEach(() => jest.useFakeTimers());

const choose = (market: string) => act(async () => setSelectedMarket(market));

test('useCapabilities follows the selected market and asks once for each market', async () => {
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

test('useCapabilities asks again after a lost reply, but not after a refusal or once it is unmounted', async () => {
  const lost = new ApiError('offline', 0);
  retryWaiting();
  await choose('KW');
  server.mockClear();
  server.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  const { result, unmount } = renderHook(useCapabilities);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect([result.current, server.mock.calls.length]).toEqual([{}, 2]);
  server.mockResolvedValueOnce({ payments: 1 });
  await act(async () => retryWaiting());
  expect(result.current).toEqual({ payments: true });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(server).toHaveBeenCalledTimes(3);

  // A refused request isn't sent again.
  server.mockClear().mockRejectedValueOnce(new ApiError('لا.', 404));
  await choose('OM');
  await act(async () => retryWaiting());
  expect(server).toHaveBeenCalledTimes(1);

  server.mockRejectedValue(lost);
  await choose('QA');
  unmount();
  server.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(server).not.toHaveBeenCalled();
});
