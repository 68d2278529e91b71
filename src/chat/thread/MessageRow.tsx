/*
 * Lays out one entry of the conversation: the date if it opens a day, warnings about the other
 * person's message, the bubble, and a foot with the time or the sending state. MessageRow decides
 * once whether the message can be reported. The resulting handler, or its absence, then controls
 * the long press, its hint and the menu button alike, and MessageBody passes it on to the
 * pressable content inside the bubble.
 */
import { useRouter } from 'expo-router';
import Clock from 'lucide-react-native/icons/clock';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { memo } from 'react';
import { Pressable } from 'react-native';

import type { ChatMessage } from '@/core/wire/conversation';
import { IconButton } from '@/kit/controls/IconButton';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fgTone, radius } from '@/kit/look/theme';
import { dateText } from '@/lib/dates';
import { say } from '@/locale/say';
import { appLocale, translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { MessageBody, type BodyProps } from './MessageBody';
import { isAutoReply } from './messageKinds';

interface MessageRowProps extends BodyProps {
  /** The sender's name, for screen readers. */
  senderName: string;
  /** The message arrived or was answered while the conversation was open, so screen readers announce it. */
  isNew: boolean;
  /**
   * True until the server has accepted the message. It can turn false before the message arrives
   * in the thread.
   */
  sending: boolean;
  /** Whether this is the newest own message that the other person has read. */
  isLastRead: boolean;
  /** The first message of its day, which has the date above it. */
  opensDay: boolean;
}

/**
 * memo compares the props one by one, so a row is skipped only if its `message` object and the
 * callbacks from the list are still the same ones. Outgoing messages that haven't arrived get a
 * new object from every rowsOf call and therefore render again.
 */
export const MessageRow = memo(function MessageRow({
  senderName,
  isNew,
  sending,
  isLastRead,
  opensDay,
  ...body
}: MessageRowProps) {
  // Both stay in `body` as well, because MessageBody needs the complete set.
  const { message, mine } = body;
  const router = useRouter();
  // A report needs the id of an arrived message. Outgoing ones have id 0 until then.
  const reportable = !mine && message.kind !== 'system' && message.id > 0;
  // Undefined instead of an empty function, because the hint and the menu button test whether it
  // exists.
  const report = reportable
    ? () => router.push({ pathname: '/report', params: { kind: 'message', message: message.id } })
    : undefined;
  const time = dateText(message.created_at, appLocale(), { hour: '2-digit', minute: '2-digit' });
  // Set on the bubble and on the time. The label of the time carries the sender's name, so the
  // announcement can include who wrote.
  const liveRegion = isNew ? 'polite' : 'none';
  // 'flex-start' follows the layout direction: own messages are on the right in Arabic and on the
  // left in English. The column, the bubble and the foot all take it, which keeps them on the same
  // side.
  const alignment = { alignSelf: mine ? 'flex-start' : 'flex-end' } as const;
  // Own bubbles have the small corner on the left of the screen, others on the right, in both languages.
  const [smallLeft, smallRight] = layoutDirection.isRtl()
    ? [styles.smallEnd, styles.smallStart]
    : [styles.smallStart, styles.smallEnd];
  // For an own message in Arabic this is smallEnd: the end side is the left there, so the left
  // corner gets 4 and the right one 24. In English the left is the start side, so smallStart gives
  // the same picture.
  const smallCorner = mine ? smallLeft : smallRight;

  // The bubble's Pressable is not accessible as a whole, since that would merge its content into
  // one element and keep screen readers from the buttons and photos inside.
  return (
    <Box style={styles.row}>
      {opensDay ? <Day of={message.created_at} /> : null}
      <Box style={[styles.message, alignment]}>
        {!mine && message.warnings.length ? <Warnings of={message.warnings} /> : null}
        <Pressable
          accessible={false}
          accessibilityLiveRegion={liveRegion}
          accessibilityHint={report && translate('اضغط مطولًا للإبلاغ عن الرسالة')}
          delayLongPress={400}
          onLongPress={report}
          style={[styles.bubble, mine ? styles.own : styles.other, smallCorner, alignment]}
        >
          <MessageBody {...body} onLongPress={report} />
        </Pressable>
        <Box style={[styles.foot, alignment]}>
          {sending ? (
            <>
              <Icon of={Clock} size={12} color={colors.ink2} />
              <Text size={11} color={colors.ink2}>
                جارٍ الإرسال…
              </Text>
            </>
          ) : (
            <Text
              userContent
              accessibilityLabel={`${senderName}${say('، ', ', ')}${time}`}
              accessibilityLiveRegion={liveRegion}
              size={11}
              color={colors.ink2}
            >
              {time}
            </Text>
          )}
          {isAutoReply(message) ? (
            <Text size={11} color={colors.ink2}>
              رد تلقائي
            </Text>
          ) : null}
          {isLastRead ? (
            <Text size={11} color={colors.ok}>
              ✓✓ تمت القراءة
            </Text>
          ) : null}
          {report ? (
            <IconButton
              of={EllipsisVertical}
              label="إبلاغ عن الرسالة"
              size={14}
              color={colors.ink2}
              hitSlop={10}
              onPress={report}
              style={styles.more}
            />
          ) : null}
        </Box>
      </Box>
    </Box>
  );
});

function Day({ of }: { of: ChatMessage['created_at'] }) {
  // Both years are in the phone's time zone. A day of 2026 has no year while it is 2026 and gets
  // one from 2027 on. An invalid time gives NaN, which equals nothing, so it takes the format with
  // the year.
  const thisYear = new Date(of).getFullYear() === new Date().getFullYear();
  const text = dateText(
    of,
    appLocale(),
    thisYear ? DAY_FORMAT : { ...DAY_FORMAT, year: 'numeric' },
  );
  return text ? (
    <Text userContent size={12} color={colors.ink2} style={styles.day}>
      {text}
    </Text>
  ) : null;
}

const DAY_FORMAT = { weekday: 'long', day: 'numeric', month: 'long' } as const;

/**
 * The texts serve as keys, so they must differ within a message. The caller leaves the box out
 * when there are none.
 */
function Warnings({ of }: { of: readonly string[] }) {
  return (
    <Box accessibilityRole="alert" style={styles.warnings}>
      <Icon of={TriangleAlert} size={18} color={AMBER} />
      <Box style={styles.warningLines}>
        {of.map((warning) => (
          <Text key={warning} size={12} color={fgTone(AMBER)}>
            {warning}
          </Text>
        ))}
      </Box>
    </Box>
  );
}

const AMBER = '#7A4B00';

/**
 * In a row 400 wide a message takes at most 348, which leaves a margin on the opposite side. The
 * small corner styles set only the two bottom corners, and the top ones keep the radius of
 * `bubble`.
 */
const styles = {
  row: { gap: 12 },
  message: { maxWidth: '87%', gap: 6 },
  // A long link has no space to break at. Without this limit it would push the bubble off the screen.
  bubble: compactStyle({ maxWidth: '100%', padding: 16, borderRadius: radius.surface } as const),
  own: { backgroundColor: colors.primary },
  other: { backgroundColor: colors.light },
  // Uses start and end, because the phone swaps `left` and `right` in Arabic and a browser doesn't.
  smallStart: compactStyle({ borderBottomStartRadius: 4, borderBottomEndRadius: 24 } as const),
  smallEnd: compactStyle({ borderBottomStartRadius: 24, borderBottomEndRadius: 4 } as const),
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 6 },
  more: { minWidth: 24, minHeight: 24 },
  day: { textAlign: 'center' },
  warnings: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: radius.md,
    backgroundColor: bgTone('#FFF3D6'),
  },
  warningLines: { flexShrink: 1, gap: 4 },
} as const;
