import { Hono } from 'hono';

import type {
  PartnerQueue,
  PartnerServiceKind,
  PartnerServices,
  ServiceField,
} from '@/core/wire/partnerServices';
import { hasKey, isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { asciiDigits } from '@/lib/digits';

import { phoneOf } from '../account/people';
import { cairoDay, fields, member, refuse, text, type Caller } from '../http';
import { listingOr404 } from '../listing/listings';
import { PARTNERS } from '../seed/partners';
import type { State } from '../state';
import { order, recordOf, takeStep } from './inspections';
import { ALL_KINDS, KINDS, REFURB_STANDARD } from './kinds';
import { decodeVin, readImeiNumber } from './numbers';

const MAX_OPEN = 20;

export function partners(state: State): Hono<Caller> {
  function detailsOf(kind: PartnerServiceKind, input: unknown): Record<string, string> {
    const values = isRecord(input) ? input : {};
    const answers = kind.fields.map((field) => [
      field.key,
      answerTo(field, text(values[field.key])),
    ]);
    return Object.fromEntries(answers.filter(([, answer]) => answer));
  }

  function answerTo({ key, label, type, required, options, max }: ServiceField, typed: string) {
    if (!typed) return required ? refuse(400, `أكمل خانة «${label}».`) : '';
    const answer = type === 'long' ? typed : asciiDigits(typed);
    if (answer.length > (max ?? 200)) refuse(400, `النص طويل في خانة «${label}».`);
    if (type === 'choice' && !options.some(([value]) => value === answer)) {
      refuse(400, `اختر من القائمة في خانة «${label}».`);
    }
    if (type === 'date' && !(isDay(answer) && answer >= cairoDay(state.now()))) {
      refuse(400, `اكتب تاريخًا قادمًا بصيغة YYYY-MM-DD في خانة «${label}».`);
    }
    if (key === 'phone') return phoneOf(answer);
    if (key === 'vin') decodeVin(answer, state.now());
    if (key === 'imei') readImeiNumber(answer);
    return answer;
  }

  function create(customer: number, sent: Record<string, unknown>): void {
    if (!hasKey(KINDS, sent.kind)) return refuse(400, 'هذه الخدمة غير متاحة.');
    const kind = KINDS[sent.kind]!;
    const listing = sent.listing === undefined ? null : listingOr404(state, sent.listing);
    if (!listing && kind.listing === 'required') refuse(400, 'اطلبها من صفحة إعلانك.');
    const open = state.inspections.filter(
      (one) => one.customer === customer && !one.result && one.status !== 'cancelled',
    );
    if (open.length >= MAX_OPEN) refuse(429, 'لديك طلبات كثيرة مفتوحة. انتظر اكتمالها.');
    const details = detailsOf(kind, sent.details);
    order(state, { kind: sent.kind, customer, listing: listing?.id ?? null, details });
  }

  return new Hono<Caller>()
    .get('/api/m/partner-services', (call) => {
      const { id } = member(call);
      if (call.req.query('as') === 'partner') {
        const assigned = state.inspections.filter(({ partner }) => partner.account === id);
        const requests = assigned.map((one) => recordOf(state, one));
        return call.json({ kinds: ALL_KINDS, requests } satisfies PartnerQueue);
      }
      const own = state.inspections.filter(({ customer }) => customer === id);
      return call.json({
        // Partners work in Egypt only.
        kinds: call.get('market') === 'EG' ? KINDS : {},
        partner: PARTNERS.some(({ account }) => account === id),
        refurbStandard: REFURB_STANDARD,
        requests: own.map((one) => recordOf(state, one)),
      } satisfies PartnerServices);
    })

    .post('/api/m/partner-services', async (call) => {
      const { id } = member(call);
      const sent = await fields(call);
      if (sent.action === 'create') create(id, sent);
      else {
        const inspection = state.inspections.find((one) => one.id === sent.id);
        const side = inspection?.customer === id ? 'customer' : 'partner';
        if (!inspection || (side === 'partner' && inspection.partner.account !== id)) {
          return refuse(404, 'الطلب غير موجود.');
        }
        takeStep(state, inspection, side, sent);
      }
      return call.json({});
    })

    .get('/api/m/vin', (call) => call.json(decodeVin(call.req.query('vin'), state.now())))
    .get('/api/m/imei', (call) => call.json(readImeiNumber(call.req.query('imei'))));
}
