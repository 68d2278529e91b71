import { egp } from '@/shop/amounts';

import type { StoredPayment } from './desk';

const ENDINGS: Record<StoredPayment['status'], string> = {
  pending: '',
  paid: 'تم الدفع بنجاح',
  failed: 'رُفضت العملية',
  expired: 'انتهت مهلة الدفع',
  cancelled: 'أُلغيت العملية',
  refunded: 'رُد المبلغ',
};

const CHOICES = `
<form method="post">
  <button name="ending" value="paid" class="pay">ادفع الآن</button>
  <button name="ending" value="failed">ارفض البطاقة</button>
  <button name="ending" value="expired">دع المهلة تنتهي</button>
</form>`;

/** What stands in for the page of a payment provider, and says so. */
export const checkoutPage = ({ title, amount, status }: StoredPayment) => `<!doctype html>
<html lang="ar" dir="rtl">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>صفحة الدفع – للتجربة</title>
<style>
  :root { color-scheme: light dark; }
  body { font: 16px/1.6 system-ui, sans-serif; max-width: 400px; margin: 0 auto; padding: 32px 20px; }
  h1 { font-size: 24px; margin: 0 0 4px; }
  p { margin: 0 0 24px; opacity: .75; }
  dl { border: 1px solid #8884; border-radius: 16px; padding: 16px; margin: 0 0 24px; }
  dd { margin: 0; font-size: 28px; font-weight: bold; }
  form { display: grid; gap: 12px; }
  button { font: inherit; font-weight: bold; min-height: 50px; border-radius: 14px; cursor: pointer;
    border: 1px solid #8888; background: none; color: inherit; }
  .pay { background: #13b79b; border-color: #13b79b; color: #052b25; }
</style>
<h1>${ENDINGS[status] || 'الدفع'}</h1>
<p>${
  status === 'pending'
    ? 'هذه صفحة للتجربة تقوم مقام شركة الدفع، ولا تخصم أموالًا.'
    : 'أغلق هذه الصفحة وارجع إلى تافريو.'
}</p>
<dl><dt>${escaped(title)}</dt><dd>${egp(amount)}</dd></dl>
${status === 'pending' ? CHOICES : ''}
</html>`;

/** A listing's title is anybody's words. */
const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
