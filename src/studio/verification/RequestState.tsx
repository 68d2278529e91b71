/*
 * Sums up where a company's verification stands, using the name, a coloured pill and the written
 * reason. Without a request just the name remains.
 */
import type { ReviewedCompany } from '@/core/wire/studio/companies';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Text } from '@/kit/look/Text';
import type { Tone } from '@/kit/look/tones';
import { hasKey } from '@/lib/collections';

/** The status of a company's verification request, and the staff's reply to it. */
export function RequestState({ company: { name, verification } }: { company: ReviewedCompany }) {
  // The fallback object allows destructuring when the company has never sent a request.
  const { status, reason } = verification ?? {};
  // A missing status, or one that `STATES` doesn't list, gives no pill instead of failing on
  // `state.label`.
  const state = hasKey(STATES, status) ? STATES[status] : undefined;
  return (
    <Card>
      <Text userContent weight="bold" size={16}>
        {name}
      </Text>
      {state ? <Pill label={`حالة الطلب: ${state.label}`} tone={state.tone} /> : null}
      {reason ? <Text userContent>{reason}</Text> : null}
    </Card>
  );
}

const STATES: Record<'pending' | 'verified' | 'rejected', { label: string; tone: Tone }> = {
  pending: { label: 'قيد المراجعة', tone: 'amber' },
  verified: { label: 'موثق', tone: 'green' },
  rejected: { label: 'يحتاج تصحيحًا', tone: 'red' },
};
