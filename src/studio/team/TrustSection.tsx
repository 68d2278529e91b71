import { Button } from '@/kit/Button';
import { Card } from '@/kit/Card';
import { ScreenBody } from '@/kit/Screen';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';

import { checkForm } from './forms';
import { useTeam } from './team';

/** Trials of having a business, a brand or a thing checked. */
export function TrustSection() {
  const { state, open, send } = useTeam();
  return (
    <ScreenBody>
      <Text size={13} color={colors.ink2}>
        الطلبات التالية معاينة. اختيار شركة أو إنهاء المحاكاة لا يمنح شارة رسمية أو اعتماد أصالة.
      </Text>
      <Button title="طلب تحقق تجريبي" onPress={() => open(checkForm(send))} />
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
