import type { Phrases } from './phrases';

/** Ordering and paying. */
export const PAYMENT_PHRASES: Phrases = {
  'اطلب المنتج وادفع عند الاستلام': 'Order it and pay on delivery',
  'طلب المنتج': 'Order this item',
  الهاتف: 'Phone',
  'عنوان الاستلام بالتفصيل': 'Full delivery address',
  'تأكيد الطلب': 'Place order',
  'طريقة الدفع: نقدًا عند الاستلام': 'Payment: cash on delivery',
  'تم إرسال طلبك بنجاح': 'Your order was sent',
  'رقم الطلب: {0}': 'Order number: {0}',
  'عرض طلباتي': 'See my orders',
  'ليس لديك طلبات بعد': 'You have no orders yet',
  'طلب جديد': 'New order',
  'في انتظار التأكيد': 'Awaiting confirmation',
  'أكمل الاسم ورقم الهاتف مع رمز الدولة والعنوان بالتفصيل.':
    'Enter your name, your phone number with its country code, and your full address.',
  'لا يمكن الطلب من هذا المعلن.': 'You can’t order from this seller.',
  'لم يعد هذا المنتج متاحًا للطلب.': 'This item can no longer be ordered.',
  'تغيّر عنوان طلب على إعلانك': 'An order for your listing has a new address',
  'طلب جديد على إعلانك، والدفع عند الاستلام': 'New cash-on-delivery order for your listing',
};
