/*
 * Draws the messages whose content is in `meta` instead of the body: a location with two map
 * links, or a meeting with its time, status and buttons. StructuredBubble checks the kind and
 * hands `meta` to Place or Meeting. In a meeting, the status and the side of the conversation
 * decide which buttons appear. Every button ends in the same `answer` function, which tells the
 * server first and then calls onChanged, so the new status comes back through the props.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import MapPin from 'lucide-react-native/icons/map-pin';

import { Cl } from '@/core/listingApi';
import type { ChatMessage, MeetingProposal, SharedLocation } from '@/core/wire/conversation';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { useAction } from '@/kit/data/useAction';
import { confirmStep } from '@/kit/frames/Alert';
import { openExternal, openMap } from '@/kit/frames/links';
import { momentText } from '@/kit/look/format';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { dateText } from '@/lib/dates';
import { mapUrl } from '@/lib/mapUrl';
import { appLocale, translate } from '@/locale/translate';

import { placeLabel } from '../meetingPlaces';
import { bubbleColors } from './bubbleColors';
import { meetingStatusText } from './messageKinds';

interface StructuredBubbleProps {
  item: ChatMessage;
  mine: boolean;
  /**
   * Sent together with the message id when a meeting is answered.
   */
  convId: number;
  /** Called after the meeting was answered. */
  onChanged: () => unknown;
}

/** A proposed meeting or a shared location. Renders nothing if its time or position is missing. */
export function StructuredBubble({ item, ...rest }: StructuredBubbleProps) {
  // Without this default, a message that has no `meta` would throw at the checks below instead of
  // rendering nothing.
  const { meta = {} } = item;
  // Every other kind is treated as a meeting, so callers have to check with isStructured first.
  if (item.kind === 'location') return <Place meta={meta} mine={rest.mine} />;
  return meta.at ? <Meeting id={item.id} meta={meta} {...rest} /> : null;
}

function Place({ meta, mine }: { meta: SharedLocation; mine: boolean }) {
  const { lat, lng, approx, label } = meta;
  const { strong, soft } = bubbleColors(mine);
  // Compares with undefined because 0 is a valid coordinate: a place on the equator has `lat` 0
  // and must still be shown.
  if (lat === undefined || lng === undefined) return null;
  // Only an explicit `approx: false` is called an exact place. If the field is missing, the title
  // says approximate, so it never promises more than the message does.
  return (
    <Box style={styles.lines}>
      <Heading of={MapPin} title={approx === false ? 'موقع محدد' : 'موقع تقريبي'} color={strong} />
      {label ? (
        <Text userContent color={strong}>
          {label}
        </Text>
      ) : null}
      <Box style={styles.links}>
        <Tap accessibilityRole="link" onPress={() => openMap(lat, lng).catch(notifyError)}>
          <Text weight="bold" color={strong} style={styles.link}>
            افتح في الخرائط
          </Text>
        </Tap>
        <Tap accessibilityRole="link" onPress={() => openExternal(mapUrl({ lat, lng }))}>
          <Text size={12} color={soft} style={styles.link}>
            OpenStreetMap
          </Text>
        </Tap>
      </Box>
    </Box>
  );
}

/**
 * Takes `id` and `meta` in place of the whole item, after StructuredBubble has made sure that
 * there is a time.
 */
type MeetingProps = { id: number; meta: MeetingProposal } & Omit<StructuredBubbleProps, 'item'>;

function Meeting({ id, meta, mine, convId, onChanged }: MeetingProps) {
  // The empty default keeps the word "undefined" out of the line that joins the place and its
  // name.
  const { place, name = '', at, alternative, note, status } = meta;
  const { strong, soft, good } = bubbleColors(mine);
  const { run, busy } = useAction({ alerts: true });
  // A meeting without a status hasn't been answered yet. 'accepted', 'declined' and 'cancelled'
  // all end the choice.
  const isOpen = status === undefined || status === 'proposed';
  // Callers name only the flags that are true. Taking the alternative sends accept true,
  // takesAlternative true, cancel false. Declining sends three times false, and cancelling sets
  // only the last one.
  const answer = ({ accept = false, takesAlternative = false, cancel = false }) => {
    void run(async () => {
      await Cl.answerMeeting(convId, id, accept, takesAlternative, cancel);
      await onChanged();
    });
  };
  // Asks before `run` starts, so the buttons aren't busy while the question is open, and nothing
  // is sent unless it is confirmed.
  async function cancelMeeting() {
    if (await confirmStep({ label: 'إلغاء الموعد', final: true })) answer({ cancel: true });
  }
  // Either person can cancel an accepted meeting, but only the receiver can answer an open one.
  // The two groups of buttons never appear together, because 'accepted' is not an open status.
  return (
    <Box style={styles.lines}>
      <Heading of={CalendarDays} title="اقتراح لقاء في مكان عام" color={strong} />
      <Text userContent color={strong}>{`${translate(placeLabel(place))}: ${name}`}</Text>
      <Text userContent weight="medium" color={strong}>
        {dateText(at, appLocale(), MEETING_TIME)}
      </Text>
      {status === 'proposed' && alternative ? (
        <Text userContent color={strong}>
          {`${translate('الموعد البديل: ')}${momentText(alternative)}`}
        </Text>
      ) : null}
      {note ? (
        <Text userContent size={13} color={soft}>
          {note}
        </Text>
      ) : null}
      <Text weight="bold" size={12} color={status === 'accepted' ? good : soft}>
        {meetingStatusText(status)}
      </Text>
      {status === 'accepted' ? (
        <Button outline title="إلغاء الموعد" busy={busy} onPress={() => void cancelMeeting()} />
      ) : null}
      {!mine && isOpen ? (
        <>
          <Button title="قبول الموعد" busy={busy} onPress={() => answer({ accept: true })} />
          {alternative ? (
            <Button
              title="قبول الموعد البديل"
              busy={busy}
              onPress={() => answer({ accept: true, takesAlternative: true })}
            />
          ) : null}
          <Button outline title="اعتذار" busy={busy} onPress={() => answer({ accept: false })} />
        </>
      ) : null}
    </Box>
  );
}

/**
 * Used by both bubbles. The title may shrink, so a long one wraps next to the icon instead of
 * running out of the bubble.
 */
function Heading({ of, title, color }: { of: Glyph; title: string; color: string }) {
  return (
    <Box style={styles.heading}>
      <Icon of={of} size={20} color={color} />
      <Text weight="bold" size={16} color={color} style={styles.title}>
        {title}
      </Text>
    </Box>
  );
}

/**
 * Has the full day as well as the hour, because a meeting is usually on another day than the
 * message that proposes it.
 */
const MEETING_TIME = {
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  hour: 'numeric',
  minute: '2-digit',
} as const;

const styles = {
  lines: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  links: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  link: { textDecorationLine: 'underline' },
} as const;
