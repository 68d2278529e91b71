import type { PersonKey } from './people';

/** A seller's store settings. Times are days from now. */
interface SeededStore {
  name?: string;
  description?: string;
  discount: number;
  reply: string;
  /** When the Pro plan ends. */
  proDays?: number;
  /** When the advertisement for the store ends. */
  advertisedDays?: number;
}

export const STORE_SETTINGS: { [key in PersonKey]?: SeededStore } = {
  seller: {
    name: 'فؤاد للإلكترونيات',
    description: 'أجهزة جديدة ومجددة بضمان محلي، ونساعدك في اختيار ما يناسب ميزانيتك.',
    discount: 7,
    reply: 'أهلًا بك، المنتج متاح اليوم في فرع المعادي، ويمكنك فحصه قبل الدفع.',
    proDays: 24,
    advertisedDays: 5,
  },
};
