import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** The menu of the staff area. Members who aren't staff get none. */
export type AdminMenu = Read<typeof readAdminMenu>;
export const readAdminMenu = record({
  name: or(text, ''),
  role: or(text, ''),
  /** The total number of requests that wait for the staff. */
  waiting: or(number, 0),
  sections: list(
    record({
      href: text,
      label: text,
      icon: or(text, ''),
      group: maybe(text),
      count: maybe(number),
    }),
  ),
  /** The number of waiting requests by tab. */
  counts: table(number),
});
export type AdminSection = AdminMenu['sections'][number];

/** An SMS code for a phone number, as the staff see it. */
export type ActivationEntry = Read<typeof readActivation>;
const readActivation = record({
  id: number,
  /** "waiting", "used" or "expired". */
  state: text,
  /** A one-line summary from the server. */
  usage: maybe(text),
  purposeLabel: or(text, ''),
  purpose: or(text, ''),
  /** "eg" for an Egyptian phone number, any other value for a foreign one. */
  route: or(text, ''),
  createdAt: or(text, ''),
  /** Empty if the phone number has no account. */
  name: or(text, ''),
  phone: text,
  /** Empty if the viewer may not see the code. */
  code: or(text, ''),
  usedAt: maybe(text),
  leftMinutes: maybe(number),
  /** The state of the automatic message: "sent", "queued" or "failed". */
  auto: maybe(text),
  sentAt: maybe(text),
  sentBy: maybe(text),
  /** A link that opens WhatsApp with a message that contains the code. */
  wa: maybe(text),
  /** A link that opens the SMS app with the same message. */
  sms: maybe(text),
  sender: maybe(text),
});

export type Activations = Read<typeof readActivations>;
export const readActivations = record({
  items: list(readActivation),
  waiting: or(number, 0),
  canIssue: or(flag, false),
});
