import { randomInt } from 'node:crypto';

import { asciiDigits } from '@/lib/digits';

import { refuse, text } from '../http';

/** What the marketplace would send by SMS or mail. */
export interface Message {
  /** A phone number or an e-mail address. */
  to: string;
  text: string;
}

/** A code that proves who somebody is. */
export interface SentCode {
  id: number;
  /** Keeps the codes of different flows apart. */
  purpose: string;
  to: string;
  code: string;
  at: number;
  expires: number;
  tries: number;
  usedAt?: number;
  /** Whether it went out by itself; else somebody of the staff sends it. */
  auto: boolean;
  /** When somebody of the staff said that they had sent it, and who. */
  handed?: { at: number; by: string };
}

/** Sends codes and takes each back once. */
export interface CodeDesk {
  /** The oldest first. */
  all: SentCode[];
  /** Refuses when the last one is too recent. */
  send(purpose: string, to: string): void;
  /** Makes one for the staff to send; refuses while the last one is good. */
  issue(purpose: string, to: string): void;
  /** Refuses a code that is wrong, too old or used. */
  spend(purpose: string, to: string, typed: unknown): void;
  isGood(code: SentCode): boolean;
}

const LIFE = 5 * 60_000;
/** Of one that somebody still has to send. */
const ISSUED_LIFE = 3 * 3_600_000;
const PAUSE = 60_000;
const MOST_TRIES = 5;

export function codeDesk(now: () => number, deliver: (message: Message) => void): CodeDesk {
  const all: SentCode[] = [];
  const newest = (purpose: string, to: string) =>
    all.findLast((one) => one.purpose === purpose && one.to === to);

  /** Only the newest for a number and a purpose. */
  const isGood = (one: SentCode) =>
    !one.usedAt &&
    now() <= one.expires &&
    one.tries <= MOST_TRIES &&
    newest(one.purpose, one.to) === one;

  function make(purpose: string, to: string, life: number, auto: boolean): SentCode {
    const code = String(randomInt(100_000, 1_000_000));
    const at = now();
    const made = {
      id: all.length + 1,
      purpose,
      to,
      code,
      at,
      expires: at + life,
      tries: 0,
      auto,
    };
    all.push(made);
    return made;
  }

  return {
    all,
    isGood,
    send(purpose, to) {
      const last = newest(purpose, to);
      const wait = last && !last.usedAt ? last.at + PAUSE - now() : 0;
      if (wait > 0) refuse(429, 'انتظر قليلًا قبل طلب رمز جديد.', Math.ceil(wait / 1000));
      const { code } = make(purpose, to, LIFE, true);
      deliver({ to, text: `رمز تافريو: ${code}` });
    },
    issue(purpose, to) {
      const last = newest(purpose, to);
      if (last && isGood(last)) refuse(409, 'لهذا الرقم رمز صالح لم يُستعمل بعد.');
      make(purpose, to, ISSUED_LIFE, false);
    },
    spend(purpose, to, typed) {
      const known = newest(purpose, to);
      if (known) known.tries++;
      if (!known || !isGood(known) || known.code !== asciiDigits(text(typed))) {
        return refuse(400, 'رمز التحقق غير صحيح أو انتهت صلاحيته.');
      }
      known.usedAt = now();
    },
  };
}
