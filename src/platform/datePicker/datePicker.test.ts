/*
 * Tests the Android `pickDate` with a mocked picker, playing the user by calling the callback that
 * `open` received.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

const { pickDate } = jest.requireActual('./index') as typeof import('./index');

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn() },
}));

test('pickDate asks for a date, then for a time, and returns both as one text', () => {
  const open = jest.mocked(DateTimePickerAndroid.open);
  // Looks up the last call each time, so the same helper answers first the calendar, then the
  // clock.
  const choose = (date: Date) => open.mock.lastCall?.[0].onValueChange?.({} as never, date);
  const onPick = jest.fn();

  pickDate('moment', '2028-03-09T18:30', onPick);
  expect(open.mock.lastCall?.[0]).toMatchObject({
    mode: 'date',
    value: new Date(2028, 2, 9, 18, 30),
  });
  choose(new Date(2028, 3, 1, 18, 30));
  expect(onPick).not.toHaveBeenCalled();
  expect(open.mock.lastCall?.[0]).toMatchObject({
    mode: 'time',
    value: new Date(2028, 3, 1, 18, 30),
  });
  // `Date` counts months from 0, so 3 is April; 9 and 5 are padded to "09:05".
  choose(new Date(2028, 3, 1, 9, 5));
  expect(onPick).toHaveBeenCalledWith('2028-04-01T09:05');
});
