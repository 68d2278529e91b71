/*
 * Supplies English for notification text: summary lines, plus the names and descriptions of
 * notification categories that the phone's own settings list.
 */
import type { Phrases } from './phrases';

/**
 * Category names and their descriptions are separate entries, so rewording one leaves the other
 * unchanged and both need checking together. In the summary line, 3 in {0} gives "And 3 more in
 * your notifications."; the Arabic key joins its "and" directly to the slot, without a space.
 */
export const NOTIFICATIONS_PHRASES: Phrases = {
  'إشعارات جديدة من تافريو': 'New notifications from Tavrio',
  'و{0} إشعارات أخرى في صندوق الإشعارات.': 'And {0} more in your notifications.',
  // The phone's own settings list these
  'رسائل المحادثات وعروض الأسعار': 'Chat messages and price offers',
  'إعلاناتك، التقييمات، المتابعون، تنبيهات الأسعار والطلبات':
    'Your listings, reviews, followers, price alerts and orders',
  'تنبيهات عاجلة': 'Urgent alerts',
  'الأمان وقرارات المراجعة والمدفوعات المتعثرة — تصل حتى في ساعات الهدوء':
    'Security, review decisions and failed payments — these arrive even in quiet hours',
  'الطلبات والعروض': 'Orders and offers',
  'تحديثات الطلبات والمدفوعات وعروض الأسعار': 'Updates on orders, payments and price offers',
  'نشاط إعلاناتي': 'Activity on my listings',
  'التعليقات والحفظ والمتابعون وانتهاء الإعلانات':
    'Comments, saves, followers and expiring listings',
  'تنبيهات البحث والأسعار': 'Search and price alerts',
  'نتائج البحث المحفوظ وانخفاض الأسعار': 'Saved search results and price drops',
  'أخبار وعروض تافريو': 'Tavrio news and offers',
  'رسائل تافريو العامة والعروض': 'General messages and offers from Tavrio',
  'تذكيرات صامتة': 'Silent reminders',
};
