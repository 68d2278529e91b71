import type { Step } from '@/lib/steps';
import { translate } from '@/locale/translate';
import { showAlert } from '@/platform/alerts';
import type { AlertButton, AlertOptions } from '@/platform/alerts/types';

/** The platform's alert, with its texts translated. */
export const Alert = {
  alert(
    title: string,
    message?: string,
    // Android's own button would be in the phone's language.
    buttons: AlertButton[] = [{ text: 'حسنًا' }],
    options?: AlertOptions,
  ): void {
    showAlert(
      translate(title),
      message && translate(message),
      buttons.map((button) => ({ ...button, text: button.text && translate(button.text) })),
      options,
    );
  },
};

export interface ConfirmOptions {
  /** The label of the button that confirms. */
  action?: string;
  /** The label of the button that cancels. */
  cancel?: string;
  /** The action can't be undone. */
  danger?: boolean;
}

/** Asks for confirmation. Dismissing the alert in any way means no. */
export function confirm(
  title: string,
  message?: string,
  { action = 'تأكيد', cancel = 'إلغاء', danger = false }: ConfirmOptions = {},
): Promise<boolean> {
  return new Promise((answer) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => answer(false) },
        {
          text: action,
          style: danger ? 'destructive' : 'default',
          onPress: () => answer(true),
        },
      ],
      { cancelable: true, onDismiss: () => answer(false) },
    );
  });
}

/** Whether a form may close. Asks the user if it has unsaved input. */
export async function mayLeave(unsaved: boolean): Promise<boolean> {
  if (!unsaved) return true;
  return confirm('الخروج دون حفظ؟', 'ما كتبته لم يُحفظ بعد.', {
    action: 'خروج',
    cancel: 'متابعة الكتابة',
    danger: true,
  });
}

/** Asks for confirmation if the step is final. Returns whether to go ahead. */
export async function confirmStep({
  label,
  final,
}: Pick<Step, 'label' | 'final'>): Promise<boolean> {
  if (!final) return true;
  return confirm(label, FINAL, { action: label, cancel: 'رجوع', danger: true });
}

const FINAL = 'يصل هذا إلى الطرف الآخر فورًا، ولا يمكن التراجع عنه.';
