/*
 * Checks which failure texts reach the user, and how `confirm` turns a button press or a dismissal
 * into a boolean. The fake `showAlert` keeps only the latest alert, so each question must be
 * answered before the next is asked.
 */
import type { AlertButton, AlertOptions } from '@/platform/alerts/types';

import { confirm } from '../frames/Alert';
import { message } from './errors';

/**
 * Jest lets a hoisted mock factory use an outer variable only if its name starts with `mock`.
 */
let mockAlert: { buttons: AlertButton[]; options: AlertOptions };
jest.mock('@/platform/alerts', () => ({
  showAlert: (_title: string, _text: string, buttons: AlertButton[], options: AlertOptions) => {
    mockAlert = { buttons, options };
  },
}));

test('`message` returns the sentences of the app, never a JavaScript error', () => {
  const fallback = 'تعذّر إتمام العملية. حاول مجددًا.';
  expect(message(new Error('اختر دولة صحيحة.'))).toBe('اختر دولة صحيحة.');
  expect(message(new TypeError("Cannot read property 'id' of undefined"))).toBe(fallback);
  expect(message(new Error(' '))).toBe(fallback);
  // A plain object isn't an `Error`, so even its Arabic text is replaced.
  expect(message({ message: 'نص' })).toBe(fallback);
});

test('`confirm` is true only after its action button, and false when dismissed', async () => {
  const press = (index: number) => mockAlert.buttons[index]?.onPress?.();
  const yes = confirm('حذف الإعلان؟', undefined, { action: 'حذف', danger: true });
  expect(mockAlert.buttons[1]).toMatchObject({ text: 'حذف', style: 'destructive' });
  press(1);
  const no = confirm('حذف الإعلان؟');
  // Button 0 is the one that declines.
  press(0);
  const dismissed = confirm('حذف الإعلان؟');
  mockAlert.options.onDismiss?.();
  expect(await Promise.all([yes, no, dismissed])).toEqual([true, false, false]);
});
