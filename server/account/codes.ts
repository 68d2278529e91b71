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
  sentByHand?: { at: number; by: string };
}

export interface OneTimeCodes {
  /** The oldest first. */
  all: SentCode[];
  /** Refuses if the last code was sent less than a minute ago and hasn't been used. */
  send(purpose: string, to: string): void;
  /** Creates a code for the staff to send by hand. Refuses while the last one is still valid. */
  issue(purpose: string, to: string): void;
  /** Marks the code as used. Refuses one that is wrong, expired or used. */
  spend(purpose: string, to: string, typedCode: unknown): void;
  isValid(code: SentCode): boolean;
}

const LIFE_MS = 5 * 60_000;
/** Codes that the staff send by hand are valid for longer. */
const ISSUED_LIFE_MS = 3 * 3_600_000;
const PAUSE_MS = 60_000;
const MAX_TRIES = 5;

export function oneTimeCodes(now: () => number, deliver: (message: Message) => void): OneTimeCodes {
  const codes: SentCode[] = [];
  const newestCode = (purpose: string, to: string) =>
    codes.findLast((code) => code.purpose === purpose && code.to === to);

  /** Only the newest code for a number and a purpose is valid. */
  const isValid = (code: SentCode) =>
    !code.usedAt &&
    now() <= code.expires &&
    code.tries <= MAX_TRIES &&
    newestCode(code.purpose, code.to) === code;

  function createCode(purpose: string, to: string, lifeMs: number, auto: boolean): SentCode {
    const code = String(randomInt(100_000, 1_000_000));
    const time = now();
    const newCode = {
      id: codes.length + 1,
      purpose,
      to,
      code,
      at: time,
      expires: time + lifeMs,
      tries: 0,
      auto,
    };
    codes.push(newCode);
    return newCode;
  }

  return {
    all: codes,
    isValid,
    send(purpose, to) {
      const lastCode = newestCode(purpose, to);
      const waitMs = lastCode && !lastCode.usedAt ? lastCode.at + PAUSE_MS - now() : 0;
      if (waitMs > 0) refuse(429, 'انتظر قليلًا قبل طلب رمز جديد.', Math.ceil(waitMs / 1000));
      const { code } = createCode(purpose, to, LIFE_MS, true);
      deliver({ to, text: `رمز تافريو: ${code}` });
    },
    issue(purpose, to) {
      const lastCode = newestCode(purpose, to);
      if (lastCode && isValid(lastCode)) refuse(409, 'لهذا الرقم رمز صالح لم يُستعمل بعد.');
      createCode(purpose, to, ISSUED_LIFE_MS, false);
    },
    spend(purpose, to, typedCode) {
      const sentCode = newestCode(purpose, to);
      if (sentCode) sentCode.tries++;
      if (!sentCode || !isValid(sentCode) || sentCode.code !== asciiDigits(text(typedCode))) {
        return refuse(400, 'رمز التحقق غير صحيح أو انتهت صلاحيته.');
      }
      sentCode.usedAt = now();
    },
  };
}
