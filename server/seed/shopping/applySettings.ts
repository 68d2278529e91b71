/*
 * Runs each seller's seeded settings as commerce actions, then marks the official stores.
 * Companies must exist by then, because settings and stores refer to them by id.
 */
import { HOUR } from '@/lib/durations';
import { applyCommerce } from '@/shop/rules/applyCommerce';
import { setOfficial } from '@/shop/rules/officialStores';

import { iso } from '../../http';
import type { State } from '../../state';
import { idOfPerson, type PersonKey } from '../people';
import { OFFICIAL_STORES, SETTINGS } from './settings';

/** Applies `SETTINGS` through the sellers' usual actions, so an invalid setting throws at the start. */
export function seedShopSettings({ studio, now: clock }: State): void {
  // One reading of the clock serves all settings, so their relative times agree.
  const start = clock();
  const now = iso(start);
  const companyIdOf = (person: PersonKey) =>
    studio.companies.find(({ owner }) => owner === idOfPerson(person))?.id ?? '';

  for (const person of Object.keys(SETTINGS) as PersonKey[]) {
    // Restarts for each person. The key in front keeps the ids apart, as in `seller-1` and
    // `phones-1`.
    let lastId = 0;
    const context = { actor: { id: idOfPerson(person) }, now, id: () => `${person}-${++lastId}` };
    const inHours = (hours: number) => iso(start + hours * HOUR);
    for (const [action, fields] of SETTINGS[person]!({ company: companyIdOf(person), inHours })) {
      applyCommerce(studio, { ...fields, action }, context);
    }
  }
  for (const person of OFFICIAL_STORES) setOfficial(studio, companyIdOf(person), true, '', 1, now);
}
