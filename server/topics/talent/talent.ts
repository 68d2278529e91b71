import type { Hono } from 'hono';

import type { Caller } from '../../http';
import type { State } from '../../state';
import { topic } from '../topic';
import { candidates } from './candidates';
import { quickApplications } from './quick';
import { employeeReviews } from './reviews';
import { salaries } from './salaries';
import { skillTests } from './skillTests';
import { suggestedJobs } from './suggested';

/** Work, from both sides: who looks for it, who offers it, what it pays and what it is like. */
export function talent(state: State): Hono<Caller> {
  const tests = skillTests(state);
  const people = candidates(state, tests.badgesOf);
  const quick = quickApplications(state);
  const reviews = employeeReviews(state);
  return topic(
    'talent',
    {
      ...tests.views,
      ...people.views,
      ...quick.views,
      ...reviews.views,
      salaries: (call) => salaries(state, call),
      suggested: (call) => suggestedJobs(state, call, people.wishesOf, quick.sentBy),
    },
    { ...tests.actions, ...people.actions, ...quick.actions, ...reviews.actions },
  );
}
