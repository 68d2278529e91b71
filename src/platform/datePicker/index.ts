import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

import type { PickDate } from './types';

/** Android has a calendar and a clock, and nothing that is both: a moment asks twice. */
export const pickDate: PickDate = (kind, now, onPick) => {
  ask('date', startOf(now), (day) => {
    if (kind === 'date') return onPick(dayText(day));
    ask('time', day, (time) =>
      onPick(`${dayText(day)}T${pair(time.getHours())}:${pair(time.getMinutes())}`),
    );
  });
};

const ask = (mode: 'date' | 'time', value: Date, then: (chosen: Date) => void) =>
  DateTimePickerAndroid.open({ mode, value, onValueChange: (_event, chosen) => then(chosen) });

/** A day alone would be read in UTC, where it may be the day before. */
function startOf(text: string): Date {
  const date = new Date(text.includes('T') ? text : `${text}T12:00`);
  return Number.isNaN(date.getTime()) ? new Date() : date;
}

const dayText = (date: Date) =>
  `${date.getFullYear()}-${pair(date.getMonth() + 1)}-${pair(date.getDate())}`;

const pair = (value: number) => String(value).padStart(2, '0');
