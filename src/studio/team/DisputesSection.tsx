/*
 * Shows the complaints of the shared team document as cards and opens the forms that file, decide
 * or appeal a case. Nothing is stored here: a button passes `send` to a form from `forms.ts`, and
 * the form's `save` calls it. `canReview` adds the reviewer's parts, which are the link to the
 * admin page, the flagged offers and a decision button on each card.
 */
import { useRouter } from 'expo-router';

import type { ReviewCase } from '@/core/wire/studio/team';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { TintedBox } from '../TintedBox';
import { CASE_STATUSES } from './caseStatuses';
import { appealForm, caseForm, decisionForm } from './forms';
import { useTeam } from './team';

/** Complaints about orders, with the reviewers' decisions. */
export function DisputesSection() {
  const router = useRouter();
  const { state, open, send } = useTeam();
  // The flag comes with the document and here only selects what is drawn.
  const { cases, flags, canReview } = state.operations;
  return (
    <ScreenBody>
      {canReview ? (
        <Button
          outline
          title="لوحة مراجعة الإعلانات والدعم"
          onPress={() => router.push('/admin')}
        />
      ) : null}
      <Text size={13} color={colors.ink2}>
        طلبك يحتاج مسؤولًا مخوّلًا للمراجعة. لا يحول القرار أموالًا تلقائيًا.
      </Text>
      <Button title="طلب مراجعة صفقة" onPress={() => open(caseForm(state.orders, send))} />
      {cases.map((reviewCase) => (
        <CaseCard key={reviewCase.id} of={reviewCase} />
      ))}
      {canReview ? (
        <>
          <SectionTitle title="قواعد مراجعة معلنة" />
          <Text size={13} color={colors.ink2}>
            العلامة لا تعني الاحتيال ولا تحظر صاحب العرض تلقائيًا.
          </Text>
          {flags.map(({ offer, title, reason }) => (
            <Card key={offer}>
              <Text userContent weight="bold">
                {title}
              </Text>
              <Text>{reason}</Text>
            </Card>
          ))}
        </>
      ) : null}
    </ScreenBody>
  );
}

/**
 * Shows one case with its decision and history, and the buttons that fit the viewer. A status that
 * `CASE_STATUSES` lacks gives a card without a heading. The history is keyed by position, so its
 * entries keep their identity only if new ones are added at the end.
 */
function CaseCard({ of: { id, status, reason, decision, history, reporter } }: { of: ReviewCase }) {
  const { state, myId, open, send } = useTeam();
  // The appeal button needs both the reporter and the status `decided`: a case that is `closed` or
  // already in `appeal` doesn't offer it. A reviewer who reported a decided case sees both
  // buttons.
  return (
    <Card>
      {hasKey(CASE_STATUSES, status) ? <Text weight="bold">{CASE_STATUSES[status]}</Text> : null}
      <Text userContent>{reason}</Text>
      {decision ? (
        <TintedBox>
          <Text userContent>{decision}</Text>
        </TintedBox>
      ) : null}
      {history.map(({ at, body }, step) => (
        <Text key={step} userContent size={13} color={colors.ink2}>
          {`${momentText(at)} · ${translate(body)}`}
        </Text>
      ))}
      {state.operations.canReview ? (
        <Button
          outline
          title="تحديث المراجعة"
          onPress={() => open(decisionForm({ id, reason }, send))}
        />
      ) : null}
      {reporter === myId && status === 'decided' ? (
        <Button outline title="تقديم استئناف" onPress={() => open(appealForm(id, send))} />
      ) : null}
    </Card>
  );
}
