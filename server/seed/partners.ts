import { idOfPerson } from './people';

export interface Partner {
  name: string;
  /** The account that does the work. A firm without one is simulated. */
  account?: number;
  kinds: readonly string[];
  /** The price in pounds that a simulated firm offers for services that start with an offer. */
  price?: number;
}

/** Partners for inspections and verifications. The first one for a kind gets the work. */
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

/** Texts of the simulated firms. */
export const FIRM_TEXTS = {
  offer: 'يشمل الانتقال والتقرير المكتوب.',
  summary: 'راجعنا كل النقاط ولم نجد ما يستدعي القلق.',
};
