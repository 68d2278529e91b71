/*
 * Shows a sheet in which the shopper picks a colour and says where the sample should go, then
 * sends the request and reloads the page.
 */
import { commerce } from '@/core/commerceApi';
import { FormSheet } from '@/kit/forms/FormSheet';
import { plainItems } from '@/lib/collections';

import { governorateItems } from './GovernoratePicker';
import type { OfferFormProps } from './SubscribeForm';

/** Asks the seller for a sample of a colour or fabric. */
export function SampleForm({ page, offer, onClose }: OfferFormProps) {
  // These are the offer's sample colours, not the theme's. Without any, the list is empty and the
  // required choice starts as empty text.
  const colors = offer.sample?.colors ?? [];
  return (
    <FormSheet
      visible
      onClose={onClose}
      title="طلب عينة"
      action="تأكيد"
      initial={{ color: colors[0] ?? '', governorate: page.governorate }}
      fields={[
        {
          key: 'color',
          label: 'اللون أو الخامة',
          kind: 'choice',
          required: true,
          items: plainItems(colors),
        },
        {
          key: 'governorate',
          label: 'المحافظة',
          kind: 'choice',
          items: governorateItems(page.data),
        },
        { key: 'address', label: 'عنوان الاستلام', kind: 'lines' },
      ]}
      save={async ({ color, governorate, address }) => {
        // The reload below runs only once this request has succeeded. An unchosen governorate is
        // sent as the empty text.
        await commerce.act('sample.request', { offer: offer.id, color, governorate, address });
        void page.reload();
      }}
    />
  );
}
