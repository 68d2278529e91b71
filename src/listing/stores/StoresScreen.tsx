/*
 * Lists businesses page by page under the filters, and lets the viewer follow or unfollow each
 * one. The filters live here: a change from the header alters the query and its key, which loads
 * the list anew. A follow goes to the server first, and then only the affected row is rewritten in
 * the loaded list.
 */
import StoreIcon from 'lucide-react-native/icons/store';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readFollow, readStores, type StoreRow, type StoresPage } from '@/core/wire/seller';
import { PagedList } from '@/kit/data/PagedList';
import { Empty } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { usePaged } from '@/kit/data/usePaged';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { usePreferences } from '@/locale/preferences';

import { withFollow } from '../follow';
import { StoreCard } from './StoreCard';
import { StoreFilters, type Filters } from './StoreFilters';

export function StoresScreen() {
  // Only the text '1' turns the followed filter on; a missing parameter or any other text leaves
  // it off.
  const { cat = '', following } = useRouteParams('cat', 'following');
  // The route parameters only set the first state; afterwards the filters change through the
  // header alone.
  const [filters, setFilters] = useState<Filters>({
    q: '',
    cat,
    city: 0,
    following: following === '1',
  });
  const market = usePreferences((preferences) => preferences.market);
  const viewerId = useSession((session) => session.user?.id);
  const revision = useSession((session) => session.revision);

  // Only Egypt has a city filter, where 0 means all cities.
  const query = { ...filters, city: market === 'EG' ? filters.city : undefined };
  // The key has to hold everything that the result depends on. `market` and `revision` are in it
  // although the request doesn't pass them, so a change of either also loads the list again.
  const stores = usePaged<StoreRow, StoresPage>(
    (page) => Api.stores({ page, ...query }).then(readStores),
    JSON.stringify([query, market, revision]),
  );

  const signInFirst = useSignInFirst();
  const { run, busy, busyWith } = useAction({ alerts: true });

  // Asks for the opposite of the row's state. A failed request throws before `setItems`, so the
  // row stays as it was.
  async function toggleFollow({ id, following }: StoreRow) {
    const reply = readFollow(await Api.follow(id, !following));
    // The server's answer wins, even when it is `false`; the requested state counts only if the
    // reply has none.
    const isFollowing = reply.following ?? !following;
    // The row is kept even when only followed businesses are shown, so a mistaken unfollow can be
    // undone on the same card.
    stores.setItems((rows) =>
      rows.map((row) => (row.id === id ? withFollow(row, isFollowing) : row)),
    );
  }

  return (
    <Screen title="الأنشطة التجارية" scroll={false}>
      <PagedList
        of={stores}
        contentContainerStyle={styles.list}
        ListHeaderComponent={<StoreFilters value={filters} market={market} onChange={setFilters} />}
        extraData={busy}
        renderItem={({ item }) => (
          <StoreCard
            store={item}
            isOwn={item.id === viewerId}
            busy={busyWith(item.id)}
            onFollow={() => signInFirst(() => void run(item.id, () => toggleFollow(item)))}
          />
        )}
        empty={
          <Empty glyph={StoreIcon} title="لا توجد أنشطة مطابقة" message="جرّب فئة أو مدينة أخرى." />
        }
      />
    </Screen>
  );
}

const styles = { list: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 32 } } as const;
