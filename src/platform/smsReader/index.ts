import { requireOptionalNativeModule } from 'expo';

import type { ReadSms } from './types';

interface SmsModule {
  waitForSms(timeoutMs: number): Promise<string | null | undefined>;
}

/** Not every build has it: then the keyboard offers the code, or it is typed. */
const reader = requireOptionalNativeModule<SmsModule>('TavrioSms');

export const readSms: ReadSms = async (timeoutMs) => (await reader?.waitForSms(timeoutMs)) ?? null;
