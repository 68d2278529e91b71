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
  /** The words of the main button. */
  action: string;
  save: (record: FormRecord<Fields>) => unknown;
  /** Said once it has gone through. */
  done?: string;
  /** While the button can't be pressed yet. */
  disabled?: boolean;
  /** The way out without saving, where the page has no back button of its own for that. */
  onCancel?: () => void;
  /** Takes the place of the plain list of fields: `FormFields` with what stands between them. */
  children?: ReactNode;
}

/**
 * A whole page that is a form, its button under the thumb. It fills a `<Screen scroll={false}>`,
 * also within `AuthGate` and `Loaded`.
 */
export function FormPage<Fields extends readonly FormField[]>({
  form,
  action,
  save,
  done,
  disabled,
  onCancel,
  children,
}: FormPageProps<Fields>) {
  // Saving may lead away by itself.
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
                onPress={() => void form.submit(save, done)}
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
