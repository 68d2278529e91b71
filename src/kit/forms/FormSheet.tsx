import { useState } from 'react';

import { Button } from '../controls/Button';
import { Feedback } from '../data/states';
import { Sheet } from '../frames/Sheet';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { FormFields } from './FormFields';
import type { Entries, FormField, FormRecord } from './formModel';
import { useForm } from './useForm';
import { useStillOpen } from './useStillOpen';

interface FormSheetProps<Fields extends readonly FormField[]> {
  visible: boolean;
  /** Called with the current entries. */
  onClose: (entries: Entries) => void;
  title: string;
  /** A text above the fields. */
  intro?: string;
  fields: Fields;
  /** The initial values. The fields get them each time that the panel opens. */
  initial?: Partial<FormRecord<Fields>>;
  /** The label of the button. */
  action: string;
  /** The panel closes when this succeeds. */
  save: (record: FormRecord<Fields>) => unknown;
  /** Shows errors in an alert instead of in the panel. */
  alerts?: boolean;
}

/** A bottom panel with a short form. If there is only one field, it gets the focus. */
export function FormSheet<const Fields extends readonly FormField[]>(
  props: FormSheetProps<Fields>,
) {
  const { visible } = props;
  const [opening, setOpening] = useState({ visible, count: 0 });
  // Counts how often the panel has opened.
  if (opening.visible !== visible) {
    setOpening({ visible, count: opening.count + (visible ? 1 : 0) });
  }
  // The new key resets the form each time that the panel opens.
  return <OpenedSheet key={opening.count} {...props} />;
}

function OpenedSheet<const Fields extends readonly FormField[]>({
  visible,
  onClose,
  title,
  intro,
  fields,
  initial,
  action,
  save,
  alerts,
}: FormSheetProps<Fields>) {
  const form = useForm(fields, initial, { alerts, visible });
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
