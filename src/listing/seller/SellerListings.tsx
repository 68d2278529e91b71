/*
 * Shows the seller's listings as a grid with sorting and an optional category filter. The choices
 * live in local state and the visible list is derived from them and the loaded items, so no
 * request is made when they change. The arranged list is then cut into rows that are mounted
 * lazily. A button leads to the complete set when the page holds only some of the listings.
 */
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import { useMemo, useState } from 'react';

import { COMPACT_ASPECT_RATIO, ListingCard } from '@/classifieds/ListingCard';
import type { SellerListing } from '@/core/wire/seller';
import { Button } from '@/kit/controls/Button';
import { FilterChips } from '@/kit/controls/FilterChips';
import { card } from '@/kit/controls/menu';
import { LazyPart } from '@/kit/data/lazy';
import { Empty } from '@/kit/data/states';
import { num } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, listingLayout } from '@/kit/look/theme';
import { useColumns } from '@/kit/look/useColumns';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { arrangeListings, categoriesOf, SORTS, type SortId } from './model';
import type { SellerPageState } from './useSeller';

/**
 * The empty case is split off before any hooks run. If the last listing disappears, Listings
 * unmounts and its sorting and filter start afresh next time.
 */
export function SellerListings({ page }: { page: SellerPageState }) {
  if (!page.profile.items.length) return <NoListings page={page} />;
  return <Listings page={page} />;
}

function Listings({ page }: { page: SellerPageState }) {
  const { items } = page.profile;
  const [sort, setSort] = useState<SortId>('new');
  // Null stands for all categories, matching the first chip's value.
  const [chosenCategory, setChosenCategory] = useState<string | null>(null);
  const categories = useMemo(() => categoriesOf(items), [items]);
  // The chosen category may have no listings any more.
  const category = categories.some(([name]) => name === chosenCategory) ? chosenCategory : null;
  // Uses the checked category, not the raw choice. If "cars" was chosen and a reload brings none,
  // the filter acts as null and all listings show instead of an empty grid; the choice takes
  // effect again if cars return.
  const shownItems = useMemo(() => arrangeListings(items, sort, category), [items, sort, category]);
  // The heading counts page.total, which can exceed the loaded items: with 120 in total and 40
  // loaded, it says 120 and the button for all listings appears. The category counts cover the
  // loaded items only. With a single category the chips are left out, as they would filter
  // nothing.
  return (
    <Box style={styles.column}>
      <Box style={styles.line}>
        <Icon of={LayoutGrid} size={18} color={colors.navy} />
        <Text userContent weight="bold" style={styles.grow}>
          {counted(page.total, 'إعلان نشط')}
        </Text>
        <Icon of={ArrowUpDown} size={15} color={colors.ink3} />
        <Text size={13} color={colors.ink2}>
          ترتيب
        </Text>
      </Box>
      <FilterChips value={sort} items={SORTS} onChange={setSort} />
      {categories.length > 1 ? (
        <FilterChips
          value={category}
          onChange={setChosenCategory}
          items={[
            { value: null, label: 'الكل' },
            ...categories.map(([name, count]) => ({
              value: name,
              label: `${translate(name)} · ${num(count)}`,
            })),
          ]}
        />
      ) : null}
      <Cards items={shownItems} />
      {page.total > items.length ? (
        <Button outline title="عرض جميع الإعلانات" onPress={page.actions.allListings} />
      ) : null}
    </Box>
  );
}

/**
 * Five items in two columns give three rows, the last holding the fifth item and undefined.
 */
function Cards({ items }: { items: SellerListing[] }) {
  const columns = useColumns();
  // The last row may have empty places.
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    Array.from({ length: columns }, (_, column) => items[row * columns + column]),
  );
  // Empty places still render a cell, because cells share the width equally and a lone card would
  // otherwise stretch across the row. The placeholder's ratio is multiplied by the column count,
  // since a row is about that many times as wide as one card at the same height; this keeps the
  // scroll length steady before rows mount.
  return (
    <Box style={styles.grid}>
      {rows.map((row, index) => (
        <LazyPart
          key={row[0]?.id ?? index}
          placeholderStyle={{ aspectRatio: columns * COMPACT_ASPECT_RATIO }}
        >
          <Box style={styles.row}>
            {row.map((item, column) => (
              <Box key={item?.id ?? `empty${column}`} style={styles.cell}>
                {item ? <ListingCard compact item={item} /> : null}
              </Box>
            ))}
          </Box>
        </LazyPart>
      ))}
    </Box>
  );
}

/**
 * Owners are invited to publish and get a button for it, while visitors are only advised to
 * follow.
 */
function NoListings({ page }: { page: SellerPageState }) {
  return (
    <Box style={card}>
      <Empty
        title="لا توجد إعلانات منشورة بعد"
        message={
          page.isOwn
            ? 'انشر أول إعلان ليظهر هنا لزوار ملفك.'
            : 'تابع المعلن ليصلك إشعار عند نشر إعلان جديد.'
        }
        action={
          page.isOwn ? <Button title="أضف إعلانًا" onPress={page.actions.publish} /> : undefined
        }
      />
    </Box>
  );
}

/**
 * The grid cancels 16 of side padding and applies the layout's own edge instead, so an edge of 10
 * gives a margin of -6.
 */
const { edge, columnGap, rowGap } = listingLayout;

const styles = {
  column: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grow: { flex: 1 },
  grid: { gap: rowGap, marginHorizontal: edge - 16 },
  row: { flexDirection: 'row', gap: columnGap },
  cell: { flex: 1, minWidth: 0 },
} as const;
