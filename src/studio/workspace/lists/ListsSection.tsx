/*
 * Puts the member's offer lists, watched offers and notices on one page. The notices are the items
 * of the CardList, while the lists and the watches sit in its header. Both header parts read the
 * workspace themselves, so nothing is passed down to them.
 */
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { offerTitle } from '../../studio';
import { useWorkspace } from '../workspace';
import { Collection } from './Collection';
import { newListForm, watchForm } from './forms';

/** The member's lists of offers, their price and stock alerts, and the notices from these. */
export function ListsSection() {
  const { state, act, busyWith } = useWorkspace();
  const { notices } = state.hub;
  // One unread notice is enough to show the button. It sends 'hub.read' without any fields, so it
  // doesn't single out a notice.
  const hasUnread = notices.some(({ read }) => !read);
  // `toReversed` makes a copy, with the last notice first. A plain `reverse` would reorder the
  // array inside the shared state.
  return (
    <CardList
      items={notices.toReversed()}
      keyOf={({ id }) => id}
      header={
        <>
          <Collections />
          <Watches />
          <Text size={13} color={colors.ink2}>
            تُراجع التنبيهات عند فتح المساحة؛ ليست إشعارات خلفية.
          </Text>
          {hasUnread ? (
            <Button
              outline
              title="تعليم التنبيهات كمقروءة"
              busy={busyWith('hub.read')}
              onPress={() => void act('hub.read')}
            />
          ) : null}
        </>
      }
    >
      {({ title, body, read }) => (
        <Box style={styles.notice}>
          <Text weight={read ? 'regular' : 'bold'}>{title}</Text>
          <Text size={13} color={colors.ink2}>
            {body}
          </Text>
        </Box>
      )}
    </CardList>
  );
}

function Collections() {
  const { state, open, send } = useWorkspace();
  return (
    <>
      <Button
        title="إنشاء قائمة مفضلة"
        onPress={() => open(newListForm((list) => send('hub.collection', list)))}
      />
      {state.hub.collections.map((collection) => (
        <Collection key={collection.id} collection={collection} />
      ))}
    </>
  );
}

/**
 * A watch is identified by its offer: that id is the React key, part of the busy key, and what
 * names the watch in the message. This relies on there being at most one watch per offer. Stopping
 * uses the same 'hub.watch' message as starting, but with `enabled: false` and a target of 0.
 */
function Watches() {
  const { state, act, open, send, busyWith } = useWorkspace();
  return (
    <>
      <Button
        outline
        title="تنبيه سعر أو عودة مخزون"
        onPress={() => open(watchForm(state.offers, (watch) => send('hub.watch', watch)))}
      />
      {state.hub.watches.map(({ offer: offerId }) => {
        // A watch whose offer isn't found keeps its row, so that it can still be stopped.
        const offer = state.offers.find(({ id }) => id === offerId);
        const key = `watch ${offerId}`;
        return (
          <Box key={offerId} style={[ui.box, ui.between]}>
            <Text userContent={Boolean(offer)} style={styles.title}>
              {offerTitle(offer)}
            </Text>
            <SmallButton
              danger
              title="إيقاف المتابعة"
              busy={busyWith(key)}
              onPress={() =>
                void act('hub.watch', { offer: offerId, enabled: false, target: 0 }, { key })
              }
            />
          </Box>
        );
      })}
    </>
  );
}

const styles = {
  notice: { gap: 2 },
  title: { flex: 1 },
} as const;
