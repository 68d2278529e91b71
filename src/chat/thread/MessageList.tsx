/*
 * Shows a conversation as an inverted list of bubbles. Each render joins the loaded messages with
 * those sent from this screen through rowsOf, then gives each row what only the whole thread can
 * tell: whose message it is, whether it was read last and whether it is new. "New" is measured
 * against the statuses saved at the first render.
 */
import MessageCircle from 'lucide-react-native/icons/message-circle';
import { useEffect, useRef, useState } from 'react';
import { FlatList } from 'react-native';

import type { ChatThread } from '@/core/wire/conversation';
import { Empty } from '@/kit/data/states';
import { compactStyle } from '@/kit/look/scale';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { dismissOnDrag } from '@/platform/keyboardDismiss';

import type { BodyProps } from './MessageBody';
import { statusOf } from './messageKinds';
import { MessageRow } from './MessageRow';
import { findLastReadId, rowsOf, type Outgoing, type Row } from './model';

interface MessageListProps extends Pick<BodyProps, 'convId' | 'onChanged' | 'onShowPhoto'> {
  thread: ChatThread;
  outgoing: readonly Outgoing[];
}

/** An inverted list with the newest message first, so that it opens at the end however long it is. */
export function MessageList({ thread, outgoing, ...shared }: MessageListProps) {
  const { me, conv } = thread;
  const lastReadId = findLastReadId(thread);
  const list = useRef<FlatList<Row>>(null);

  // People want to see what they have just sent.
  useEffect(() => {
    // Offset 0 is the newest end, because the list is inverted. The effect depends on the count,
    // so an outgoing message that only becomes `taken` doesn't move the list.
    if (outgoing.length) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [outgoing.length]);

  // Never updated after the first render. A message that arrives later isn't in the map, and
  // undefined differs even from the empty status '', so it is new. An offer that goes from
  // 'pending' to 'accepted' is new again, while an old text compares '' with '' and isn't.
  const [firstStatuses] = useState(
    () => new Map(thread.messages.map((message) => [message.id, statusOf(message)])),
  );
  const rows = rowsOf(thread, outgoing);
  if (!rows.length) {
    return (
      <Empty
        glyph={MessageCircle}
        title="لا رسائل بعد"
        message="اسأل عن الإعلان، أو قدّم عرض سعر."
      />
    );
  }
  return (
    <FlatList
      ref={list}
      inverted
      data={rows}
      keyExtractor={(row) => row.key}
      renderItem={({ item }) => {
        // React warns if a key is spread into the props.
        const { key: _key, ...row } = item;
        const isMine = row.message.sender_id === me;
        return (
          <MessageRow
            {...row}
            {...shared}
            mine={isMine}
            senderName={isMine ? say('أنت', 'You') : conv.other || translate('المحادثة')}
            isNew={firstStatuses.get(row.message.id) !== statusOf(row.message)}
            currency={conv.currency}
            isLastRead={row.message.id === lastReadId}
          />
        );
      }}
      initialNumToRender={8}
      maxToRenderPerBatch={6}
      windowSize={7}
      // Keeps the place of people who read older messages while new ones arrive.
      maintainVisibleContentPosition={KEEP_POSITION}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissOnDrag}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * The threshold refers to offset 0, which is at the bottom of the screen here: within 60 of it the
 * list follows new messages, further away it stays. As a constant it is the same object at every
 * render.
 */
const KEEP_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: 60 };

const styles = {
  list: { flex: 1 },
  content: compactStyle([ui.column, { padding: 20, gap: 18 }]),
};
