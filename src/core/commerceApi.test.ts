import { fakeServer, json } from '@/testing/server';

const KEY = 'tavrio.install.v1';

/** Starts the app on a phone with this stored device id. `fault` names a device function that fails. */
async function startApp(storedId?: string, fault?: string) {
  jest.resetModules();
  const device = require('@/testing/device') as typeof import('@/testing/device');
  const { commerce } = require('./commerceApi') as typeof import('./commerceApi');
  device.resetDevice();
  if (storedId !== undefined) device.secureValues.set(KEY, storedId);
  if (fault) device.broken.add(fault);
  const { seen } = fakeServer(() => json({}));
  return { commerce, stored: device.secureValues, seen };
}

test('all shop requests of an installation send the same device id, even if they start at the same time', async () => {
  const { commerce, stored, seen } = await startApp();
  await Promise.all([commerce.act('checkin'), commerce.me(), commerce.act('spin', { id: 1 })]);
  const [deviceId] = [...stored.values()];
  expect(deviceId).toMatch(/^i[0-9a-z]{8,39}$/);
  const sentIds = seen.map(({ body, url }) => body ?? url.searchParams.get('device'));
  expect(new Set(sentIds)).toEqual(
    new Set([
      `{"action":"checkin","device":"${deviceId}"}`,
      deviceId,
      `{"id":1,"action":"spin","device":"${deviceId}"}`,
    ]),
  );
});

test.each([
  ['the stored one', 'i123', undefined, /^i123$/],
  ['a new one if the stored one is blank', '', undefined, /^i.{8,}/],
  ['a new one if the stored one can’t be read', 'i123', 'secureStore.get', /^i.{8,}/],
  ['a new one until the next start if it can’t be stored', undefined, 'secureStore.set', /^i.{8,}/],
])('the device id is %s', async (_, storedId, fault, id) => {
  const { commerce, seen } = await startApp(storedId, fault);
  await commerce.me();
  await commerce.me();
  const [first, second] = seen.map(({ url }) => url.searchParams.get('device'));
  expect(first).toMatch(id);
  expect(second).toBe(first);
});
