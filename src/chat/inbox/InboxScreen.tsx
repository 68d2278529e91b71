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
  const [menu, setMenu] = useState(false);
  return (
    <Screen
      title="الرسائل"
      back={false}
      scroll={false}
      action={
        <IconButton of={EllipsisVertical} label="إجراءات الرسائل" onPress={() => setMenu(true)} />
      }
    >
      <AuthGate>
        <Conversations filter={filter} onFilter={setFilter} />
      </AuthGate>
      <InboxMenu
        visible={menu}
        onClose={() => setMenu(false)}
        onUnread={() => setFilter('unread')}
      />
    </Screen>
  );
}

interface ConversationsProps {
  filter: InboxFilter;
  onFilter: (filter: InboxFilter) => void;
}

function Conversations({ filter, onFilter }: ConversationsProps) {
  const userId = useSession((session) => session.user?.id);
  const [search, setSearch] = useState('');
  const listings = useResource(() => loadConversations(userId), [userId]);
  const teams = useResource(loadTeamThreads, [userId]);
  // The shared list, so that the rows and the badge on the tab always agree.
  const talks = useConversations(userId) ?? [];
  // Both lists appear together: rows that load later would move the others while the user taps them.
  const waits = useShortWait(teams);
  const coming = waits || (!listings.data && !listings.error);
  const found = coming ? [] : inboxRows(talks, teams.data ?? []);
  const rows = matchingRows(found, filter, search);
  const loading = listings.loading || teams.loading;
  const unread = messageUnreadCount(talks);
  // An error only shows if the chosen filter needs what failed to load.
  const listingsError = filter === 'stores' ? '' : listings.error;
  const teamsError = filter === 'all' || filter === 'stores' ? teams.error : '';

  return (
    <List
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <InboxRowView row={item} />}
      refreshing={loading && rows.length > 0}
      onRefresh={() => {
        void listings.reload();
        void teams.reload();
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
          {listingsError ? <ErrorState error={listingsError} retry={listings.reload} /> : null}
          {teamsError ? <ErrorState error={teamsError} retry={teams.reload} /> : null}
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

const CHIPS: { value: InboxFilter; label: string }[] = [
  { value: 'all', label: 'الكل' },
  { value: 'unread', label: 'غير مقروءة' },
  { value: 'listings', label: 'الإعلانات' },
  { value: 'stores', label: 'المتاجر والفريق' },
];

function emptyTitle(filter: InboxFilter, search: string): string {
  if (search) return 'لا توجد محادثات مطابقة';
  return filter === 'unread' ? 'كل الرسائل مقروءة' : 'لا توجد محادثات';
}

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
