/*
 * Shows the categories as a two-column grid of cards under a search field and reports the pressed
 * one through `onSelect`. Its only state is the typed text; which card is marked and what a press
 * leads to are up to the caller. The list is filtered again on each render, and the cards keep the
 * order in which `matchingCategories` returns them. An empty `cats` is treated as data that hasn't
 * arrived, unlike a search without matches, which keeps the field and shows a hint.
 */
import ArrowUpLeft from 'lucide-react-native/icons/arrow-up-left';
import ArrowUpRight from 'lucide-react-native/icons/arrow-up-right';
import Check from 'lucide-react-native/icons/check';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { MetaCategory } from '@/core/wire/meta';
import { SearchField } from '@/kit/controls/SearchField';
import { ErrorState, Loading } from '@/kit/data/states';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { Grid } from '../Grid';
import { CatIcon } from './CatIcon';
import { matchingCategories } from './model';

interface CategoryExplorerProps {
  cats: readonly MetaCategory[];
  /** Slug of the category to mark. */
  selected?: string;
  onSelect: (category: MetaCategory) => void;
  /** Uses the texts for sellers instead of those for buyers. */
  publish?: boolean;
}

/** All categories as cards, with a search field to filter them. */
export function CategoryExplorer({
  cats,
  selected,
  onSelect,
  publish: forSellers = false,
}: CategoryExplorerProps) {
  // Must stay above the early return: React needs the same hooks in the same order on each render,
  // also when the categories arrive later.
  const [text, setText] = useState('');
  if (!cats.length) return <NoCategories />;
  // With nothing typed, all categories stay in their given order. Once there is text, matches by
  // everyday names move to the front, so cards can change places and not just disappear.
  const matches = matchingCategories(cats, text);
  return (
    <Box style={styles.column}>
      <Box style={styles.hero}>
        <Icon of={Sparkles} size={26} color="#fff" />
        <Box style={styles.fill}>
          <Text weight="bold" size={20} color="#fff">
            {forSellers ? 'حاجتك لها مشتري' : 'كل اللي بتدور عليه'}
          </Text>
          <Text color="#fff">
            {forSellers
              ? 'ابدأ بالقسم المناسب، وخلّي إعلانك يوصل للمهتمين.'
              : 'اكتشف الأقسام، واختار اللي يناسب يومك.'}
          </Text>
        </Box>
      </Box>
      <SearchField value={text} onChange={setText} placeholder="ابحث عن قسم أو منتج" />
      {matches.length ? null : (
        <Text accessibilityLiveRegion="polite" color={colors.ink2}>
          لم نجد قسمًا بهذا الاسم. جرّب كلمة أخرى.
        </Text>
      )}
      <Grid columns={2}>
        {matches.map((category) => (
          <CategoryCard
            key={category.slug}
            category={category}
            selected={category.slug === selected}
            onPress={() => onSelect(category)}
          />
        ))}
      </Grid>
    </Box>
  );
}

/** Shown until the server has sent the categories for the first time. */
function NoCategories() {
  // An error takes precedence over the loading state, and `reload` serves as its retry action.
  // Without an error, the empty list counts as still loading.
  const error = useSession((session) => session.error);
  const reload = useSession((session) => session.reload);
  return error ? <ErrorState error={error} retry={reload} /> : <Loading />;
}

/**
 * `tint` has to be a six-digit hex colour, because the tile appends two digits for the alpha:
 * "#112233" becomes "#1122331C", about 11% opaque. The icon itself uses the full colour.
 */
function CategoryCard({
  category: { name, icon, tint, subs },
  selected,
  onPress,
}: {
  category: MetaCategory;
  selected: boolean;
  onPress: () => void;
}) {
  // Points up and towards the end of the line, which is left in a right-to-left layout. A selected
  // card shows a check mark in its place.
  const arrow = layoutDirection.isRtl() ? ArrowUpLeft : ArrowUpRight;
  return (
    <Tap
      accessibilityLabel={name}
      selected={selected}
      onPress={onPress}
      style={selected ? styles.selectedCard : styles.card}
    >
      <Box style={styles.cardTop}>
        <Box style={[styles.tile, { backgroundColor: `${tint}1C` }]}>
          <CatIcon name={icon} size={26} color={tint} />
        </Box>
        <Icon
          of={selected ? Check : arrow}
          size={18}
          color={selected ? colors.navy : colors.ink3}
        />
      </Box>
      <Text weight="bold" size={15}>
        {name}
      </Text>
      <Text userContent size={12} color={colors.ink2} numberOfLines={2}>
        {subs
          .slice(0, 3)
          .map((sub) => translate(sub.name))
          // A line may break after the dot, but not before it.
          .join('\u00A0· ')}
      </Text>
    </Tap>
  );
}

/**
 * Stands outside `styles` so that `selectedCard` can spread it. Padding 14 and border 1 take 15 on
 * each side; the selected card reaches the same 15 with 13 and 2, so a change here needs one there
 * too.
 */
const card = {
  flexGrow: 1,
  justifyContent: 'flex-start',
  gap: 6,
  padding: 14,
  borderRadius: radius.surface,
  borderWidth: 1,
  borderColor: bgTone('#E8EEF0'),
  backgroundColor: colors.card,
} as const;

/**
 * `as const` keeps values such as "row" as literal types, which style props require instead of a
 * plain `string`.
 */
const styles = {
  column: { gap: 18 },
  fill: { flex: 1, gap: 2 },
  hero: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  },
  card,
  // The padding shrinks as the border grows, so that nothing moves.
  selectedCard: {
    ...card,
    padding: 13,
    borderWidth: 2,
    borderColor: colors.navy,
    backgroundColor: colors.lightSoft,
  },
  cardTop: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    width: 46,
    height: 46,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
} as const;
