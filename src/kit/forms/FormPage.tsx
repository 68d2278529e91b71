import type { ReactNode } from 'react';

import { Button } from '../controls/Button';
import { Feedback } from '../data/states';
import { ScreenBody } from '../frames/Screen';
import { Box, Locked } from '../look/primitives';
import { FormFields } from './FormFields';
import type { FormField, FormRecord } from './formModel';
import type { Form } from './useForm';
import { useUnsaved } from './useUnsaved';

interface FormPageProps<Fields extends readonly FormField[]> {
  form: Form<Fields>;
  /** The label of the main button. */
  action: string;
  save: (record: FormRecord<Fields>) => unknown;
  /** The message after a success. */
  doneText?: string;
  disabled?: boolean;
  /** Adds a cancel button. */
  onCancel?: () => void;
  /** Replaces the plain list of fields, for pages that have other content between the fields. */
  children?: ReactNode;
}

/**
 * A form that fills a page, with its button at the bottom. Put it in a `<Screen scroll={false}>`, directly or
 * within `AuthGate` and `Loaded`.
 */
export function FormPage<Fields extends readonly FormField[]>({
  form,
  action,
  save,
  doneText,
  disabled,
  onCancel,
  children,
}: FormPageProps<Fields>) {
  // The user isn't asked during a save, because it may open another page by itself.
  useUnsaved(form.changed && !form.busy);
  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={form.error} notice={form.notice} />
          <Box style={styles.buttons}>
            <Box style={styles.main}>
              <Button
                title={action}
                busy={form.busy}
                disabled={disabled}
                onPress={() => void form.submit(save, doneText)}
              />
            </Box>
            {onCancel ? (
              <Box style={styles.other}>
                <Button outline title="إلغاء" onPress={onCancel} />
              </Box>
            ) : null}
          </Box>
        </>
      }
    >
      <Locked while={form.busy}>{children ?? <FormFields form={form} />}</Locked>
    </ScreenBody>
  );
}

const styles = {
  buttons: { flexDirection: 'row', gap: 10 },
  main: { flex: 2 },
  other: { flex: 1 },
} as const;
