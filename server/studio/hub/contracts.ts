/*
 * Moves a contract's stage from one status to the next and tells the other side. `MILESTONE_STEPS`
 * decides which moves are open to whom; the action only looks up the requested one, stores its
 * evidence or note, and sends the notice.
 */
import { stepsFor } from '@/lib/steps';
import { MILESTONE_STEPS, sideOf } from '@/studio/workspace/contracts/steps';

import { refuse } from '../../http';
import { LONG, optionalText, requiredText, wholeNumber } from './input';
import { addNotice } from './notices';
import type { HubPart } from './part';

/** Contracts that are delivered and approved in stages. */
export const contracts: HubPart = {
  actions: {
    'hub.milestone'(context, input) {
      const { db, me } = context;
      const contract = db.hub.contracts.find((contract) => contract.id === input.id);
      // Someone who is on neither side gets the same answer as for a contract that doesn't exist.
      // So does an index past the last stage.
      const side = contract ? sideOf(contract, me.id) : null;
      const stage = contract?.stages[wholeNumber(input.index, 0)];
      if (!contract || !side || !stage) return refuse(404, 'العقد غير موجود.');

      // Only a step allowed for this status and this side can match, so the requested status is
      // never stored unchecked.
      const step = stepsFor(MILESTONE_STEPS, stage.status, side, {}).find(
        ({ to }) => to === input.status,
      );
      if (!step) {
        return refuse(
          409,
          input.status === 'submitted'
            ? 'المورد يرسل مرحلة غير معتمدة فقط.'
            : 'العميل يراجع مرحلة مسلّمة فقط.',
        );
      }
      if (step.to === 'submitted') stage.evidence = optionalText(input.evidence);
      if (step.to === 'disputed') stage.note = requiredText(input.note, LONG);
      // The complaint from an earlier dispute no longer applies once the stage is approved.
      if (step.to === 'approved') stage.note = '';
      stage.status = step.to;
      const recipient = side === 'supplier' ? contract.buyer : contract.seller;
      addNotice(context, recipient, NEWS[step.to], stage.title);
    },
  },

  dataFor: ({ db, me }) => ({
    contracts: db.hub.contracts.filter((contract) => sideOf(contract, me.id)),
  }),
};

/**
 * Written for the recipient, and needs an entry for each status a step can lead to.
 */
const NEWS = {
  submitted: 'مرحلة بانتظار مراجعتك',
  approved: 'اعتُمدت مرحلة سلّمتها',
  disputed: 'مطلوب تعديل مرحلة سلّمتها',
};
