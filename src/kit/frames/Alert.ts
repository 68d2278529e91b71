import type { Step } from '@/lib/steps';
import { translate } from '@/locale/translate';
import { showAlert } from '@/platform/alerts';
import type { AlertButton, AlertOptions } from '@/platform/alerts/types';

/** The platform's alert, its Arabic words translated. */
export const Alert = {
  alert(
    title: string,
    message?: string,
    // A phone's own button would speak the phone's language.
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
  /** The button that goes ahead. */
  action?: string;
  /** The button that leaves things as they are. */
  keep?: string;
  /** Going ahead can't be undone. */
  danger?: boolean;
}

/** Asks before something that matters. Closing the question in any way means no. */
export function confirm(
  title: string,
  message?: string,
  { action = 'تأكيد', keep = 'إلغاء', danger = false }: ConfirmOptions = {},
): Promise<boolean> {
  return new Promise((answer) => {
    Alert.alert(
      title,
      message,
      [
        { text: keep, style: 'cancel', onPress: () => answer(false) },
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

/** Whether a form may close: where something in it is `unsaved`, its user is asked. */
export const mayLeave = async (unsaved: boolean): Promise<boolean> =>
  !unsaved ||
  confirm('الخروج دون حفظ؟', 'ما كتبته لم يُحفظ بعد.', {
    action: 'خروج',
    keep: 'متابعة الكتابة',
    danger: true,
  });

/** Whether somebody means the step that they pressed. */
export const isMeant = async ({ label, final }: Pick<Step, 'label' | 'final'>): Promise<boolean> =>
  !final || confirm(label, FINAL, { action: label, keep: 'رجوع', danger: true });

const FINAL = 'يصل هذا إلى الطرف الآخر فورًا، ولا يمكن التراجع عنه.';
