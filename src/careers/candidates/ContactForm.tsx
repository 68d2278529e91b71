/*
 * Sends an employer's first message to a candidate and reports the resulting conversation to the
 * parent. The message has to be about a job, so without any open job the form gives way to a
 * button for publishing one. Cancelling works in both cases.
 */
import { useRouter } from 'expo-router';

import { vtPost } from '@/core/topics';
import { readTalkStarted, type CandidateCard, type CandidatePage } from '@/core/wire/talent';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

interface ContactFormProps {
  candidate: CandidateCard;
  /** The employer's open jobs. */
  jobs: CandidatePage['jobs'];
  onCancel: () => void;
  onSent: (conversationId: number) => void;
}

/** The first message to a candidate, about one of the employer's jobs. */
export function ContactForm({ candidate, jobs, onCancel, onSent }: ContactFormProps) {
  const router = useRouter();
  // Starts out ready to send, with the first job chosen and a greeting that contains the
  // candidate's name. Without jobs the choice is undefined, but then the fields aren't shown.
  const form = useForm(
    [
      {
        key: 'listing',
        label: 'بخصوص وظيفة',
        kind: 'choice',
        required: true,
        items: jobs.map(({ id, title }) => ({ value: id, label: title })),
      },
      { key: 'message', label: 'رسالتك', kind: 'lines', required: true, maxLength: 1000 },
    ],
    {
      listing: jobs[0]?.id,
      message: `مرحبًا ${candidate.name}، اطلعت على سيرتك على تافريو ونرغب في التحدث معك بخصوص فرصة عمل.`,
    },
  );
  const isOpen = useStillOpen();
  const send = () =>
    form.submit(async (entries) => {
      // The form keys become fields of the request as they are, so renaming one changes what the
      // server receives.
      const body = { candidate: candidate.id, ...entries };
      const { conversation } = readTalkStarted(await vtPost('talent', 'candidate.contact', body));
      // A reply can arrive after this form was closed, perhaps because the employer opened another
      // candidate's. Reporting it then would make the parent close that other form and leave for
      // the chat.
      if (isOpen()) onSent(conversation);
    });
  return (
    <Box style={styles.form}>
      {jobs.length ? (
        <>
          <FormFields form={form} />
          <Button title="إرسال عبر رسائل تافريو" busy={form.busy} onPress={() => void send()} />
        </>
      ) : (
        <>
          <Text weight="medium">انشر إعلان وظيفة نشطًا أولًا لتتمكن من التواصل.</Text>
          <Button title="إنشاء إعلان وظيفة" onPress={() => router.push('/publish')} />
        </>
      )}
      <Button outline title="إلغاء" onPress={onCancel} />
      <Feedback error={form.error} />
    </Box>
  );
}

const styles = { form: { gap: 12, paddingTop: 6 } } as const;
