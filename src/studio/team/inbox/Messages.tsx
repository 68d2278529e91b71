import { useState } from 'react';

import type { TeamThread } from '@/core/wire/studio/team';
import { momentText } from '@/kit/format';
import { Box } from '@/kit/primitives';
import { SmallButton } from '@/kit/SmallButton';
import { Text } from '@/kit/Text';
import { colors, fgTone } from '@/kit/theme';
import { ui } from '@/kit/ui';

/** Of a long conversation the latest words; the rest waits behind a button. */
const LATEST = 8;
const LINK = /https?:\/\/|www\./i;

export function Messages({ of: { messages } }: { of: TeamThread }) {
  const [all, setAll] = useState(false);
  const shown = all ? messages : messages.slice(-LATEST);
  return (
    <>
      {shown.length < messages.length ? (
        <SmallButton
          title={`الرسائل السابقة (${messages.length - shown.length})`}
          onPress={() => setAll(true)}
        />
      ) : null}
      {shown.map(({ id, name, body, at }, place) => (
        <Box key={id ?? place} style={styles.message}>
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
            <Text size={13} color={WARNING}>
              الرابط خارج تافريو. لا تشارك رمز دخولك أو تدفع خارج مسار الصفقة.
            </Text>
          ) : null}
        </Box>
      ))}
    </>
  );
}

const WARNING = fgTone('#B45309');

const styles = { message: { gap: 2 }, name: { flex: 1 } } as const;
