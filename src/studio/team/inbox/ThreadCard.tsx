/*
 * Draws one thread as a card whose head toggles it. Closed, the card previews the last message;
 * expanded, it mounts the conversation with its agreements, actions, messages and reply field.
 * Which card is expanded is decided by the parent, and the actions open forms through the shared
 * team state, depending on the member's rights.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';

import type { TeamThread } from '@/core/wire/studio/team';
import { Card } from '@/kit/content/Card';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { mayAssignStaff, speaksForStore } from '../rights';
import { useTeam } from '../team';
import { PinnedDeal, ProposedMeeting } from './Agreements';
import { Composer } from './Composer';
import { assignForm, dealForm, meetingForm } from './forms';
import { Messages } from './Messages';

interface ThreadCardProps {
  thread: TeamThread;
  /**
   * Owned by the parent, so that opening one card closes another.
   */
  expanded: boolean;
  onToggle: () => void;
}

export function ThreadCard({ thread, expanded, onToggle }: ThreadCardProps) {
  const { title, assigned, messages } = thread;
  const { companies } = useTeam().state;
  // Empty if the thread's company isn't in the state, for instance when the seller has none. An
  // assigned member who isn't found here is shown under a general label instead of a name.
  const staff = companies.find(({ id }) => id === thread.company)?.members ?? [];
  // Undefined in a thread without messages, which then has no preview.
  const lastMessage = messages.at(-1);
  return (
    <Card>
      <Tap
        userContent
        accessibilityLabel={title}
        expanded={expanded}
        onPress={onToggle}
        style={styles.head}
      >
        <Box style={styles.words}>
          <Text userContent weight="bold" size={16}>
            {title}
          </Text>
          {assigned ? (
            <Text size={13} color={colors.ink2}>
              {`المسؤول: ${staff.find(({ user }) => user === assigned)?.name ?? 'عضو الفريق'}`}
            </Text>
          ) : null}
          {lastMessage && !expanded ? (
            <Text userContent numberOfLines={1} color={colors.ink2}>
              {`${lastMessage.name}: ${lastMessage.body}`}
            </Text>
          ) : null}
        </Box>
        <Icon of={expanded ? ChevronUp : ChevronDown} size={20} color={colors.ink2} />
      </Tap>
      {expanded ? <Conversation thread={thread} /> : null}
    </Card>
  );
}

/**
 * Mounted just while the card is expanded. Closing the card therefore resets `Messages` to its
 * latest few, whereas an unsent reply survives, because `Composer` keeps it in the shared drafts.
 * Assigning needs a manager's rights or the seller's own, and fixing the deal needs the right to
 * speak for the store; a meeting can be suggested by either side.
 */
function Conversation({ thread }: { thread: TeamThread }) {
  const { state, myId, open, send } = useTeam();
  const { companies } = state;
  return (
    <>
      {thread.deal ? <PinnedDeal thread={thread} deal={thread.deal} /> : null}
      {thread.meeting ? <ProposedMeeting thread={thread} meeting={thread.meeting} /> : null}
      <SmallButtons>
        {mayAssignStaff(companies, thread, myId) ? (
          <SmallButton
            title="توزيع المحادثة"
            onPress={() => open(assignForm(thread, companies, send))}
          />
        ) : null}
        {speaksForStore(companies, thread, myId) ? (
          <SmallButton title="تثبيت تفاصيل الصفقة" onPress={() => open(dealForm(thread, send))} />
        ) : null}
        <SmallButton
          title={say('اقتراح لقاء في مكان عام', 'Suggest a meeting')}
          onPress={() => open(meetingForm(thread, send))}
        />
      </SmallButtons>
      <Messages of={thread} />
      <Composer thread={thread} />
    </>
  );
}

const styles = {
  head: { flexDirection: 'row', gap: 10 },
  words: { flex: 1, gap: 2 },
} as const;
