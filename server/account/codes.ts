import { randomInt } from 'node:crypto';

import { asciiDigits } from '@/lib/digits';

import { refuse, text } from '../http';

/** An SMS or e-mail that the real server would send. */
export interface Message {
  /** A phone number or an e-mail address. */
  to: string;
  text: string;
}

/** A one-time code, sent to a phone number or an e-mail address. */
export interface SentCode {
  id: number;
  /** The flow that the code is for, such as `register`. Other flows refuse it. */
  purpose: string;
  to: string;
  code: string;
  at: number;
  expires: number;
  tries: number;
  usedAt?: number;
  /** False for a code that the staff have to send by hand. */
  auto: boolean;
  /** When a staff member marked the code as sent by hand, and their name. */
  handed?: { at: number; by: string };
}

export interface OneTimeCodes {
  /** The oldest first. */
  all: SentCode[];
  /** Refuses if the last code was sent less than a minute ago. */
  send(purpose: string, to: string): void;
  /** Creates a code for the staff to send by hand. Refuses while the last one is still valid. */
  issue(purpose: string, to: string): void;
  /** Marks the code as used. Refuses one that is wrong, expired or used. */
  spend(purpose: string, to: string, typed: unknown): void;
  isGood(code: SentCode): boolean;
}

const LIFE = 5 * 60_000;
/** Codes that the staff send by hand are valid for longer. */
const ISSUED_LIFE = 3 * 3_600_000;
const PAUSE = 60_000;
const MAX_TRIES = 5;

export function oneTimeCodes(now: () => number, deliver: (message: Message) => void): OneTimeCodes {
  const all: SentCode[] = [];
  const newest = (purpose: string, to: string) =>
    all.findLast((one) => one.purpose === purpose && one.to === to);

  /** Only the newest code for a number and a purpose is valid. */
  const isGood = (one: SentCode) =>
    !one.usedAt &&
    now() <= one.expires &&
    one.tries <= MAX_TRIES &&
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
