import { useEffect, useState } from 'react';

import { cached } from '@/lib/cached';
import { isRecord } from '@/lib/collections';

import { get } from './requests';
import { selectedMarket, useSelectedMarket } from './settings';

/** What the server offers in a market. A missing switch is off. */
export interface CapabilityFlags {
  pushAndroid?: boolean;
  emailRecovery?: boolean;
  socialGoogle?: boolean;
  socialApple?: boolean;
  socialFacebook?: boolean;
  payments?: boolean;
  /** Follows `payments` when the server doesn't tell. */
  paymentHistory?: boolean | null;
  promotions?: boolean;
  /** Why promotions are off, and for which market. */
  eligibility?: { reason?: string; market?: string };
  escrow?: boolean;
  courier?: boolean;
  /** The catalogue shop: only an explicit `false` closes it. */
  commerce?: boolean;
  protectionPlans?: boolean;
  maskedCalls?: boolean;
  partnerServices?: unknown[];
}

/** The switches of the selected market, at most five minutes old unless the server is out of reach. */
export const loadCapabilities = (force = false): Promise<CapabilityFlags> =>
  replies.get(selectedMarket, force).catch(() => NONE);

export function useCapabilities(): CapabilityFlags {
  const market = useSelectedMarket();
  const [loaded, setLoaded] = useState<{ market: string; flags: CapabilityFlags }>();

  useEffect(() => {
    let wanted = true;
    void loadCapabilities().then((flags) => wanted && setLoaded({ market, flags }));
    return () => {
      wanted = false;
    };
  }, [market]);

  return loaded?.market === market ? loaded.flags : (replies.peek(market) ?? NONE);
}

const NONE: CapabilityFlags = {};

const replies = cached<string, CapabilityFlags>({
  load: async () => {
    const reply = await get('/api/m/capabilities');
    return isRecord(reply) ? reply : NONE;
  },
  ttl: 300_000,
});
