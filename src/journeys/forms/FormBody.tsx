import type { ReactNode } from 'react';

import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { Locked } from '@/kit/look/primitives';

interface FormBodyProps {
  /** The title of the main button, at the bottom of the screen. */
  action: string;
  busy: boolean;
  /** True while another request is being sent. */
  disabled: boolean;
  onSend: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** The frame of a form: its fields, the main button, and a back button. */
export function FormBody({ action, busy, disabled, onSend, onClose, children }: FormBodyProps) {
  return (
    <ScreenBody footer={<Button title={action} busy={busy} disabled={disabled} onPress={onSend} />}>
      <Locked while={busy}>{children}</Locked>
      <Button outline title="رجوع دون إرسال" onPress={onClose} />
    </ScreenBody>
  );
}
