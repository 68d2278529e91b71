import type { QuoteRequest } from '@/core/wire/studio/hub';
import { numberOf } from '@/lib/digits';
import { TRADE_CURRENCIES } from '@/locale/markets';
import { isValidQuote } from '@/studio/workspace/requests/isValidQuote';

import { refuse } from '../../http';
import { sellerName } from '../../records';
import type { Context } from '../part';
import { comingTime, LONG, recordsIn, requiredText, wholeNumber } from './input';
import { addNotice } from './notices';
import type { HubPart } from './part';

const KINDS = ['purchase', 'supply', 'service'];
const MAX_STAGES = 20;

export const requests: HubPart = {
  actions: {
    'hub.request'(context, input) {
      const { db, me, newId } = context;
      if (
        !KINDS.includes(String(input.kind)) ||
        !TRADE_CURRENCIES.some((currency) => currency === input.currency)
      ) {
        refuse(400, 'راجع الحقول المطلوبة وطولها.');
      }
      db.hub.requests.unshift({
        id: newId(),
        owner: me.id,
        name: sellerName(me),
        title: requiredText(input.title),
        description: requiredText(input.description, LONG),
        quantity:
          numberOf(input.quantity) > 0
            ? numberOf(input.quantity)
            : refuse(400, 'راجع القيمة الرقمية.'),
        budget: wholeNumber(input.budget, 0),
        currency: String(input.currency),
        deadline: comingTime(context, input.deadline),
        status: 'open',
      });
    },

    'hub.close'({ db, me }, { id }) {
      const request = db.hub.requests.find((request) => request.id === id);
      if (!request || request.owner !== me.id || request.status !== 'open') {
        return refuse(409, 'طلب الأسعار غير متاح.');
      }
      request.status = 'closed';
    },

    'hub.quote'(context, input) {
      const { db, me, now, newId } = context;
      const request = db.hub.requests.find((request) => request.id === input.request);
      if (!request || request.owner === me.id || !takesQuotes(request, now)) {
        return refuse(409, 'طلب الأسعار غير متاح.');
      }
      const hasQuoted = db.hub.quotes.some(
        (quote) =>
          quote.request === request.id && quote.supplier === me.id && isValidQuote(quote, now),
      );
      if (hasQuoted) refuse(409, 'لديك عرض قائم لهذا الطلب.');

      const total = wholeNumber(input.total, 1);
      const stages = recordsIn(input.stages).map(({ title, amount }) => ({
        title: requiredText(title),
        amount: wholeNumber(amount, 0),
      }));
      if (stages.length > MAX_STAGES) refuse(400, 'راجع الحقول المطلوبة وطولها.');
      if (stages.reduce((sum, { amount }) => sum + amount, 0) !== total) {
        refuse(400, 'مجموع مراحل التسليم يجب أن يساوي قيمة العرض.');
      }
      db.hub.quotes.push({
        id: newId(),
        request: request.id,
        supplier: me.id,
        name: sellerName(me),
        total,
        days: wholeNumber(input.days, 1, 3650),
        details: requiredText(input.details, LONG),
        expires: comingTime(context, input.expires),
        status: 'pending',
        stages,
      });
      addNotice(context, request.owner, 'عرض سعر جديد', `${sellerName(me)} · ${request.title}`);
    },

    'hub.award'(context, input) {
      const { db, me, now, newId } = context;
      const request = db.hub.requests.find((request) => request.id === input.request);
      if (!request || request.owner !== me.id || request.status !== 'open') {
        return refuse(409, 'لا يمكنك ترسية هذا الطلب.');
      }
      const quotes = db.hub.quotes.filter((quote) => quote.request === request.id);
      const acceptedQuote = quotes.find((quote) => quote.id === input.quote);
      if (!acceptedQuote || !isValidQuote(acceptedQuote, now)) {
        return refuse(409, 'عرض السعر غير صالح.');
      }
      if (input.consent !== true) refuse(400, 'وافق على تفاصيل العقد التجريبي أولًا.');

      request.status = 'awarded';
      for (const quote of quotes) {
        if (quote.status !== 'pending') continue;
        quote.status = quote === acceptedQuote ? 'accepted' : 'rejected';
        addNotice(
          context,
          quote.supplier,
          quote === acceptedQuote ? 'قُبل عرض السعر الذي قدمته' : 'اختار صاحب الطلب عرض سعر آخر',
          request.title,
        );
      }
      db.hub.contracts.unshift({
        id: newId(),
        request: request.id,
        total: acceptedQuote.total,
        currency: request.currency,
        seller: acceptedQuote.supplier,
        buyer: me.id,
        stages: acceptedQuote.stages.map((stage) => ({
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
    const ownRequestIds = new Set(
      db.hub.requests.filter(({ owner }) => owner === me.id).map((request) => request.id),
    );
    const quotes = db.hub.quotes.filter(
      ({ request, supplier }) => supplier === me.id || ownRequestIds.has(request),
    );
    const visibleIds = new Set([...ownRequestIds, ...quotes.map(({ request }) => request)]);
    return {
      requests: db.hub.requests.filter(
        (request) => visibleIds.has(request.id) || takesQuotes(request, now),
      ),
      quotes: quotes.map(({ supplier, ...quote }) => ({ ...quote, mine: supplier === me.id })),
    };
  },
};

const takesQuotes = ({ status, deadline }: QuoteRequest, now: Context['now']) =>
  status === 'open' && deadline > now;
