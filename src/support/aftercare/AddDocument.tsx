import { useState } from 'react';

import { pickAssetDocument } from '@/core/privateFiles';
import type { AssetDocument } from '@/core/wire/privateFiles';
import { Button } from '@/kit/Button';
import { Card } from '@/kit/Card';
import { Choices } from '@/kit/Choice';
import { DateField } from '@/kit/DateField';
import { Field } from '@/kit/Field';
import { Text } from '@/kit/Text';
import { useAction } from '@/kit/useAction';
import { useUnsaved } from '@/kit/useUnsaved';
import { choicesOf } from '@/lib/collections';

import { DOCUMENT_KINDS, documentMetadata, type DocumentKind } from './metadata';

const KINDS = choicesOf(DOCUMENT_KINDS);

/** Says what a paper belongs to, then takes it from the phone. */
export function AddDocument({ onAdded }: { onAdded: (documents: AssetDocument[]) => void }) {
  const [asset, setAsset] = useState('');
  const [kind, setKind] = useState<DocumentKind>('invoice');
  const [expires, setExpires] = useState('');
  const { run, busy } = useAction({ alerts: true });
  useUnsaved(Boolean(asset || expires));

  async function add() {
    const documents = await pickAssetDocument(documentMetadata({ asset, kind, expires }));
    if (!documents) return;
    onAdded(documents);
    setAsset('');
    setExpires('');
  }

  return (
    <Card gap={14}>
      <Text weight="bold" size={17}>
        إضافة مستند خاص
      </Text>
      <Field label="اسم الأصل أو رقم الطلب" maxLength={120} value={asset} onChangeText={setAsset} />
      <Choices label="نوع المستند" value={kind} items={KINDS} onChange={setKind} />
      <DateField
        label="نهاية الضمان YYYY-MM-DD (اختياري)"
        maxLength={10}
        value={expires}
        onChangeText={setExpires}
      />
      <Button title="اختيار وإرفاق PDF حتى 10 ميجا" busy={busy} onPress={() => void run(add)} />
    </Card>
  );
}
