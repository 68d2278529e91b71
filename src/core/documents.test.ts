import { api, ApiError } from './api';
import { loadStudio, saveStudio } from './documents';
import { holdKeys } from './keyedWrites';

jest.mock('./api', () => ({ ...jest.requireActual('./api'), api: jest.fn() }));

const server = jest.mocked(api);
const order = () => saveStudio('order.place', { cart: 4, action: 'x', requestId: 'mine' });
const lastBody = () => server.mock.lastCall?.[1]?.body as { action: string; requestId: string };

test('an action on the studio keeps its requestId until the server has answered it', async () => {
  const lost = new ApiError('no connection', 0);
  server.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  await expect(order()).rejects.toThrow('no connection');
  const first = lastBody();
  expect(first).toEqual({
    cart: 4,
    action: 'order.place',
    requestId: expect.stringMatching(/^\d+-[a-z0-9]+-[a-z0-9]+$/),
  });
  await expect(order()).rejects.toThrow('no connection');
  expect(lastBody()).toEqual(first);

  server.mockRejectedValueOnce(new ApiError('sold out', 409));
  await expect(order()).rejects.toThrow('sold out');
  expect(lastBody()).toEqual(first);

  server.mockResolvedValue({});
  await order();
  expect(lastBody().requestId).not.toBe(first.requestId);
});

test.each([
  ['another action has succeeded', () => saveStudio('cart.set', { cart: 5 })],
  ['the document was loaded again', loadStudio],
])('an action whose reply was lost gets a new requestId once %s', async (_what, request) => {
  server.mockRejectedValueOnce(new ApiError('no connection', 0)).mockResolvedValue({});
  await expect(order()).rejects.toThrow();
  const first = lastBody();
  await request();
  await order();
  expect(lastBody().requestId).not.toBe(first.requestId);
});

test('loading the document behind an open form, or during the action, keeps the requestId', async () => {
  const lost = new ApiError('no connection', 0);
  let lose = (_failure: Error) => {};
  server.mockReturnValueOnce(new Promise((_done, fail) => (lose = fail))).mockResolvedValue({});
  const trying = order();
  const first = lastBody();
  await loadStudio();
  server.mockRejectedValueOnce(lost);
  await expect(order()).rejects.toThrow();
  expect(lastBody()).toEqual(first);
  lose(lost);
  await expect(trying).rejects.toThrow();

  const close = holdKeys();
  await loadStudio();
  server.mockRejectedValueOnce(lost);
  await expect(order()).rejects.toThrow();
  expect(lastBody()).toEqual(first);

  close();
  await loadStudio();
  await order();
  expect(lastBody().requestId).not.toBe(first.requestId);
});
