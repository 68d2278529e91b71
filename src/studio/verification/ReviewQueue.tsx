/*
 * Lets staff decide on pending verification requests. The queue and the right to see it come from
 * the studio state; each request gets a card with its own form, and both buttons send that form
 * through the live document, differing in the `approve` flag alone.
 */
import type { ReviewedCompany } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import type { LiveDocument } from '@/kit/data/useDocument';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

interface QueueProps {
  state: StudioState;
  liveDocument: LiveDocument<StudioState>;
}

/** The pending verification requests, for staff who may decide on them. */
export function ReviewQueue({ state, liveDocument }: QueueProps) {
  const { canReviewVerification, verificationQueue } = state;
  // Members without this right get nothing at all, not even the title, so the page can include the
  // queue for everyone.
  if (!canReviewVerification) return null;
  return (
    <>
      <SectionTitle title="طلبات المراجعة" />
      {verificationQueue.length ? null : <Text color={colors.ink2}>لا توجد طلبات معلقة.</Text>}
      {verificationQueue.map((company) => (
        <Review key={company.id} company={company} liveDocument={liveDocument} />
      ))}
    </>
  );
}

/**
 * Each card has a form of its own, so ticks and notes for one company don't carry over to another.
 */
function Review({
  company,
  liveDocument,
}: { company: ReviewedCompany } & Pick<QueueProps, 'liveDocument'>) {
  const { id, name, verification } = company;
  // Errors show as alerts, because this card disappears if a colleague has decided meanwhile.
  const form = useForm(FIELDS, {}, { alerts: true });
  // `requestedAt` tells which request the decision is about, since the company may have sent a
  // newer one while this card was on screen. An empty reason and unticked toggles become
  // undefined: a rejection with a reason alone carries `approve: false` and that reason, but no
  // `false` for the two checks.
  const decide = (approve: boolean) =>
    void form.submit(({ reason, domainChecked, authorityChecked }) =>
      liveDocument.send('company.verification.review', {
        id,
        requestedAt: verification?.requestedAt,
        approve,
        reason: reason || undefined,
        domainChecked: domainChecked || undefined,
        authorityChecked: authorityChecked || undefined,
      }),
    );
  return (
    <Card about={name}>
      <Text userContent weight="bold" size={16}>
        {name}
      </Text>
      {SHOWN_FIELDS.map((key) => (
        <Text key={key} userContent selectable color={colors.ink2}>
          {verification?.[key]}
        </Text>
      ))}
      <FormFields form={form} />
      <Button title="اعتماد التوثيق" busy={form.busy} onPress={() => decide(true)} />
      <Button outline title="إعادة الطلب للتصحيح" busy={form.busy} onPress={() => decide(false)} />
    </Card>
  );
}

/**
 * These must be keys of the verification data, as they index it directly. They are also what the
 * owner fills in on the request form.
 */
const SHOWN_FIELDS = ['legalName', 'website', 'email', 'evidence'] as const;

/**
 * The keys are the names that `decide` destructures from the submitted values.
 */
const FIELDS = [
  { key: 'domainChecked', label: 'تحققت من ملكية نطاق الشركة', kind: 'toggle' },
  { key: 'authorityChecked', label: 'راجعت الهوية القانونية وتفويض الممثل', kind: 'toggle' },
  { key: 'reason', label: 'نتيجة المراجعة ومراجع التحقق', kind: 'lines', maxLength: 1500 },
] as const;
