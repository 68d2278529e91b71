import { useRouter } from 'expo-router';
import { memo, useState, type ReactNode } from 'react';

import { CATEGORIES } from '@/classifieds/categories';
import { useSession } from '@/core/SessionProvider';
import type { MetaCategory } from '@/core/wire/meta';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { useShortScreen } from '@/kit/look/useShortScreen';
import { Stories } from '@/stories/strip/Stories';

import { PromoBanners } from '../banners/PromoBanners';
import { CatIcon } from '../categories/CatIcon';

interface HomeTopProps {
  /** The row that opens the search. */
  searchRow: ReactNode;
  onCategory: (slug: string) => void;
  /** True if the feed has no listings. */
  empty: boolean;
  /** Also renders the stories and categories beyond the edge of the screen. */
  renderAll: boolean;
}

/** The part above the feed: search, stories, banners and categories. */
export function HomeTop({ searchRow, onCategory, empty, renderAll }: HomeTopProps) {
  const router = useRouter();
  return (
    <Box style={styles.top}>
      <Box style={styles.ask}>
        <Text accessibilityRole="header" weight="bold" size={17} color={colors.navy}>
          ماذا تريد أن تنجز اليوم؟
        </Text>
        {searchRow}
      </Box>
      <Stories showsContent={renderAll} />
      <PromoBanners inset={EDGE} />
      <Box>
        <Box style={styles.edge}>
          <SectionTitle title="تصفح الأقسام">
            <Link title="كل الأقسام ←" onPress={() => router.push('/(tabs)/categories')} />
          </SectionTitle>
        </Box>
        <CategoryStrip onPick={onCategory} renderAll={renderAll} />
      </Box>
      <Box style={styles.edge}>
        <SectionTitle title="اكتشف الجديد">
          <Link title="اهتماماتي" onPress={() => router.push('/interests')} />
        </SectionTitle>
        <Text size={12} color={colors.ink2} style={styles.why}>
          حسب اهتماماتك والأنشطة التي تتابعها
        </Text>
        {empty ? <Text color={colors.ink2}>لا توجد إعلانات مطابقة في منطقتك حاليًا.</Text> : null}
      </Box>
    </Box>
  );
}

function Link({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Tap onPress={onPress} style={styles.link}>
      <Text size={13} weight="bold" color={colors.navy}>
        {title}
      </Text>
    </Tap>
  );
}

function CategoryStrip({
  onPick,
  renderAll,
}: {
  onPick: (slug: string) => void;
  renderAll: boolean;
}) {
  const serverCategories = useSession((session) => session.meta.cats);
  // The built-in categories show until the server has sent its own for the first time.
  const allCategories = serverCategories.length ? serverCategories : CATEGORIES;
  const [wasScrolled, setWasScrolled] = useState(false);
  const short = useShortScreen();
  const categories = renderAll || wasScrolled ? allCategories : allCategories.slice(0, FIRST_SEEN);
  return (
    <Scroll
      horizontal
      showsHorizontalScrollIndicator={false}
      onScrollBeginDrag={() => setWasScrolled(true)}
      contentContainerStyle={styles.categories}
    >
      {categories.map(({ slug, name, icon, tint }) => (
        <Category
          key={slug}
          slug={slug}
          name={name}
          icon={icon}
          tint={tint}
          short={short}
          onPick={onPick}
        />
      ))}
    </Scroll>
  );
}

/** Doesn't render again when the server sends the same categories. */
const Category = memo(function Category({
  slug,
  name,
  icon,
  tint,
  short,
  onPick,
}: Pick<MetaCategory, 'slug' | 'name' | 'icon' | 'tint'> & {
  /** On a short screen the name is beside the icon, not below it. */
  short: boolean;
  onPick: (slug: string) => void;
}) {
  return (
    <Tap onPress={() => onPick(slug)} style={short ? styles.compactCategory : styles.category}>
      <Box style={short ? styles.compactTile : styles.tile}>
        {/* A light tint: the full colour would compete with the pictures around it. */}
        <Box style={[styles.tint, { backgroundColor: tint }]} />
        <CatIcon name={icon} size={short ? 22 : 25} color={colors.navy} />
      </Box>
      <Text
        size={12}
        weight="medium"
        numberOfLines={2}
        maxFontSizeMultiplier={1.3}
        style={short ? styles.compactName : styles.name}
      >
        {name}
      </Text>
    </Tap>
  );
});

const EDGE = 16;
/** The number of categories that fit on the screen. The others are rendered later. */
const FIRST_SEEN = 6;

const tile = {
  width: 50,
  height: 50,
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  borderRadius: 16,
  backgroundColor: bgTone('#fff'),
} as const;

const styles = {
  top: { gap: 8, paddingBottom: 8 },
  ask: { gap: 6, paddingHorizontal: EDGE },
  edge: { paddingHorizontal: EDGE },
  // The touch area is taller than the line of text.
  link: { marginVertical: -8 },
  why: { marginTop: -2 },
  categories: { gap: 4, paddingHorizontal: EDGE - 6 },
  category: { width: 72, alignItems: 'center', justifyContent: 'flex-start', gap: 2 },
  compactCategory: { flexDirection: 'row', gap: 6, paddingHorizontal: 6 },
  tile,
  compactTile: { ...tile, width: 40, height: 40, borderRadius: 13 },
  tint: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, opacity: 0.13 },
  name: { textAlign: 'center', lineHeight: 16 },
  compactName: { maxWidth: 72, lineHeight: 16 },
} as const;
