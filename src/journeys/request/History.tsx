/*
 * Shows the history of a request as a section, with the last recorded entry on top. Each stored
 * note is split by readHistoryNote into the step's name and the user's own words, and either part
 * is left out when it is empty.
 */
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { Section } from '@/kit/content/Section';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { entryOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { readHistoryNote } from '../history';

/** English for steps that share their Arabic with a button. */
const DONE_IN_ENGLISH: Readonly<Record<string, string>> = {
  'طلب تعديل': 'Changes requested',
  'إلغاء الطلب': 'Request cancelled',
};

/**
 * Only the Arabic names in the table get their own English here; any other name is returned
 * unchanged.
 */
function eventText(event: string): string {
  const english = entryOf(DONE_IN_ENGLISH, event);
  return english ? say(event, english) : event;
}

export function History({ request: { history }, me }: { request: JourneyRequest; me: number }) {
  // toReversed makes a copy, so the order inside the request stays as it was.
  return (
    <Section title="سجل الاتفاق والتنفيذ">
      {history.toReversed().map(({ actor, at, note }, index) => {
        const { event, userNote } = readHistoryNote(note);
        return (
          <Box key={`${at} ${index}`} style={index ? styles.next : styles.entry}>
            <Text userContent size={12} color={colors.ink2}>
              {joined([actor === me ? 'أنت' : 'الطرف الآخر', momentText(at)])}
            </Text>
            {event ? <Text weight="medium">{eventText(event)}</Text> : null}
            {userNote ? (
              <Text userContent selectable>
                {userNote}
              </Text>
            ) : null}
          </Box>
        );
      })}
    </Section>
  );
}

const entryStyle = { gap: 2 } as const;

/**
 * The first entry has no line above it, so a line appears only between two entries.
 */
const styles = {
  entry: entryStyle,
  next: { ...entryStyle, borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4'), paddingTop: 10 },
} as const;
