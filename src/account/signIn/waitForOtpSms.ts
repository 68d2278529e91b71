import { codeIn } from '@/lib/digits';
import { readSms } from '@/platform/smsReader';

/** The six digits of the next code that arrives by SMS, or null. Never rejects. */
export async function waitForOtpSms(timeoutMs = 300_000): Promise<string | null> {
  const text = await readSms(timeoutMs).catch(() => null);
  return codeIn(text ?? '', 6) ?? null;
}
