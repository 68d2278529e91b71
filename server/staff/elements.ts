/*
 * Small builders for the plain objects that describe a staff page. Text goes through `runs`, so
 * callers may pass a string, a single styled run or a mix. Runs go into elements, and elements go
 * into boxes and forms. `form` writes `act` last among the hidden fields, so the options can't
 * replace it.
 */
import type { AdminBox, AdminElement, AdminForm, RichRun } from '@/core/wire/staffPage';
import { ago, num } from '@/kit/look/format';

import { iso } from '../http';
import { sellerName } from '../records';
import type { Account, State } from '../state';

// Functions that build the elements of staff pages.

type Words = string | RichRun | readonly (string | RichRun)[];

/**
 * "a" becomes `[{ x: 'a' }]`, and `['a', bold('b')]` becomes two runs, the second unchanged.
 */
export const runs = (words: Words): RichRun[] =>
  [words].flat().map((part) => (typeof part === 'string' ? { x: part } : part));

export const p = (words: Words): AdminElement => ({ t: 'p', c: runs(words) });
export const muted = (words: Words): AdminElement => ({ t: 'p', m: true, c: runs(words) });
export const quote = (words: Words): AdminElement => ({ t: 'p', quote: true, c: runs(words) });
export const heading = (words: Words, l = 2): AdminElement => ({ t: 'h', l, c: runs(words) });

export const bold = (x: string): RichRun => ({ x, b: true });
export const link = (x: string, href: string): RichRun => ({ x, href });
export const ltr = (x: string): RichRun => ({ x, ltr: true });
export const pill = (x: string, tone: 'ok' | 'bad' | 'warn' | 'info' | 'plain'): RichRun => ({
  x,
  pill: tone,
});

export const box = (k: string, ...c: AdminElement[]): AdminBox => ({ t: 'box', k, c });
/** A card that links to another page. */
export const linkCard = (href: string, ...c: AdminElement[]): AdminBox => ({
  t: 'box',
  k: 'card',
  href,
  c,
});
export const emptyBox = (x: string): AdminElement => box('empty', muted(x));

/**
 * Rows follow the order of the object's keys, but JavaScript puts whole-number keys first.
 */
export const facts = (items: Record<string, Words>): AdminElement => ({
  t: 'dl',
  items: Object.entries(items).map(([k, v]) => ({ k, v: runs(v) })),
});

/** A form whose hidden field `act` names one of the section's `acts`. */
export const form = (
  action: string,
  c: AdminElement[],
  options: Omit<Partial<AdminForm>, 't' | 'c'> = {},
): AdminForm => ({
  id: action,
  ...options,
  t: 'form',
  c,
  hidden: { ...options.hidden, act: action },
});

/**
 * `value` is included just when there is a `name` to send it under.
 */
export const button = (x: string, tone?: string, name?: string, value?: string): AdminElement => ({
  t: 'btn',
  x,
  ...(tone && { tone }),
  ...(name && { name, value }),
});

/**
 * The options come last, so they can override the defaults, such as `req` or the length of 1000.
 */
export const textArea = (name: string, label: string, options: object = {}): AdminElement => ({
  t: 'in',
  name,
  label,
  multi: true,
  req: true,
  ml: 1000,
  ...options,
});

/**
 * A deleted account gives plain text instead of a link.
 */
export function accountLink({ accounts }: State, id: number): RichRun {
  const account = accounts.get(id);
  return account ? link(sellerName(account), userPath(account)) : { x: 'حساب محذوف' };
}

export const userPath = ({ id }: Account) => `/admin/users/${id}`;

/** How long ago it was, or the date if that is 29 days or more. */
export const timeAgo = ({ now }: State, time: number): RichRun =>
  now() - time < MAX_AGO_MS
    ? { x: ago(time, now()), m: true }
    : { ...ltr(iso(time).slice(0, 10)), m: true };

/**
 * `timeAgo` above reads this when it is called, by which time the module has loaded.
 */
const MAX_AGO_MS = 29 * 86_400_000;

/**
 * 450,000 piastres are passed to `num` as 4500.
 */
export const pounds = (piastres: number): string => `${num(piastres / 100)} ج.م`;
