import { Api } from '@/core/marketApi';
import { readOtpRequest } from '@/core/wire/signIn';

import { hasStatus, isUnanswered } from './failures';
import { waitForOtpSms } from './waitForOtpSms';

/** A code on its way by SMS. */
export interface SentCode {
  purpose: 'register' | 'reset';
  phone: string;
  /** What the server says about it. */
  note?: string;
  /** The code itself, where the phone can read it. */
  sms: Promise<string | null>;
  /** Before this time there is no other. */
  resendAt: number;
}

const RESEND_MS = 60_000;

/** The last request that got no answer. */
let unanswered = '';

export async function sendCode(purpose: SentCode['purpose'], phone: string): Promise<SentCode> {
  // Listening begins first: a code can be quicker than the reply.
  const sms = waitForOtpSms();
  const request = `${purpose} ${phone}`;
  try {
    const { note } = readOtpRequest(await Api.requestOtp(phone, purpose));
    unanswered = '';
    return { purpose, phone, note, sms, resendAt: Date.now() + RESEND_MS };
  } catch (failure) {
    const wait = hasStatus(failure, 429) && failure.retryAfter;
    // Too early for another, so the first has gone out: only its reply was lost.
    if (wait && unanswered === request) {
      return { purpose, phone, sms, resendAt: Date.now() + wait * 1000 };
    }
    if (isUnanswered(failure)) unanswered = request;
    throw failure;
  }
}

/** Whoever only had another look at the form needs no new one. */
export const stillHolds = (sent: SentCode | null, purpose: string, phone: string): boolean =>
  sent?.phone === phone && sent.purpose === purpose && Date.now() < sent.resendAt;
