import { requireOptionalNativeModule } from 'expo';

import type { ReadSms } from './types';

interface SmsModule {
  waitForSms(timeoutMs: number): Promise<string | null | undefined>;
}

/** Null in builds without the native module. Users then type the code, or the keyboard suggests it. */
const reader = requireOptionalNativeModule<SmsModule>('TavrioSms');

export const readSms: ReadSms = async (timeoutMs) => (await reader?.waitForSms(timeoutMs)) ?? null;
