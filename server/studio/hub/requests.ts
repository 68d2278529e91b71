import type { QuoteRequest } from '@/core/wire/studio/hub';
import { numberOf } from '@/lib/digits';
import { TRADE_CURRENCIES } from '@/locale/markets';
import { isValidQuote } from '@/studio/workspace/requests/isValidQuote';

import { refuse } from '../../http';
import { sellerName } from '../../records';
import type { Context } from '../part';
import { comingTime, LONG, recordsIn, requiredText, whole } from './input';
import { tell } from './notices';
import type { HubPart } from './part';

const KINDS = ['purchase', 'supply', 'service'];
const MAX_STAGES = 20;

export const requests: HubPart = {
  actions: {
    'hub.request'(context, sent) {
      const { db, me, id } = context;
      if (
        !KINDS.includes(String(sent.kind)) ||
        !TRADE_CURRENCIES.some((one) => one === sent.currency)
      ) {
        refuse(400, 'راجع الحقول المطلوبة وطولها.');
      }
      db.hub.requests.unshift({
        id: id(),
        owner: me.id,
        name: sellerName(me),
        title: requiredText(sent.title),
        description: requiredText(sent.description, LONG),
        quantity:
          numberOf(sent.quantity) > 0
            ? numberOf(sent.quantity)
            : refuse(400, 'راجع القيمة الرقمية.'),
        budget: whole(sent.budget, 0),
        currency: String(sent.currency),
        deadline: comingTime(context, sent.deadline),
        status: 'open',
      });
    },

    'hub.close'({ db, me }, { id }) {
      const request = db.hub.requests.find((one) => one.id === id);
      if (!request || request.owner !== me.id || request.status !== 'open') {
        return refuse(409, 'طلب الأسعار غير متاح.');
      }
      request.status = 'closed';
    },

    'hub.quote'(context, sent) {
      const { db, me, now, id } = context;
      const request = db.hub.requests.find((one) => one.id === sent.request);
      if (!request || request.owner === me.id || !takesQuotes(request, now)) {
        return refuse(409, 'طلب الأسعار غير متاح.');
      }
      const hasQuoted = db.hub.quotes.some(
        (one) => one.request === request.id && one.supplier === me.id && isValidQuote(one, now),
      );
      if (hasQuoted) refuse(409, 'لديك عرض قائم لهذا الطلب.');

      const total = whole(sent.total, 1);
      const stages = recordsIn(sent.stages).map(({ title, amount }) => ({
        title: requiredText(title),
        amount: whole(amount, 0),
      }));
      if (stages.length > MAX_STAGES) refuse(400, 'راجع الحقول المطلوبة وطولها.');
      if (stages.reduce((sum, { amount }) => sum + amount, 0) !== total) {
        refuse(400, 'مجموع مراحل التسليم يجب أن يساوي قيمة العرض.');
      }
      db.hub.quotes.push({
        id: id(),
        request: request.id,
        supplier: me.id,
        name: sellerName(me),
        total,
        days: whole(sent.days, 1, 3650),
        details: requiredText(sent.details, LONG),
        expires: comingTime(context, sent.expires),
        status: 'pending',
        stages,
      });
      tell(context, request.owner, 'عرض سعر جديد', `${sellerName(me)} · ${request.title}`);
    },

    'hub.award'(context, sent) {
      const { db, me, now, id } = context;
      const request = db.hub.requests.find((one) => one.id === sent.request);
      if (!request || request.owner !== me.id || request.status !== 'open') {
        return refuse(409, 'لا يمكنك ترسية هذا الطلب.');
      }
      const offered = db.hub.quotes.filter((one) => one.request === request.id);
      const quote = offered.find((one) => one.id === sent.quote);
      if (!quote || !isValidQuote(quote, now)) {
        return refuse(409, 'عرض السعر غير صالح.');
      }
      if (sent.consent !== true) refuse(400, 'وافق على تفاصيل العقد التجريبي أولًا.');

      request.status = 'awarded';
      for (const one of offered) {
        if (one.status !== 'pending') continue;
        one.status = one === quote ? 'accepted' : 'rejected';
        tell(
          context,
          one.supplier,
          one === quote ? 'قُبل عرض السعر الذي قدمته' : 'اختار صاحب الطلب عرض سعر آخر',
          request.title,
        );
      }
      db.hub.contracts.unshift({
        id: id(),
        request: request.id,
        total: quote.total,
        currency: request.currency,
        seller: quote.supplier,
        buyer: me.id,
        stages: quote.stages.map((stage) => ({
          ...stage,
          status: 'pending',
          evidence: '',
          note: '',
        })),
      });
    },
  },

  /** Only the buyer and the supplier see a quote. Both can still see its request when that is closed. */
  dataFor({ db, me, now }) {
    const asked = new Set(
      db.hub.requests.filter(({ owner }) => owner === me.id).map((request) => request.id),
    );
    const quotes = db.hub.quotes.filter(
      ({ request, supplier }) => supplier === me.id || asked.has(request),
    );
    const known = new Set([...asked, ...quotes.map(({ request }) => request)]);
    return {
      requests: db.hub.requests.filter(
        (request) => known.has(request.id) || takesQuotes(request, now),
      ),
      quotes: quotes.map(({ supplier, ...quote }) => ({ ...quote, mine: supplier === me.id })),
    };
  },
};

const takesQuotes = ({ status, deadline }: QuoteRequest, now: Context['now']) =>
  status === 'open' && deadline > now;
