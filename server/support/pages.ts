/*
 * Builds the information pages once, when the module loads, so every lookup in `PAGES` returns the
 * same objects. `safety` and `faq` are put together from scratch, while the other three start from
 * the app's built-in pages and go through `revisePage`. That function matches sections by their
 * exact `h`: with A and B built in, a new B and a C give A, the new B, then C. Replaced sections
 * keep their place and others go to the end, so a small change in the wording of `h` adds a
 * section instead of replacing one.
 */
import type { CmsPage } from '@/core/wire/content';
import { BUILT_IN_PAGES } from '@/support/content/builtInPages';
import { GENERAL_TIPS, MEETING_TIPS, REPORT_TIPS } from '@/support/safetyTips';

import { bullet, lines } from './markup';

/**
 * Derived from the wire type, so a change to the sections there shows up here as a type error.
 */
type Section = CmsPage['sections'][number];

const section = (h: string, p: string): Section => ({ h, p });

/**
 * Turns each tip into a row of its own: the tips `a` and `b` become the rows `- a` and `- b`. An
 * empty list of tips gives an empty text, but the section remains.
 */
const bullets = (h: string, tips: readonly string[]) => section(h, lines(...tips.map(bullet)));

/** The app's built-in page, with sections replaced or added. */
const revisePage = ({ sections }: CmsPage, ...newSections: Section[]): CmsPage => ({
  sections: [
    ...sections.map((oldSection) => newSections.find(({ h }) => h === oldSection.h) ?? oldSection),
    ...newSections.filter(({ h }) => !sections.some((oldSection) => oldSection.h === h)),
  ],
});

/** The information pages, by the name that the app asks for. */
export const PAGES = new Map<string, CmsPage>([
  [
    'safety',
    {
      sections: [
        bullets('قواعد ذهبية', GENERAL_TIPS),
        bullets('عند المقابلة والمعاينة', MEETING_TIPS),
        bullets('الإبلاغ والحظر', REPORT_TIPS),
      ],
    },
  ],
  [
    'faq',
    {
      sections: [
        section(
          'كيف أنشر إعلانًا؟',
          'اضغط «إعلان» في الشريط السفلي، واختر القسم، ثم أضف التفاصيل والصور والسعر ورقم التواصل.',
        ),
        section(
          'هل نشر الإعلان مجاني؟',
          'نعم. تدفع فقط إذا اخترت تمييز إعلانك، وترى السعر قبل أن توافق.',
        ),
        section(
          'لماذا إعلاني قيد المراجعة؟',
          'نراجع الإعلانات التي فيها روابط خارجية أو ما يخالف شروط الاستخدام. تراه أنت في «إعلاناتي»، ويظهر للمشترين بعد الموافقة.',
        ),
        section(
          'كيف أخفي رقم هاتفي؟',
          'من الإعدادات اختر من يرى رقمك. يمكن للمشترين مراسلتك داخل تافريو دون رقم.',
        ),
        section(
          'هل يضمن تافريو البائع أو السلعة؟',
          'لا. تافريو يجمع الطرفين فقط. عاين السلعة بنفسك قبل أن تدفع، وأبلغنا عما يريبك.',
        ),
        section(
          'كيف أحذف حسابي؟',
          'من الإعدادات، ثم الخصوصية. تُحذف إعلاناتك معه، ولا يمكن التراجع.',
        ),
      ],
    },
  ],
  [
    'about',
    revisePage(
      BUILT_IN_PAGES.about,
      section(
        'قبل أي دفع',
        'عاين السلعة بنفسك، أو اشترِ بحماية تافريو حيث تتوفر: يبقى المبلغ محجوزًا حتى تؤكد الاستلام.',
      ),
      section(
        'من يبيع هنا؟',
        'أفراد وتجار وشركات. شارة التوثيق تعني أن صاحب الحساب أثبت هويته، والتقييمات توضح كيف كان التعامل معه.',
      ),
    ),
  ],
  [
    'privacy',
    revisePage(
      BUILT_IN_PAGES.privacy,
      section(
        'مراجعة البيانات',
        'تجد نسخة من بياناتك في «الخصوصية وبياناتي»، وتصححها من ملفك الشخصي في أي وقت.',
      ),
    ),
  ],
  [
    'terms',
    revisePage(
      BUILT_IN_PAGES.terms,
      section(
        'التعامل الآمن',
        'عاين قبل الدفع، ولا تشارك رموز التحقق أو بيانات البطاقات في المحادثات. ادفع في صفحات الدفع داخل تافريو وحدها، لا عبر رابط يرسله إليك أحد.',
      ),
      section('حسابك', 'حافظ على سرية كلمة المرور، ولا تعط حسابك لغيرك. أنت مسؤول عما يُنشر منه.'),
    ),
  ],
]);
