/*
 * Accepts members' reports and appends them to `state.support.reports` with no outcome yet. The
 * sender's hourly count is checked first, then the target in `readTargetId`, then the reason. The
 * first failure ends the request before anything is stored, so refused attempts don't use up the
 * limit.
 */
import { Hono } from 'hono';

import { HOUR } from '@/lib/durations';
import { REASONS } from '@/support/report/reasons';

import { fields, idOf, member, refuse, text, type Call, type HonoEnv } from '../http';
import { listingOr404 } from '../listing/listings';
import type { State } from '../state';
import type { Report } from './data';

const MAX_PER_HOUR = 10;

export function reports(state: State): Hono<HonoEnv> {
  const { reports } = state.support;

  return new Hono<HonoEnv>().post('/api/m/reports', async (call) => {
    const reporterId = member(call).id;
    const recentReports = reports.filter(
      (report) => report.by === reporterId && report.at > state.now() - HOUR,
    );
    if (recentReports.length >= MAX_PER_HOUR) {
      refuse(429, 'أرسلت بلاغات كثيرة. حاول بعد قليل.', HOUR / 1000);
    }

    const body = await fields(call);
    // Anything but the two named kinds counts as a listing. The id is then read from the field
    // named after the kind, such as `body.message` for a message.
    const kind = body.kind === 'user' || body.kind === 'message' ? body.kind : 'listing';
    const targetId = readTargetId(state, call, kind, body[kind]);
    // A story is reported as its seller, with the kind `user`.
    const reasons: readonly string[] =
      kind === 'user' ? [...REASONS.user, ...REASONS.story] : REASONS[kind];
    const reason = text(body.reason);
    if (!reasons.includes(reason)) refuse(400, 'اختر سبب البلاغ.');
    const details = text(body.body);
    const id = state.nextId();
    reports.push({
      id,
      at: state.now(),
      by: reporterId,
      kind,
      about: targetId,
      reason,
      details,
      outcome: null,
    });
    return call.json({});
  });
}

/** The id of the reported thing. Refuses the member's own things, and those that they can't see. */
function readTargetId(state: State, call: Call, kind: Report['kind'], value: unknown): number {
  const myId = member(call).id;
  // An unreadable id becomes 0 and goes through the same lookups as any other id.
  const id = idOf(value) ?? 0;
  if (kind === 'listing') {
    if (listingOr404(state, id).sellerId === myId) refuse(400, 'لا يمكنك الإبلاغ عن إعلانك.');
  } else if (kind === 'user') {
    if (!state.accounts.has(id)) refuse(404, 'المستخدم غير موجود.');
    if (id === myId) refuse(400, 'لا يمكنك الإبلاغ عن نفسك.');
  } else {
    // A message can be reported only by a member of its conversation who didn't send it. Other
    // cases look the same as a message that doesn't exist.
    const wasReceived = [...state.conversations.values()]
      .filter(({ buyer, seller }) => buyer === myId || seller === myId)
      .some(({ messages }) =>
        messages.some((message) => message.id === id && message.sender !== myId),
      );
    if (!wasReceived) refuse(404, 'الرسالة غير موجودة.');
  }
  return id;
}
