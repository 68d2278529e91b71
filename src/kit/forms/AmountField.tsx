import { isUnclear } from '@/lib/digits';

import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { Field, type FieldProps } from './Field';
import { AMOUNT_HELP } from './formModel';

/** For an amount that is read while it is typed: what could mean two numbers says so below. */
export const AmountField = (props: FieldProps) => (
  <Box style={styles.column}>
    <Field keyboardType="numeric" {...props} />
    {isUnclear(props.value ?? '') ? (
      <Text accessibilityLiveRegion="polite" size={13} color={colors.red}>
        {AMOUNT_HELP}
      </Text>
    ) : null}
  </Box>
);

const styles = { column: { gap: 6 } } as const;
