/*
 * Sends the user's position to a conversation, rounded or exact, with an optional description.
 * Both buttons run share, which gets a point from whereToShare and passes it to Cl.sendExtra. The
 * busy flag of useAction covers the whole run, including the wait for the point.
 */
import { useState } from 'react';

import { Cl } from '@/core/listingApi';
import { Button } from '@/kit/controls/Button';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { PanelShell } from './PanelShell';
import { whereToShare } from './whereToShare';

interface LocationPanelProps {
  convId: number;
  newestMessageId: number;
  onSent: () => void;
  onClose: () => void;
}

export function LocationPanel({ convId, newestMessageId, onSent, onClose }: LocationPanelProps) {
  const [label, setLabel] = useState('');
  const { busy, run } = useAction({ alerts: true });
  const isOpen = useStillOpen();

  // The flag goes into the lookup and into the message, so the message states which kind of
  // location it holds.
  const share = (approx: boolean) =>
    void run(async () => {
      // Without a point the run ends quietly and the description stays.
      const point = await whereToShare(approx);
      // People who have closed the panel meanwhile no longer want to share their location.
      if (!point || !isOpen()) return;
      // A blank description becomes undefined, which JSON leaves out.
      await Cl.sendExtra(
        convId,
        {
          kind: 'location',
          ...point,
          approx,
          label: label.trim() || undefined,
        },
        newestMessageId,
      );
      // Reached only after a successful send, so a failed one keeps the description for another
      // try.
      setLabel('');
      onSent();
    });

  return (
    <PanelShell
      title="شارك موقعك"
      busy={busy}
      onClose={onClose}
      footer={
        <>
          <Button title="مشاركة موقع تقريبي" busy={busy} onPress={() => share(true)} />
          <Button title="مشاركة الموقع الدقيق" outline busy={busy} onPress={() => share(false)} />
        </>
      }
    >
      <Text size={13} color={colors.ink2}>
        الموقع التقريبي يُقرَّب لنحو 100 متر لحماية خصوصيتك. شارك الموقع الدقيق فقط لمكان لقاء عام.
      </Text>
      <Field
        label="وصف المكان (اختياري)"
        placeholder="مثال: أمام مدخل المول"
        value={label}
        onChangeText={setLabel}
        maxLength={80}
      />
    </PanelShell>
  );
}
