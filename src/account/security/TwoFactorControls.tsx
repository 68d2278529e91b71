/*
 * Offers the two actions for an account that already has two-factor sign-in, with one form for
 * both. A press sends the entered proof together with the action, and the outcome goes to the
 * parent through onChange: with codes after new ones were created, without them after switching
 * off. The parent relies on that difference to tell the two apart.
 */
import { useState } from 'react';

import type { Cl } from '@/core/listingApi';
import { readBackupCodes } from '@/core/wire/security';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';

interface TwoFactorControlsProps {
  sendAction: typeof Cl.twoFactorAction;
  onChange: (notice: string, codes?: string[]) => void;
}

/** Creates new backup codes, or turns two-factor sign-in off. Both need the password and a code. */
export function TwoFactorControls({ sendAction, onChange }: TwoFactorControlsProps) {
  const form = useForm(PROOF, {}, { alerts: true });
  // Both buttons share one form and so one busy flag. This remembers which of them was pressed, so
  // that the spinner appears on that one while both are disabled.
  const [lastAction, setLastAction] = useState<'backup' | 'disable'>('backup');
  const isComplete = Boolean(form.entries.password && form.entries.code);

  function start(action: typeof lastAction) {
    setLastAction(action);
    void form.submit(async (proof) => {
      const reply = await sendAction({ action, ...proof });
      // Reached only if sendAction succeeded. After a failure neither the reset nor onChange runs.
      form.reset();
      if (action === 'disable') onChange('أُوقفت المصادقة الثنائية.');
      else {
        const { backupCodes } = readBackupCodes(reply);
        onChange('أُنشئت رموز احتياطية جديدة وأُلغيت القديمة.', backupCodes);
      }
    });
  }

  const button = (action: typeof lastAction, title: string) => (
    <Button
      outline
      title={title}
      disabled={!isComplete || form.busy}
      busy={form.busy && lastAction === action}
      onPress={() => start(action)}
    />
  );

  return (
    <Card gap={14}>
      <FormFields form={form} />
      {button('backup', 'رموز احتياطية جديدة')}
      {button('disable', 'إيقاف المصادقة الثنائية')}
    </Card>
  );
}

const PROOF = [
  { key: 'password', kind: 'password', label: 'كلمة المرور' },
  { key: 'code', kind: 'factor', label: 'رمز التطبيق أو رمز احتياطي', maxLength: 12 },
] as const;
