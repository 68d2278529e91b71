/*
 * Joins the features for job seekers and employers into one set of routes. Each feature is created
 * once with the shared state and brings its own views and actions, which are merged into two
 * tables. What one feature needs of another is passed in as a function here, so they don't have to
 * import each other for it. Opening a chat about an application is handled here directly.
 */
import type { Hono } from 'hono';

import { openConversation, refuseBlocked } from '../../chat/talk';
import { member, refuse, type Call, type HonoEnv } from '../../http';
import type { Listing, State } from '../../state';
import { topicRoutes } from '../topic';
import { candidates } from './candidates';
import { employeeReviews } from './employeeReviews';
import { quickApplications } from './quickApplications';
import { salaries } from './salaries';
import { skillTests } from './skillTests';
import { suggestedJobs } from './suggested';

/** Routes for job seekers and employers. */
export function talent(state: State): Hono<HonoEnv> {
  const tests = skillTests(state);
  const people = candidates(state, tests.badgesOf);
  const quick = quickApplications(state);
  const reviews = employeeReviews(state);

  // There are two kinds of application, and either one counts. A withdrawn one in `specialists`
  // doesn't, so its job can be suggested again.
  const hasApplied = (job: Listing, accountId: number) =>
    quick.hasApplied(job, accountId) ||
    state.specialists.applications.some(
      ({ listing, candidate, withdrawn }) =>
        listing === job.id && candidate === accountId && !withdrawn,
    );

  return topicRoutes(
    'talent',
    {
      ...tests.views,
      ...people.views,
      ...quick.views,
      ...reviews.views,
      salaries: (call) => salaries(state, call),
      suggested: (call) => suggestedJobs(state, call, people.wishesOf, hasApplied),
    },
    {
      ...tests.actions,
      ...people.actions,
      ...quick.actions,
      ...reviews.actions,
      'application.chat': (call, { id }) => openChat(state, call, id),
    },
  );
}

/** Opens the conversation between the applicant and the job's owner. */
function openChat(state: State, call: Call, id: unknown) {
  const { id: myId } = member(call);
  // Compared as strings, since the id comes from the request body and may be a number or text.
  const application = state.specialists.applications.find(
    (application) => String(application.id) === String(id),
  );
  // Outsiders get the same 404 as for an unknown id, so they can't find out which applications
  // exist.
  if (!application || (application.candidate !== myId && application.owner !== myId)) {
    return refuse(404, 'الطلب غير موجود.');
  }
  if (application.withdrawn) refuse(409, 'سُحب هذا الطلب.');
  // Uses the application's candidate and not the caller, so both sides reach the same
  // conversation.
  const conversation = openConversation(state, application.listing, application.candidate);
  refuseBlocked(state, conversation);
  return { conversation: conversation.id };
}
