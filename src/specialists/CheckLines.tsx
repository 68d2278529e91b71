/*
 * Renders a record of check results, one row for each part, with an icon, the part's label and the
 * result in words. The icon is looked up by result and the wording comes from the label functions,
 * so the two are chosen independently.
 */
import Check from 'lucide-react-native/icons/check';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import X from 'lucide-react-native/icons/x';

import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { entryOf } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { checkLabel } from './checks';
import { specialistLabel } from './labels';

/** Lists a seller's check results for the parts of a device or car. */
export function CheckLines({ checks }: { checks: Readonly<Record<string, string>> }) {
  return (
    <Box style={styles.lines}>
      {Object.entries(checks).map(([part, result]) => {
        // A result other than `pass` or `fail` gets the grey question mark, while its label is
        // still printed beside it.
        const { glyph, color } = entryOf(MARKS, result) ?? UNKNOWN;
        return (
          <Box key={part} style={ui.row}>
            <Icon of={glyph} size={17} color={color} />
            <Text userContent style={styles.text}>
              {`${translate(checkLabel(part))}: ${translate(specialistLabel(result))}`}
            </Text>
          </Box>
        );
      })}
    </Box>
  );
}

const UNKNOWN = { glyph: CircleHelp, color: colors.ink3 };

/**
 * `Partial` makes a lookup possibly undefined, which obliges readers to provide a fallback. A new
 * result with its own icon needs an entry here.
 */
const MARKS: Partial<Record<string, typeof UNKNOWN>> = {
  pass: { glyph: Check, color: colors.ok },
  fail: { glyph: X, color: colors.red },
};

const styles = { lines: { gap: 2 }, text: { flex: 1 } } as const;
