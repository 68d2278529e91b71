/*
 * Lists sent and received requests together, and opens one through `onOpen` when its card is
 * pressed. Each card compares the request with `me` to tell which side the user is on and whether
 * there's news from the other side. Without requests, a button leads to the tab of available
 * services.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import type { ReactNode } from 'react';

import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { CardList } from '@/kit/content/CardList';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { card, Chevron } from '@/kit/controls/menu';
import { Empty } from '@/kit/data/states';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';

import { statusLabel, toneOf } from '../statuses';
import { isUnread, sideIn } from '../steps';
import type { JourneyListProps } from './listProps';

/** The requests that the user has sent or received. */
export function Requests({ state, me, goTo, onOpen, top }: JourneyListProps & { top: ReactNode }) {
  // The requests are shown in the order they arrive in; nothing is sorted here. The request form
  // counts on the newest being first, so a change of that order affects both places.
  return (
    <CardList
      items={state.journeys.requests}
      keyOf={({ id }) => id}
      header={top}
      empty={
        <Empty
          glyph={ClipboardList}
          title="طلباتك الواردة والصادرة ستظهر هنا."
          action={<Button title="الخدمات المتاحة" onPress={() => goTo({ tab: 'discover' })} />}
        />
      }
    >
      {(request) => (
        <RequestCard request={request} me={me} onPress={() => onOpen(String(request.id))} />
      )}
    </CardList>
  );
}

interface RequestCardProps {
  request: JourneyRequest;
  me: number;
  /**
   * The list binds the id, so the card doesn't need to know how a request is opened.
   */
  onPress: () => void;
}

function RequestCard({ request, me, onPress }: RequestCardProps) {
  const { title, status } = request;
  // Any side other than `client` is shown as a received request.
  const sideText = sideIn(request, me) === 'client' ? 'طلب أرسلته' : 'طلب وارد';
  return (
    <Tap userContent accessibilityLabel={title} onPress={onPress} style={styles.card}>
      <Box style={styles.texts}>
        <Text userContent weight="bold" size={16}>
          {title}
        </Text>
        <Pill userContent label={joined([statusLabel(status), sideText])} tone={toneOf(status)} />
        {isUnread(request, me) ? (
          <Text size={13} weight="medium" color={colors.ok}>
            تحديث جديد من الطرف الآخر
          </Text>
        ) : null}
      </Box>
      <Chevron />
    </Tap>
  );
}

/**
 * `card` is spread first, so the values after it win where both set the same property. `flex: 1`
 * gives the texts the free width and keeps the chevron at the end of the row.
 */
const styles = {
  card: { ...card, flexDirection: 'row', alignItems: 'center', gap: 10, padding: 16 },
  texts: { flex: 1, gap: 8 },
} as const;
