import { Api } from '@/core/marketApi';
import { readOtpRequest } from '@/core/wire/signIn';

import { noted, orLastCode, RESEND_MS } from './lastCode';
import { waitForOtpSms } from './waitForOtpSms';

/** A code on its way by SMS. */
export interface SentCode {
  purpose: 'register' | 'reset';
  phone: string;
  /** What the server says about it. */
  note?: string;
  /** No reply has said that it went out. */
  unsure?: boolean;
  /** The code itself, where the phone can read it. */
  sms: Promise<string | null>;
  /** Before this time there is no other. */
  resendAt: number;
}

export const sendCode = (purpose: SentCode['purpose'], phone: string): Promise<SentCode> =>
  orLastCode(`${purpose} ${phone}`, send(purpose, phone), (resendAt, sent) => ({
    purpose,
    phone,
    unsure: !sent,
    sms: waitForOtpSms(),
    resendAt,
  }));

export const sendAnother = (purpose: SentCode['purpose'], phone: string): Promise<SentCode> =>
  noted(`${purpose} ${phone}`, send(purpose, phone));

async function send(purpose: SentCode['purpose'], phone: string): Promise<SentCode> {
  // Listening begins first: a code can be quicker than the reply.
  const sms = waitForOtpSms();
  const { note } = readOtpRequest(await Api.requestOtp(phone, purpose));
  return { purpose, phone, note, sms, resendAt: Date.now() + RESEND_MS };
}

/** Whoever only had another look at the form needs no new one. */
export const stillHolds = (sent: SentCode | null, purpose: string, phone: string): boolean =>
  sent?.phone === phone && sent.purpose === purpose && Date.now() < sent.resendAt;
