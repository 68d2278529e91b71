import { dateText } from '@/lib/dates';
import { egp } from '@/shop/amounts';

import { escaped, htmlPage } from './htmlPage';
import type { StoredPayment } from './ledger';

/** The page of an invoice on the marketplace's website. */
export const invoicePage = (
  number: string,
  { title, amount, returned = 0, settled }: StoredPayment,
): string =>
  htmlPage(
    number,
    `<h1>تافريو للتجارة</h1>
<p>${number} · ${dateText(settled, 'ar-EG', { dateStyle: 'long' })}</p>
<dl><dt>${escaped(title)}</dt><dd>${egp(amount)}</dd>${returned ? `<dt>رُد منه</dt><dd>${egp(returned)}</dd>` : ''}</dl>
<p>السعر شامل ضريبة القيمة المضافة.</p>`,
  );
