import { useState } from 'react';

import { Button } from '../controls/Button';
import { Feedback } from '../data/states';
import { Sheet } from '../frames/sheets';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { FormFields } from './FormFields';
import type { Entries, FormField, FormRecord } from './formModel';
import { useForm } from './useForm';
import { useStillOpen } from './useStillOpen';

interface FormSheetProps<Fields extends readonly FormField[]> {
  visible: boolean;
  /** Hears what stood in the fields. */
  onClose: (entries: Entries) => void;
  title: string;
  /** A few words over the fields. */
  intro?: string;
  fields: Fields;
  /** What stands in the fields whenever the panel opens. */
  record?: Partial<FormRecord<Fields>>;
  /** The words of the button. */
  action: string;
  /** The panel closes once this has gone through. */
  save: (record: FormRecord<Fields>) => unknown;
  /** Refusals and failures open the error alert, instead of standing in the panel. */
  alerts?: boolean;
}

/** A panel with a short form: its button under the thumb, the keyboard on its only field. */
export function FormSheet<const Fields extends readonly FormField[]>(
  props: FormSheetProps<Fields>,
) {
  const { visible } = props;
  const [opening, setOpening] = useState({ visible, count: 0 });
  if (opening.visible !== visible) {
    setOpening({ visible, count: opening.count + (visible ? 1 : 0) });
  }
  // Each opening starts with a form of its own.
  return <OpenedSheet key={opening.count} {...props} />;
}

function OpenedSheet<const Fields extends readonly FormField[]>({
  visible,
  onClose,
  title,
  intro,
  fields,
  record,
  action,
  save,
  alerts,
}: FormSheetProps<Fields>) {
  const form = useForm(fields, record, { alerts, visible });
  const isOpen = useStillOpen(visible);
  const close = () => onClose(form.entries);
  const send = async () => (await form.submit(save)) && isOpen() && close();
  return (
    <Sheet
      visible={visible}
      onClose={close}
      unsaved={form.changed && !form.busy}
      title={title}
      footer={
        <Box style={styles.footer}>
          <Feedback error={form.error} />
          <Button title={action} busy={form.busy} onPress={() => void send()} />
        </Box>
      }
    >
      <Box style={styles.body}>
        {intro ? <Text color={colors.ink2}>{intro}</Text> : null}
        <FormFields form={form} onEnter={() => void send()} />
      </Box>
    </Sheet>
  );
}

const styles = {
  body: { gap: 18, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 18 },
  footer: { gap: 10 },
} as const;
