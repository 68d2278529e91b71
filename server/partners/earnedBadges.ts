/*
 * Derives a listing's badges from the stored inspections on each call, so a badge needs no storage
 * of its own. The order is that of `state.inspections`, where `orderInspection` puts new orders in
 * front.
 */
import type { ListingTrustBadge } from '@/core/wire/listingTrust';
import { hasKey } from '@/lib/collections';
import { CHECK_STATES, hasBattery } from '@/partners/steps';

import type { Listing, State } from '../state';
import { kindOf } from './inspections';

/**
 * One list for all kinds: a new good outcome in `kinds.ts` earns no badge until it is added here.
 */
const GOOD_OUTCOMES = ['pass', 'A', 'B', 'C', 'original'];

/** The badges that the listing got for good inspection results, newest first. */
export const earnedBadges = (state: State, { id }: Listing): ListingTrustBadge[] =>
  state.inspections.flatMap((inspection) => {
    const { listing, kind, result, partner } = inspection;
    const { badge } = kindOf(inspection);
    if (listing !== id || !badge || !result || !GOOD_OUTCOMES.includes(result.outcome)) return [];
    // `readResult` stored the checks under their labels, so these keys are already texts to show.
    const coverage = Object.entries(result.checks).map(([label, finding]) => ({
      label,
      status: hasKey(CHECK_STATES, finding) ? CHECK_STATES[finding] : finding,
    }));
    return {
      kind,
      label: badge,
      source: partner.name,
      issued_at: result.at,
      coverage,
      ...(hasBattery(kind) && { battery: result.battery }),
      report: result.summary,
    };
  });
