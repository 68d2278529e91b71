import CalendarDays from 'lucide-react-native/icons/calendar-days';

import { dateText, isDay } from '@/lib/dates';
import { asciiDigits } from '@/lib/digits';
import { say } from '@/locale/say';
import { appLocale, translate } from '@/locale/translate';
import { pickDate } from '@/platform/datePicker';

import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { Field, type FieldProps } from './Field';

interface DateFieldProps extends FieldProps {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  /** With a time of day. */
  withTime?: boolean;
}

/** A date that is typed, or chosen in the phone's own calendar. */
export function DateField({
  withTime = false,
  placeholder = withTime ? 'YYYY-MM-DDTHH:mm' : 'YYYY-MM-DD',
  style,
  ...field
}: DateFieldProps) {
  const { label, value, onChangeText } = field;
  // Shows the same separator between day and time as the placeholder. Forms accept both "T" and a space.
  const displayed = value.replace('T', placeholder[10] ?? 'T');
  return (
    <Box>
      <Field {...field} placeholder={placeholder} value={displayed} style={[style, styles.input]} />
      <Text userContent size={13} color={colors.ink2} style={styles.weekday}>
        {weekdayOf(value)}
      </Text>
      <Tap
        userContent
        accessibilityLabel={say(`اختيار ${label}`, `Choose date: ${translate(label)}`)}
        onPress={() =>
          pickDate(
            withTime ? 'moment' : 'date',
            asciiDigits(value.trim()).replace(' ', 'T'),
            onChangeText,
          )
        }
        style={styles.button}
      >
        <Icon of={CalendarDays} size={21} color={colors.navy} />
      </Tap>
    </Box>
  );
}

/** The weekday of a typed date, which helps users to notice a wrong date. */
function weekdayOf(text: string): string {
  const day = asciiDigits(text.trim()).slice(0, 10);
  return isDay(day) ? dateText(day, appLocale(), { weekday: 'long' }) : '';
}

const styles = {
  input: { paddingEnd: 54 },
  weekday: { position: 'absolute', bottom: 16, end: 54, pointerEvents: 'none' },
  button: { position: 'absolute', bottom: 0, end: 3, width: 48, height: 52, alignItems: 'center' },
} as const;
