/*
 * Serves the member's own record, changes it field by field, and deletes the account with what
 * hangs on it. Deletion runs in a fixed order: checks that can refuse, then the deals, orders and
 * shops that involve other people, then the sign-ins and the stored data. It ends with a
 * reference, which opens a receipt page without signing in, since no account is left by then.
 */
import { Hono } from 'hono';

import { wordingFor } from '@/account/business/attributeRules';

import { fields, idOf, member, refuse, text, type HonoEnv } from '../http';
import { protectedDeals } from '../payments/deals';
import { refuseUnpaidEarnings } from '../payments/earnings';
import { refuseFilledWallet } from '../payments/giftCards';
import { dropCashOrders } from '../payments/orders';
import type { State } from '../state';
import { leaveShops } from '../studio/leaving';
import { signOutEverywhere, userRecord } from './accounts';
import { receiptPage } from './receiptPage';

/** Reads and changes the member's name, city and account type, and deletes the account. */
export function profile(state: State): Hono<HonoEnv> {
  // References handed out by this router. They live in its memory, so a new router knows none of
  // the earlier ones.
  const receipts = new Set<string>();

  return new Hono<HonoEnv>()
    .get('/api/m/me', (call) => call.json({ user: userRecord(member(call)) }))

    .patch('/api/m/me', async (call) => {
      const account = member(call);
      const body = await fields(call);
      // Only fields that are present are changed. The name is checked before anything is assigned,
      // so a short one leaves the whole account as it was.
      if ('name' in body) {
        if (text(body.name).length < 2) {
          const gender = state.attributes.get(account.id)?.gender ?? '';
          refuse(
            400,
            wordingFor(gender, {
              male: 'اكتب اسمك من حرفين على الأقل.',
              female: 'اكتبي اسمك من حرفين على الأقل.',
              neutral: 'يُكتب الاسم من حرفين على الأقل.',
            }),
          );
        }
        account.name = text(body.name);
      }
      if ('city' in body) account.cityId = idOf(body.city);
      // Any other account type is ignored, not refused.
      if (body.accountType === 'individual' || body.accountType === 'business') {
        account.accountType = body.accountType;
      }
      // A blank business name is stored as null.
      if ('businessName' in body) account.businessName = text(body.businessName) || null;
      return call.json({ user: userRecord(account) });
    })

    .delete('/api/m/me', (call) => {
      const me = member(call);
      const { id } = me;
      const deals = protectedDeals(state);
      // Both checks can stop the deletion, so they must run before the first change.
      refuseUnpaidEarnings(state, deals, me);
      refuseFilledWallet(state, me);
      // Before the account is deleted: the other side of each deal is notified of its end.
      deals.endUnsentDeals(me);
      dropCashOrders(state, me);
      leaveShops(state, me);
      state.payments.cancelPending(me);
      signOutEverywhere(state, id);
      state.accounts.delete(id);
      state.details.delete(id);
      state.attributes.delete(id);
      state.identityPapers.delete(id);
      state.cvs.delete(id);
      state.autoReplies.delete(id);
      state.follows.delete(id);
      // The loop above removed whom the member follows; this removes the member from everyone
      // else's set.
      for (const followed of state.follows.values()) followed.delete(id);
      for (const [path, { owner }] of state.files) {
        if (owner === id && path.startsWith('/api/')) state.files.delete(path);
      }
      // Listings stay in the map, marked as deleted, because the export of a cash order looks up
      // its seller there.
      for (const listing of state.listings.values()) {
        if (listing.sellerId === id) listing.status = 'deleted';
      }
      // The id and the time in base 36: member 7 at time 1000 gets `DEL-7-RS`.
      const reference = `DEL-${id}-${state.now().toString(36).toUpperCase()}`;
      receipts.add(reference);
      return call.json({ reference });
    })

    .get('/delete-account/receipt/:reference', (call) => {
      const reference = call.req.param('reference');
      return receipts.has(reference)
        ? call.html(receiptPage(reference))
        : refuse(404, 'ربما تغيّر الرابط أو لم يعد متاحًا.');
    });
}
