/*
 * Matches used devices to stores' price rules, turns the matches into offers with a time limit,
 * and follows an accepted offer through inspection to completion. A quote saves one request for
 * each offer it returns; the owner accepts one by its id, and the store's staff then move it along
 * the transitions in STEPS. The rules and requests are local variables shared by the inner
 * functions, and since `requests` is reassigned as well as changed in place, it must be read
 * afresh each time. Seeded trade-ins pass through the same quote and acceptance as live ones.
 */
import type { ShopperProfile } from '@/core/wire/shopper';
import type { TradeinInfo, TradeinOffer } from '@/core/wire/tradeIn';
import { hasKey, isRecord } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { HOUR } from '@/lib/durations';
import type { Store } from '@/shop/rules/stores';

import { iso, refuse, text, UNKNOWN_ACTION } from '../http';
import { notify } from '../notices';
import { accountOfPerson, idOfPerson } from '../seed/people';
import { TRADED_DEVICES } from '../seed/shoppers';
import { TRADE_IN_PRICES } from '../seed/tradeIns';
import type { Account, State } from '../state';
import type { ShopActions } from './commerce';
import { mayServe, storeName } from './stores';

/** A store's price for a used device. */
export interface PriceRule extends Store {
  id: string;
  brand: string;
  model: string;
  /** In piastres, for a device without flaws. */
  base: number;
  /** The percentage that each answer takes off the price, by question. */
  deductions: Record<string, Record<string, number>>;
}

interface TradeIn {
  id: string;
  rule: PriceRule;
  owner: number;
  /**
   * The rule's base price after deductions, rounded to a whole number when the offer is made.
   */
  amount: number;
  answers: Record<string, string>;
  status: 'offered' | 'accepted' | 'received' | 'completed' | 'declined';
  note: string;
  at: number;
}

/**
 * Only acceptance checks this. An expired offer stays in the list until its owner gets a new quote
 * or accepts another offer.
 */
const VALID_HOURS = 72;

/**
 * The option keys are also the keys in saved answers and in the rules' deductions, so renaming one
 * would cut it off from the prices that stores have already set.
 */
const QUESTIONS: TradeinInfo['questions'] = {
  screen: {
    label: 'حالة الشاشة',
    options: { perfect: 'سليمة', scratched: 'بها خدوش', cracked: 'مكسورة' },
  },
  function: {
    label: 'حالة التشغيل',
    options: { works: 'يعمل بالكامل', partial: 'أعطال جزئية', dead: 'لا يعمل' },
  },
};

/** Used devices that stores buy. The stores set the prices, inspect the devices, and pay on collection. */
export function tradeIns(state: State) {
  // The seed names a store by its person. If that person owns a company, the rule belongs to the
  // first such company found; otherwise it belongs to the person alone.
  const rules: PriceRule[] = TRADE_IN_PRICES.map(({ store, ...price }) => {
    const sellerId = idOfPerson(store);
    const companyId = state.studio.companies.find(({ owner }) => owner === sellerId)?.id;
    return { ...price, id: crypto.randomUUID(), seller: sellerId, company: companyId };
  });
  let requests: TradeIn[] = [];

  // A company's rule is found by the company alone, so that colleagues update one shared rule.
  // Without a company, the rule must have none either and its seller must be the member.
  const findRule = (me: Account, companyId: string | undefined, brand: string, model: string) =>
    rules.find(
      (rule) =>
        rule.company === companyId &&
        (companyId || rule.seller === me.id) &&
        isSameDevice(rule, { brand, model }),
    );

  function quote(me: Account, { brand, model, answers }: Record<string, unknown>) {
    const device = { brand: text(brand), model: text(model) };
    if (!device.brand || !device.model) refuse(400, 'اكتب ماركة الجهاز وموديله.');
    // Answers are read before old offers are dropped, so a quote refused for a missing answer
    // leaves the earlier offers in place.
    const checkedAnswers = readAnswers(answers);
    // A new quote replaces earlier offers that weren't accepted.
    requests = requests.filter(({ owner, status }) => owner !== me.id || status !== 'offered');
    // Skips rules whose seller is the member. An amount of 0, as after a 100% deduction, makes no
    // offer, and the highest amount comes first.
    const offers = rules
      .filter((rule) => rule.seller !== me.id && isSameDevice(rule, device))
      .map((rule) => {
        const deduction = deductionOf(rule, checkedAnswers);
        // For example, a base of 100000 with a deduction of 25 gives 100000 × 75 / 100 = 75000.
        const amount = Math.round((rule.base * (100 - deduction)) / 100);
        return { rule, deduction, amount };
      })
      .filter(({ amount }) => amount > 0)
      .sort((a, b) => b.amount - a.amount);
    return {
      offers: offers.map(({ rule, deduction, amount }): TradeinOffer => {
        // The rule is copied because a store's price change alters the original in place, and an
        // offer already made must keep its terms. A shallow copy is enough, as such a change
        // replaces the whole deductions object.
        const request: TradeIn = {
          id: crypto.randomUUID(),
          rule: { ...rule },
          owner: me.id,
          amount,
          answers: checkedAnswers,
          status: 'offered',
          note: '',
          at: state.now(),
        };
        requests.push(request);
        const store = storeName(state, rule);
        return { id: request.id, amount, store, deduction, expiresInHours: VALID_HOURS };
      }),
    };
  }

  function accept(me: Account, request: TradeIn): void {
    if (request.owner !== me.id) refuse(404, 'العرض غير موجود.');
    // A repeated request must succeed: the reply to the first one may have been lost.
    if (request.status === 'accepted') return;
    // An offer exactly 72 hours old can still be accepted; an older one can't.
    if (request.status !== 'offered' || state.now() - request.at > VALID_HOURS * HOUR) {
      refuse(409, 'انتهت صلاحية هذا العرض. اطلب عرضًا جديدًا.');
    }
    request.status = 'accepted';
    // The status must be changed first: this filter then keeps the accepted request and drops the
    // owner's other open offers, so one quote can't be accepted at two stores.
    requests = requests.filter(({ owner, status }) => owner !== me.id || status !== 'offered');
    notifyMember(
      request.rule.seller,
      request,
      'قُبل عرض الاستبدال الذي قدمته',
      '/seller-tools?section=tradein',
    );
  }

  // As a const, this must be set before the seeding loop below runs, since accepting a seeded
  // offer calls it.
  const notifyMember = (
    to: number,
    { rule: { brand, model } }: TradeIn,
    title: string,
    route: string,
  ) =>
    notify(state, to, { title, body: `${brand} ${model}`, route, kind: 'orders', tab: 'orders' });

  function decide(me: Account, { id, decision, note }: Record<string, unknown>) {
    const request =
      requests.find((request) => request.id === id) ?? refuse(404, 'العرض غير موجود.');
    // Accepting is for the device's owner and the other decisions are for the store, so this
    // branch must come before the store check, which would turn the owner away.
    if (decision === 'accept') {
      accept(me, request);
      return {};
    }
    if (!mayServe(state, me, request.rule)) refuse(404, 'العرض غير موجود.');
    if (!hasKey(STEPS, decision)) return refuse(400, UNKNOWN_ACTION);
    const { from, to, title } = STEPS[decision];
    // A repeated step succeeds without a second notification, and a repeated decline keeps the
    // first note.
    if (request.status === to) return {};
    // Steps can't be skipped: 'complete' on an accepted request is refused until 'receive' has
    // moved it to 'received'.
    if (!from.includes(request.status)) refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
    request.status = to;
    if (decision === 'decline') request.note = text(note).slice(0, 300);
    notifyMember(request.owner, request, title, '/rewards');
    return {};
  }

  for (const { owner: key, device } of TRADED_DEVICES) {
    const owner = accountOfPerson(state, key);
    // The first offer is the highest. Accepting it drops the others from this quote, and a device
    // that no store buys leaves no request behind.
    const [bestOffer] = quote(owner, device).offers;
    if (bestOffer) decide(owner, { id: bestOffer.id, decision: 'accept' });
  }

  const actions = {
    'tradein.quote': quote,
    'tradein.decide': decide,
    'tradein.rule'(me, body) {
      const companyId = text(body.company) || undefined;
      const ownerId = state.studio.companies.find(({ id }) => id === companyId)?.owner;
      // For a company, the seller is its owner and not the member who sends the request, so the
      // notice of an accepted offer goes to the owner.
      const store: Store = companyId
        ? { seller: ownerId ?? 0, company: companyId }
        : { seller: me.id };
      if (companyId && !mayServe(state, me, store)) refuse(403, 'ليست لديك صلاحية لهذا المتجر.');
      const [brand, model] = [text(body.brand), text(body.model)];
      if (!brand || !model || brand.length > 50 || model.length > 70 || /\|/.test(brand + model)) {
        refuse(400, 'اكتب ماركة الجهاز وموديله.');
      }
      const base = numberOf(body.base);
      // Both limits are inclusive, and isSafeInteger also turns away fractions and NaN.
      if (!Number.isSafeInteger(base) || base < 100 || base > 1e9) {
        refuse(400, 'اكتب السعر الأساسي للجهاز.');
      }
      const rule = { brand, model, base, deductions: readDeductions(body.deductions) };
      const oldRule = findRule(me, companyId, brand, model);
      // The existing rule keeps its id and store. Its brand and model take the new spelling, since
      // the match ignores case and extra spaces.
      if (oldRule) Object.assign(oldRule, rule);
      else rules.push({ ...rule, id: crypto.randomUUID(), ...store });
      return {};
    },
  } satisfies ShopActions;

  return {
    actions,

    info(): TradeinInfo {
      const bestPrices = new Map<string, TradeinInfo['models'][number]>();
      for (const { brand, model, base } of rules) {
        const key = deviceKey({ brand, model });
        // The best price is the highest base before deductions, so a flawed device gets less. On a
        // tie, the spelling met first stays.
        if (base > (bestPrices.get(key)?.best ?? 0))
          bestPrices.set(key, { brand, model, best: base });
      }
      return { models: [...bestPrices.values()], questions: QUESTIONS };
    },

    // Open offers are left out, since they were only quotes. New requests are added at the end, so
    // reversing puts the latest first.
    of: (me: Account): ShopperProfile['tradeins'] =>
      requests
        .filter(({ owner, status }) => owner === me.id && status !== 'offered')
        .map(({ id, rule: { brand, model }, amount, status, note }) => ({
          id,
          brand,
          model,
          amount,
          status,
          note,
        }))
        .toReversed(),

    /** The prices and trade-ins of the member's stores. */
    forStore: (me: Account) => ({
      rules: rules
        .filter((rule) => mayServe(state, me, rule))
        .map(({ id, brand, model, base }) => ({ id, brand, model, base, active: true })),
      tradeins: requests
        .filter(({ rule, status }) => status !== 'offered' && mayServe(state, me, rule))
        .map(({ id, rule: { brand, model }, amount, owner, status, at, answers }) => ({
          id,
          brand,
          model,
          amount,
          buyer: state.accounts.get(owner)?.name ?? '',
          status,
          at: iso(at),
          answers,
        }))
        .toReversed(),
    }),
  };
}

type Status = TradeIn['status'];

/** The store's steps. `title` is the notification for the device's owner. */
const STEPS: Record<
  'receive' | 'complete' | 'decline',
  { from: readonly Status[]; to: Status; title: string }
> = {
  receive: { from: ['accepted'], to: 'received', title: 'استلم المتجر جهازك لفحصه' },
  complete: { from: ['received'], to: 'completed', title: 'اكتمل استبدال جهازك' },
  decline: {
    from: ['accepted', 'received'],
    to: 'declined',
    title: 'اعتذر المتجر عن استبدال جهازك',
  },
};

interface Device {
  brand: string;
  model: string;
}

/**
 * Case and the length of a run of spaces don't matter: 'Brand' with 'Model  5' and 'BRAND' with
 * 'model 5' both give 'brand/model 5'.
 */
const deviceKey = ({ brand, model }: Device) =>
  `${brand}/${model}`.toLowerCase().replace(/\s+/g, ' ');

const isSameDevice = (a: Device, b: Device) => deviceKey(a) === deviceKey(b);

/**
 * Goes through QUESTIONS instead of the input, so each question needs one of its listed answers
 * and unknown keys in the request are dropped.
 */
function readAnswers(input: unknown): Record<string, string> {
  const answers = isRecord(input) ? input : {};
  return Object.fromEntries(
    Object.entries(QUESTIONS).map(([key, { options }]) => {
      const answer = hasKey(answers, key) && answers[key];
      return hasKey(options, answer) ? [key, answer] : refuse(400, 'أجب عن كل الأسئلة.');
    }),
  );
}

/**
 * Percentages are added up, not compounded, and an answer without an entry counts as 0. The cap
 * keeps the price from going below 0: 60 and 70 give 100, not 130.
 */
const deductionOf = ({ deductions }: PriceRule, answers: Record<string, string>) =>
  Math.min(
    100,
    Object.entries(answers).reduce(
      (sum, [key, answer]) => sum + (deductions[key]?.[answer] ?? 0),
      0,
    ),
  );

/**
 * Reads just the flawed answers, so 'perfect' and 'works' take nothing off in a rule saved this
 * way. All four percentages are needed; fractions pass, and NaN fails both comparisons and is
 * refused.
 */
function readDeductions(input: unknown): PriceRule['deductions'] {
  const readPercent = (question: string, answer: string): number => {
    const table = isRecord(input) ? input[question] : undefined;
    const deduction = numberOf(isRecord(table) ? table[answer] : undefined);
    return deduction >= 0 && deduction <= 100
      ? deduction
      : refuse(400, 'اكتب نسب الخصم من 0 إلى 100.');
  };
  return {
    screen: {
      scratched: readPercent('screen', 'scratched'),
      cracked: readPercent('screen', 'cracked'),
    },
    function: {
      partial: readPercent('function', 'partial'),
      dead: readPercent('function', 'dead'),
    },
  };
}
