import { stepsFor } from '@/lib/steps';
import { MILESTONE_STEPS, sideOf } from '@/studio/workspace/contracts/steps';

import { refuse } from '../../http';
import { LONG, optionalText, requiredText, whole } from './input';
import { tell } from './notices';
import type { HubPart } from './part';

/** Contracts that are delivered and approved in stages. */
export const contracts: HubPart = {
  actions: {
    'hub.milestone'(context, sent) {
      const { db, me } = context;
      const contract = db.hub.contracts.find((one) => one.id === sent.id);
      const side = contract ? sideOf(contract, me.id) : null;
      const stage = contract?.stages[whole(sent.index, 0)];
      if (!contract || !side || !stage) return refuse(404, 'العقد غير موجود.');

      const step = stepsFor(MILESTONE_STEPS, stage.status, side, {}).find(
        ({ to }) => to === sent.status,
      );
      if (!step) {
        return refuse(
          409,
          sent.status === 'submitted'
            ? 'المورد يرسل مرحلة غير معتمدة فقط.'
            : 'العميل يراجع مرحلة مسلّمة فقط.',
        );
      }
      if (step.to === 'submitted') stage.evidence = optionalText(sent.evidence);
      if (step.to === 'disputed') stage.note = requiredText(sent.note, LONG);
      if (step.to === 'approved') stage.note = '';
      stage.status = step.to;
      const other = side === 'supplier' ? contract.buyer : contract.seller;
      tell(context, other, NEWS[step.to], stage.title);
    },
  },

  dataFor: ({ db, me }) => ({
    contracts: db.hub.contracts.filter((contract) => sideOf(contract, me.id)),
  }),
};

const NEWS = {
  submitted: 'مرحلة بانتظار مراجعتك',
  approved: 'اعتُمدت مرحلة سلّمتها',
  disputed: 'مطلوب تعديل مرحلة سلّمتها',
};
