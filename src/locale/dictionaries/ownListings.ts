import type { Phrases } from './phrases';

/** What somebody has on the market. */
export const OWN_LISTING_PHRASES: Phrases = {
  'عرض الإعلان': 'View listing',
  'لم تضف إعلانًا بعد': 'You have no listing yet',
  'في سوق {0}': 'In the market of {0}',
  'أضف إعلانك الأول': 'Add your first listing',
  'تم النشر': 'Published',
  'تم النشر · محجوز': 'Published · reserved',
  'ينتهي اليوم': 'Ends today',
  'ينتهي خلال {0}': 'Ends in {0}',
  'الإعلان قيد مراجعة فريق تافريو ولا يظهر للمشترين. لا يمكن تعديله حتى تنتهي المراجعة.':
    'Our team is reviewing this listing. Buyers cannot see it, and it cannot be edited until the review is over.',
  'تجديد الإعلان': 'Renew listing',
  'إلغاء الحجز': 'Cancel the reservation',
  'تحديد كمحجوز': 'Mark reserved',
  'إحصاءات الإعلان': 'Listing insights',
  'روّج الإعلان (رفع / تمييز / تحديث تلقائي)': 'Promote (boost / feature / auto-refresh)',
  تعديل: 'Edit',
  'حذف الإعلان': 'Delete listing',
  'هل تريد إزالة هذا الإعلان من السوق؟': 'Take this listing off the market?',
  'إعادة النشر': 'Publish again',
  'تحديد كمباع': 'Mark sold',
  'تغيّرت حالة الإعلان. حدّث القائمة وحاول مجددًا.':
    'This listing has changed. Refresh the list and try again.',
  'تم بيعه بحماية تافريو. تابع البيع من «صفقاتي المحمية».':
    'Sold with Tavrio protection. Follow the sale under “My protected deals”.',
  // What came of a listing
  'كل تفاعل له قيمة': 'Every interaction counts',
  'إحصاءات التفاعل المسجلة لهذا الإعلان.': 'What people did with this listing.',
  المشاهدات: 'Views',
  'ضغطات الاتصال': 'Call taps',
  المهتمون: 'Interested',
  'ضغطات الاتصال لا تعني مكالمات مكتملة. المهتمون هم أصحاب المحادثات المتعلقة بالإعلان.':
    'Call taps are not completed calls. Interested are the people who wrote about the listing.',
};
