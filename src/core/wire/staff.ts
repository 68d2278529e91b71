import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** What the staff area offers somebody. Only staff have one. */
export type AdminMenu = Read<typeof readAdminMenu>;
export const readAdminMenu = record({
  name: or(text, ''),
  role: or(text, ''),
  /** Everything that waits for an answer. */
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
  /** What waits in each tab, by its name. */
  counts: table(number),
});
export type AdminSection = AdminMenu['sections'][number];

/** A code that proves a phone number, as staff see it. */
export type ActivationEntry = Read<typeof readActivation>;
const readActivation = record({
  id: number,
  /** "waiting", "used" or "expired". */
  state: text,
  /** The whole story in a line. */
  usage: maybe(text),
  purposeLabel: or(text, ''),
  purpose: or(text, ''),
  /** "eg", or abroad. */
  route: or(text, ''),
  createdAt: or(text, ''),
  /** Empty for a number without an account. */
  name: or(text, ''),
  phone: text,
  /** Empty where staff may not see it. */
  code: or(text, ''),
  usedAt: maybe(text),
  leftMinutes: maybe(number),
  /** The message that goes out by itself: "sent", "queued" or "failed". */
  auto: maybe(text),
  sentAt: maybe(text),
  sentBy: maybe(text),
  /** Links that write the message in a messenger, or as an SMS. */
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
