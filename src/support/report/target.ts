/*
 * Translates the parameters of a link into what the report form needs. The result carries its own
 * `send`, which already holds the ids from the link, so the form adds just the reason and the
 * details.
 */
import { Api } from '@/core/marketApi';
import { numberOf } from '@/lib/digits';
import { say } from '@/locale/say';

import { REASONS } from './reasons';

/** The subject of a report: the title and reasons of its form, and the request that sends it. */
export interface ReportTarget {
  title: string;
  reasons: readonly string[];
  send: (reason: string, details: string) => Promise<unknown>;
}

type ReportParams = Partial<
  Record<'kind' | 'listing' | 'id' | 'user' | 'message' | 'story', string>
>;

/**
 * A message is checked first, and a missing or unknown kind means a listing. Only for `user` does
 * a story matter.
 */
export function reportTarget({ kind, user, message, story, ...link }: ReportParams): ReportTarget {
  // An `id` is read only if `listing` is missing; an empty `listing` still wins.
  const listing = readId(link.listing ?? link.id);
  if (kind === 'message') {
    return {
      title: 'الإبلاغ عن رسالة',
      reasons: REASONS.message,
      send: (reason, details) => Api.reportMessage(readId(message), reason, details),
    };
  }
  if (kind !== 'user') {
    return {
      title: 'الإبلاغ عن إعلان',
      reasons: REASONS.listing,
      send: (reason, details) => Api.report(listing, reason, details),
    };
  }
  // The 0 of an invalid id counts as no story.
  const storyId = readId(story);
  if (!storyId) {
    return {
      title: 'الإبلاغ عن مستخدم',
      reasons: REASONS.user,
      send: (reason, details) => Api.reportUser(readId(user), listing, reason, details),
    };
  }
  // A featured ad is sent as a report of its user, with the number of the ad before the details.
  // Without details, `trim` removes the blank that `join` leaves at the end.
  return {
    title: say('الإبلاغ عن إعلان مميز', 'Report a featured ad'),
    reasons: REASONS.story,
    send: (reason, details) =>
      Api.reportUser(
        readId(user),
        listing,
        reason,
        [`[إعلان مميز #${storyId}]`, details].join(' ').trim(),
      ),
  };
}

/** Reads an id; 0 if it is invalid, which the server then refuses. */
function readId(text: string | undefined): number {
  const id = numberOf(text);
  return Number.isSafeInteger(id) ? id : 0;
}
