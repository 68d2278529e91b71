/*
 * Checks that an open page stays idle: once the first minute has passed, five more must not add a
 * single render.
 */
import { createMarketplace } from '../../server/marketplace';
import { Phone } from './phone';
import { countRenders } from './renders';
import { expect, test } from './test';

const MINUTE = 60_000;

for (const [path, as] of [
  ['/', 'staff'],
  ['/notifications', 'buyer'],
] as const) {
  test(`${path} doesn’t render again while the server has nothing new`, async () => {
    const { renders, globals } = countRenders();
    const phone = new Phone({ marketplace: createMarketplace(), globals });
    await phone.open(path, { as });
    await phone.wait(MINUTE);
    // `renders` keeps counting in the same object, so only a copy can be compared with it later.
    const before = { ...renders };
    expect(before.first).toBeGreaterThan(0);
    await phone.wait(5 * MINUTE);
    expect(renders).toEqual(before);
  });
}
