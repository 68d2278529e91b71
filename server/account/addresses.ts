/*
 * Lets members list, add and delete their saved addresses. The lists are kept by account id in a
 * map that belongs to this router, not in `State`, so they last only as long as the router does. A
 * new address has to pass the shared rules, the length check and, in Egypt, the city lookup before
 * it is stored.
 */
import { Hono } from 'hono';

import { addressExtra } from '@/account/addresses/rules';
import type { SavedAddress } from '@/core/wire/address';

import { fields, idOf, member, orRefuse, refuse, text, type HonoEnv } from '../http';
import { CITIES } from '../seed/egypt';
import { getOrCreate, type State } from '../state';

export function addresses(state: State): Hono<HonoEnv> {
  const addressesByAccount = new Map<number, SavedAddress[]>();
  const addressesOf = (accountId: number) => getOrCreate(addressesByAccount, accountId, () => []);

  return new Hono<HonoEnv>()
    .get('/api/m/addresses', (call) => call.json({ items: addressesOf(member(call).id) }))

    .post('/api/m/addresses', async (call) => {
      const { id: myId } = member(call);
      const body = await fields(call);
      const { country, region, localCity, ...extra } = orRefuse(() => addressExtra(body));
      const details = text(body.details);
      if (details.length < 3) refuse(400, 'اكتب العنوان بالتفصيل.');
      // Both branches give `gov` and `city`: Egyptian names come from the list by the city's id,
      // others from the checked input.
      const place =
        country === 'EG' ? egyptianCity(idOf(body.city)) : { gov: region, city: localCity };
      addressesOf(myId).push({ id: state.nextId(), country, ...place, ...extra, details });
      return call.json({});
    })

    .delete('/api/m/addresses', (call) => {
      const list = addressesOf(member(call).id);
      // Searches only the member's own list, so the id of somebody else's address gives 404.
      const index = list.findIndex(({ id }) => id === idOf(call.req.query('id')));
      if (index < 0) refuse(404, 'هذا العنوان غير موجود.');
      list.splice(index, 1);
      return call.json({});
    });
}

function egyptianCity(id: number | null) {
  const { region, name } = CITIES.find(({ city }) => city === id) ?? refuse(400, 'اختر المدينة.');
  return { gov: region, city: name };
}
