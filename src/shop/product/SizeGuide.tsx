import type { ShopProduct } from '@/core/wire/shop/product';
import { Box, Scroll } from '@/kit/primitives';
import { Section } from '@/kit/Section';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

/** The maker's sizes, and how they turned out for those who bought. */
export function SizeGuide({ data: { sizeChart, reviewStats } }: { data: ShopProduct }) {
  if (!sizeChart) return null;
  const { name, columns, rows, fit: advice } = sizeChart;
  const { small = 0, true: right = 0, large = 0 } = reviewStats.fit ?? {};
  return (
    <Section title={`دليل المقاسات — ${name}`}>
      <Scroll horizontal showsHorizontalScrollIndicator={false}>
        <Box style={styles.table}>
          {[columns, ...rows].map((cells, row) => (
            <Box key={row} style={[styles.row, row > 0 && styles.under]}>
              {cells.map((cell, column) => (
                <Text
                  key={column}
                  userContent
                  weight={row ? 'regular' : 'bold'}
                  style={[styles.cell, column > 0 && styles.beside]}
                >
                  {cell}
                </Text>
              ))}
            </Box>
          ))}
        </Box>
      </Scroll>
      {advice ? <Text userContent>{advice}</Text> : null}
      {small + right + large > 0 ? (
        <Text size={13} color={colors.ink2}>
          {`آراء المشترين: مقاس صغير ${small} · مضبوط ${right} · كبير ${large}`}
        </Text>
      ) : null}
    </Section>
  );
}

const line = bgTone('#E5E7EB');

const styles = {
  table: { borderWidth: 1, borderColor: line, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  under: { borderTopWidth: 1, borderColor: line },
  cell: { width: 96, padding: 8, textAlign: 'center' },
  beside: { borderStartWidth: 1, borderColor: line },
} as const;
