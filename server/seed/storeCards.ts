import type { PersonKey } from './people';

/** A seller's store settings. Times are days from now. */
interface StoreSettings {
  name?: string;
  description?: string;
  discount: number;
  reply: string;
  /** When the Pro plan ends. */
  pro?: number;
  /** When the advertisement for the store ends. */
  advertised?: number;
}

export const STORE_CARDS: { [key in PersonKey]?: StoreSettings } = {
  seller: {
    name: 'فؤاد للإلكترونيات',
    description: 'أجهزة جديدة ومجددة بضمان محلي، ونساعدك في اختيار ما يناسب ميزانيتك.',
    discount: 7,
    reply: 'أهلًا بك، المنتج متاح اليوم في فرع المعادي، ويمكنك فحصه قبل الدفع.',
    pro: 24,
    advertised: 5,
  },
};
