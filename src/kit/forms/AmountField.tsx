import { useEffect, useState } from 'react';

import { readFigure, readWhole } from '@/lib/digits';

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
      <Help typed={field.value}>{read === readWhole ? WHOLE_HELP : AMOUNT_HELP}</Help>
    ) : null}
  </Box>
);

/** Comes once the typing rests: "1,5" may be on its way to "1,500". */
function Help({ typed, children }: { typed: string | undefined; children: string }) {
  const [rests, setRests] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setRests(true), 1500);
    return () => clearTimeout(timer);
  }, [typed]);
  return rests ? (
    <Text accessibilityLiveRegion="polite" size={13} color={colors.red}>
      {children}
    </Text>
  ) : null;
}

const styles = { column: { gap: 6 } } as const;
