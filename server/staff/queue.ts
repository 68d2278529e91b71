import type { AdminBox, AdminDocument } from '@/core/wire/staffPage';

import type { State } from '../state';
import { emptyBox } from './elements';
import type { StaffRequest } from './section';

/** A list that the staff work through, with one tab for waiting items and one for those that are done. */
interface Queue<Thing> {
  title: string;
  /** The items of one tab, in the order in which they are shown. */
  items: (state: State, waiting: boolean) => readonly Thing[];
  card: (thing: Thing) => AdminBox;
  /** The title of the tab with the items that are done. */
  doneTitle: string;
  /** The texts of the empty tabs. */
  emptyTexts: { waiting: string; done: string };
}

export function queuePage<Thing>(
  { state, query }: StaffRequest,
  queue: Queue<Thing>,
): AdminDocument {
  const waiting = !query.has('done');
  const count = queue.items(state, true).length;
  const items = queue.items(state, waiting);
  return {
    title: queue.title,
    nodes: [
      {
        t: 'tabs',
        items: [
          { x: count ? `تنتظر (${count})` : 'تنتظر', on: waiting, href: '?' },
          { x: queue.doneTitle, on: !waiting, href: '?done=1' },
        ],
      },
      ...(items.length
        ? items.map(queue.card)
        : [emptyBox(waiting ? queue.emptyTexts.waiting : queue.emptyTexts.done)]),
    ],
  };
}
