/*
 * Shows a sheet for subscribing to an offer: the shopper picks an interval, a quantity and a
 * place, sees today's terms above the fields, and the choice is saved with `saveStudio` before the
 * page reloads. Its props type is shared with `SampleForm`.
 */
import { money } from '@/core/amounts';
import { saveStudio } from '@/core/documents';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { FormSheet } from '@/kit/forms/FormSheet';
import { joined } from '@/locale/joined';

import { governorateItems } from './GovernoratePicker';
import type { ProductPage } from './productPage';

export interface OfferFormProps {
  page: ProductPage;
  offer: ShopOffer;
  onClose: () => void;
}

/** Sets up an automatic repeat order of an offer. */
export function SubscribeForm({ page, offer, onClose }: OfferFormProps) {
  return (
    <FormSheet
      visible
      onClose={onClose}
      title="اشترك ووفّر"
      action="تأكيد"
      intro={termsOf(offer)}
      initial={{ days: 30, quantity: 1, governorate: page.governorate }}
      fields={[
        { key: 'days', label: 'التكرار', kind: 'choice', required: true, items: INTERVALS },
        { key: 'quantity', label: 'الكمية', kind: 'whole', min: 1 },
        {
          key: 'governorate',
          label: 'المحافظة',
          kind: 'choice',
          items: governorateItems(page.data),
        },
        { key: 'address', label: 'عنوان التوصيل', kind: 'lines' },
        {
          key: 'consent',
          label: 'إنشاء الطلب تلقائيًا في موعده',
          kind: 'toggle',
          hint: 'أوافق — ويمكنني التخطي أو الإيقاف قبله',
        },
      ]}
      save={async ({ days, quantity, governorate, address, consent }) => {
        // A missing quantity is sent as 1, and an unchosen governorate as undefined rather than as
        // empty text.
        await saveStudio('recurring.auto', {
          offer: offer.id,
          days,
          quantity: quantity ?? 1,
          governorate: governorate || undefined,
          address,
          consent,
        });
        void page.reload();
      }}
    />
  );
}

/** The price of one piece and the shipping fee, as they are today. */
function termsOf({ price, subscribe, shipping, currency }: ShopOffer): string {
  // `subscribe` is a discount in percent, and a missing one counts as 0. A price of 250 with 15
  // percent off gives 250 × 85 / 100 = 212.5, rounded to 213.
  const unitPrice = Math.round((price * (100 - (subscribe ?? 0))) / 100);
  const delivery = shipping.fee > 0 ? `شحن ${money(shipping.fee, currency)}` : 'شحن مجاني';
  return joined([`السعر اليوم ${money(unitPrice, currency)} للقطعة`, delivery]);
}

/**
 * Intervals in days. The form starts with 30, so that value has to remain in the list.
 */
const INTERVALS = [
  { value: 7, label: 'كل أسبوع' },
  { value: 14, label: 'كل أسبوعين' },
  { value: 30, label: 'كل شهر' },
  { value: 60, label: 'كل شهرين' },
];
