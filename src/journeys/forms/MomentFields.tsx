/*
 * Edits a moment as two separate texts, a day and a clock time. Each keystroke passes a complete
 * new value to the parent, which has to store it; QuoteForm turns it into an ISO time only when it
 * sends.
 */
import { DateField } from '@/kit/forms/DateField';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';
import { joined } from '@/locale/joined';

import type { TypedMoment } from '../moments';

interface MomentFieldsProps {
  label: string;
  value: TypedMoment;
  onChange: (value: TypedMoment) => void;
}

/** Fields for a date and a time of day, in the phone's time zone. */
export function MomentFields({ label, value, onChange }: MomentFieldsProps) {
  // Spaces are trimmed while typing, so a pasted one never reaches the value.
  return (
    <Box style={ui.box}>
      <Text userContent weight="bold">
        {joined([label, 'بتوقيت هاتفك'])}
      </Text>
      <DateField
        label="التاريخ YYYY-MM-DD"
        value={value.day}
        onChangeText={(day) => onChange({ ...value, day: day.trim() })}
      />
      <Field
        label="الوقت HH:MM بنظام 24 ساعة"
        value={value.clock}
        onChangeText={(clock) => onChange({ ...value, clock: clock.trim() })}
      />
    </Box>
  );
}
