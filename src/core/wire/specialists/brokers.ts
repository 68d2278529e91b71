import { list, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** Somebody who advertises property: what they say, what is counted, and what visitors say. */
export type BrokerProfile = Read<typeof readBroker>;
const readBroker = record({
  owner: number,
  /** Null when none is published. */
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
  /** Of the last 90 days. */
  appointments: or(number, 0),
  completed: or(number, 0),
  cancelled: or(number, 0),
  /** The median, or null while there are too few. */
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

/** A viewing that took place and may be reviewed. */
export type ReviewableAppointment = Read<typeof readReviewable>;
const readReviewable = record({ id: readId, host: number, listing: number, at: text });

export const brokerFields = {
  brokers: list(readBroker),
  brokerReviewable: list(readReviewable),
};
