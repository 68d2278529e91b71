/*
 * Shows a thread's messages as bubbles, the latest ones first of all, with older ones behind a
 * button. Each bubble is placed and coloured by whether its sender belongs to the reader's side,
 * and a text that seems to contain a link gets a warning below it.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { TeamThread } from '@/core/wire/studio/team';
import { SmallButton } from '@/kit/controls/SmallButton';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, fgTone, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { useTeam } from '../team';

/** A button shows the earlier messages. */
const SHOWN_AT_FIRST = 8;
/**
 * Without the `g` flag, `test` keeps no position between calls, so one shared expression gives the
 * same answer for each message.
 */
const LINK = /https?:\/\/|www\./i;

export function Messages({ of: { messages, buyer, company } }: { of: TeamThread }) {
  const { state, myId } = useTeam();
  const myName = useSession((session) => session.user?.name);
  // The reader's side depends on the role in this thread. For the buyer it is just their own name;
  // for anyone else it also includes the members of the thread's company, if that company is in
  // the state.
  const colleagues =
    buyer === myId ? [] : state.companies.find(({ id }) => id === company)?.members;
  // Messages contain the sender's name, but no id.
  const isOurs = (name: string) =>
    name === myName || colleagues?.some((colleague) => colleague.name === name);
  const [showsAll, setShowsAll] = useState(false);
  // A negative start counts from the end: of 20 messages the last 8 are shown and the button
  // offers 12. With 5 messages `slice` returns all 5 and there is no button.
  const shownMessages = showsAll ? messages : messages.slice(-SHOWN_AT_FIRST);
  return (
    <>
      {shownMessages.length < messages.length ? (
        <SmallButton
          title={`الرسائل السابقة (${messages.length - shownMessages.length})`}
          onPress={() => setShowsAll(true)}
        />
      ) : null}
      {shownMessages.map(({ id, name, body, at }, index) => (
        <Box key={id ?? index} style={[styles.message, isOurs(name) ? styles.ours : styles.theirs]}>
          <Box style={ui.between}>
            <Text userContent weight="bold" size={13} style={styles.name}>
              {name}
            </Text>
            <Text size={12} color={colors.ink3}>
              {momentText(at)}
            </Text>
          </Box>
          <Text userContent selectable>
            {body}
          </Text>
          {LINK.test(body) ? (
            <Text size={13} color={WARNING_COLOR}>
              الرابط خارج تافريو. لا تشارك رمز دخولك أو تدفع خارج مسار الصفقة.
            </Text>
          ) : null}
        </Box>
      ))}
    </>
  );
}

const WARNING_COLOR = fgTone('#B45309');

const styles = {
  message: { width: '87%', gap: 2, padding: 12, borderRadius: radius.md },
  ours: { alignSelf: 'flex-start', backgroundColor: colors.okSoft },
  theirs: { alignSelf: 'flex-end', backgroundColor: colors.g3 },
  name: { flex: 1 },
} as const;
