import { randomInt } from 'node:crypto';

import { asciiDigits } from '@/lib/digits';

import { refuse, text } from '../http';

/** What the marketplace would send by SMS or mail. */
export interface Message {
  /** A phone number or an e-mail address. */
  to: string;
  text: string;
}

/** Sends codes that prove who somebody is, and takes each back once. */
export interface CodeDesk {
  /** `purpose` keeps the codes of different flows apart; refuses when the last one is too recent. */
  send(purpose: string, to: string): void;
  /** Refuses a code that is wrong, too old or used. */
  spend(purpose: string, to: string, typed: unknown): void;
}

const LIFE = 5 * 60_000;
const PAUSE = 60_000;
const MOST_TRIES = 5;

export function codeDesk(now: () => number, deliver: (message: Message) => void): CodeDesk {
  const sent = new Map<string, { code: string; at: number; tries: number }>();

  return {
    send(purpose, to) {
      const key = `${purpose} ${to}`;
      const wait = (sent.get(key)?.at ?? -Infinity) + PAUSE - now();
      if (wait > 0) refuse(429, 'انتظر قليلًا قبل طلب رمز جديد.', Math.ceil(wait / 1000));
      const code = String(randomInt(100_000, 1_000_000));
      sent.set(key, { code, at: now(), tries: 0 });
      deliver({ to, text: `رمز تافريو: ${code}` });
    },
    spend(purpose, to, typed) {
      const key = `${purpose} ${to}`;
      const known = sent.get(key);
      if (known) known.tries++;
      const open = known && now() - known.at <= LIFE && known.tries <= MOST_TRIES;
      if (!open || known.code !== asciiDigits(text(typed))) {
        refuse(400, 'رمز التحقق غير صحيح أو انتهت صلاحيته.');
      }
      sent.delete(key);
    },
  };
}
