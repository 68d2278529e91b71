import { Hono } from 'hono';

import { fields, idOf, iso, member, refuse, text, type Call, type Caller } from './http';
import { listingOr404 } from './listings';
import { GOVERNORATES } from './seed/egypt';
import { ownOf, type State } from './state';

type Entry = { id: number } & Record<string, unknown>;

/** What members send in and find again: addresses, orders, tickets, suggestions, reports. */
export function requests(state: State): Hono<Caller> {
  const drawer = () => {
    const kept = new Map<number, Entry[]>();
    return (call: Call) => ownOf(kept, member(call).id, (): Entry[] => []);
  };
  const [addresses, orders, tickets, suggestions, reports] = [
    drawer(),
    drawer(),
    drawer(),
    drawer(),
    drawer(),
  ] as const;
  const stamp = () => ({ id: state.nextId(), created_at: iso(state.now()) });

  return new Hono<Caller>()
    .get('/api/m/addresses', (call) => call.json({ items: addresses(call) }))
    .post('/api/m/addresses', async (call) => {
      const { city, details, ...extra } = await fields(call);
      if (text(details).length < 3) refuse(400, 'اكتب العنوان بالتفصيل.');
      const gov = GOVERNORATES.find(({ cities }) => cities.some(({ id }) => id === Number(city)));
      addresses(call).push({
        ...extra,
        id: state.nextId(),
        gov: gov?.name ?? text(extra.region),
        city: gov?.cities.find(({ id }) => id === Number(city))?.name ?? text(extra.localCity),
        details,
      });
      return call.json({ items: addresses(call) });
    })
    .delete('/api/m/addresses', (call) => {
      const own = addresses(call);
      const at = own.findIndex(({ id }) => id === idOf(call.req.query('id')));
      if (at < 0) refuse(404, 'العنوان غير موجود.');
      own.splice(at, 1);
      return call.json({ items: own });
    })

    .get('/api/m/orders', (call) => call.json({ items: orders(call) }))
    .post('/api/m/orders', async (call) => {
      const { listing: id, name, phone, address } = await fields(call);
      const own = orders(call);
      const { id: listing, title, price } = listingOr404(state, id);
      const order = { ...stamp(), listing, title, price, name, phone, address, status: 'new' };
      own.unshift(order);
      return call.json({ id: order.id });
    })

    .get('/api/m/support', (call) => call.json({ items: tickets(call), decisions: [] }))
    .post('/api/m/support', async (call) => {
      const { subject, body, attachments } = await fields(call);
      if (!text(subject) || !text(body)) refuse(400, 'اكتب الموضوع والرسالة.');
      tickets(call).unshift({ ...stamp(), subject, body, attachments, status: 'open' });
      return call.json({ items: tickets(call), decisions: [] });
    })

    .get('/api/m/suggestions', (call) => call.json({ items: suggestions(call) }))
    .post('/api/m/suggestions', async (call) => {
      const { topic, title, body, contact } = await fields(call);
      suggestions(call).unshift({ ...stamp(), topic, title, body, contact, status: 'new' });
      return call.json({ items: suggestions(call) });
    })

    .post('/api/m/reports', async (call) => {
      reports(call).push({ ...(await fields(call)), id: state.nextId() });
      return call.json({});
    });
}
