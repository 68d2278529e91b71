/*
 * Maps Arabic messages about results that fail to load and spec filters that are refused to
 * English, keyed by the Arabic text, so rewording a message means changing its key.
 */
import type { Phrases } from './phrases';

export const BROWSE_PHRASES: Phrases = {
  'تعذر تحميل النتائج.': "Couldn't load the results.",
  'فلتر مواصفات غير صالح.': 'This spec filter is not valid.',
  'هذا الحقل ليس ضمن القسم المختار.': "This field doesn't belong to the chosen category.",
  'اختر حتى ثمانية فلاتر مواصفات.': 'Choose up to eight spec filters.',
  'قيمة المواصفات غير صالحة.': 'This spec value is not valid.',
  'نطاق المواصفات غير صالح.': 'This spec range is not valid.',
  'راجع الحد الأدنى والأعلى.': 'Check the minimum and maximum.',
};
