/*
 * Shows one of three boxes beside a round button, and decides what that button does. useVoiceNote
 * supplies the elapsed time during a recording and a clip once it has stopped; with neither, the
 * text input is shown. The button sends the voice note if there is one, otherwise the text, and
 * with no text it starts a recording. The text isn't kept here: it comes in as body and changes go
 * out through onChangeBody.
 */
import Mic from 'lucide-react-native/icons/mic';
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { layoutDirection } from '@/platform/direction';

import { TextBox, type TextBoxProps } from './TextBox';
import { useVoiceNote } from './useVoiceNote';
import { RecordingBox, ReviewBox } from './VoiceBoxes';

interface ChatComposerProps extends TextBoxProps {
  onSendText: () => void;
  /** Resolves once the voice note has arrived. */
  onSendAudio: (uri: string, durationMs: number) => Promise<void>;
  /** An open panel, shown above the input. */
  above?: ReactNode;
}

/** The bar at the bottom of a conversation, for text and for voice notes of up to a minute. */
export function ChatComposer({ onSendText, onSendAudio, above, ...textProps }: ChatComposerProps) {
  // The promise of onSendAudio matters to the hook: the tests expect the file to be deleted once
  // it resolves, and the note to stay for another try if it rejects.
  const voice = useVoiceNote(onSendAudio);
  const { elapsed, clip } = voice;
  // Either kind of work blocks both, so no recording can be started while a photo is being sent.
  const busy = textProps.busy || voice.busy;

  /** Sends the voice note or the text. Null if there is neither; the button then starts a recording. */
  let sendAction: { label: string; press: () => void } | null = null;
  // Compared with null because a recording starts at 0 ms, which a plain truth check would take
  // for no recording. The voice note is checked before the text, just as its box replaces the
  // input below.
  if (elapsed !== null || clip) {
    sendAction = { label: 'إرسال الرسالة الصوتية', press: voice.send };
  } else if (textProps.body.trim()) {
    // Trimmed for this check only: three spaces leave sendAction null, so the microphone stays.
    sendAction = { label: 'إرسال الرسالة', press: onSendText };
  }

  // Enter calls sendAction only, so in an empty input it does nothing, whereas the button would
  // start a recording. It needs its own check of busy, since it doesn't pass through the button.
  // The send icon is flipped in right-to-left layouts so that it points along the reading
  // direction.
  return (
    <Box style={[ui.column, styles.bar]}>
      {above}
      <Box style={styles.row}>
        {elapsed !== null ? (
          <RecordingBox
            elapsedMs={elapsed}
            busy={busy}
            onReview={voice.review}
            onDelete={voice.discard}
          />
        ) : clip ? (
          <ReviewBox uri={clip.uri} busy={busy} onDelete={voice.discard} />
        ) : (
          <TextBox {...textProps} busy={busy} onEnter={() => !busy && sendAction?.press()} />
        )}
        <Tap
          accessibilityLabel={sendAction?.label ?? 'تسجيل رسالة صوتية (حتى دقيقة)'}
          onPress={sendAction?.press ?? voice.start}
          busy={busy}
          style={sendAction ? styles.active : styles.action}
        >
          {busy ? (
            <ActivityIndicator color={sendAction ? '#fff' : colors.navy} />
          ) : sendAction ? (
            <View style={layoutDirection.isRtl() && styles.mirrored}>
              <Icon of={SendHorizontal} size={22} color="#fff" />
            </View>
          ) : (
            <Icon of={Mic} size={22} color={colors.navy} />
          )}
        </Tap>
      </Box>
    </Box>
  );
}

const buttonStyle = {
  width: 46,
  height: 46,
  borderRadius: 23,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderColor: bgTone('#E5E7EB'),
  backgroundColor: colors.card,
} as const;

/**
 * The bar may shrink so that an open panel inside it can shrink too.
 */
const styles = {
  bar: {
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 8,
    gap: 10,
    borderTopWidth: 1,
    borderTopColor: bgTone('#F0F2F5'),
    backgroundColor: colors.card,
  },
  // Keeps the button beside the last line while the input grows upwards.
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  action: naturalStyle(buttonStyle),
  active: naturalStyle({
    ...buttonStyle,
    backgroundColor: colors.primary,
    borderColor: colors.primary,
  } as const),
  mirrored: { transform: [{ scaleX: -1 }] },
} as const;
