import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

import type { PickDate } from './types';

/** Android has no picker for a date with a time, so the kind 'moment' opens the calendar, then the clock. */
export const pickDate: PickDate = (kind, now, onPick) => {
  ask('date', dateFrom(now), (day) => {
    if (kind === 'date') return onPick(dayText(day));
    ask('time', day, (time) =>
      onPick(`${dayText(day)}T${pair(time.getHours())}:${pair(time.getMinutes())}`),
    );
  });
};

const ask = (mode: 'date' | 'time', value: Date, then: (chosen: Date) => void) =>
  DateTimePickerAndroid.open({ mode, value, onValueChange: (_event, chosen) => then(chosen) });

/** `Date` reads "2026-05-31" as midnight UTC, which is May 30 in some time zones. Local noon avoids that. */
function dateFrom(text: string): Date {
  const date = new Date(text.includes('T') ? text : `${text}T12:00`);
  return Number.isNaN(date.getTime()) ? new Date() : date;
}

const dayText = (date: Date) =>
  `${date.getFullYear()}-${pair(date.getMonth() + 1)}-${pair(date.getDate())}`;

const pair = (value: number) => String(value).padStart(2, '0');
