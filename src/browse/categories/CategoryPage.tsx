/*
 * Lays out one category: a tinted header, promotional banners, a button for all listings and a row
 * for each subcategory. It keeps no state and doesn't navigate; the button and the rows only pass
 * a slug to `onBrowse`, and the caller decides what to show. The category's `tint` runs through
 * the header, its icon and the arrows of the rows.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';

import type { MetaCategory } from '@/core/wire/meta';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fgTone, radius } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { PromoBanners } from '../banners/PromoBanners';
import { CatIcon } from './CatIcon';

interface CategoryPageProps {
  category: MetaCategory;
  /** Called with a subcategory's slug, or with the category's own to show all its listings. */
  onBrowse: (slug: string) => void;
}

export function CategoryPage({ category, onBrowse }: CategoryPageProps) {
  const { slug, tint, subs } = category;
  // Points forward in reading direction, so it is mirrored by hand for right-to-left layouts.
  const arrow = layoutDirection.isRtl() ? ArrowLeft : ArrowRight;
  // The first row has index 0, which is falsy, and so gets the style without a border. Each later
  // row draws a line above itself: three rows have two lines, and none lies along the card's edge.
  return (
    <>
      <CategoryHeader category={category} />
      <PromoBanners placement="category_top" cat={slug} inset={0} />
      <Button title="كل الإعلانات" onPress={() => onBrowse(slug)} />
      <Box style={[card, styles.rows]}>
        {subs.map((sub, index) => (
          <Tap
            key={sub.slug}
            accessibilityLabel={sub.name}
            onPress={() => onBrowse(sub.slug)}
            pressedColor={bgTone('#F5F8F9')}
            style={index ? styles.nextRow : styles.row}
          >
            <Text weight="medium" size={15} style={styles.fill}>
              {sub.name}
            </Text>
            <Icon of={arrow} size={18} color={tint} />
          </Tap>
        ))}
      </Box>
    </>
  );
}

/**
 * `accessible` makes the header a single element for screen readers, which read the label instead
 * of the separate texts. Only the English label translates the name; the Arabic one uses it as it
 * came. As on the explorer's cards, `tint` must be a six-digit hex colour for the appended alpha
 * digits to work.
 */
function CategoryHeader({ category: { name, icon, tint, subs } }: { category: MetaCategory }) {
  const count = subs.length;
  return (
    <Box
      accessible
      accessibilityLabel={say(`قسم ${name}`, `${translate(name)} category`)}
      style={[styles.header, { backgroundColor: `${tint}1C` }]}
    >
      <Box style={styles.headerText}>
        <Text size={13} weight="medium" color={fgTone(tint)}>
          اكتشف ما يناسبك
        </Text>
        <Text size={25} weight="bold">
          {name}
        </Text>
        <Text userContent size={13} color={colors.ink2}>
          {`${counted(count, 'قسم فرعي')} · ${translate('اختر تخصصك وابدأ التصفح')}`}
        </Text>
      </Box>
      <Box style={styles.tile}>
        <CatIcon name={icon} size={34} color={tint} />
      </Box>
    </Box>
  );
}

/**
 * Shared by the first row and, through the spread in `nextRow`, by the later ones, so that a
 * change of height or padding reaches them all.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 52,
  paddingHorizontal: 16,
} as const;

const styles = {
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: radius.surface,
  },
  headerText: { flex: 1, gap: 2 },
  tile: {
    width: 64,
    height: 64,
    borderRadius: radius.surface,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.card,
  },
  rows: { overflow: 'hidden' },
  row,
  nextRow: { ...row, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
} as const;
