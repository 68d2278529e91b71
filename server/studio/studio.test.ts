/*
 * Checks the assembled studio: its table of actions against the names in the activity log, and an
 * alert's way from the document to being read.
 */
import { hasKey } from '@/lib/collections';
import { ACTION_NAMES } from '@/studio/insights/actionNames';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';
import { ACTIONS } from './studio';

test('every action has a name for the activity log', () => {
  // Comparing a list with an empty one makes a failure print the actions without a name.
  expect(Object.keys(ACTIONS).filter((action) => !hasKey(ACTION_NAMES, action))).toEqual([]);
});

test('an alert about a followed shop names a product of the catalogue, and can be marked as read', async () => {
  const { buyer } = visitorsOf(createMarketplace());
  const { products, discoveryNotices } = await buyer.call('studio');
  const [{ id, product }] = discoveryNotices;
  expect(products.map((item: { id: string }) => item.id)).toContain(product);
  // The reply to an action is the whole new document, so no second request is needed.
  const next = await buyer.call('studio', { action: 'discovery.read', id });
  expect(next.discoveryNotices[0]).toMatchObject({ id, read: true });
});
