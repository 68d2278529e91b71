/*
 * Shows a row of tabs for narrowing a search within its category. The category is derived from
 * `value.cat` and the session's list on each render, and a press hands a new query to `onChange`,
 * so no selection is stored here.
 */
import { useSession } from '@/core/SessionProvider';
import { Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import type { SearchQuery } from '../query';
import { withCategory } from '../queryChanges';

interface SubcategoryRowProps {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
}

/** Tabs for the subcategories of the searched category. */
export function SubcategoryRow({ value, onChange }: SubcategoryRowProps) {
  const cats = useSession((session) => session.meta.cats);
  const { cat } = value;
  // `cat` may be the slug of the category or of one of its subcategories; both lead to the same
  // row, which therefore stays in place when a tab is chosen.
  const category = cats.find(({ slug, subs }) =>
    [slug, ...subs.map((sub) => sub.slug)].includes(cat ?? ''),
  );
  if (!category?.subs.length) return null;
  // The first tab carries the category's own slug, so pressing it widens the search again.
  return (
    <Scroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {[{ slug: category.slug, name: 'الكل' }, ...category.subs].map(({ slug, name }) => (
        <Tap
          key={slug}
          accessibilityLabel={name}
          selected={slug === cat}
          onPress={() => onChange(withCategory(value, slug))}
          style={[styles.tab, slug === cat && styles.chosen]}
        >
          <Text
            weight={slug === cat ? 'bold' : 'regular'}
            color={slug === cat ? colors.navy : colors.ink}
          >
            {name}
          </Text>
        </Tap>
      ))}
    </Scroll>
  );
}

const styles = {
  row: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  tab: { paddingHorizontal: 14, borderRadius: 12, backgroundColor: colors.g1 },
  chosen: { backgroundColor: colors.light },
} as const;
