import { useEffect, useState } from 'react';

import { readLenientAmount, readWhole } from '@/lib/digits';

import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { Field, type FieldProps } from './Field';
import { AMOUNT_HELP, WHOLE_HELP } from './formModel';

interface AmountFieldProps extends FieldProps {
  /** Parses the text in the same way as the screen. Returns NaN if the text isn't an amount. */
  read?: (typed: string) => number | null;
}

/** A field for an amount. If the text isn't an amount, a line below the field shows how to write one. */
export const AmountField = ({ read = readLenientAmount, ...field }: AmountFieldProps) => (
  <Box style={styles.column}>
    <Field keyboardType="numeric" {...field} />
    {Number.isNaN(read(field.value ?? '')) ? (
      <Help typed={field.value}>{read === readWhole ? WHOLE_HELP : AMOUNT_HELP}</Help>
    ) : null}
  </Box>
);

/** An error message. It appears only after a pause in typing, since "1,5" may become "1,500". */
function Help({ typed, children }: { typed: string | undefined; children: string }) {
  const [hasPaused, setHasPaused] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPaused(true), 1500);
    return () => clearTimeout(timer);
  }, [typed]);
  return hasPaused ? (
    <Text accessibilityLiveRegion="polite" size={13} color={colors.red}>
      {children}
    </Text>
  ) : null;
}

const styles = { column: { gap: 6 } } as const;
