/*
 * Tests the guard in `showAlert` against presses that come too soon after an alert opens. React
 * Native's `Alert.alert` is replaced by a spy, and the tests press a button by calling the
 * `onPress` that the spy received.
 */
import { Alert } from 'react-native';

/**
 * `requireActual` gets the real module even where Jest is set up to mock it.
 */
const { showAlert } = jest.requireActual('./index') as typeof import('./index');

test.each([
  ['deleting', { text: 'حذف', style: 'destructive' }],
  ['confirming a bid', { text: 'تأكيد' }],
] as const)('showAlert opens again instead of %s at a press that comes too soon', (_, button) => {
  const alertSpy = jest.spyOn(Alert, 'alert').mockReset();
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const onPress = jest.fn();
  // Presses the first button of the latest alert, so after a reopening it acts on the new one.
  const pressButton = () => alertSpy.mock.lastCall?.[2]?.[0]?.onPress?.();

  showAlert('هل أنت متأكد؟', '', [{ ...button, onPress }]);
  // Only 200 ms after opening at 1000, so the press must not count.
  clock.mockReturnValue(1200);
  pressButton();
  expect(onPress).not.toHaveBeenCalled();
  expect(alertSpy).toHaveBeenCalledTimes(2);

  // The wait starts again at the reopening: 1800 is 600 ms after 1200, which is long enough.
  clock.mockReturnValue(1800);
  pressButton();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('showAlert closes at once when the button is "cancel" or has no action', () => {
  const alertSpy = jest.spyOn(Alert, 'alert').mockReset();
  const onCancel = jest.fn();
  showAlert('تأكيد المزايدة', '', [{ text: 'إلغاء', style: 'cancel', onPress: onCancel }]);
  alertSpy.mock.lastCall?.[2]?.[0]?.onPress?.();
  showAlert('شكرًا لك!', '', [{ text: 'حسنًا' }]);
  alertSpy.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(onCancel).toHaveBeenCalledTimes(1);
  // Two alerts for two calls, so neither press opened its alert again.
  expect(alertSpy).toHaveBeenCalledTimes(2);
});
