import { idOfPerson } from './people';

export interface Partner {
  name: string;
  /** Who does its work; a firm that nobody signs in for does it by itself. */
  account?: number;
  kinds: readonly string[];
  /** What such a firm asks where a price is named first, in pounds. */
  price?: number;
}

/** Who inspects and verifies; the first that can gets the work. */
export const PARTNERS: readonly Partner[] = [
  {
    name: 'أحمد فؤاد للفحص والمعاينة',
    account: idOfPerson('seller'),
    kinds: ['car_inspection', 'functional_test', 'imei_check', 'refurb_grade', 'authenticity'],
  },
  { name: 'مركز القاهرة لفحص السيارات', kinds: ['car_inspection'], price: 850 },
  {
    name: 'مركز فحص الأجهزة بمدينة نصر',
    kinds: ['functional_test', 'imei_check', 'refurb_grade'],
  },
  { name: 'دار الخبرة للتوثيق', kinds: ['authenticity', 'tenant_screening'], price: 400 },
];

/** What firms write that do their work by themselves. */
export const FIRMS_SAY = {
  offer: 'يشمل الانتقال والتقرير المكتوب.',
  summary: 'راجعنا كل النقاط ولم نجد ما يستدعي القلق.',
};
