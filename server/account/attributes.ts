/*
 * Reads and saves a member's attributes in `state.attributes`, by account id. Until something is
 * saved, reading gives an empty record without storing it. Saving replaces the whole record, so
 * nothing from the old one is merged in.
 */
import { Hono } from 'hono';

import { validateAttributes } from '@/account/business/attributeRules';
import { emptyAttributes } from '@/core/wire/business';

import { hasCategory } from '../categories';
import { fields, member, orRefuse, type HonoEnv } from '../http';
import type { State } from '../state';

/** Private details of a member: how to address them, and facts about their business. */
export function accountAttributes(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/api/m/account/attributes', (call) =>
      call.json(state.attributes.get(member(call).id) ?? emptyAttributes()),
    )

    .put('/api/m/account/attributes', async (call) => {
      const { id: myId, accountType } = member(call);
      const body = await fields(call);
      // Validation depends on the account type, and runs before the store changes: a refused body
      // leaves the old record.
      const newAttributes = orRefuse(() => validateAttributes(body, accountType, hasCategory));
      state.attributes.set(myId, newAttributes);
      return call.json(newAttributes);
    });
}
