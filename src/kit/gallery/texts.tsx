/*
 * Shows the text sizes and weights on a card, and the theme's colours as labelled swatches. Both
 * components are static and take their values from the theme and the format helpers.
 */
import { HOUR } from '@/lib/durations';

import { ago, num } from '../look/format';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors, radius } from '../look/theme';
import { ui } from '../look/ui';

/**
 * The same title repeats in falling sizes to make them comparable. The time is computed from now
 * at each render, so it stays two hours old instead of ageing with the code.
 */
export function TextExamples() {
  return (
    <Box style={[ui.box, styles.card]}>
      <Text size={24} weight="black">
        شقة بحديقة في المعادي
      </Text>
      <Text size={19} weight="bold">
        شقة بحديقة في المعادي
      </Text>
      <Text size={16} weight="medium">
        شقة بحديقة في المعادي
      </Text>
      <Text>ثلاث غرف وصالة، تشطيب كامل، على بعد خطوات من محطة المترو. المعاينة بموعد.</Text>
      <Text size={12} color={colors.ink2}>
        {ago(Date.now() - 2 * HOUR)}
      </Text>
      <Box style={ui.line} />
      <Box style={ui.between}>
        <Text color={colors.ink2}>السعر</Text>
        <Text size={19} weight="bold" color={colors.navy}>
          {num(2450000)}
        </Text>
      </Box>
    </Box>
  );
}

/**
 * Five swatches of 20% fill a row, so the 15 names make three rows.
 */
export function ColorExamples() {
  return (
    <Box style={styles.swatches}>
      {COLOR_NAMES.map((name) => (
        <Box key={name} style={styles.swatch}>
          <Box style={[styles.color, { backgroundColor: colors[name] }]} />
          <Text userContent size={11} color={colors.ink2} style={styles.name}>
            {name}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

/**
 * Each name is both the label and the index into `colors`; `as const` keeps the literal types
 * which that lookup needs.
 */
const COLOR_NAMES = [
  'navy',
  'primary',
  'accent',
  'light',
  'lightSoft',
  'ink',
  'ink2',
  'line',
  'ok',
  'okSoft',
  'mid',
  'star',
  'red',
  'redSoft',
  'g2',
] as const;

/**
 * The border keeps a swatch visible when its colour is close to the background.
 */
const styles = {
  card: { backgroundColor: bgTone('#fff') },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  swatch: { width: '20%', alignItems: 'center', gap: 4 },
  color: {
    width: 52,
    height: 40,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.line,
  },
  name: { textAlign: 'center' },
} as const;
