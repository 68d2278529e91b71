/*
 * Shows one sent application and passes a press on its withdraw button to the parent, which owns
 * the request and the `busy` flag.
 */
import type { SentApplication } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { joined } from '@/locale/joined';

import { statusText } from './statusText';

interface SentCardProps {
  application: SentApplication;
  busy: boolean;
  onWithdraw: () => void;
}

/** An application that the user sent. */
export function SentCard({ application: { title, status, at }, busy, onWithdraw }: SentCardProps) {
  // The first ten characters of `at` are its date: '2030-01-02T09:30' becomes '2030-01-02'. The
  // title also goes to the card as `about`.
  return (
    <Card gap={8} about={title}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent color={colors.ink2}>
        {joined([statusText(status), ltr(at.slice(0, 10))])}
      </Text>
      <Button outline title="سحب الطلب وحذف بياناتي منه" busy={busy} onPress={onWithdraw} />
    </Card>
  );
}
