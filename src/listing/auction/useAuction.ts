import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import { Cl } from '@/core/listingApi';
import { readAuction, readBidResult, type AuctionState } from '@/core/wire/auction';
import { useNow } from '@/kit/useNow';
import { usePoll } from '@/kit/usePoll';
import { upToDate } from '@/lib/upToDate';

const EVERY = 15_000;

/** An auction as the server tells it, asked again and again while its listing is on screen. */
export function useAuction(id: number) {
  const focused = useIsFocused();
  const now = useNow(1000, focused);
  const [auction, setAuction] = useState<AuctionState | null>(null);
  const [{ change, read }] = useState(upToDate);

  const refresh = usePoll(
    async (run) => {
      const reply = readAuction(await read(() => Cl.auction(id)));
      if (run.current) setAuction(reply.auction);
    },
    { every: EVERY, about: focused && id },
  );

  async function bid(amount: number, ceiling: number | null) {
    try {
      const reply = readBidResult(await change(Cl.bid(id, amount, ceiling)));
      setAuction(reply.auction);
      return reply;
    } catch (failure) {
      refresh();
      throw failure;
    }
  }

  return { auction, now, bid };
}
