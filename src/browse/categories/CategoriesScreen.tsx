/*
 * Switches between three views by a pair of slugs: the listings if `sub` is set, else one
 * category's page, else the explorer of all categories. `useSelection` owns the pair as local
 * state, seeded from the route, and returns the functions that change it. Choosing changes only
 * that state, while going back also clears the route params. A change of the params overrides
 * whatever was chosen on the screen.
 */
import { useRouter } from 'expo-router';
import Heart from 'lucide-react-native/icons/heart';
import Store from 'lucide-react-native/icons/store';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { card, Chevron, MenuRow } from '@/kit/controls/menu';
import { Screen } from '@/kit/frames/Screen';
import { useBackButton } from '@/kit/frames/useBackButton';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { ServicesMark } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import { BrowseResults } from '../results/BrowseResults';
import { CategoryExplorer } from './CategoryExplorer';
import { CategoryPage } from './CategoryPage';

/** Shows all categories, one category, or the listings of one subcategory. */
export function CategoriesScreen() {
  const cats = useSession((session) => session.meta.cats);
  const { cat, sub, chooseCat, chooseSub, goBack } = useSelection();

  // `sub` may also hold a category's own slug, which `CategoryPage` passes to show all its
  // listings, so it goes on as `cat`. The key remounts the results for another slug.
  if (sub) {
    return (
      <BrowseResults key={sub} params={{ cat: sub }} backLabel="العودة للفئات" onBack={goBack} />
    );
  }
  // Undefined if no category has the slug, for example while `cats` is empty. The explorer then
  // shows, but `onBack` goes by `cat` and can still clear the slug.
  const category = cats.find(({ slug }) => slug === cat);
  return (
    // "Back" leads from a category to all categories, and from there out of the screen.
    <Screen
      key={category?.slug}
      title={category?.name ?? 'الفئات'}
      onBack={cat ? goBack : undefined}
    >
      {category ? (
        <CategoryPage category={category} onBrowse={chooseSub} />
      ) : (
        <CategoryExplorer cats={cats} onSelect={({ slug }) => chooseCat(slug)} />
      )}
      <RelatedLinks cat={category?.slug ?? ''} />
      {category ? null : <ServicesBanner />}
    </Screen>
  );
}

/** The category and subcategory: at first those of the route, then the user's choice on this screen. */
function useSelection() {
  const router = useRouter();
  const { cat = '', sub = '' } = useRouteParams('cat', 'sub');
  const [selection, setSelection] = useState({ cat, sub });
  // The params that were last copied into `selection`. Comparing against them, not against
  // `selection`, keeps the user's own choice from looking like a new link.
  const [lastRoute, setLastRoute] = useState({ cat, sub });
  // Another link replaces the user's choice.
  if (lastRoute.cat !== cat || lastRoute.sub !== sub) {
    // React restarts the render when state is set here, before it renders the children, so the old
    // selection never flashes up. Without this update the condition would stay true and the
    // renders would loop.
    setLastRoute({ cat, sub });
    setSelection({ cat, sub });
  }

  // Leaves one level at a time: from a category with a subcategory to the category alone, then to
  // neither.
  function goBack() {
    if (selection.sub) {
      setSelection({ ...selection, sub: '' });
      // If the param stayed, a later link to the same subcategory would equal `lastRoute` and do
      // nothing.
      router.setParams({ sub: undefined });
    } else {
      setSelection({ cat: '', sub: '' });
      router.setParams({ cat: undefined, sub: undefined });
    }
  }

  // With both slugs empty there is no level left for `goBack` to leave, so the flag is false.
  useBackButton(goBack, Boolean(selection.cat || selection.sub));

  return {
    ...selection,
    // Drops the old subcategory, because a non-empty `sub` would show its listings instead of the
    // new category.
    chooseCat: (slug: string) => setSelection({ cat: slug, sub: '' }),
    chooseSub: (slug: string) => setSelection({ ...selection, sub: slug }),
    goBack,
  };
}

/** Links to other pages for the category, or for all categories. */
function RelatedLinks({ cat }: { cat: string }) {
  const router = useRouter();
  return (
    <>
      <Button outline title="طلبات وخدمات متخصصة" onPress={() => router.push('/journeys')} />
      <Button
        outline
        title="المساحات المتخصصة والمقارنة"
        onPress={() => router.push({ pathname: '/expert', params: { cat } })}
      />
      <Box style={[card, styles.links]}>
        <MenuRow item={{ title: 'اهتماماتي', Icon: Heart, path: '/interests' }} />
        <MenuRow
          last
          item={{
            title: 'الأنشطة التجارية',
            Icon: Store,
            path: '/stores',
            onPress: () => router.push({ pathname: '/stores', params: { cat } }),
          }}
        />
      </Box>
    </>
  );
}

function ServicesBanner() {
  const router = useRouter();
  return (
    <Tap
      accessibilityLabel="خدمات تافريو"
      onPress={() => router.push('/services')}
      style={styles.banner}
    >
      <ServicesMark size={38} color="#fff" />
      <Box style={styles.fill}>
        <Text weight="bold" size={17} color="#fff">
          خدمات تافريو
        </Text>
        <Text size={13} color="#fff">
          كل أدواتك وخدماتك في مكان واحد
        </Text>
      </Box>
      <Chevron color="#fff" />
    </Tap>
  );
}

const styles = {
  fill: { flex: 1, gap: 2 },
  links: { overflow: 'hidden' },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  },
} as const;
