import { Hono } from 'hono';

import type { Applicant } from '@/core/wire/applicants';
import { APPLICANT_STATUSES } from '@/specialists/applicants/statuses';

import { accountWithPhone } from '../account/people';
import { fields, member, refuse, type Caller } from '../http';
import { earlierApplicants } from '../seed/hiring';
import { DEMO_ACCOUNTS } from '../seed/people';
import type { State } from '../state';

/** Who applied to a member's earlier jobs, before there were stages. */
export function applicants(state: State): Hono<Caller> {
  const kept = new Map<number, Applicant[]>();
  const seller = accountWithPhone(state, DEMO_ACCOUNTS.seller.phone);
  if (seller) kept.set(seller.id, earlierApplicants(state));

  return new Hono<Caller>()
    .get('/api/m/applicants', (call) => call.json({ items: kept.get(member(call).id) ?? [] }))
    .post('/api/m/applicants', async (call) => {
      const own = kept.get(member(call).id) ?? [];
      const { id, status } = await fields(call);
      const one = own.find((applicant) => applicant.id === id);
      if (!one) return refuse(404, 'طلب التوظيف غير موجود.');
      one.status =
        APPLICANT_STATUSES.find((known) => known === status) ?? refuse(400, 'اختر من القائمة.');
      return call.json({});
    });
}
