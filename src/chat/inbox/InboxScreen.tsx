/*
 * Joins two separately loaded lists, conversations about listings and threads with shops or teams,
 * into one list that can be filtered and searched. The screen holds the filter because both the
 * menu and the chips set it. Rows of listings come from the shared store that loading fills, not
 * from the loader's own result, which only tells whether the first load is over. Each list keeps
 * its own error and retry, so one can fail while the other is still shown.
 */
import { useRouter } from 'expo-router';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';

import { loadTeamThreads } from '@/core/documents';
import { useSession } from '@/core/SessionProvider';
import { List } from '@/kit/content/List';
import { Button } from '@/kit/controls/Button';
import { Choices, withCount } from '@/kit/controls/Choice';
import { IconButton } from '@/kit/controls/IconButton';
import { SearchField } from '@/kit/controls/SearchField';
import { AuthGate, Empty, ErrorState, Loading } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';
import { Screen } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { dismissOnDrag } from '@/platform/keyboardDismiss';

import { loadConversations, useConversations } from '../conversations';
import { messageUnreadCount } from '../unread';
import { InboxMenu } from './InboxMenu';
import { InboxRowView } from './InboxRowView';
import { inboxRows, matchingRows, type InboxFilter } from './model';

/** The user's conversations: about listings, and with shops and teams. */
export function InboxScreen() {
  const [filter, setFilter] = useState<InboxFilter>('all');
  const [menuOpen, setMenuOpen] = useState(false);
  return (
    <Screen
      title="الرسائل"
      back={false}
      scroll={false}
      action={
        <IconButton
          of={EllipsisVertical}
          label="إجراءات الرسائل"
          onPress={() => setMenuOpen(true)}
        />
      }
    >
      <AuthGate>
        <Conversations filter={filter} onFilter={setFilter} />
      </AuthGate>
      <InboxMenu
        visible={menuOpen}
        onClose={() => setMenuOpen(false)}
        onShowUnread={() => setFilter('unread')}
      />
    </Screen>
  );
}

interface ConversationsProps {
  filter: InboxFilter;
  onFilter: (filter: InboxFilter) => void;
}

function Conversations({ filter, onFilter }: ConversationsProps) {
  // Undefined without a user; `useConversations` then returns null, and so it does while the store
  // holds another account's list.
  const userId = useSession((session) => session.user?.id);
  const [search, setSearch] = useState('');
  const listingChats = useResource(() => loadConversations(userId), [userId]);
  const teamChats = useResource(loadTeamThreads, [userId]);
  // The shared list, so that the rows and the badge on the tab always agree.
  const conversations = useConversations(userId) ?? [];
  // Both lists appear together: rows that load later would move the others while the user taps them.
  const isWaiting = useShortWait(teamChats);
  // Over once the conversations have loaded or failed and the short wait for threads has ended.
  // Counting an error as an answer lets the threads appear even if the conversations can't be
  // loaded.
  const isFirstLoad = isWaiting || (!listingChats.data && !listingChats.error);
  // Threads that are late or failed count as none, so the conversations show without them. With
  // threads delayed by 5 seconds, conversations appear after one second and the threads join them
  // at five.
  const allRows = isFirstLoad ? [] : inboxRows(conversations, teamChats.data ?? []);
  const rows = matchingRows(allRows, filter, search);
  const loading = listingChats.loading || teamChats.loading;
  // Counted from all conversations, not from `rows`, so the number on the chip doesn't change with
  // the filter or the search.
  const unread = messageUnreadCount(conversations);
  // An error only shows if the chosen filter needs what failed to load.
  const listingsError = filter === 'stores' ? '' : listingChats.error;
  // Threads have an unread count of 0 and never pass the "unread" filter, so their error matters
  // only for "all" and "stores".
  const teamsError = filter === 'all' || filter === 'stores' ? teamChats.error : '';

  return (
    <List
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <InboxRowView row={item} />}
      refreshing={loading && rows.length > 0}
      onRefresh={() => {
        // A pull reloads both lists, whichever filter is chosen, as the filter only selects from
        // what is loaded.
        void listingChats.reload();
        void teamChats.reload();
      }}
      keyboardDismissMode={dismissOnDrag}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <Box style={styles.head}>
          <SearchField value={search} onChange={setSearch} placeholder="ابحث في المحادثات">
            {search ? (
              <IconButton of={X} label="مسح البحث" size={20} onPress={() => setSearch('')} />
            ) : null}
          </SearchField>
          <Choices
            oneLine
            toEdges
            value={filter}
            onChange={onFilter}
            items={CHIPS.map((chip) => (chip.value === 'unread' ? withCount(chip, unread) : chip))}
          />
          {listingsError ? <ErrorState error={listingsError} retry={listingChats.reload} /> : null}
          {teamsError ? <ErrorState error={teamsError} retry={teamChats.reload} /> : null}
        </Box>
      }
      ListEmptyComponent={
        loading ? (
          <Loading />
        ) : listingsError || teamsError ? null : (
          <NoConversation title={emptyTitle(filter, search)} />
        )
      }
    />
  );
}

/**
 * The "unread" chip gets its count at render time; the others are passed on as they are.
 */
const CHIPS: { value: InboxFilter; label: string }[] = [
  { value: 'all', label: 'الكل' },
  { value: 'unread', label: 'غير مقروءة' },
  { value: 'listings', label: 'الإعلانات' },
  { value: 'stores', label: 'المتاجر والفريق' },
];

/**
 * The search goes first: with the filter "unread" and a search without matches, saying that
 * everything is read could be untrue.
 */
function emptyTitle(filter: InboxFilter, search: string): string {
  if (search) return 'لا توجد محادثات مطابقة';
  return filter === 'unread' ? 'كل الرسائل مقروءة' : 'لا توجد محادثات';
}

/**
 * Shown only when nothing is loading and no error concerns the chosen filter, so a failed load
 * isn't taken for an empty inbox.
 */
function NoConversation({ title }: { title: string }) {
  const router = useRouter();
  return (
    <Empty
      glyph={MessageCircle}
      title={title}
      message="افتح إعلانًا أو منتجًا وابدأ محادثة مع البائع."
      action={<Button title="تصفح الأقسام" onPress={() => router.push('/(tabs)/categories')} />}
    />
  );
}

const styles = {
  list: { paddingBottom: 20 },
  head: { padding: 16, gap: 12 },
} as const;
