import type { Phrases } from './phrases';

/** The list of the user's own listings. */
export const OWN_LISTING_PHRASES: Phrases = {
  'عرض الإعلان': 'View listing',
  'لم تضف إعلانًا بعد': 'No listings yet',
  'في سوق {0}': 'Country: {0}',
  'أضف إعلانك الأول': 'Add your first listing',
  'تم النشر': 'Published',
  'تم النشر · محجوز': 'Published · reserved',
  'ينتهي اليوم': 'Ends today',
  'ينتهي خلال {0}': 'Ends in {0}',
  'الإعلان قيد مراجعة فريق تافريو ولا يظهر للمشترين. لا يمكن تعديله حتى تنتهي المراجعة.':
    'We’re reviewing this listing. Buyers can’t see it, and you can’t edit it until the review is complete.',
  'تجديد الإعلان': 'Renew listing',
  'إلغاء الحجز': 'Cancel booking',
  'تحديد كمحجوز': 'Mark as reserved',
  'إحصاءات الإعلان': 'Listing insights',
  'روّج الإعلان (رفع / تمييز / تحديث تلقائي)': 'Promote listing',
  تعديل: 'Edit',
  'حذف الإعلان': 'Delete listing',
  'هل تريد إزالة هذا الإعلان من السوق؟': 'Remove this listing from the marketplace?',
  'إعادة النشر': 'Publish again',
  'تحديد كمباع': 'Mark as sold',
  'تغيّرت حالة الإعلان. حدّث القائمة وحاول مجددًا.':
    'This listing’s status has changed. Refresh the list and try again.',
  'تم بيعه بحماية تافريو. تابع البيع من «صفقاتي المحمية».':
    'Sold with Tavrio protection. Track the sale in “My protected deals”.',
  // A listing's views, calls and messages
  'كل تفاعل له قيمة': 'How your listing is doing',
  'إحصاءات التفاعل المسجلة لهذا الإعلان.': 'Views, calls and messages so far.',
  المشاهدات: 'Views',
  'ضغطات الاتصال': 'Call taps',
  المهتمون: 'Interested',
  'ضغطات الاتصال لا تعني مكالمات مكتملة. المهتمون هم أصحاب المحادثات المتعلقة بالإعلان.':
    'A call tap doesn’t mean a call took place. “Interested” counts people who messaged you about this listing.',
};
