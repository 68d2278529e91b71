/*
 * Shows the state of the ownership review and lets the owner upload documents or remove them. Both
 * actions pass the state from the server's reply to the parent, which hands it back as `docs`.
 * While a review is pending the upload form is hidden, so the request has to be withdrawn or
 * decided before new files can be sent.
 */
import { useState } from 'react';

import { vtForm, vtPost } from '@/core/topics';
import type { Id } from '@/core/wire/id';
import { readPropertyDocs, type PropertyDocsState } from '@/core/wire/propertyTools';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { asWritten } from '@/lib/ltr';
import { pickers } from '@/platform/pickers';

interface PropertyDocsProps {
  listingId: number;
  docs: PropertyDocsState;
  onChange: (docs: PropertyDocsState) => void;
}

const FILE_TYPES = ['application/pdf', 'image/jpeg', 'image/png'];
/**
 * Inclusive: five files are accepted, six are refused as a whole.
 */
const MAX_FILES = 5;

/** Lets the owner upload private documents that prove the ownership. */
export function PropertyDocs({ listingId, docs: { review }, onChange }: PropertyDocsProps) {
  const [note, setNote] = useState('');
  // `busy` covers both actions and blocks the controls, while `busyWith` marks only the button
  // whose action is running.
  const { run, busy, busyWith, error } = useAction();
  // False without a review and after any decision or withdrawal, so the form is offered in all
  // those cases.
  const pending = review?.status === 'pending';

  async function upload(): Promise<void> {
    const documents = await pickers.document(FILE_TYPES, { several: true });
    // Nothing was chosen, so no request is sent and the current review stays.
    if (!documents.length) return;
    // `run` catches this error, and `Feedback` shows its message.
    if (documents.length > MAX_FILES) throw new Error('حتى 5 ملفات.');
    // The picker may leave the name or type `null`; the form gets a general name and the PDF type
    // in their place.
    const files = documents.map(({ uri, name, type, size }) => ({
      uri,
      name: name ?? 'document',
      type: type ?? 'application/pdf',
      size,
    }));
    const form = { listing: String(listingId), note, files };
    onChange(readPropertyDocs(await vtForm('/api/m/property-tools/docs', form)));
  }

  // Takes the id of the review, not that of the listing.
  const withdraw = async (id: Id) =>
    onChange(readPropertyDocs(await vtPost('property-tools', 'docs.withdraw', { id })));

  return (
    <Section title="شارة «مستندات موثقة»">
      {review ? (
        <>
          <Text>{`حالة المراجعة: ${statusText(review.status)}`}</Text>
          {review.reason ? <Text>{`السبب: ${asWritten(review.reason)}`}</Text> : null}
          {review.files.length ? (
            <Button
              outline
              title={pending ? 'سحب الطلب وحذف الملفات' : 'حذف الملفات من تافريو'}
              busy={busyWith('withdraw')}
              disabled={busy}
              onPress={() => void run('withdraw', () => withdraw(review.id))}
            />
          ) : null}
        </>
      ) : (
        <Text color={colors.ink2}>
          ارفع عقد الملكية أو التسجيل (PDF أو صور). الملفات خاصة: يراها فريق المراجعة فقط، وتظهر
          الشارة بعد الاعتماد.
        </Text>
      )}
      {pending ? null : (
        <Locked while={busy}>
          <Field
            label="ملاحظة للمراجع (اختياري)"
            maxLength={500}
            value={note}
            onChangeText={setNote}
          />
          <Button
            title="رفع المستندات للمراجعة"
            busy={busyWith('upload')}
            onPress={() => void run('upload', upload)}
          />
        </Locked>
      )}
      <Feedback error={error} />
    </Section>
  );
}

/**
 * A status missing from `STATUSES` reads as cancelled, which is how a withdrawn request is shown.
 */
const statusText = (status: string) => (hasKey(STATUSES, status) ? STATUSES[status] : 'ملغاة');

/**
 * Declared below `statusText`, which reads it only when called during a render, after the module
 * has loaded.
 */
const STATUSES = { pending: 'قيد المراجعة', approved: 'معتمدة', rejected: 'مرفوضة' };
