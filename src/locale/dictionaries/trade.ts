import type { Phrases } from './phrases';

/** The catalogue, its carts and orders, and the companies that sell there. */
export const TRADE_PHRASES: Phrases = {
  البداية: 'Starter',
  الفريق: 'Team',
  التوسع: 'Scale',
  'اكتب الكمية بالأرقام.': 'Enter the quantity in digits.',
  'أكمل طلب السوق الحالي قبل تغيير البلد.':
    'Finish your order in the current market before switching countries.',
  'السلة تتسع لـ{0} منتجًا.': 'The cart holds {0} products.',
  'لا يمكنك الشراء من متجرك.': "You can't buy from your own store.",
  '«{0}» لم يعد معروضًا.': '“{0}” is no longer for sale.',
  'المتاح الآن {0} فقط.': 'Only {0} are available now.',
  'نفدت كمية «{0}».': '“{0}” is sold out.',
};
