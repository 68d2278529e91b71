import { asciiDigits } from '@/lib/digits';
import { readSms } from '@/platform/smsReader';

/** The six digits of the next code that arrives by SMS, or null. Never rejects. */
export async function waitForOtpSms(timeoutMs = 300_000): Promise<string | null> {
  const text = await readSms(timeoutMs).catch(() => null);
  return /(?<!\d)\d{6}(?!\d)/.exec(asciiDigits(text ?? ''))?.[0] ?? null;
}
