import { useState } from 'react';

import { Api } from '@/core/marketApi';
import type { AlertFrequency } from '@/core/wire/alerts';
import { Button } from '@/kit/Button';
import { Choices } from '@/kit/Choice';
import { Field } from '@/kit/Field';
import { Box } from '@/kit/primitives';
import { Sheet } from '@/kit/sheets';
import { SwitchRow } from '@/kit/SwitchRow';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';

import type { SearchQuery } from '../query';
import { ALERT_FREQUENCIES } from './frequencies';

export interface SaveSearchSheetProps {
  visible: boolean;
  onClose: () => void;
  defaultTitle: string;
  query: SearchQuery;
  /** The search found nothing: the alert waits for a first match. */
  available?: boolean;
  onSaved?: () => void;
}

/** Keeps a search, and tells about what is new in it. */
export function SaveSearchSheet({
  visible,
  onClose,
  available = false,
  ...search
}: SaveSearchSheetProps) {
  const [push, setPush] = useState(true);
  // What slides away still says what it said.
  const [waits, setWaits] = useState(available);
  if (visible && waits !== available) setWaits(available);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={waits ? 'نبّهني عند التوفر' : 'احفظ البحث ونبّهني'}
    >
      <SaveForm
        {...search}
        key={search.defaultTitle}
        available={waits}
        push={push}
        setPush={setPush}
        onClose={onClose}
      />
    </Sheet>
  );
}

function SaveForm({
  defaultTitle,
  query,
  available,
  push,
  setPush,
  onSaved,
  onClose,
}: Omit<SaveSearchSheetProps, 'visible'> & { push: boolean; setPush: (push: boolean) => void }) {
  const [name, setName] = useState(defaultTitle);
  const [frequency, setFrequency] = useState<AlertFrequency>('instant');
  const { run, busy } = useAction({ alerts: true });

  async function save(): Promise<void> {
    const title = name.trim();
    if (!title) throw new Error('اكتب اسمًا للبحث.');
    const { page: _page, ...kept } = query;
    await Api.saveSearch(title, kept, { frequency, push, available });
    onSaved?.();
    onClose();
  }

  return (
    <Box style={styles.form}>
      <Text color={colors.ink2}>
        {available
          ? 'سنرسل لك إشعارًا فور نشر إعلان يطابق هذا البحث.'
          : 'ارجع لنفس الكلمات والفلاتر بلمسة، ووصلك كل جديد يطابقها.'}
      </Text>
      <Field label="اسم البحث" maxLength={100} value={name} onChangeText={setName} />
      <Box style={styles.frequency}>
        <Choices
          label="تكرار التنبيه"
          value={frequency}
          items={ALERT_FREQUENCIES}
          onChange={setFrequency}
        />
        <Text size={13} color={colors.ink2}>
          {ALERT_FREQUENCIES.find(({ value }) => value === frequency)?.note}
        </Text>
      </Box>
      <SwitchRow
        title="إشعار على الهاتف"
        hint={
          push
            ? 'يصلك إشعار فوري على الهاتف وداخل التطبيق.'
            : 'داخل التطبيق فقط (في صفحة الإشعارات).'
        }
        on={push}
        onChange={setPush}
      />
      <Button
        title={available ? 'فعّل التنبيه' : 'احفظ وفعّل التنبيه'}
        busy={busy}
        onPress={() => void run(save)}
      />
    </Box>
  );
}

const styles = {
  form: { gap: 18, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 4 },
  frequency: { gap: 8 },
} as const;
