/*
 * Shows general safety tips, a list of categories that open and close, and a way to reach support.
 * `openSlug` holds the one open category, so opening another closes the first. If the link names a
 * category with tips, it starts open, and the page scrolls to it. For this, the list and the
 * linked entry report their positions to `useScrollToEntry`, which acts when it has both.
 */
import { useRouter } from 'expo-router';
import Flag from 'lucide-react-native/icons/flag';
import Gem from 'lucide-react-native/icons/gem';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MapPin from 'lucide-react-native/icons/map-pin';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useEffect, useRef, useState, type RefObject } from 'react';
import type { ScrollView, ViewProps } from 'react-native';

import { IntroCard } from '@/kit/content/IntroCard';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import {
  CATEGORY_TIPS,
  GENERAL_TIPS,
  MEETING_TIPS,
  REPORT_TIPS,
  tipsForCategory,
  type CategorySafetyTips,
} from '../safetyTips';
import { Tips } from '../Tips';

/**
 * Safety tips for buyers and sellers. The parameter `cat` in the address opens the tips for that category.
 */
export function SafetyScreen() {
  const router = useRouter();
  const { cat } = useRouteParams('cat');
  // Worked out on the first render only. A missing category, or one without tips such as `sports`,
  // gives undefined, and the list starts closed.
  const [openSlug, setOpenSlug] = useState(() => tipsForCategory(cat)?.slug);
  // Keeps the slug that was open at the start. Presses change `openSlug`, but the entry that is
  // measured for scrolling must remain that of the link.
  const [linkedSlug] = useState(openSlug);
  const scrollView = useRef<ScrollView>(null);
  const { onListLayout, onEntryLayout } = useScrollToEntry(scrollView);
  return (
    <Screen title="مركز الأمان" scrollRef={scrollView}>
      <IntroCard
        icon={ShieldCheck}
        tone="green"
        title="تعامل بأمان على تافريو"
        text="تافريو سوق يجمع البائع والمشتري مباشرة. هذه القواعد تحميك من أشهر طرق الاحتيال."
      />
      <SectionTitle title="قواعد ذهبية" icon={Gem} />
      <Tips tips={GENERAL_TIPS} />
      <SectionTitle title="عند المقابلة والمعاينة" icon={MapPin} />
      <Tips tips={MEETING_TIPS} />
      <Text size={13} color={colors.ink2}>
        يمكنك اقتراح مكان لقاء عام وموعد من داخل المحادثة مباشرة.
      </Text>
      <SectionTitle title="نصائح حسب القسم" icon={LayoutGrid} />
      <Box style={styles.categories} onLayout={onListLayout}>
        {Object.values(CATEGORY_TIPS).map((entry, index) => (
          <CategoryTips
            key={entry.slug}
            entry={entry}
            first={index === 0}
            open={openSlug === entry.slug}
            onPress={() => setOpenSlug(openSlug === entry.slug ? undefined : entry.slug)}
            onLayout={entry.slug === linkedSlug ? onEntryLayout : undefined}
          />
        ))}
      </Box>
      <SectionTitle title="الإبلاغ والحظر" icon={Flag} />
      <Tips tips={REPORT_TIPS} />
      <Button outline title="تواصل مع الدعم" onPress={() => router.push('/support')} />
    </Screen>
  );
}

/** Scrolls to an entry of a list once, as soon as the positions of both are known. */
function useScrollToEntry(scrollView: RefObject<ScrollView | null>) {
  // Layout positions count from the parent, so neither number is enough alone: the list reports
  // its place in the page, and the entry its place in the list.
  const [listTop, setListTop] = useState<number>();
  const [entryTop, setEntryTop] = useState<number>();
  useEffect(() => {
    // The check is for undefined because 0 is a valid position, as for the first entry of the
    // list. Without a linked category, `entryTop` stays undefined and the page does not scroll.
    if (listTop === undefined || entryTop === undefined) return;
    // With the list at 900 and the entry at 104, the page scrolls to 992, which leaves 12 free
    // above the entry.
    scrollView.current?.scrollTo({ y: listTop + entryTop - 12, animated: false });
  }, [scrollView, listTop, entryTop]);
  // Each handler is dropped once its position is saved. Later layouts, for instance when a
  // category opens further up, then leave both numbers alone, and the page does not jump away from
  // the reader.
  return {
    onListLayout: listTop === undefined ? saveTop(setListTop) : undefined,
    onEntryLayout: entryTop === undefined ? saveTop(setEntryTop) : undefined,
  };
}

/**
 * Makes a layout handler that passes just the top edge to a setter.
 */
const saveTop =
  (set: (top: number) => void): ViewProps['onLayout'] =>
  ({ nativeEvent }) =>
    set(nativeEvent.layout.y);

/**
 * `onLayout` is set only for the entry of the link; the others get undefined and are not measured.
 */
interface CategoryTipsProps extends Pick<ViewProps, 'onLayout'> {
  entry: CategorySafetyTips;
  first: boolean;
  open: boolean;
  onPress: () => void;
}

/**
 * Holds no state: the screen decides through `open`, and a press only reports back. The label for
 * screen readers is the title alone, as `expanded` already tells them what the word at the end of
 * the row shows.
 */
function CategoryTips({
  entry: { title, tips },
  first,
  open,
  onPress,
  onLayout,
}: CategoryTipsProps) {
  // The line at the top parts an entry from the one before it, so the first has none.
  return (
    <Box style={first ? null : styles.edge} onLayout={onLayout}>
      <Tap
        accessibilityLabel={title}
        expanded={open}
        onPress={onPress}
        pressedColor={colors.lightSoft}
        style={styles.header}
      >
        <Text weight="bold" style={styles.words}>
          {title}
        </Text>
        <Text size={13} weight="medium" color={colors.navy}>
          {open ? 'إخفاء' : say('عرض', 'Show')}
        </Text>
      </Tap>
      {open ? (
        <Box style={styles.tips}>
          <Tips tips={tips} />
        </Box>
      ) : null}
    </Box>
  );
}

/**
 * `words` takes the free width of the row, which pushes the word for showing or hiding to its end.
 */
const styles = {
  words: { flex: 1 },
  categories: { ...card, overflow: 'hidden' },
  edge: { borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  tips: { paddingHorizontal: 16, paddingBottom: 16 },
} as const;
