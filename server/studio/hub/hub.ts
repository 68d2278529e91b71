/*
 * Joins the separate parts of the hub into one studio part, merging their actions into one table
 * and their data into one `hub` object.
 */
import { readHub } from '@/core/wire/studio/hub';

import type { StudioPart } from '../part';
import { auctions } from './auctions';
import { contracts } from './contracts';
import { lists } from './lists';
import { notices } from './notices';
import { requests } from './requests';
import { tasks } from './tasks';
import { templatesAndBuilds } from './templatesAndBuilds';

const PARTS = [requests, contracts, auctions, lists, notices, tasks, templatesAndBuilds];

/** The business hub: tenders and contracts, trial auctions, lists, tasks and templates. */
export const hub: StudioPart = {
  actions: Object.assign({}, ...PARTS.map(({ actions }) => actions)),
  // `readHub({})` supplies the starting document, and each part then fills in its own fields. If
  // two parts returned the same field, the later one in `PARTS` would win.
  dataFor: (context) => ({
    hub: Object.assign(readHub({}), ...PARTS.map(({ dataFor }) => dataFor(context))),
  }),
};
