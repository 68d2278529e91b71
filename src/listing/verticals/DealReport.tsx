/*
 * Shows a one-field form for the final sale price and sends it with the listing's id. `useForm`
 * holds the entry, the busy state and the error; only the success notice is kept here.
 */
import { useState } from 'react';

import { vtSet } from '@/core/topics';
import { readReplyText } from '@/core/wire/replyText';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** Asks the seller for the final price after a sale, in whole Egyptian pounds. */
export function DealReport({ listingId, price }: { listingId: number; price: number | null }) {
  // Starts with the listing's price for the seller to correct. A null price adds no starting
  // value, so the field is empty and the button disabled.
  const form = useForm(
    [{ key: 'price', label: 'السعر النهائي (ج.م)', kind: 'whole', required: true, min: 1 }],
    { ...(price !== null && { price }) },
  );
  const [notice, setNotice] = useState('');

  function save(): void {
    // Clears the last success text, which would otherwise stand beside the error of a new attempt.
    setNotice('');
    void form.submit(async (values) => {
      const reply = readReplyText(
        await vtSet('property-tools', 'deal.report', { listing: listingId, ...values }),
      );
      // Reached only if the request succeeded; a reply without a message gets a short default
      // text.
      setNotice(reply.message ?? 'حُفظ.');
    });
  }

  return (
    <Section title="سعر البيع النهائي (اختياري)">
      <Text color={colors.ink2}>
        يساعد المشترين بأسعار مرجعية واقعية. لا يظهر رقمك منفردًا؛ يُجمع مع صفقات أخرى فقط.
      </Text>
      <FormFields form={form} />
      <Button
        title="حفظ السعر النهائي"
        busy={form.busy}
        disabled={!form.entries.price}
        onPress={save}
      />
      <Feedback error={form.error} notice={notice} />
    </Section>
  );
}
