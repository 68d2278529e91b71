/*
 * Holds the starting data for demo companies, keyed by the person who owns each one.
 * `seedCatalogue` walks `COMPANIES`, turns each entry into a full company record and adds the open
 * invitations to a separate list. An entry needs only its branches; a field left out falls back to
 * the owner's shop page, the owner's account or a fixed default. Offers find their company through
 * its owner, so the key here also decides whose goods carry the company's name.
 */
import type { StudioCompany } from '@/core/wire/studio/companies';

import type { PersonKey } from '../people';

/**
 * The four omitted fields are built by `seedCatalogue`: `id` and `owner` from the key in
 * `COMPANIES`, `members` from `staff` and `former`, and `branches` from the short tuples. The
 * other fields are copied over the defaults unchanged, so an `approvalLimit` of 500_000 stays
 * 500_000, except that `logo` and `cover` are drawing texts that become pictures.
 */
interface SeededCompany extends Partial<
  Omit<StudioCompany, 'id' | 'owner' | 'members' | 'branches'>
> {
  /**
   * The position in the list gives the branch its number, starting at 1, and past orders refer to
   * that number. Putting a new branch first would therefore move such an order to another branch,
   * so add new ones at the end. A missing radius becomes 10: the first branch of `seller` gets 10,
   * the second keeps its 15.
   */
  branches: [name: string, address: string, area: string, radius?: number][];
  /**
   * Maps each person to a role and makes them an active member. Leave the owner out, because
   * `seedCatalogue` adds that member itself with the role `owner`.
   */
  staff?: { [key in PersonKey]?: string };
  /** Former staff without access. */
  former?: { [key in PersonKey]?: string };
  /** People with an open invitation. */
  invited?: { [key in PersonKey]?: string };
}

/** The companies that sell in the catalogue, by owner. Missing fields come from `SHOPS`. */
export const COMPANIES: { [key in PersonKey]?: SeededCompany } = {
  seller: {
    name: 'فؤاد للإلكترونيات',
    plan: 'team',
    verification: {
      status: 'rejected',
      reason: 'الموقع يعمل، لكن مرجع السجل التجاري ناقص. أضف رقمه ومكتب السجل وتاريخ التفويض.',
      legalName: 'فؤاد للإلكترونيات',
      website: 'https://fouad.example',
      email: 'karim@fouad.example',
      evidence: 'سجل تجاري القاهرة',
    },
    approvalLimit: 500_000,
    description: 'أجهزة جديدة ومجددة بضمان محلي، ومكونات كمبيوتر مجمّعة حسب الطلب.',
    hours: 'من السبت إلى الخميس، 11 صباحًا - 9 مساءً',
    returns: 'استرجاع خلال 14 يومًا بالعلبة والفاتورة، والمكونات المفتوحة تُستبدل فقط.',
    logo: 'emblem navy',
    cover: 'shopfront blue',
    branches: [
      ['المعادي', '14 شارع 9، المعادي', 'المعادي وحلوان'],
      ['مدينة نصر', '31 شارع مكرم عبيد', 'شرق القاهرة', 15],
      ['سموحة', '8 شارع فوزي معاذ، سموحة', 'الإسكندرية', 25],
    ],
    staff: {
      mona: 'manager',
      karim: 'sales',
      yasmin: 'inventory',
      ramy: 'finance',
      dina: 'buyer',
      hoda: 'branch',
      noha: 'recruiter',
    },
    former: { tarek: 'sales' },
  },
  phones: {
    plan: 'scale',
    verification: {
      status: 'verified',
      reason: '',
      legalName: 'ركن الموبايل للتجارة والتوزيع',
      website: 'https://phones.example',
      email: 'info@phones.example',
      evidence: 'سجل تجاري وبطاقة ضريبية سارية',
    },
    branches: [
      ['وسط البلد', '27 شارع عبد العزيز', 'وسط القاهرة'],
      ['مدينة نصر', '64 شارع عباس العقاد، الدور الأول', 'شرق القاهرة', 20],
    ],
    staff: { tarek: 'sales' },
  },
  furniture: {
    plan: 'team',
    returns: 'المعاينة عند الاستلام، والاسترجاع خلال 14 يومًا لما لم يُركّب.',
    logo: 'emblem brown',
    cover: 'sofa beige',
    branches: [
      ['دمياط', 'شارع عبد الرحمن، دمياط', 'الدلتا', 60],
      ['القاهرة الجديدة', '5 شارع التسعين الشمالي', 'القاهرة الكبرى', 40],
    ],
    staff: { sayed: 'manager', seller: 'sales' },
    verification: {
      status: 'pending',
      reason: '',
      legalName: 'أبو شعيشع لصناعة الأثاث ش.م.م',
      website: 'https://aboushaisha.example',
      email: 'sayed@aboushaisha.example',
      evidence: 'سجل تجاري دمياط 48213، وتوكيل عام 1190 لسنة 2025 باسم المدير.',
      requestedAt: '2026-04-12T09:40:00.000Z',
    },
    invited: { buyer: 'sales' },
  },
  appliances: {
    plan: 'starter',
    description: 'أجهزة منزلية بضمان الوكيل، والتركيب مع التوصيل.',
    hours: 'يوميًا من 10 صباحًا إلى 10 مساءً',
    returns: 'استبدال خلال 14 يومًا لعيوب الصناعة.',
    branches: [['المنصورة', 'شارع الجيش، المنصورة', 'الدقهلية', 35]],
  },
  software: {
    plan: 'starter',
    approvalLimit: 1_000_000,
    description: 'نشتري أجهزة المكتب من هنا، ونبيع ما نستبدله منها.',
    hours: 'من الأحد إلى الخميس، 9 - 5',
    branches: [['6 أكتوبر', 'المنطقة الصناعية الثالثة', '6 أكتوبر']],
    staff: { buyer: 'buyer' },
  },
};
