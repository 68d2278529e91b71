import { readFigure, readWhole } from '@/lib/digits';

import { useLater } from '../data/useLater';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { Field, type FieldProps } from './Field';
import { AMOUNT_HELP, WHOLE_HELP } from './formModel';

interface AmountFieldProps extends FieldProps {
  /** As the screen reads it: NaN for what is no amount. */
  read?: (typed: string) => number | null;
}

/** For an amount that is read while it is typed: what is none says below how to write it. */
export const AmountField = ({ read = readFigure, ...field }: AmountFieldProps) => (
  <Box style={styles.column}>
    <Field keyboardType="numeric" {...field} />
    {Number.isNaN(read(field.value ?? '')) ? (
      <Help>{read === readWhole ? WHOLE_HELP : AMOUNT_HELP}</Help>
    ) : null}
  </Box>
);

/** Waits until "1,5" had the time to become "1,500". */
const Help = ({ children }: { children: string }) =>
  useLater(true, 1500) ? (
    <Text accessibilityLiveRegion="polite" size={13} color={colors.red}>
      {children}
    </Text>
  ) : null;

const styles = { column: { gap: 6 } } as const;
