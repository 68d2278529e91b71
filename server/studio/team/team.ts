/*
 * Merges the five parts into one `StudioPart`. Their actions share one flat table, and their data
 * is laid over the result of `readOperations({})`, so a later part wins wherever two use the same
 * key.
 */
import { readOperations } from '@/core/wire/studio/team';

import type { StudioPart } from '../part';
import { cases } from './cases';
import { checks } from './checks';
import { referrals } from './referrals';
import { specialPrices } from './specialPrices';
import { threads } from './threads';

const PARTS = [threads, cases, checks, referrals, specialPrices];

/** The operations page: conversations with stores, complaints, invitations and special prices. */
export const team: StudioPart = {
  actions: Object.assign({}, ...PARTS.map(({ actions }) => actions)),
  dataFor: (context) => ({
    operations: Object.assign(readOperations({}), ...PARTS.map(({ dataFor }) => dataFor(context))),
  }),
};
