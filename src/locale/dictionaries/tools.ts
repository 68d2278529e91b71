/*
 * Pairs the Arabic texts of the loan and affordability calculators with their English wording.
 * `toEnglish` looks a text up by its exact characters, so a key has to match the interface text
 * down to its diacritics, dashes and "؛"; only differences in spacing are evened out. A text that
 * is reworded on one side alone finds no entry and can stay Arabic.
 */
import type { Phrases } from './phrases';

/**
 * No key has a placeholder, so each one translates only a whole text. That is why the annual
 * interest label needs two entries: the short key doesn't cover the label that continues after the
 * dash.
 */
export const TOOLS_PHRASES: Phrases = {
  // Loans
  'حاسبة التمويل العقاري': 'Mortgage calculator',
  'حاسبة قرض السيارة': 'Car loan calculator',
  'سعر العقار (ج.م)': 'Property price (EGP)',
  'سعر السيارة (ج.م)': 'Car price (EGP)',
  المقدّم: 'Down payment',
  'الفائدة السنوية (٪) — اسأل البنك عن سعرك': 'Annual interest (%) — ask your bank for your rate',
  'الفائدة السنوية (٪)': 'Annual interest (%)',
  'مصاريف إدارية وتأمين (٪ من التمويل)': 'Fees and insurance (% of the loan)',
  'فائدة ثابتة (Flat)': 'Flat interest',
  متناقصة: 'Reducing balance',
  'مبلغ التمويل': 'Loan amount',
  'القسط الشهري التقريبي': 'Estimated monthly instalment',
  'إجمالي الفوائد': 'Total interest',
  'مصاريف مقدّمة': 'Upfront fees',
  'حساب بالرصيد المتناقص. الرسوم والتأمين ومبادرات الدعم غير محسوبة؛ العرض النهائي من جهة التمويل.':
    'Interest is calculated on the remaining balance. Fees, insurance and subsidies aren’t included. The lender makes the final offer.',
  'الفائدة الثابتة تُحسب على أصل التمويل كل سنة (الشائع في تمويل السيارات بمصر). تقدير وليس عرضًا من جهة تمويل.':
    'Flat interest is charged on the full loan every year, as is usual for car loans in Egypt. This is an estimate, not a lender’s offer.',
  'كم أقدر أشتري؟': 'What can I afford?',
  'صافي الدخل الشهري (ج.م)': 'Monthly income after tax (EGP)',
  'أقساط والتزامات شهرية حالية (ج.م)': 'Current monthly repayments (EGP)',
  'المدخرات المتاحة للمقدّم (اختياري)': 'Savings for the down payment (optional)',
  'أقصى نسبة للقسط من الدخل': 'Maximum instalment (% of income)',
  'أقصى قسط شهري': 'Maximum monthly instalment',
  'أقصى تمويل': 'Maximum loan',
  'أقصى سعر مناسب': 'Maximum price',
  'المقدّم المطلوب': 'Down payment needed',
  'تقدير إرشادي فقط؛ شروط البنوك وجهات التمويل العقاري تختلف.':
    'This is only a guide. Terms vary between banks and other lenders.',
};
