/*
 * Shows the nights of a home one month at a time and turns presses on days into a picked range.
 * The picked days belong to the parent: a press goes through `pickDay` together with the previous
 * choice, the outcome is handed to `onPick`, and it comes back as `pickedDays`. Only the month on
 * display is state of the grid itself, so turning the page doesn't lose a choice. Days are text in
 * the form YYYY-MM-DD throughout.
 */
import { useState } from 'react';

import type { StayCalendar } from '@/core/wire/stay';
import { card } from '@/kit/controls/menu';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { isDay } from '@/lib/dates';
import { ltr } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { includesNight, monthAfter, nightsOf, pickDay, rangeOf, type PickedDays } from './days';
import { rangeText } from './rangeText';

interface DayGridProps {
  calendar: StayCalendar;
  pickedDays: PickedDays | null;
  onPick: (pickedDays: PickedDays) => void;
}

/** Guests can book up to a year ahead. */
const MAX_MONTHS_AHEAD = 12;

/** A calendar that shows one month, with its free, taken and picked days. */
export function DayGrid({ calendar, pickedDays, onPick }: DayGridProps) {
  // Counted from the month of `today`. The disabled buttons keep it between 0 and
  // `MAX_MONTHS_AHEAD`, so thirteen months can be reached.
  const [monthsAhead, setMonthsAhead] = useState(0);
  // Prefers the day that came with the calendar. If that isn't a valid day, the device's clock is
  // used; `toISOString` gives UTC, and its first ten characters are the day.
  const today = isDay(calendar.today) ? calendar.today : new Date().toISOString().slice(0, 10);
  const month = monthAfter(today, monthsAhead);
  const range = rangeOf(pickedDays);
  // While there is no full range, only the day of arrival is highlighted. With a range, the days
  // are tested by `includesNight`, just as the booked ranges are, so both kinds of range treat
  // their last day alike.
  const isPicked = (day: string) => (range ? includesNight(range, day) : day === pickedDays?.start);

  // The weekdays start with Saturday, so `blankCells` must be counted from Saturday too, or the
  // days would stand under the wrong names. Comparing `day < today` as text works because year,
  // month and day have a fixed width and come in that order.
  return (
    <Box style={styles.card}>
      <Box style={ui.between}>
        <MonthButton
          label="‹ السابق"
          disabled={monthsAhead === 0}
          onPress={() => setMonthsAhead(monthsAhead - 1)}
        />
        <Text accessibilityLiveRegion="polite" weight="bold" size={17}>
          {month.name}
        </Text>
        <MonthButton
          label="التالي ›"
          disabled={monthsAhead === MAX_MONTHS_AHEAD}
          onPress={() => setMonthsAhead(monthsAhead + 1)}
        />
      </Box>
      <Box style={styles.grid}>
        {say('س ح ن ث ر خ ج', 'Sa Su Mo Tu We Th Fr')
          .split(' ')
          .map((letter) => (
            <Text key={letter} size={12} color={colors.ink2} style={styles.weekday}>
              {letter}
            </Text>
          ))}
        {Array.from({ length: month.blankCells }, (_, index) => (
          <Box key={index} style={styles.cell} />
        ))}
        {month.days.map((day) => (
          <Day
            key={day}
            day={day}
            past={day < today}
            taken={calendar.busy.some((booked) => includesNight(booked, day))}
            chosen={isPicked(day)}
            onPress={() => onPick(pickDay(pickedDays, day))}
          />
        ))}
      </Box>
      <Text size={12} color={colors.ink2}>
        الأحمر محجوز أو مغلق. اختر يوم الوصول ثم يوم المغادرة.
      </Text>
      {pickedDays ? (
        <Text weight="bold" color={colors.navy}>
          {pickedDays.end
            ? `${rangeText(pickedDays)} (${counted(nightsOf(pickedDays), 'ليلة')})`
            : `${ltr(pickedDays.start)} — اختر يوم المغادرة`}
        </Text>
      ) : null}
    </Box>
  );
}

function MonthButton({
  label,
  disabled,
  onPress,
}: {
  label: string;
  disabled: boolean;
  onPress: () => void;
}) {
  return (
    <Tap disabled={disabled} onPress={onPress} style={ui.chip}>
      <Text weight="medium" color={colors.navy}>
        {label}
      </Text>
    </Tap>
  );
}

interface DayProps {
  day: string;
  past: boolean;
  taken: boolean;
  chosen: boolean;
  onPress: () => void;
}

/**
 * Only past days are disabled. A press on a taken day still reaches `pickDay`, so the rules for
 * such a day belong there and not in the grid.
 */
function Day({ day, past, taken, chosen, onPress }: DayProps) {
  // Spoken as part of the label, because the colours and the struck number mean nothing to a
  // screen reader. A day that is both taken and past is announced as taken.
  const state = taken ? 'محجوز أو مغلق' : past ? 'منتهٍ' : 'متاح';
  // Being chosen takes precedence over being taken: such a day gets the primary colour and isn't
  // struck through. The number is cut from the end of the day and loses its leading zero, so "05"
  // is shown as "5".
  return (
    <Tap
      userContent
      accessibilityLabel={`${day} ${translate(state)}`}
      selected={chosen}
      disabled={past}
      onPress={onPress}
      style={styles.cell}
    >
      <Box style={chosen ? styles.chosen : taken ? styles.taken : styles.free}>
        <Text
          size={15}
          weight={chosen ? 'bold' : 'regular'}
          color={chosen ? '#fff' : taken ? colors.red : colors.ink}
          style={taken && !chosen ? styles.struck : undefined}
        >
          {String(Number(day.slice(8)))}
        </Text>
      </Box>
    </Tap>
  );
}

/**
 * Shared by all three looks of a day, so that its size and position stay the same when it is
 * picked.
 */
const dayBox = {
  alignSelf: 'stretch',
  marginHorizontal: 1,
  height: 42,
  borderRadius: 12,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** A little less than a seventh: rounding would otherwise wrap the last day on some screens. */
const DAY_WIDTH = '14.28%';

/**
 * The weekday names and the days use the same width, which keeps the columns aligned; seven of
 * them take 99.96% of the row. `minWidth: 0` lets a cell shrink to that width even if its content
 * is wider.
 */
const styles = {
  card: { ...card, padding: 12, gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 2 },
  weekday: { width: DAY_WIDTH, textAlign: 'center' },
  cell: { width: DAY_WIDTH, minWidth: 0 },
  free: dayBox,
  taken: { ...dayBox, backgroundColor: colors.redSoft },
  chosen: { ...dayBox, backgroundColor: colors.primary },
  struck: { textDecorationLine: 'line-through' },
} as const;
