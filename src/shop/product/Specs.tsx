/*
 * Lists the specifications of a product as translated name and value pairs, or nothing if there
 * are none to show.
 */
import { Section } from '@/kit/content/Section';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import { shownSpecs } from '../specNames';

const MAX_SPECS = 12;

export function Specs({ specs }: { specs: Readonly<Record<string, string>> }) {
  // The limit applies to what `shownSpecs` returns, in the order of its keys: 15 entries give the
  // first 12 lines.
  const lines = Object.entries(shownSpecs(specs)).slice(0, MAX_SPECS);
  if (!lines.length) return null;
  return (
    <Section title="المواصفات">
      <Box style={styles.lines}>
        {lines.map(([name, value]) => (
          <Text key={name} userContent>
            <Text userContent color={colors.ink2}>{`${translate(name)}: `}</Text>
            {asWritten(translate(value))}
          </Text>
        ))}
      </Box>
    </Section>
  );
}

const styles = { lines: { gap: 4 } } as const;
