/*
 * Pairs Arabic text with English for a listing: its photos, price, contact options, seller, safety
 * advice and comments, together with some refusal messages. Entries are complete sentences, labels
 * or templates with numbered slots such as {0}, and the table itself fills no slot. Limits quoted
 * in the wording, such as 1 to 1000 characters for a comment or a rating from 1 to 5, are only
 * text here; changing them alters what the user reads and not what is accepted.
 */
import type { Phrases } from './phrases';

/**
 * Slots must keep their numbers on both sides, since a number is what ties a value to its place.
 * The first entry carries {0} to {6} in both languages; {0}{1} and {5}{6} touch, so any space
 * between those values has to come with the values. In the average-price entry, 12 in {0} reads
 * "12% below average"; its key uses the Arabic sign ٪, so a key typed with % would be another
 * string. Labels such as "Price dropped by" and "Member since" have no slot, so the amount or date
 * is not part of the phrase. Single-word keys without quotes are ordinary string keys.
 */
export const LISTING_PHRASES: Phrases = {
  '{0}{1} {2} {3} {4} - إعلان رقم {5}{6}': '{0}{1} {2} {3} {4} - Listing #{5}{6}',
  'كل يوم': 'Every day',
  // What the marketplace refuses
  'مستخدم سابق': 'Former user',
  'اكتب تعليقًا من 1 إلى 1000 حرف.': 'Write a comment of 1 to 1000 characters.',
  'اختر تقييمًا من 1 إلى 5.': 'Choose a rating from 1 to 5.',
  'هذا الإجراء غير متاح لك.': 'This is not available to you.',
  // Photos
  صورة: 'Photo',
  'اضغط لعرض الصور بملء الشاشة': 'Tap to see the photos full screen',
  'الصورة التالية': 'Next photo',
  'الصورة السابقة': 'Previous photo',
  'لا توجد صور': 'No photos',
  'لا توجد صور لهذا الإعلان': 'This listing has no photos',
  'تم الفحص': 'Inspected',
  // Head and bars
  'تفاصيل الإعلان': 'Listing details',
  'مشاركة الإعلان': 'Share listing',
  'إعلان رقم': 'Listing #',
  'مجاني / هدية': 'Free / gift',
  'انخفض السعر بمقدار': 'Price dropped by',
  'السعر المحوّل تقريبي. اتفق مع البائع على العملة النهائية.':
    'The converted price is approximate. Agree on the final currency with the seller.',
  الاستلام: 'Handover',
  'متاح أيضًا في': 'Also available in',
  'السعر أقل كثيرًا من المعتاد في هذا القسم — عاين المنتج قبل أي دفع.':
    'The price is far below the usual in this category — see the item before you pay anything.',
  'إحصاءات المشاهدات والتفاعل متاحة من لوحة إعلاناتي.':
    'Statistics on views and replies are in My listings.',
  // Contact
  'إدارة إعلاني': 'Manage my listing',
  'تم بيع هذا الإعلان': 'This has been sold',
  'تم إهداء هذا الإعلان': 'This has been given away',
  مراسلة: 'Message',
  'لم يُظهر المعلن رقمه. راسله داخل تافريو وسيصلك رده في الرسائل.':
    'The seller keeps their number private. Message them on Tavrio and the reply will be in your messages.',
  'تواصل مع المعلن': 'Contact the seller',
  'الأكثر أمانًا': 'Safest',
  'أرسل رسالة للبائع': 'Message the seller',
  'أو ابدأ برسالة جاهزة بلمسة واحدة:': 'Or start with a ready message:',
  إرسال: 'Send',
  'المراسلة داخل تافريو تحمي رقمك وتحفظ تفاصيل الاتفاق، وتساعدنا على حمايتك عند أي بلاغ.':
    'Messages on Tavrio keep your number private and the deal on record, and help us protect you if you report a problem.',
  'يفضّل المعلن التواصل عبر رسائل تافريو فقط.': 'The seller prefers Tavrio messages only.',
  'إظهار رقم المعلن': 'Show the seller’s number',
  'إظهار الرقم': 'Show number',
  'اتصال بالمعلن': 'Call the seller',
  واتساب: 'WhatsApp',
  'هل الوظيفة ما زالت متاحة؟': 'Is the job still open?',
  'ما المؤهلات المطلوبة؟': 'What qualifications are needed?',
  'أين مقر العمل؟': 'Where is the workplace?',
  'هل الوحدة ما زالت متاحة؟': 'Is the property still available?',
  'ما آخر سعر؟': 'What’s your best price?',
  'متى يمكن المعاينة؟': 'When can I see it?',
  'هل ما زال متاحًا؟': 'Is it still available?',
  'أين يمكن المعاينة؟': 'Where can I see it?',
  // Description and seller
  'لا يوجد وصف إضافي.': 'No further description.',
  'عرض أقل': 'Show less',
  المواصفات: 'Details',
  الفرش: 'Furnishing',
  النوع: 'Type',
  'هوية موثقة': 'Verified identity',
  'عضو منذ': 'Member since',
  // Place and price
  'عرض الموقع التقريبي على الخريطة': 'See the approximate location on the map',
  'دليل المنطقة والخدمات القريبة': 'Area guide and nearby services',
  'تحليل السعر': 'Price analysis',
  'متوسط الإعلانات المشابهة': 'Average of similar listings',
  'أقل من المتوسط بـ {0}٪': '{0}% below average',
  'قارن الحالة والمواصفات قبل اتخاذ القرار': 'Compare condition and details before you decide',
  'محسوب من إعلانات القسم المتاحة، وليس تقييمًا احترافيًا للسلعة.':
    'Based on the listings in this category; not a professional valuation.',
  'تاريخ السعر': 'Price history',
  // Services and safety
  'خدمات هذا الإعلان': 'Services for this listing',
  'الطلبات والخدمات لهذا الإعلان': 'Requests and services for this listing',
  'ملف القرار والمقارنة المتخصصة': 'Decision file and expert comparison',
  'التوظيف والمقابلات': 'Hiring and interviews',
  'تفاصيل الوحدة والمعاينات': 'Property details and viewings',
  'السيرة والتقديم المباشر': 'Résumé and direct application',
  'سلامتك أولًا': 'Your safety first',
  'عاين المنتج قبل الدفع، وتواصل عبر رسائل تافريو، ولا تشارك رموز التحقق مع أحد.':
    'See the item before you pay, keep to Tavrio messages, and never share verification codes.',
  'إبلاغ عن الإعلان': 'Report listing',
  'إبلاغ عن المعلن': 'Report seller',
  // Comments
  'التعليقات والتقييمات': 'Comments and ratings',
  'كن أول من يكتب تعليقًا.': 'Be the first to comment.',
  تعليقك: 'Your comment',
  'إضافة التعليق': 'Add comment',
  'إعلانات مشابهة': 'Similar listings',
};
