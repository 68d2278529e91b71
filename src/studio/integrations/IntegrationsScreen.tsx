import { useIsFocused } from 'expo-router';

import { integrations } from '@/core/documents';
import { Button } from '@/kit/Button';
import { InOrder } from '@/kit/InOrder';
import { Screen, ScreenBody } from '@/kit/Screen';
import { AuthGate, Feedback, Loaded } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useDocument } from '@/kit/useDocument';

import { Deliveries } from './Deliveries';
import { Hooks } from './Hooks';
import { Keys } from './Keys';

/** Ties other systems to the member's stock: keys for them, and addresses that hear of changes. */
export function IntegrationsScreen() {
  const focused = useIsFocused();
  return (
    <Screen title="ربط المخزون" scroll={false}>
      {/* A key's secret goes with whoever leaves, even if it arrives later. */}
      <AuthGate>{focused ? <OwnIntegrations /> : null}</AuthGate>
    </Screen>
  );
}

function OwnIntegrations() {
  const live = useDocument(integrations);
  const { document, busy, error } = live;
  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      <Text color={colors.ink2}>
        ربط اختياري لمالك المنتجات. المفاتيح تخص مخزون حسابك فقط، وتنتهي بعد 90 يومًا. الأسعار بوحدة
        العملة الصغرى؛ 100 تعني وحدة نقدية واحدة.
      </Text>
      <InOrder>
        <Loaded of={document}>
          {({ keys, hooks, deliveries, secret }) => (
            <>
              <Keys keys={keys} secret={secret} live={live} />
              <Hooks hooks={hooks} live={live} />
              <Deliveries deliveries={deliveries} live={live} />
              <Button
                outline
                title="تحديث الحالة"
                disabled={busy}
                onPress={() => void document.reload()}
              />
            </>
          )}
        </Loaded>
        <Text size={13} color={colors.ink2}>
          التسليم يعمل مع الخادم المستمر. ست محاولات تلقائية حتى الفشل، وسجل لمدة 30 يومًا. تغيير
          المفتاح يتم بإنشاء بديل ثم إلغاء القديم.
        </Text>
      </InOrder>
    </ScreenBody>
  );
}
