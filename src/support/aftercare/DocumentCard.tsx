/*
 * Shows one document with its kind, file name and warranty date, and lets the user open or delete
 * it. Both actions go through one `useAction` under their own names, so each button shows only its
 * own progress. The card doesn't remove itself; it relies on `onDeleted` to refresh the list.
 */
import { deleteAssetDocument, openAssetDocument } from '@/core/privateFiles';
import type { AssetDocument } from '@/core/wire/privateFiles';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { useAction } from '@/kit/data/useAction';
import { confirm } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { DOCUMENT_KINDS, warrantyText } from './metadata';

interface DocumentCardProps {
  document: AssetDocument;
  onDeleted: () => Promise<void>;
}

export function DocumentCard({ document, onDeleted }: DocumentCardProps) {
  const { asset, kind, name, expires } = document;
  const { run, busyWith } = useAction({ alerts: true });

  // The question is part of the action, so the delete button is busy while it is open. `onDeleted`
  // must come after the deletion, or the reloaded list could still contain the document. If the
  // deletion fails, the error skips the reload and goes to `run`.
  async function remove() {
    const isSure = await confirm('حذف المستند', 'سيُحذف المستند من حسابك. هل تريد المتابعة؟', {
      action: 'حذف',
      danger: true,
    });
    if (!isSure) return;
    await deleteAssetDocument(document);
    await onDeleted();
  }

  return (
    <Card about={asset}>
      <Text userContent weight="bold" size={17}>
        {asset}
      </Text>
      <Text color={colors.ink2}>
        {joined([hasKey(DOCUMENT_KINDS, kind) && DOCUMENT_KINDS[kind], ltr(name)])}
      </Text>
      {expires ? <Text>{`${translate(warrantyText(expires))}: ${ltr(expires)}`}</Text> : null}
      <Button
        outline
        title="فتح أو مشاركة نسخة PDF"
        busy={busyWith('open')}
        onPress={() => void run('open', () => openAssetDocument(document))}
      />
      <SmallButtons>
        <SmallButton
          danger
          title="حذف المستند"
          busy={busyWith('delete')}
          onPress={() => void run('delete', remove)}
        />
      </SmallButtons>
    </Card>
  );
}
