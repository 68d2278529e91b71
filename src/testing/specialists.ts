import type { SpecialistsState } from '@/core/wire/specialists/document';

import { createMarketplace } from '../../server/marketplace';
import { visitorsOf, type Visitor } from './visitors';

/** Creates a marketplace with a buyer and a seller. `pass` moves its clock; `busy` adds simulated members. */
export async function openSpecialists({ busy = false } = {}) {
  let time = Date.now();
  const marketplace = createMarketplace({ now: () => time, busy });
  const workspaceOf = ({ send, call }: Visitor) => ({
    send,
    /** Rejects with the server's error message. */
    act: (action: string, fields: object = {}): Promise<SpecialistsState> =>
      call('specialists', { ...fields, action }),
    see: (): Promise<SpecialistsState> => call('specialists'),
  });
  const { buyer, seller } = visitorsOf(marketplace);
  return {
    buyer: workspaceOf(buyer),
    seller: workspaceOf(seller),
    now: () => time,
    pass: (ms: number) => void (time += ms),
  };
}
