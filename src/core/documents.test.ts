import { api, ApiError } from './api';
import { saveStudio } from './documents';

jest.mock('./api', () => ({ ...jest.requireActual('./api'), api: jest.fn() }));

const server = jest.mocked(api);
const order = () => saveStudio('order.place', { cart: 4, action: 'x', requestId: 'mine' });
const lastBody = () => server.mock.lastCall?.[1]?.body as { action: string; requestId: string };

test('a write that no reply came for keeps its id until one comes', async () => {
  server.mockRejectedValueOnce(new ApiError('no connection', 0));
  await expect(order()).rejects.toThrow('no connection');
  const first = lastBody();
  expect(first).toEqual({
    cart: 4,
    action: 'order.place',
    requestId: expect.stringMatching(/^\d+-[a-z0-9]+-[a-z0-9]+$/),
  });

  server.mockResolvedValue({});
  await saveStudio('order.place', { cart: 5 });
  expect(lastBody().requestId).not.toBe(first.requestId);

  server.mockRejectedValueOnce(new ApiError('sold out', 409));
  await expect(order()).rejects.toThrow('sold out');
  expect(lastBody().requestId).toBe(first.requestId);

  await order();
  expect(lastBody().requestId).not.toBe(first.requestId);
});
