import { Hono } from 'hono';

import type { Id } from '@/core/wire/id';
import type { IntegrationsState } from '@/core/wire/integrations';
import { hasKey } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { httpsUrl } from '@/lib/httpsUrl';

import { fields, iso, member, refuse, text, type HonoEnv } from '../http';
import { INTEGRATIONS } from '../seed/integrations';
import { idOfPerson, type PersonKey } from '../seed/people';
import { getOrCreate, type Account, type State } from '../state';

type SellerIntegrations = Omit<IntegrationsState, 'secret'> & {
  /** By offer id: the price and stock that the webhooks last received. */
  lastSent: Map<string, string>;
};

const MAX_KEYS = 5;
const MAX_HOOKS = 3;
const MAX_DELIVERIES = 30;

/** API keys and webhooks for a seller's stock. Nothing is really sent: each delivery succeeds at once. */
export function integrations(state: State): Hono<HonoEnv> {
  const bySeller = new Map<number, SellerIntegrations>();
  for (const [person, seed] of Object.entries(INTEGRATIONS)) {
    const sellerId = idOfPerson(person as PersonKey);
    const keys = seed.keys.map(({ expiresInDays, ...key }) => ({
      ...key,
      id: crypto.randomUUID(),
      expires: iso(state.now() + expiresInDays * DAY),
    }));
    bySeller.set(sellerId, { ...seed, keys, lastSent: new Map(stockFigures(state, sellerId)) });
  }
  const integrationsOf = ({ id }: Account) =>
    getOrCreate(bySeller, id, () => ({ keys: [], hooks: [], deliveries: [], lastSent: new Map() }));

  const actions: Record<string, (me: Account, input: Record<string, unknown>) => object | void> = {
    'key.create'(me, input) {
      const { keys } = integrationsOf(me);
      const { scope } = input;
      const name = text(input.name);
      if (name.length < 2 || name.length > 80 || (scope !== 'read' && scope !== 'write')) {
        return refuse(400, 'راجع اسم المفتاح وصلاحيته.');
      }
      const expires = iso(state.now() + 90 * DAY);
      const isActive = (key: SellerIntegrations['keys'][number]) =>
        !key.revoked && key.expires > iso(state.now());
      if (keys.filter(isActive).length >= MAX_KEYS)
        refuse(409, 'لديك 5 مفاتيح نشطة، وهو الحد الأقصى. ألغِ مفتاحًا أولًا.');
      keys.unshift({ id: crypto.randomUUID(), name, scope, expires, revoked: false });
      return { secret: `tvk_${crypto.randomUUID().replaceAll('-', '')}` };
    },
    'key.revoke'(me, { id }) {
      findOrRefuse(integrationsOf(me).keys, id).revoked = true;
    },
    'hook.create'(me, { url: address, consent }) {
      const { hooks, lastSent } = integrationsOf(me);
      if (consent !== true) refuse(400, 'وافق على إرسال تغييرات مخزونك إلى هذا العنوان.');
      const url = publicAddress(text(address));
      if (hooks.some((hook) => hook.url === url)) return;
      if (hooks.length >= MAX_HOOKS)
        refuse(409, 'لديك 3 وجهات للربط، وهو الحد الأقصى. احذف وجهة أولًا.');
      // The first webhook is called only for changes from now on.
      if (!hooks.length)
        for (const [id, figures] of stockFigures(state, me.id)) lastSent.set(id, figures);
      hooks.push({ id: crypto.randomUUID(), url });
    },
    'hook.delete'(me, { id }) {
      const settings = integrationsOf(me);
      settings.hooks = settings.hooks.filter((hook) => hook.id !== id);
    },
    'delivery.retry'(me, { id }) {
      const delivery = findOrRefuse(integrationsOf(me).deliveries, id);
      if (delivery.status === 'failed') deliver(delivery);
    },
  };

  const updateAndReply = (me: Account): IntegrationsState => {
    const settings = integrationsOf(me);
    sendChanges(settings, stockFigures(state, me.id));
    const { keys, hooks, deliveries } = settings;
    return { keys, hooks, deliveries: deliveries.slice(0, MAX_DELIVERIES) };
  };

  return new Hono<HonoEnv>()
    .get('/api/m/integrations', (call) => call.json(updateAndReply(member(call))))
    .post('/api/m/integrations', async (call) => {
      const me = member(call);
      const input = await fields(call);
      if (!hasKey(actions, input.action)) return refuse(400, 'عملية ربط غير مدعومة.');
      const result = actions[input.action]!(me, input);
      return call.json({ ...updateAndReply(me), ...result });
    });
}

function sendChanges(
  { hooks, deliveries, lastSent }: SellerIntegrations,
  stock: [string, string][],
): void {
  if (!hooks.length) return;
  for (const [offer, figures] of stock) {
    if (lastSent.get(offer) === figures) continue;
    lastSent.set(offer, figures);
    for (const _ of hooks) {
      const delivery = { id: crypto.randomUUID(), status: 'waiting', attempts: 0 };
      deliver(delivery);
      deliveries.unshift(delivery);
    }
  }
}

function deliver(delivery: SellerIntegrations['deliveries'][number]): void {
  delivery.attempts++;
  delivery.status = 'delivered';
  delivery.http_status = 200;
}

const stockFigures = ({ studio }: State, sellerId: number): [string, string][] =>
  studio.offers
    .filter((offer) => offer.seller === sellerId)
    .map(({ id, price, stock }) => [id, `${price} ${stock}`]);

const findOrRefuse = <T extends { id: Id }>(items: T[], id: unknown): T =>
  items.find((item) => item.id === id) ?? refuse(404, 'لم يعد هذا العنصر موجودًا. حدّث الصفحة.');

function publicAddress(address: string): string {
  const url = httpsUrl(address);
  if (!url || url.port) {
    return refuse(400, 'استخدم عنوان HTTPS عامًا دون بيانات دخول أو منفذ خاص.');
  }
  const isIpAddress = /^[\d.]+$|^\[/.test(url.hostname);
  if (
    isIpAddress ||
    !url.hostname.includes('.') ||
    /\.(local|internal|localhost)$/.test(url.hostname)
  ) {
    refuse(400, 'عنوان التسليم ليس عامًا.');
  }
  return url.href;
}
