import type { SpecialistsState } from '@/core/wire/specialists/document';

import { createMarketplace } from '../../server/marketplace';
import { visitorsOf, type Visitor } from './visitors';

/**
 * A marketplace of its own, whose demo accounts act on their documents; `pass` moves its clock. In a
 * busy one the others act, too.
 */
export async function openSpecialists({ busy = false } = {}) {
  let time = Date.now();
  const market = createMarketplace({ now: () => time, busy });
  const as = ({ send, call }: Visitor) => ({
    send,
    /** Rejects with the sentence of a refusal. */
    act: (action: string, fields: object = {}): Promise<SpecialistsState> =>
      call('specialists', { ...fields, action }),
    see: (): Promise<SpecialistsState> => call('specialists'),
  });
  const { buyer, seller } = visitorsOf(market);
  return {
    buyer: as(buyer),
    seller: as(seller),
    now: () => time,
    pass: (ms: number) => void (time += ms),
  };
}
