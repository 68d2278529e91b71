/*
 * Takes a visitor through a quick application in three stages: a button, the form, and a
 * confirmation. Opening the form requires signing in, and the parent owns `applied`, which ends
 * the process. The form reports the server's message, which is kept one level up so that it
 * outlives the form.
 */
import Send from 'lucide-react-native/icons/send';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { vtPost } from '@/core/topics';
import { readReplyText } from '@/core/wire/replyText';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface QuickApplyProps {
  /** Id of the job. */
  listingId: number;
  applied: boolean;
  onApplied: () => void;
}

/** A job application with a name and a phone number instead of a CV. */
export function QuickApply({ listingId, applied, onApplied }: QuickApplyProps) {
  const signInFirst = useSignInFirst();
  const [open, setOpen] = useState(false);
  // Kept here because `Application` is unmounted as soon as `applied` becomes true.
  const [notice, setNotice] = useState('');
  // Checked before `open`, which stays true after sending; in the other order the form would
  // remain on screen.
  if (applied) {
    return (
      <Section>
        <Text weight="bold" color={colors.ok}>
          ✓ أرسلت طلبًا سريعًا لهذه الوظيفة.
        </Text>
        <Feedback notice={notice} />
      </Section>
    );
  }
  if (!open) {
    return (
      <ActionButton
        title="تقديم سريع بدون سيرة"
        icon={Send}
        onPress={() => signInFirst(() => setOpen(true))}
      />
    );
  }
  return (
    <Application
      listingId={listingId}
      onCancel={() => setOpen(false)}
      onSent={(message) => {
        setNotice(message);
        onApplied();
      }}
    />
  );
}

interface ApplicationProps {
  listingId: number;
  onCancel: () => void;
  onSent: (message: string) => void;
}

function Application({ listingId, onCancel, onSent }: ApplicationProps) {
  const user = useSession((session) => session.user);
  // Prefilled from the profile, with empty text for what it lacks. The applicant can change both
  // values.
  const form = useForm(FIELDS, { name: user?.name ?? '', phone: user?.phone ?? '' });
  // Typed text doesn't count as unsaved while it is being sent.
  useUnsaved(form.changed && !form.busy);
  const send = () =>
    form.submit(async ({ experienceYears, ...typed }) => {
      // An experience field left empty is sent as 0.
      const body = { listing: listingId, ...typed, experienceYears: experienceYears ?? 0 };
      // Reached only if the request succeeds; a reply without a message gives an empty notice.
      onSent(readReplyText(await vtPost('talent', 'quick.apply', body)).message ?? '');
    });
  return (
    <Section title="تقديم سريع">
      <FormFields form={form} />
      <Button title="إرسال الطلب" busy={form.busy} onPress={() => void send()} />
      <Button title="إلغاء" outline onPress={onCancel} />
      <Feedback error={form.error} />
    </Section>
  );
}

/**
 * The keys double as field names in the request, because the typed values are spread into its
 * body. `as const` keeps them as literal types.
 */
const FIELDS = [
  { key: 'name', label: 'الاسم', maxLength: 80 },
  { key: 'phone', label: 'رقم الموبايل (يراه صاحب العمل)', kind: 'phone' },
  { key: 'area', label: 'المنطقة', maxLength: 80 },
  { key: 'experienceYears', label: 'سنوات الخبرة', kind: 'decimal' },
  { key: 'note', label: 'نبذة قصيرة (اختياري)', kind: 'lines', maxLength: 500 },
] as const;
