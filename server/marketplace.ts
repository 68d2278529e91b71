import { Hono } from 'hono';

import { accounts } from './accounts';
import { catalogue } from './catalogue';
import { identify, Refusal, type Caller } from './http';
import { listings } from './listings';
import { media } from './media';
import { misbehaviour, type MisbehaviourRule } from './misbehave';
import { search } from './search';
import { seedState } from './seed/seed';

export { DEMO_ACCOUNTS } from './seed/people';

export interface MarketplaceOptions {
  /** The marketplace's clock; the seed data is dated from the moment it is made. */
  now?: () => number;
  /** Told what a person needs to know, such as the code of a registration. */
  note?: (line: string) => void;
}

export type Marketplace = ReturnType<typeof createMarketplace>;

/** A whole marketplace in memory. Every call makes a new one that shares nothing with the others. */
export function createMarketplace({ now = Date.now, note = () => {} }: MarketplaceOptions = {}) {
  const faults = misbehaviour();
  const state = seedState(now, note);

  const app = new Hono<Caller>();
  app.use(async (call, next) => {
    identify(state, call);
    await next();
  });
  for (const subsystem of [accounts, catalogue, search, listings, media]) {
    app.route('/', subsystem(state));
  }
  app.notFound((call) => call.json({ error: 'الصفحة المطلوبة غير موجودة.' }, 404));
  app.onError((failure) => {
    if (!(failure instanceof Refusal)) console.error(failure);
    const refusal =
      failure instanceof Refusal ? failure : new Refusal(500, 'حدث خطأ غير متوقع في الخدمة.');
    const headers = new Headers({ 'content-type': 'application/json' });
    if (refusal.retryAfter !== undefined) headers.set('retry-after', String(refusal.retryAfter));
    return new Response(JSON.stringify({ error: refusal.message }), {
      status: refusal.status,
      headers,
    });
  });

  return {
    fetch: (request: Request): Promise<Response> =>
      faults.spoil(request, async () => app.fetch(request)),
    /** Spoils the replies of a path until the returned function is called. */
    misbehave: (rule: MisbehaviourRule): (() => void) => faults.add(rule),
    /** Ends every misbehaviour. */
    behave: () => faults.clear(),
  };
}
