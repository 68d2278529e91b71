/*
 * The order form for one kind of service, built from the questions that the server sends with that
 * kind. The caller sends the order and tells by a boolean whether it worked; the form closes
 * itself through `onBack` only after a success, so a failed order keeps what was typed.
 */
import type { PartnerServiceKind } from '@/core/wire/partnerServices';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { FormFields } from '@/kit/forms/FormFields';
import { typedIn, type Entries } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { mayLeave } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { fieldOf } from './model';

interface OrderFormProps {
  kind: PartnerServiceKind;
  listingId: number | undefined;
  /** The initial values of the form. */
  initial: Record<string, string>;
  busy: boolean;
  /** Sends the order. Returns false if that fails, or if `readDetails` throws because a field is invalid. */
  onSend: (readDetails: () => Entries) => Promise<boolean>;
  onBack: () => void;
}

export function OrderForm({ kind, listingId, initial, busy, onSend, onBack }: OrderFormProps) {
  const form = useForm(kind.fields.map(fieldOf), initial);
  // While the order is being sent, the input no longer counts as unsaved.
  useUnsaved(form.changed && !busy);

  const isOpen = useStillOpen();
  async function send() {
    // `typedIn` is passed as a function so that it throws inside `onSend`, which reports an
    // invalid field as false. `isOpen` must be asked after the wait, because the user may have
    // left the form in the meantime.
    if ((await onSend(() => typedIn(form))) && isOpen()) onBack();
  }

  async function goBack() {
    if (await mayLeave(form.changed)) onBack();
  }

  return (
    <Section title={kind.label}>
      <Text color={colors.ink2}>{kind.lead}</Text>
      {listingId ? <Text weight="medium">{`للإعلان رقم ${listingId}`}</Text> : null}
      <FormFields form={{ ...form, busy }} />
      <Button title={say('إرسال الطلب', 'Send request')} busy={busy} onPress={() => void send()} />
      <Button outline title="رجوع للخدمات" onPress={() => void goBack()} />
    </Section>
  );
}
