import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** The menu of the staff area. Other members get none. */
export type AdminMenu = Read<typeof readAdminMenu>;
export const readAdminMenu = record({
  name: or(text, ''),
  role: or(text, ''),
  /** The number of all requests that wait for the staff. */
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
  /** The number of waiting requests in each tab, by its name. */
  counts: table(number),
});
export type AdminSection = AdminMenu['sections'][number];

/** An SMS code for a phone number, as the staff see it. */
export type ActivationEntry = Read<typeof readActivation>;
const readActivation = record({
  id: number,
  /** "waiting", "used" or "expired". */
  state: text,
  /** A summary in one line. */
  usage: maybe(text),
  purposeLabel: or(text, ''),
  purpose: or(text, ''),
  /** "eg" for an Egyptian number, or abroad. */
  route: or(text, ''),
  createdAt: or(text, ''),
  /** Empty for a number without an account. */
  name: or(text, ''),
  phone: text,
  /** Empty if this member of staff may not see it. */
  code: or(text, ''),
  usedAt: maybe(text),
  leftMinutes: maybe(number),
  /** The state of the automatic message: "sent", "queued" or "failed". */
  auto: maybe(text),
  sentAt: maybe(text),
  sentBy: maybe(text),
  /** Links that open WhatsApp or the SMS app with the finished message. */
  wa: maybe(text),
  sms: maybe(text),
  sender: maybe(text),
});

export type Activations = Read<typeof readActivations>;
export const readActivations = record({
  items: list(readActivation),
  waiting: or(number, 0),
  canIssue: or(flag, false),
});
