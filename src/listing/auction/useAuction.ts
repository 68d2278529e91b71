import { useIsFocused } from 'expo-router';
import { useRef, useState } from 'react';

import { Cl } from '@/core/listingApi';
import { readAuction, readBidResult, type AuctionState } from '@/core/wire/auction';
import { useNow } from '@/kit/useNow';
import { usePoll } from '@/kit/usePoll';

const EVERY = 15_000;

/** An auction as the server tells it, asked again and again while its listing is on screen. */
export function useAuction(id: number) {
  const focused = useIsFocused();
  const now = useNow(1000, focused);
  const [auction, setAuction] = useState<AuctionState | null>(null);
  /** Rises as a bid leaves and as it is answered: what was asked before is out of date. */
  const writes = useRef(0);

  const refresh = usePoll(
    async (run) => {
      const before = writes.current;
      const reply = readAuction(await Cl.auction(id));
      if (run.current && before === writes.current) setAuction(reply.auction);
    },
    { every: EVERY, about: focused && id },
  );

  async function bid(amount: number, ceiling: number | null) {
    writes.current++;
    try {
      const reply = readBidResult(await Cl.bid(id, amount, ceiling));
      writes.current++;
      setAuction(reply.auction);
      return reply;
    } catch (failure) {
      writes.current++;
      refresh();
      throw failure;
    }
  }

  return { auction, now, bid };
}
