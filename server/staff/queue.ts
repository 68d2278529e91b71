import type { AdminBox, AdminDocument } from '@/core/wire/staffPage';

import type { State } from '../state';
import { nothing } from './elements';
import type { Visit } from './section';

/** What staff work off: things that wait for an answer, and those that have one. */
interface Queue<Thing> {
  title: string;
  /** One of the two halves, in the order in which it is read. */
  things: (state: State, waiting: boolean) => readonly Thing[];
  card: (thing: Thing) => AdminBox;
  /** Names the half that has been dealt with. */
  done: string;
  /** What each half says while it is empty. */
  nothing: { waiting: string; done: string };
}

export function queuePage<Thing>({ state, query }: Visit, queue: Queue<Thing>): AdminDocument {
  const waiting = !query.has('done');
  const count = queue.things(state, true).length;
  const shown = queue.things(state, waiting);
  return {
    title: queue.title,
    nodes: [
      {
        t: 'tabs',
        items: [
          { x: count ? `تنتظر (${count})` : 'تنتظر', on: waiting, href: '?' },
          { x: queue.done, on: !waiting, href: '?done=1' },
        ],
      },
      ...(shown.length
        ? shown.map(queue.card)
        : [nothing(waiting ? queue.nothing.waiting : queue.nothing.done)]),
    ],
  };
}
