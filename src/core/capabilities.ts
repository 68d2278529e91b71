import { useEffect, useState } from 'react';

import { cached } from '@/lib/cached';

import { askLater } from './connection';
import { mayHaveArrived } from './keyedWrites';
import { get } from './requests';
import { selectedMarket, useSelectedMarket } from './settings';
import { readCapabilities, type CapabilityFlags } from './wire/capabilities';

/** The selected market's feature switches, at most five minutes old unless the server can't be reached. */
export const loadCapabilities = (force = false): Promise<CapabilityFlags> =>
  flagsByMarket.get(selectedMarket(), force).catch(() => UNKNOWN_CAPABILITIES);

export function useCapabilities(): CapabilityFlags {
  const market = useSelectedMarket();
  const [loaded, setLoaded] = useState<{ market: string; flags: CapabilityFlags }>();

  useEffect(() => {
    const run = { current: true };
    async function ask() {
      try {
        const flags = await flagsByMarket.get(market);
        if (run.current) setLoaded({ market, flags });
      } catch (failure) {
        // Retries, or the page would go on saying that the market has no payments.
        if (run.current && mayHaveArrived(failure)) askLater(run, ask);
      }
    }
    void ask();
    return () => {
      run.current = false;
    };
  }, [market]);

  return loaded?.market === market
    ? loaded.flags
    : (flagsByMarket.peek(market) ?? UNKNOWN_CAPABILITIES);
}

/** The switches before the first reply. */
export const UNKNOWN_CAPABILITIES: CapabilityFlags = {};

const flagsByMarket = cached<string, CapabilityFlags>({
  load: () => get('/api/m/capabilities').then(readCapabilities),
  ttl: 300_000,
});
