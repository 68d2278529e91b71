import { Alert } from 'react-native';

const { showAlert } = jest.requireActual('./index') as typeof import('./index');

test.each([
  ['deleting', { text: 'حذف', style: 'destructive' }],
  ['confirming a bid', { text: 'تأكيد' }],
] as const)('showAlert opens again instead of %s at a press that comes too soon', (_, button) => {
  const asked = jest.spyOn(Alert, 'alert').mockReset();
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const go = jest.fn();
  const yes = () => asked.mock.lastCall?.[2]?.[0]?.onPress?.();

  showAlert('هل أنت متأكد؟', '', [{ ...button, onPress: go }]);
  clock.mockReturnValue(1200);
  yes();
  expect(go).not.toHaveBeenCalled();
  expect(asked).toHaveBeenCalledTimes(2);

  clock.mockReturnValue(1800);
  yes();
  expect(go).toHaveBeenCalledTimes(1);
});

test('showAlert closes at once when the button is "cancel" or has no action', () => {
  const asked = jest.spyOn(Alert, 'alert').mockReset();
  const no = jest.fn();
  showAlert('تأكيد المزايدة', '', [{ text: 'إلغاء', style: 'cancel', onPress: no }]);
  asked.mock.lastCall?.[2]?.[0]?.onPress?.();
  showAlert('شكرًا لك!', '', [{ text: 'حسنًا' }]);
  asked.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(no).toHaveBeenCalledTimes(1);
  expect(asked).toHaveBeenCalledTimes(2);
});
