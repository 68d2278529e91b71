/*
 * Connects the rules for decision files to the server's state. Each action passes through
 * applyExpert, which works on the one shared `expert` state, and the views for a member are
 * calculated from the same state. Sharing takes a longer way: the conversation is first turned
 * into a recipient, then the general action runs, and finally the recipient is notified.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { applyExpert, EXPERT_ACTIONS, expertShares, expertView } from '@/expert/rules';

import { otherSide, refuseBlocked } from '../chat/talk';
import { idOf, iso, orRefuse } from '../http';
import { notify } from '../notices';
import type { State } from '../state';
import { specialistListing } from './listings';
import type { Act, SpecialistPart } from './part';

/** Decision files: members' notes and checks before a purchase or another decision. */
export function expertPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'expert' | 'expertShares'>> {
  const { expert } = state.specialists;
  const now = () => iso(state.now());

  const actionFor =
    (action: string): Act =>
    (actor, body) => {
      const listings = [...state.listings.values()].filter(({ status }) => status === 'active');
      // `id` is the function itself, not a new id, so the rules can draw one when they need it.
      const context = { actor, id: state.nextId, now: now() };
      // `action` comes after the body's fields, so a request can't switch to another action.
      orRefuse(() =>
        applyExpert(expert, { ...body, action }, context, listings.map(specialistListing)),
      );
    };

  /** A decision file can only be shared with the other side of one's own conversation. */
  function recipientIn(id: unknown, myId: number): number | undefined {
    const conversation = state.conversations.get(idOf(id) ?? 0);
    // The result is undefined instead of a refusal, which leaves the answer to the rules for
    // sharing.
    if (!conversation || (conversation.buyer !== myId && conversation.seller !== myId))
      return undefined;
    refuseBlocked(state, conversation);
    return otherSide(conversation, myId);
  }

  // The special handler must stay below the spread, because the later key replaces a general one
  // of the same name.
  return {
    actions: {
      ...Object.fromEntries(EXPERT_ACTIONS.map((action) => [action, actionFor(action)])),

      'expert.share'(me, { conversation, ...body }) {
        const recipient = recipientIn(conversation, me.id);
        // `recipient` comes last, so one sent in the body has no effect. This call must precede
        // the notice: it is refused when there is no recipient, and the `!` below relies on that.
        actionFor('expert.share')(me, { ...body, recipient });
        notify(state, recipient!, {
          title: 'وصلك ملخص معاينة',
          body: expertView(expert, me.id).find(({ id }) => id === body.id)?.title ?? '',
          route: '/expert',
          kind: 'business',
          tab: 'business',
          icon: 'clipboard-list',
          from: me.id,
        });
      },
    },

    // The shares also need the current time, since each is made for a number of hours.
    dataFor: ({ id: myId }) => ({
      expert: expertView(expert, myId),
      expertShares: expertShares(expert, myId, now()),
    }),
  };
}
