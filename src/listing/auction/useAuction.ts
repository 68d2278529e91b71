/*
 * Keeps the state of one auction and sends bids for it. Polling and bidding write to the same
 * state, and both return paths of placeBid hand the caller the auction that was just stored. The
 * clock and the polling depend on the screen's focus.
 */
import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import { mayHaveArrived } from '@/core/keyedWrites';
import { Cl } from '@/core/listingApi';
import { readAuction, readBidResult, type AuctionState } from '@/core/wire/auction';
import { useNow } from '@/kit/data/useNow';
import { usePoll } from '@/kit/data/usePoll';
import { freshReads } from '@/lib/freshReads';

const RELOAD_MS = 15_000;

/** Reloads an auction every 15 seconds while its listing is on screen. */
export function useAuction(id: number) {
  const focused = useIsFocused();
  const now = useNow(1000, focused);
  const [auction, setAuction] = useState<AuctionState | null>(null);
  // The function is passed without calling it, so React runs it once and later renders keep the
  // same pair. The reads and the bid must share that pair.
  const [{ change, read }] = useState(freshReads);

  const loadAuction = async () => readAuction(await read(() => Cl.auction(id))).auction;

  usePoll(
    async (run) => {
      const loadedAuction = await loadAuction();
      // The run may have ended while the request was under way. Its late answer is then dropped.
      if (run.current) setAuction(loadedAuction);
    },
    { everyMs: RELOAD_MS, active: focused && id },
  );

  async function placeBid(amount: number, ceiling: number | null) {
    try {
      const reply = readBidResult(await change(Cl.bid(id, amount, ceiling)));
      setAuction(reply.auction);
      return reply;
    } catch (failure) {
      // A failed reload becomes null here, so that the error thrown below is the one from the bid.
      const loadedAuction = await loadAuction().catch(() => null);
      if (loadedAuction) setAuction(loadedAuction);
      // The bid may count although its reply was lost. If told that it failed, users bid against themselves.
      if (loadedAuction && mayHaveArrived(failure) && leadsWith(loadedAuction, ceiling ?? amount)) {
        return { auction: loadedAuction, leading: true };
      }
      throw failure;
    }
  }

  return { auction, now, placeBid };
}

/**
 * Tells whether the reloaded state can be explained by this bid. Say a user leads at 400 and bids
 * 500 without a ceiling: if the state still shows 400, the bid did not count and the error stands.
 * With a ceiling of 800, a my_ceiling of 800 is enough, even if the current price is 520.
 */
const leadsWith = ({ leading, current, my_ceiling }: AuctionState, amount: number) =>
  leading && Math.max(current ?? 0, my_ceiling ?? 0) >= amount;
