import type { PersonKey } from './people';

/** A seller's store settings. */
interface SeededStore {
  name?: string;
  description?: string;
  discount: number;
  reply: string;
  /** Days until the Pro plan ends. */
  proDays?: number;
  /** Days until the advertisement for the store ends. */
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
