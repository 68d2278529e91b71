/*
 * Lets a listing's owner read the one-press applications sent to them and set their status. Both
 * routes work on the same array in state.specialists and limit it to entries owned by the
 * signed-in member.
 */
import { Hono } from 'hono';

import { APPLICANT_STATUSES } from '@/specialists/applicants/statuses';

import { fields, member, refuse, type HonoEnv } from '../http';
import type { State } from '../state';

/**
 * Job applications that were sent with one press (`apply` in `marketDocument.ts`). Those with hiring
 * stages are in `applications.ts`.
 */
export function applicants(state: State): Hono<HonoEnv> {
  const { applicants: entries } = state.specialists;

  return new Hono<HonoEnv>()
    .get('/api/m/applicants', (call) => {
      const myId = member(call).id;
      const items = entries
        .filter(({ owner }) => owner === myId)
        .map(({ id, title, name, cv, status }) => ({ id, title, name, cv, status }));
      return call.json({ items });
    })
    .post('/api/m/applicants', async (call) => {
      const myId = member(call).id;
      const { id, status } = await fields(call);
      // The owner is part of the search, so another member's applicant gets the same 404 as an
      // unknown id.
      const applicant = entries.find(
        (applicant) => applicant.id === id && applicant.owner === myId,
      );
      if (!applicant) return refuse(404, 'طلب التوظيف غير موجود.');
      // An unlisted status is refused before anything is assigned, so the old one stays.
      applicant.status =
        APPLICANT_STATUSES.find((option) => option === status) ?? refuse(400, 'اختر من القائمة.');
      return call.json({});
    });
}
