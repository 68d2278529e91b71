/*
 * Shows one sent ticket as a card: subject, message, attachments and status, without state or
 * requests of its own. An attachment appears as its file name, cut from the address, above the
 * attachment itself.
 */
import type { SupportTicket } from '@/core/wire/support';
import { SupportAttachment } from '@/kit/content/attachments';
import { Card } from '@/kit/content/Card';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { fileName } from './attachments';

export function Ticket({
  ticket: { subject, body, attachments, status },
}: {
  /**
   * The address of an attachment is its React key, so the addresses within one ticket have to
   * differ. The status is printed as it arrives, without translation.
   */
  ticket: SupportTicket;
}) {
  return (
    <Card gap={8}>
      <Text userContent weight="bold">
        {subject}
      </Text>
      <Text userContent>{body}</Text>
      {attachments.map((uri) => (
        <Box key={uri} style={styles.attachment}>
          <Text size={13} color={colors.ink2}>
            {say('مرفق محفوظ: ', 'Saved attachment: ') + fileName(uri)}
          </Text>
          <SupportAttachment uri={uri} />
        </Box>
      ))}
      <Text size={13} color={colors.ok}>
        {status}
      </Text>
    </Card>
  );
}

const styles = {
  attachment: { gap: 6 },
} as const;
