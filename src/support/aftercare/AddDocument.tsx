/*
 * Collects the details of a document, then has the user pick the file and passes the resulting
 * list of documents to the parent. The fields are locked while this runs, so the details can't
 * change under a pending upload.
 */
import { useState } from 'react';

import { pickAssetDocument } from '@/core/privateFiles';
import type { AssetDocument } from '@/core/wire/privateFiles';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { useAction } from '@/kit/data/useAction';
import { DateField } from '@/kit/forms/DateField';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { choicesOf } from '@/lib/collections';

import { DOCUMENT_KINDS, documentMetadata, type DocumentKind } from './metadata';

const KINDS = choicesOf(DOCUMENT_KINDS);

/** The form for a new document: first its details, then the file. */
export function AddDocument({ onAdded }: { onAdded: (documents: AssetDocument[]) => void }) {
  const [asset, setAsset] = useState('');
  const [kind, setKind] = useState<DocumentKind>('invoice');
  const [expires, setExpires] = useState('');
  const { run, busy } = useAction({ alerts: true });
  // The kind doesn't count as unsaved input, since it always has a value.
  useUnsaved(Boolean(asset || expires));

  // `documentMetadata` is evaluated first and throws on invalid details, so the picker doesn't
  // open for them and `run` shows the message. Without a result from the picker, the fields stay
  // as typed for another try. After success the name and date are cleared, but the kind is kept
  // for the next document.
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
      <Locked while={busy}>
        <Field
          label="اسم الأصل أو رقم الطلب"
          maxLength={120}
          value={asset}
          onChangeText={setAsset}
        />
        <Choices label="نوع المستند" value={kind} items={KINDS} onChange={setKind} />
        <DateField
          label="نهاية الضمان YYYY-MM-DD (اختياري)"
          maxLength={10}
          value={expires}
          onChangeText={setExpires}
        />
      </Locked>
      <Button title="اختيار وإرفاق PDF حتى 10 ميجا" busy={busy} onPress={() => void run(add)} />
    </Card>
  );
}
