import { Api } from '@/core/marketApi';
import { readOtpRequest } from '@/core/wire/signIn';

import { rememberCode, requestCode, RESEND_MS } from './lastCode';
import { waitForOtpSms } from './waitForOtpSms';

/** A code that was sent by SMS. */
export interface SentCode {
  purpose: 'register' | 'reset';
  phone: string;
  /** The server's message about the code. */
  note?: string;
  /** True if no reply has confirmed that the code was sent. */
  unsure?: boolean;
  /** Resolves to the code if the phone can read it from the SMS. */
  sms: Promise<string | null>;
  /** Another code can be requested from this time on. */
  resendAt: number;
}

export const sendCode = (purpose: SentCode['purpose'], phone: string): Promise<SentCode> =>
  requestCode(`${purpose} ${phone}`, send(purpose, phone), (resendAt, isConfirmed) => ({
    purpose,
    phone,
    unsure: !isConfirmed,
    sms: waitForOtpSms(),
    resendAt,
  }));

export const sendAnother = (purpose: SentCode['purpose'], phone: string): Promise<SentCode> =>
  rememberCode(`${purpose} ${phone}`, send(purpose, phone));

async function send(purpose: SentCode['purpose'], phone: string): Promise<SentCode> {
  // Listening starts first, because the SMS can arrive before the reply.
  const sms = waitForOtpSms();
  const { note } = readOtpRequest(await Api.requestOtp(phone, purpose));
  return { purpose, phone, note, sms, resendAt: Date.now() + RESEND_MS };
}

/** Whether users who went back to the form and continue again can use the same code. */
export const canReuseCode = (sentCode: SentCode | null, purpose: string, phone: string): boolean =>
  sentCode?.phone === phone && sentCode.purpose === purpose && Date.now() < sentCode.resendAt;
