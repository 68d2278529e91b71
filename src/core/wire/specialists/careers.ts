import { flag, list, maybe, or, record, text } from '@/lib/read';

import { readId } from '../id';

export const careerFields = {
  /** News for somebody who looks for work. */
  careerNotices: list(
    record({
      id: readId,
      title: text,
      body: or(text, ''),
      read: or(flag, false),
      route: maybe(text),
    }),
  ),
  /** What they want to hear of; without an employer, of all. */
  careerWatches: list(
    record({
      id: readId,
      keyword: or(text, ''),
      employer: maybe(readId),
      frequency: or(text, 'daily'),
    }),
  ),
};
