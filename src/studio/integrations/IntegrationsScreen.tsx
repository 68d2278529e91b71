import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import { integrations } from '@/core/documents';
import { Button } from '@/kit/controls/Button';
import { AuthGate, Feedback, Loaded } from '@/kit/data/states';
import { useDocument } from '@/kit/data/useDocument';
import { Screen, ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { ApiKeys } from './ApiKeys';
import { WebhookDeliveries } from './WebhookDeliveries';
import { Webhooks } from './Webhooks';

/** Connects other systems to the member's stock, with API keys and webhooks. */
export function IntegrationsScreen() {
  const isFocused = useIsFocused();
  return (
    <Screen title="ربط المخزون" scroll={false}>
      {/* Unmounted when the member leaves the page, so that a new key's secret isn't shown later, even if its reply comes late. */}
      <AuthGate>{isFocused ? <OwnIntegrations /> : null}</AuthGate>
    </Screen>
  );
}

function OwnIntegrations() {
  // Kept outside the document, because an automatic reload must not remove the secret.
  const [secret, setSecret] = useState<string>();
  const hideSecret = () => setSecret(undefined);
  const liveDocument = useDocument({
    ...integrations,
    async act(action, fields) {
      const reply = await integrations.act(action, fields);
      setSecret(reply.secret);
      return reply;
    },
  });
  const { document, busy } = liveDocument;
  const { data } = document;
  const error = liveDocument.error || (data ? '' : document.error);

  async function refresh() {
    const before = liveDocument.newest();
    await document.reload();
    // After a failed load, the document is the same as before, and the secret stays.
    const isReloaded = liveDocument.newest() !== before;
    if (isReloaded) hideSecret();
  }

  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      <Text color={colors.ink2}>
        ربط اختياري لمالك المنتجات. المفاتيح تخص مخزون حسابك فقط، وتنتهي بعد 90 يومًا. الأسعار بوحدة
        العملة الصغرى؛ 100 تعني وحدة نقدية واحدة.
      </Text>
      <ApiKeys
        keys={data?.keys ?? []}
        secret={secret}
        onHide={hideSecret}
        liveDocument={liveDocument}
      />
      <Webhooks hooks={data?.hooks ?? []} liveDocument={liveDocument} />
      {data ? (
        <Loaded of={document}>
          {({ hooks, deliveries }) =>
            hooks.length || deliveries.length ? (
              <WebhookDeliveries deliveries={deliveries} liveDocument={liveDocument} />
            ) : null
          }
        </Loaded>
      ) : null}
      <Button outline title="تحديث الحالة" disabled={busy} onPress={() => void refresh()} />
      <Text size={13} color={colors.ink2}>
        التسليم يعمل مع الخادم المستمر. ست محاولات تلقائية حتى الفشل، وسجل لمدة 30 يومًا. تغيير
        المفتاح يتم بإنشاء بديل ثم إلغاء القديم.
      </Text>
    </ScreenBody>
  );
}
