import Paperclip from 'lucide-react-native/icons/paperclip';
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import type { ReactNode } from 'react';

import { IconButton } from '@/kit/IconButton';
import { Box, Input } from '@/kit/primitives';
import { bgTone, colors } from '@/kit/theme';
import { ui } from '@/kit/ui';
import { translate } from '@/locale/translate';

export interface ChatComposerProps {
  /** The unsent text. */
  body: string;
  onChangeBody: (text: string) => void;
  /** A photo is being chosen. What is sent shows in the conversation at once and keeps nobody waiting. */
  busy: boolean;
  onSendText: () => void;
  onAttach: () => void;
  onPickPhoto?: () => void;
  /** Settles when the voice note has arrived. */
  onSendAudio: (uri: string, durationMs: number) => Promise<void>;
  /** Stands over the input: an open panel. */
  above?: ReactNode;
}

/** The bar at the foot of a conversation. */
export function ChatComposer({
  body,
  onChangeBody,
  busy,
  onSendText,
  onAttach,
  above,
}: ChatComposerProps) {
  return (
    <Box style={styles.bar}>
      {above}
      <Box style={ui.row}>
        <Input
          value={body}
          onChangeText={onChangeBody}
          placeholder={translate('اكتب رسالة')}
          accessibilityLabel={translate('اكتب رسالتك هنا')}
          maxLength={4000}
          multiline
          style={[ui.field, styles.input]}
        />
        <IconButton of={Paperclip} label="المرفقات والأدوات" onPress={onAttach} />
        <IconButton
          of={SendHorizontal}
          label="إرسال الرسالة"
          disabled={busy || !body.trim()}
          onPress={onSendText}
        />
      </Box>
    </Box>
  );
}

const styles = {
  bar: { padding: 10, gap: 10, borderTopWidth: 1, borderTopColor: bgTone('#F0F2F5') },
  input: { flex: 1, minHeight: 45, color: colors.ink },
} as const;
