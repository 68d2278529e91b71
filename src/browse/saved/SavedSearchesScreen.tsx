/*
 * Shows the saved searches above the price watches on one page. The list comes from useResource,
 * and each card gets its setData: when a card changes or deletes its search, the list in the
 * server's reply replaces the loaded one, with no second request.
 */
import { useRouter } from 'expo-router';
import Bookmark from 'lucide-react-native/icons/bookmark';

import { Api } from '@/core/marketApi';
import { readSavedSearches } from '@/core/wire/alerts';
import { Button } from '@/kit/controls/Button';
import { LazyRows } from '@/kit/data/lazy';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { PriceWatches } from './PriceWatches';
import { SavedSearchCard } from './SavedSearchCard';

/** The user's saved searches and price alerts. */
export function SavedSearchesScreen() {
  return (
    <MemberScreen title="عمليات البحث المحفوظة">
      <Text color={colors.ink2}>
        احفظ أي بحث بفلاتره من صفحة النتائج عبر «احفظ البحث ونبّهني»، ونرسل لك كل جديد يطابقه حسب
        التكرار الذي تختاره.
      </Text>
      <SavedSearches />
      <PriceWatches />
    </MemberScreen>
  );
}

/**
 * Kept apart from the screen so that the introduction and the price watches don't depend on this
 * list's loading, failure or empty state.
 */
function SavedSearches() {
  const router = useRouter();
  // Uses the same reader as the cards do for their replies, so that setData accepts their lists as
  // they are.
  const searches = useResource(() => Api.savedSearches().then(readSavedSearches));
  return (
    <Loaded
      of={searches}
      empty={
        <Empty
          glyph={Bookmark}
          title="احفظ بحثك المفضل"
          message="ابحث عمّا تريد، ثم اضغط «احفظ البحث ونبّهني» لتصلك الإعلانات الجديدة المطابقة فور نشرها."
          action={<Button title="ابدأ البحث" onPress={() => router.dismissTo('/(tabs)')} />}
        />
      }
    >
      {(items) => (
        <LazyRows items={items} rowHeight={390}>
          {(search) => (
            <SavedSearchCard key={search.id} search={search} onNewList={searches.setData} />
          )}
        </LazyRows>
      )}
    </Loaded>
  );
}
