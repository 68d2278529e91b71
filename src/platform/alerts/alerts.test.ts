import { Alert } from 'react-native';

const { showAlert } = jest.requireActual('./index') as typeof import('./index');

test('the second tap of two destroys nothing: the question stands again', () => {
  const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const remove = jest.fn();
  const yes = () => asked.mock.lastCall?.[2]?.[0]?.onPress?.();

  showAlert('حذف الحساب؟', '', [{ text: 'حذف', style: 'destructive', onPress: remove }]);
  clock.mockReturnValue(1200);
  yes();
  expect(remove).not.toHaveBeenCalled();
  expect(asked).toHaveBeenCalledTimes(2);

  clock.mockReturnValue(1800);
  yes();
  expect(remove).toHaveBeenCalledTimes(1);
});
