/*
 * Lists the member's simulated verification requests and opens the form for a new one, which is
 * sent through the shared `send`.
 */
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { verificationForm } from './forms';
import { useTeam } from './team';

/** Simulated requests to verify a business, a brand or an item. */
export function TrustSection() {
  const { state, open, send } = useTeam();
  // Any status other than `requested` gets the second text, which says that the simulation has
  // ended and that nothing was really verified. A new status would need its own case here.
  return (
    <ScreenBody>
      <Text size={13} color={colors.ink2}>
        الطلبات التالية معاينة. اختيار شركة أو إنهاء المحاكاة لا يمنح شارة رسمية أو اعتماد أصالة.
      </Text>
      <Button title="طلب تحقق تجريبي" onPress={() => open(verificationForm(send))} />
      {state.operations.checks.map(({ id, reference, status }) => (
        <Card key={id}>
          <Text userContent weight="bold">
            {reference}
          </Text>
          <Text>
            {status === 'requested'
              ? 'طلب معاينة مسجل'
              : 'اكتمل سيناريو المعاينة — لم يحدث تحقق فعلي'}
          </Text>
        </Card>
      ))}
    </ScreenBody>
  );
}
