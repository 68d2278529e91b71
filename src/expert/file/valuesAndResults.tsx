/*
 * Turns field values and calculator results into rows of text, for a file's requirements as well
 * as for the cards of its candidates. Both components return a bare array without a box around it,
 * so the spacing between rows comes from the parent.
 */
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import type { TypedValues } from '../calculators';
import type { ExpertField } from '../sectors/notation';

interface FieldValuesProps {
  fields: readonly ExpertField[];
  values: TypedValues;
  /** The text for empty fields. */
  blankText: string;
}

export const FieldValues = ({ fields, values, blankText }: FieldValuesProps) =>
  fields.map(({ key, label, unit, options }) => {
    // A missing key and an empty text both show `blankText`, but the text '0' counts as filled.
    // Typed text is marked as user content, while options and the blank text are not.
    const value = values[key];
    return (
      <Box key={key} style={[ui.between, styles.row]}>
        <Text size={14} color={colors.ink2} style={styles.label}>
          {label}
        </Text>
        <Text
          userContent={Boolean(value && !options)}
          size={14}
          weight={value ? 'medium' : 'regular'}
          color={value ? colors.ink : colors.ink3}
          style={styles.value}
        >
          {value ? [value, unit && translate(unit)].filter(Boolean).join(' ') : blankText}
        </Text>
      </Box>
    );
  });

/** The results of a sector's calculator. */
export const CalculatorResults = ({ lines }: { lines: readonly string[] }) =>
  lines.map((line) => (
    <Text key={line} size={14} color={colors.ok}>
      {line}
    </Text>
  ));

const styles = {
  row: { alignItems: 'flex-start' },
  label: { flex: 1 },
  value: { flex: 1 },
} as const;
