/*
 * Draws a text with simple markup: `blocksOf` cuts it into blocks and lines, and `Line` gives each
 * line the look of its kind. The gap between blocks is wider than that between lines.
 */
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { Tips } from '../Tips';
import { blocksOf, type MarkupLine } from './markup';

/** A text of several paragraphs, with headings and bullets. */
export function TextBlocks({ text }: { text: string }) {
  // Positions serve as keys, since equal lines may occur twice.
  return (
    <Box style={styles.blocks}>
      {blocksOf(text).map((lines, block) => (
        <Box key={block} style={styles.lines}>
          {lines.map((line, index) => (
            <Line key={index} {...line} />
          ))}
        </Box>
      ))}
    </Box>
  );
}

/**
 * A bullet is drawn as a list of one tip. A kind that passes both checks is a heading.
 */
function Line({ kind, text }: MarkupLine) {
  if (kind === 'bullet') return <Tips tips={[text]} size={15} />;
  if (kind === 'plain') {
    return (
      <Text size={15} color={colors.ink2}>
        {text}
      </Text>
    );
  }
  return (
    <Text accessibilityRole="header" weight="bold" size={16}>
      {text}
    </Text>
  );
}

const styles = { blocks: { gap: 16 }, lines: { gap: 6 } } as const;
