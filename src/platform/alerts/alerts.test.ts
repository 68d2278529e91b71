import { Alert } from 'react-native';

const { showAlert } = jest.requireActual('./index') as typeof import('./index');

test.each([
  ['destroys nothing', { text: 'حذف', style: 'destructive' }],
  ['says yes to no bid', { text: 'تأكيد' }],
] as const)('the second tap of two %s: the question stands again', (_, button) => {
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

test('a no, and what was only to be read, close at once', () => {
  const asked = jest.spyOn(Alert, 'alert').mockReset();
  const no = jest.fn();
  showAlert('تأكيد المزايدة', '', [{ text: 'إلغاء', style: 'cancel', onPress: no }]);
  asked.mock.lastCall?.[2]?.[0]?.onPress?.();
  showAlert('شكرًا لك!', '', [{ text: 'حسنًا' }]);
  asked.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(no).toHaveBeenCalledTimes(1);
  expect(asked).toHaveBeenCalledTimes(2);
});
