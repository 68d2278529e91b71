/*
 * Checks that one to ten digits lead to the listing and other ids lead home: '1001-sofa' has other
 * characters, and '12345678901' has eleven digits.
 */
import { showScreen } from '@/testing/showScreen';

import { WebListingLink } from './WebListingLink';

test.each([
  ['1001', '/listing/1001'],
  ['1001-sofa', '/'],
  ['12345678901', '/'],
])('the short address of %s leads to %s', async (id, target) => {
  const { address } = await showScreen(<WebListingLink />, { params: { id } });
  expect(address()).toBe(target);
});
