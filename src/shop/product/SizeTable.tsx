/*
 * Draws a size chart as a bordered grid that scrolls sideways when it is wider than the screen.
 */
import type { SizeChart } from '@/core/wire/studio/commerce';
import { Box, Scroll } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone } from '@/kit/look/theme';

/**
 * The column names become row 0, which makes them bold. Lines are drawn above each later row and
 * beside each later cell, so none doubles the outer border.
 */
export const SizeTable = ({ columns, rows }: Pick<SizeChart, 'columns' | 'rows'>) => (
  <Scroll horizontal showsHorizontalScrollIndicator={false}>
    <Box style={styles.table}>
      {[columns, ...rows].map((cells, rowIndex) => (
        <Box key={rowIndex} style={[styles.row, rowIndex > 0 && styles.under]}>
          {cells.map((cell, columnIndex) => (
            <Text
              key={columnIndex}
              userContent
              weight={rowIndex ? 'regular' : 'bold'}
              style={[styles.cell, columnIndex > 0 && styles.beside]}
            >
              {cell}
            </Text>
          ))}
        </Box>
      ))}
    </Box>
  </Scroll>
);

const line = bgTone('#E5E7EB');

const styles = {
  table: { borderWidth: 1, borderColor: line, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  under: { borderTopWidth: 1, borderColor: line },
  cell: { width: 96, padding: 8, textAlign: 'center' },
  beside: { borderStartWidth: 1, borderColor: line },
} as const;
