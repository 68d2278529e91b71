/*
 * Routes for members who order partner services, for the partners who carry them out, and for
 * looking up VIN and IMEI numbers. A POST either creates a request, whose answers pass through
 * `readDetails` and `readAnswer` before `orderInspection` gets them, or moves an existing one on
 * through `takeStep`. Customers and partners work on the same `state.inspections`, and each side's
 * list is filtered by the account id.
 */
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

import { readPhone } from '../account/accounts';
import { cairoDay, fields, member, refuse, text, type HonoEnv } from '../http';
import { listingOr404 } from '../listing/listings';
import { PARTNERS } from '../seed/partners';
import type { State } from '../state';
import { orderInspection, recordOf, takeStep } from './inspections';
import { ALL_KINDS, KINDS, REFURB_STANDARD } from './kinds';
import { decodeVin, decodeImei } from './vinAndImei';

/**
 * Counted per customer over requests that have no result and are not cancelled: with 19 open
 * another is accepted, with 20 it is refused.
 */
const MAX_OPEN = 20;

export function partners(state: State): Hono<HonoEnv> {
  // Walks the fields of the kind, not the keys of the input, so unknown keys are dropped. Input
  // that is no record counts as empty, and then a required field refuses it.
  function readDetails(kind: PartnerServiceKind, input: unknown): Record<string, string> {
    const values = isRecord(input) ? input : {};
    const answers = kind.fields.map((field) => [
      field.key,
      readAnswer(field, text(values[field.key])),
    ]);
    return Object.fromEntries(answers.filter(([, answer]) => answer));
  }

  // Returns the answer to store, or refuses with 400. The choice and date checks come after the
  // digits are converted, because they compare plain strings.
  function readAnswer({ key, label, type, required, options, max }: ServiceField, input: string) {
    if (!input) return required ? refuse(400, `أكمل خانة «${label}».`) : '';
    const answer = type === 'long' ? input : asciiDigits(input);
    if (answer.length > (max ?? 200)) refuse(400, `النص طويل في خانة «${label}».`);
    if (type === 'choice' && !options.some(([value]) => value === answer)) {
      refuse(400, `اختر من القائمة في خانة «${label}».`);
    }
    // Days written as YYYY-MM-DD sort like dates, so comparing strings is enough. Today in Cairo
    // still passes.
    if (type === 'date' && !(isDay(answer) && answer >= cairoDay(state.now()))) {
      refuse(400, `اكتب تاريخًا قادمًا بصيغة YYYY-MM-DD في خانة «${label}».`);
    }
    if (key === 'phone') return readPhone(answer);
    // The decoders are called only for their refusal; the answer is stored as typed, apart from
    // its digits.
    if (key === 'vin') decodeVin(answer, state.now());
    if (key === 'imei') decodeImei(answer);
    return answer;
  }

  function create(customerId: number, body: Record<string, unknown>): void {
    if (!hasKey(KINDS, body.kind)) return refuse(400, 'هذه الخدمة غير متاحة.');
    const kind = KINDS[body.kind]!;
    // Only a missing `listing` means none; any other value has to pass `listingOr404`.
    const listing = body.listing === undefined ? null : listingOr404(state, body.listing);
    if (!listing && kind.listing === 'required') refuse(400, 'اطلبها من صفحة إعلانك.');
    const openInspections = state.inspections.filter(
      (inspection) =>
        inspection.customer === customerId &&
        !inspection.result &&
        inspection.status !== 'cancelled',
    );
    if (openInspections.length >= MAX_OPEN) refuse(429, 'لديك طلبات كثيرة مفتوحة. انتظر اكتمالها.');
    // Nothing is stored before this point, so a refused answer leaves no half-made request.
    const details = readDetails(kind, body.details);
    orderInspection(state, {
      kind: body.kind,
      customer: customerId,
      listing: listing?.id ?? null,
      details,
    });
  }

  return new Hono<HonoEnv>()
    .get('/api/m/partner-services', (call) => {
      const { id: myId } = member(call);
      if (call.req.query('as') === 'partner') {
        const assignedInspections = state.inspections.filter(
          ({ partner }) => partner.account === myId,
        );
        const requests = assignedInspections.map((inspection) => recordOf(state, inspection));
        return call.json({ kinds: ALL_KINDS, requests } satisfies PartnerQueue);
      }
      const inspections = state.inspections.filter(({ customer }) => customer === myId);
      // Outside the Egyptian market no kinds are offered, but earlier requests still appear.
      return call.json({
        // Partners work in Egypt only.
        kinds: call.get('market') === 'EG' ? KINDS : {},
        partner: PARTNERS.some(({ account }) => account === myId),
        refurbStandard: REFURB_STANDARD,
        requests: inspections.map((inspection) => recordOf(state, inspection)),
      } satisfies PartnerServices);
    })

    .post('/api/m/partner-services', async (call) => {
      const { id: myId } = member(call);
      const body = await fields(call);
      if (body.action === 'create') create(myId, body);
      else {
        const inspection = state.inspections.find((inspection) => inspection.id === body.id);
        // "partner" is only an assumption until the next check compares the account. Someone who
        // is both acts as the customer.
        const side = inspection?.customer === myId ? 'customer' : 'partner';
        // An unknown id and someone else's request get the same 404, so the reply doesn't tell
        // which ids exist.
        if (!inspection || (side === 'partner' && inspection.partner.account !== myId)) {
          return refuse(404, 'الطلب غير موجود.');
        }
        takeStep(state, inspection, side, body);
      }
      return call.json({});
    })

    .get('/api/m/vin', (call) => call.json(decodeVin(call.req.query('vin'), state.now())))
    .get('/api/m/imei', (call) => call.json(decodeImei(call.req.query('imei'))));
}
