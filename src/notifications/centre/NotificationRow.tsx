/*
 * Draws one notification in the list: picture, title, body, age, unread dot, menu button and the
 * buttons of its actions. The row holds no state of its own. Touches, swipes and screen reader
 * actions all end in the shared handlers, which receive the item, and changes come back as new
 * props. SwipeRow wraps the content and lends it a function that tells a finished swipe from a
 * press, so that one touch does not do two things.
 */
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import { memo } from 'react';

import type { NotificationAction, NotificationItem } from '@/core/wire/notification';
import { IconButton } from '@/kit/controls/IconButton';
import { Box, ItemNameContext, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

import { wordsOf } from '../words';
import { lookOf } from './look';
import { SwipeRow } from './SwipeRow';
import { Visual } from './Visual';
import { relTime } from './when';

interface NotificationRowProps {
  item: NotificationItem;
  /** The row is one of the urgent ones on top. */
  pinned: boolean;
  /** The action whose request is running. */
  busyAction?: NotificationAction['id'];
  /**
   * One object serves all rows, because each function takes the item as an argument. Functions
   * bound to a single item would be new for each row and defeat the memo below.
   */
  handlers: RowHandlers;
}

/** These functions must stay the same while the list is shown, or all its rows render again. */
export interface RowHandlers {
  open(item: NotificationItem): void;
  runAction(item: NotificationItem, action: NotificationAction): void;
  openMenu(item: NotificationItem): void;
  toggleRead(item: NotificationItem): void;
  hide(item: NotificationItem): void;
}

/**
 * Time in milliseconds that a touch must last to open the menu instead of the notification.
 */
const LONG_PRESS_MS = 380;

/**
 * The memo compares props by identity, so a changed notification must arrive as a new item object.
 * An item changed in place would leave the old title, dot and colors on the screen.
 */
export const NotificationRow = memo(function NotificationRow({
  item,
  pinned,
  busyAction,
  handlers,
}: NotificationRowProps) {
  const { read, priority, actions } = item;
  const { title, body } = wordsOf(item);
  // Both conditions are needed for the red look: a pinned row with priority 1 keeps the normal
  // colors, and so does a row with priority 0 that stands under its day.
  const isMostUrgent = pinned && priority === 0;
  return (
    <SwipeRow
      read={read}
      onToggleRead={() => handlers.toggleRead(item)}
      onHide={() => handlers.hide(item)}
    >
      {(wasDragged) => (
        <Box style={[styles.row, read ? null : styles.unread, isMostUrgent && styles.urgent]}>
          <Box style={styles.top}>
            <Tap
              userContent
              accessibilityLabel={`${title}. ${body}${read ? '' : ` — ${translate('غير مقروء')}`}`}
              accessibilityHint={translate('يفتح الإشعار ويعلّمه مقروءًا')}
              accessibilityActions={[
                {
                  name: 'toggleRead',
                  label: translate(read ? 'تعليم كغير مقروء' : 'تعليم كمقروء'),
                },
                { name: 'hide', label: translate('إخفاء هذا الإشعار') },
                { name: 'longpress', label: translate('خيارات الإشعار') },
              ]}
              onAccessibilityAction={({ nativeEvent: { actionName } }) => {
                // Swiping and holding are hard to do with a screen reader, so the same three
                // functions are offered as named actions. The names must match those in
                // accessibilityActions. They skip the wasDragged check because no finger has moved
                // the row.
                if (actionName === 'toggleRead') handlers.toggleRead(item);
                if (actionName === 'hide') handlers.hide(item);
                if (actionName === 'longpress') handlers.openMenu(item);
              }}
              delayLongPress={LONG_PRESS_MS}
              onLongPress={() => {
                // The check runs when the touch fires, not when the row renders. Without it, a
                // slow swipe could also open the menu.
                if (!wasDragged()) handlers.openMenu(item);
              }}
              onPress={() => {
                // Without this check, letting go after a swipe could open the notification that
                // was just hidden or marked.
                if (!wasDragged()) handlers.open(item);
              }}
              style={styles.body}
            >
              <Visual item={item} />
              <Box style={styles.words}>
                <Text userContent size={15} weight={read ? 'medium' : 'bold'} numberOfLines={2}>
                  {title}
                </Text>
                {body ? (
                  <Text userContent size={13} color={colors.ink2} numberOfLines={2}>
                    {body}
                  </Text>
                ) : null}
                <Text userContent size={12} color={colors.ink3} numberOfLines={1}>
                  {`${relTime(item.at, isEnglish())} · ${translate(lookOf(item).label)}`}
                </Text>
              </Box>
            </Tap>
            <Box style={styles.end}>
              <Box style={[styles.dot, read ? null : styles.lit]} />
              <ItemNameContext value={title}>
                <IconButton
                  of={EllipsisVertical}
                  label="خيارات الإشعار"
                  size={18}
                  color={colors.ink3}
                  onPress={() => handlers.openMenu(item)}
                />
              </ItemNameContext>
            </Box>
          </Box>
          {actions.length > 0 ? (
            <Box style={styles.actions}>
              {actions.map((action) => (
                <Tap
                  key={action.id}
                  busy={busyAction === action.id}
                  onPress={() => handlers.runAction(item, action)}
                  style={styles.action}
                >
                  <Text size={13} weight="bold" color={colors.navy}>
                    {action.label}
                  </Text>
                </Tap>
              ))}
            </Box>
          ) : null}
        </Box>
      )}
    </SwipeRow>
  );
});

/**
 * Later styles win in the row's style list, so an urgent unread row is red and not the unread
 * color. The dot keeps its size when the row is read and merely loses its color, so nothing moves.
 * The actions start at 72 to line up with the words: 12 padding, 48 for the picture and 12 gap.
 */
const styles = {
  row: {
    borderRadius: radius.surface,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: bgTone('#fff'),
  },
  unread: { backgroundColor: colors.lightSoft, borderColor: colors.light },
  urgent: {
    backgroundColor: colors.redSoft,
    borderColor: bgTone('#F3C7CA'),
    borderStartWidth: 4,
    borderStartColor: colors.red,
  },
  top: { flexDirection: 'row' },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: 12,
    paddingStart: 12,
  },
  words: { flex: 1, gap: 2 },
  end: { alignItems: 'center', paddingTop: 16 },
  dot: { width: 9, height: 9, borderRadius: 5 },
  lit: { backgroundColor: colors.accent },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingStart: 72,
    paddingEnd: 12,
    paddingBottom: 12,
  },
  action: {
    alignItems: 'center',
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.navy,
    paddingHorizontal: 16,
    backgroundColor: bgTone('#fff'),
  },
} as const;
