/*
 * Checks the authenticator codes against published examples and pins down how long a code is
 * accepted.
 */
import { totpAt, totpStep } from './totp';

/** The secret and times of the examples in RFC 6238. */
const SECRET = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';

// The codes that start with 0 also cover the padding to six digits.
test.each([
  [59, '287082'],
  [1111111109, '081804'],
  [1234567890, '005924'],
  [20000000000, '353130'],
])('totpAt gives the code of RFC 6238: at second %i it is %s', (second, code) => {
  expect(totpAt(SECRET, second * 1000)).toBe(code);
});

test('totpStep accepts the code of the half minute before, but no older one', () => {
  // The code belongs to step 1, seconds 30 to 59. Second 89 is in step 2, second 95 in step 3.
  expect(totpStep(SECRET, '287082', 59_000)).toBe(1);
  expect(totpStep(SECRET, '287082', 89_000)).toBe(1);
  expect(totpStep(SECRET, '287082', 95_000)).toBeNull();
});
