/*
 * Records verification requests and shows members their own. The status isn't stored but follows
 * from the age on each reading: "requested" for less than a day, then "played".
 */
import { DAY } from '@/lib/durations';

import { refuse } from '../../http';
import { requiredText } from './input';
import type { TeamPart } from './part';

const KINDS = ['business', 'brand', 'authenticity'];

/** Trial verifications: nothing is really checked. */
export const checks: TeamPart = {
  actions: {
    'ops.check'({ db, me, now, newId }, input) {
      // The kind is only checked here; the stored record doesn't keep it.
      if (!KINDS.includes(String(input.kind))) refuse(400, 'نوع التحقق غير صالح.');
      db.team.checks.unshift({
        id: newId(),
        owner: me.id,
        reference: requiredText(input.reference, 300),
        at: now,
      });
    },
  },

  dataFor: ({ db, me, now }) => ({
    checks: db.team.checks
      .filter(({ owner }) => owner === me.id)
      .map(({ id, reference, at }) => ({
        id,
        reference,
        status: Date.parse(now) - Date.parse(at) < DAY ? 'requested' : 'played',
      })),
  }),
};
