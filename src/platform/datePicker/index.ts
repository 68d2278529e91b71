import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

import type { PickDate } from './types';

/** Android has no picker for a date with a time, so the kind 'moment' opens the calendar, then the clock. */
export const pickDate: PickDate = (kind, value, onPick) => {
  openPicker('date', dateFrom(value), (day) => {
    if (kind === 'date') return onPick(dayText(day));
    openPicker('time', day, (time) =>
      onPick(`${dayText(day)}T${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`),
    );
  });
};

const openPicker = (mode: 'date' | 'time', value: Date, onPick: (chosen: Date) => void) =>
  DateTimePickerAndroid.open({ mode, value, onValueChange: (_event, date) => onPick(date) });

/** `Date` reads "2026-05-31" as midnight UTC, which is May 30 in some time zones. Local noon avoids that. */
function dateFrom(text: string): Date {
  const date = new Date(text.includes('T') ? text : `${text}T12:00`);
  return Number.isNaN(date.getTime()) ? new Date() : date;
}

const dayText = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

const twoDigits = (value: number) => String(value).padStart(2, '0');
