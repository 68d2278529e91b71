import type { ReactNode } from 'react';

import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { Locked } from '@/kit/look/primitives';

interface FormBodyProps {
  /** The words of the main button, which stays under the thumb. */
  action: string;
  busy: boolean;
  /** While another request is under way. */
  disabled: boolean;
  onSend: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** A form in place of the page that it came from. */
export function FormBody({ action, busy, disabled, onSend, onClose, children }: FormBodyProps) {
  return (
    <ScreenBody footer={<Button title={action} busy={busy} disabled={disabled} onPress={onSend} />}>
      <Locked while={busy}>{children}</Locked>
      <Button outline title="رجوع دون إرسال" onPress={onClose} />
    </ScreenBody>
  );
}
