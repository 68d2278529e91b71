import type { PersonKey } from './people';

/** What sellers told of their stores; times are days from now. */
interface StoreCardText {
  name?: string;
  description?: string;
  discount: number;
  reply: string;
  /** Until then it has the larger plan. */
  pro?: number;
  /** So long its store is advertised. */
  advertised?: number;
}

export const STORE_CARDS: { [key in PersonKey]?: StoreCardText } = {
  seller: {
    name: 'فؤاد للإلكترونيات',
    description: 'أجهزة جديدة ومجددة بضمان محلي، ونساعدك في اختيار ما يناسب ميزانيتك.',
    discount: 7,
    reply: 'أهلًا بك، المنتج متاح اليوم في فرع المعادي، ويمكنك فحصه قبل الدفع.',
    pro: 24,
    advertised: 5,
  },
};
