/*
 * Draws a single review in two forms: as readers see it, and as its author sees it with its status
 * and buttons. Both are plain views of their props; editing and deleting are left to the parent
 * through callbacks.
 */
import type { EmployeeReview as Review, EmployerReviews } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Stars } from '@/kit/content/Stars';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { hasKey } from '@/lib/collections';
import { asWritten, ltr } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

/** A published review, without the name of its author. */
export function EmployeeReview({ review }: { review: Review }) {
  const { rating, title, pros, cons, relation, created_at } = review;
  // Any relation other than 'former' is shown as a current employee.
  const author = relation === 'former' ? 'موظف سابق' : 'موظف حالي';
  return (
    <Card gap={8}>
      <Box style={ui.row}>
        <Stars value={Math.round(rating)} size={15} />
        <Text userContent size={12} color={colors.ink2}>
          {joined([author, ltr(created_at.slice(0, 10))])}
        </Text>
      </Box>
      <Text userContent weight="bold">
        {title}
      </Text>
      {pros ? <Text>{`${translate('الإيجابيات')}: ${asWritten(pros)}`}</Text> : null}
      {cons ? <Text>{`${translate('السلبيات')}: ${asWritten(cons)}`}</Text> : null}
    </Card>
  );
}

interface OwnReviewProps {
  review: NonNullable<EmployerReviews['mine']>;
  busy: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

/**
 * The keys are the status values that have a pill of their own; `OwnReview` looks them up with
 * `hasKey`.
 */
const STATUSES = {
  published: { label: 'منشور', tone: 'green' },
  pending: { label: 'قيد المراجعة', tone: 'amber' },
} as const;
/**
 * Stands apart from the table because it is the fallback and not tied to one status value.
 */
const REFUSED = { label: 'مرفوض', tone: 'red' } as const;

export function OwnReview({ review, busy, onEdit, onDelete }: OwnReviewProps) {
  const { rating, status, reason } = review;
  // `hasKey` goes first so that an unlisted status never yields an undefined pill: 'pending' gives
  // the amber one, while a value outside the table gives the red one.
  const statusPill = hasKey(STATUSES, status) ? STATUSES[status] : REFUSED;
  // Stars take a whole number, so 4.4 shows as 4 and 4.5 as 5. While a deletion runs, `busy` also
  // disables editing, so the form can't open on a review that is being removed.
  return (
    <Card gap={8}>
      <Box style={ui.row}>
        <Text weight="bold">تقييمك:</Text>
        <Stars value={Math.round(rating)} size={15} />
        <Pill {...statusPill} />
      </Box>
      {reason ? <Text>{`السبب: ${asWritten(reason)}`}</Text> : null}
      <Button outline title="تعديل تقييمي" disabled={busy} onPress={onEdit} />
      <SmallButtons>
        <SmallButton danger title="حذف تقييمي" busy={busy} onPress={onDelete} />
      </SmallButtons>
    </Card>
  );
}
