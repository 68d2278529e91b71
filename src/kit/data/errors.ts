import { ApiError } from '@/core/api';
import { isAccountChange } from '@/core/token';

import { Alert, confirm } from '../frames/Alert';

/** The text to show for a failure: always a sentence for users, never a JavaScript error in English. */
export function message(failure: unknown, otherwise = 'تعذّر إتمام العملية. حاول مجددًا.'): string {
  const text = failure instanceof Error ? failure.message.trim() : '';
  const isForUsers = failure instanceof ApiError || /[\u0600-\u06FF]/.test(text);
  return text && isForUsers ? text : otherwise;
}

export function notifyError(failure: unknown, title = NOT_DONE): void {
  if (!isAccountChange(failure)) Alert.alert(title, message(failure));
}

/** Shows the failure and asks whether to try again. */
export const wantsRetry = async (failure: unknown): Promise<boolean> =>
  !isAccountChange(failure) && confirm(NOT_DONE, message(failure), { action: 'إعادة المحاولة' });

const NOT_DONE = 'لم تكتمل العملية';

export function showUnavailable(title: string): void {
  Alert.alert(title, 'هذه الخدمة غير مفعّلة بعد. سنعلن عن إتاحتها عند اكتمال تجهيزها.');
}
