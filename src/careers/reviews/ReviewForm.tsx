/*
 * Lets the user write a review or change an existing one. `FIELDS` describes the inputs, `useForm`
 * holds their values, and publishing posts them and hands the server's updated reviews to
 * `onSaved`. Leaving with changes asks first.
 */
import { vtPost } from '@/core/topics';
import { readEmployerReviews, type EmployerReviews } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { mayLeave } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface ReviewFormProps {
  employerId: number;
  /** The review to change, if there is one. */
  mine: EmployerReviews['mine'];
  onCancel: () => void;
  onSaved: (reviews: EmployerReviews) => void;
}

export function ReviewForm({ employerId, mine, onCancel, onSaved }: ReviewFormProps) {
  // An existing review fills the form. A new one starts with 4 stars and a current employee, so
  // both required choices already have a value.
  const form = useForm(FIELDS, mine ?? { rating: 4, relation: 'current' });
  // The guard against losing changes is off while the form is being sent, when its entries are
  // already on their way.
  useUnsaved(form.changed && !form.busy);
  // `onSaved` runs inside the submitted action, after the reply has been read. If the request or
  // the reading throws, it isn't called and the form stays open with its entries.
  const publish = () =>
    form.submit(async (entries) =>
      onSaved(
        readEmployerReviews(
          await vtPost('talent', 'review.save', { employer: employerId, ...entries }),
        ),
      ),
    );
  async function cancel() {
    // `mayLeave` is told whether anything changed, and the form closes only on its consent.
    if (await mayLeave(form.changed)) onCancel();
  }
  return (
    <Card gap={14}>
      <FormFields form={form} />
      <Text size={12} color={colors.ink2}>
        يُنشر دون اسمك. لا تكتب أرقامًا أو روابط أو أسماء أشخاص؛ التقييمات التي تحتويها تنتظر مراجعة
        الفريق.
      </Text>
      <Button title="نشر التقييم" busy={form.busy} onPress={() => void publish()} />
      <Button outline title="إلغاء" onPress={() => void cancel()} />
      <Feedback error={form.error} />
    </Card>
  );
}

/**
 * The keys must match those of `mine` and of the starting values above, since that is how a field
 * finds its value.
 */
const FIELDS = [
  {
    key: 'rating',
    label: 'التقييم العام',
    kind: 'choice',
    required: true,
    items: [1, 2, 3, 4, 5].map((value) => ({ value, label: `${value}★` })),
  },
  {
    key: 'relation',
    label: '',
    kind: 'choice',
    required: true,
    items: [
      { value: 'current', label: 'موظف حالي' },
      { value: 'former', label: 'موظف سابق' },
    ],
  },
  { key: 'title', label: 'عنوان التقييم', maxLength: 120 },
  { key: 'pros', label: 'الإيجابيات', kind: 'lines', maxLength: 1500 },
  { key: 'cons', label: 'السلبيات', kind: 'lines', maxLength: 1500 },
] as const;
