/*
 * Builds the checkout page from a stored payment: the status picks the heading and the hint, and
 * only a pending payment gets the buttons.
 */
import { egp } from '@/shop/amounts';

import { escaped, htmlPage } from './htmlPage';
import type { StoredPayment } from './ledger';

/**
 * The blank text for `pending` is falsy, so the page falls back to a general heading.
 */
const ENDINGS: Record<StoredPayment['status'], string> = {
  pending: '',
  paid: 'تم الدفع بنجاح',
  failed: 'رُفضت العملية',
  expired: 'انتهت مهلة الدفع',
  cancelled: 'أُلغيت العملية',
  refunded: 'رُد المبلغ',
};

/**
 * Without an `action` the form posts to the page's own address, with the chosen ending as
 * `ending`.
 */
const CHOICES = `
<form method="post">
  <button name="ending" value="paid" class="pay">ادفع الآن</button>
  <button name="ending" value="failed">ارفض البطاقة</button>
  <button name="ending" value="expired">دع المهلة تنتهي</button>
</form>`;

/** A simulation of the payment provider's page, labelled as such. */
export const checkoutPage = ({ title, amount, status }: StoredPayment) =>
  htmlPage(
    'صفحة الدفع – للتجربة',
    `<h1>${ENDINGS[status] || 'الدفع'}</h1>
<p>${
      status === 'pending'
        ? 'هذه صفحة للتجربة تقوم مقام شركة الدفع، ولا تخصم أموالًا.'
        : 'أغلق هذه الصفحة وارجع إلى تافريو.'
    }</p>
<dl><dt>${escaped(title)}</dt><dd>${egp(amount)}</dd></dl>
${status === 'pending' ? CHOICES : ''}`,
  );
