/*
 * Shows the size chart with the seller's advice and the buyers' verdicts on the fit, or nothing at
 * all if the product has no chart.
 */
import type { ShopProduct } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { SizeTable } from './SizeTable';

/** The seller's size chart, and how many buyers found their size too small or too large. */
export function SizeGuide({ data: { sizeChart, reviewStats } }: { data: ShopProduct }) {
  if (!sizeChart) return null;
  const { name, columns, rows, fit: advice } = sizeChart;
  // `true` is a reserved word, so it is renamed to `exact`. Missing counts become 0: with 3 small,
  // 1 large and no `true`, the line shows 3, 0 and 1.
  const { small = 0, true: exact = 0, large = 0 } = reviewStats.fit ?? {};
  return (
    <Section title={`دليل المقاسات — ${name}`}>
      <SizeTable columns={columns} rows={rows} />
      {advice ? <Text userContent>{advice}</Text> : null}
      {small + exact + large > 0 ? (
        <Text size={13} color={colors.ink2}>
          {`آراء المشترين: مقاس صغير ${small} · مضبوط ${exact} · كبير ${large}`}
        </Text>
      ) : null}
    </Section>
  );
}
