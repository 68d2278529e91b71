import { list, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** A property agent, with their profile, figures and reviews. */
export type BrokerProfile = Read<typeof readBroker>;
const readBroker = record({
  owner: number,
  /** Null if the agent hasn't published a profile. */
  profile: orNull(
    record({
      name: text,
      about: or(text, ''),
      areas: or(text, ''),
      languages: or(text, ''),
      license: or(text, ''),
      website: or(text, ''),
    }),
  ),
  listings: or(number, 0),
  confirmedAvailable: or(number, 0),
  /** In the last 90 days, like `completed` and `cancelled`. */
  appointments: or(number, 0),
  completed: or(number, 0),
  cancelled: or(number, 0),
  /** The median response time; null if there are too few replies. */
  responseMinutes: orNull(number),
  responseSample: or(number, 0),
  rating: orNull(number),
  reviews: list(
    record({
      id: readId,
      authorName: or(text, ''),
      rating: number,
      body: or(text, ''),
      reply: or(text, ''),
    }),
  ),
});

/** A past viewing that the member can review. */
export type ReviewableAppointment = Read<typeof readReviewable>;
const readReviewable = record({ id: readId, host: number, listing: number, at: text });

export const brokerFields = {
  brokers: list(readBroker),
  brokerReviewable: list(readReviewable),
};
