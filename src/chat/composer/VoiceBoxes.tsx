/*
 * Draws the two boxes that replace the text input during a voice note: one with the running time
 * while recording, one with a player afterwards. Neither keeps state; presses go back to the
 * composer through the callbacks. Sending isn't offered here, since the composer's round button
 * does that.
 */
import Square from 'lucide-react-native/icons/square';
import Trash from 'lucide-react-native/icons/trash-2';

import { IconButton } from '@/kit/controls/IconButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { AudioBubble } from '../thread/AudioBubble';
import { inputAreaStyle } from './inputAreaStyle';

interface BoxProps {
  busy: boolean;
  onDelete: () => void;
}

/**
 * What is left in deleteProps is just busy and onDelete, which go on to the delete button.
 */
export function RecordingBox({
  elapsedMs,
  onReview,
  ...deleteProps
}: BoxProps & { elapsedMs: number; onReview: () => void }) {
  return (
    <Box style={[inputAreaStyle, styles.box, styles.recording]}>
      <Box style={styles.dot} />
      <Text weight="bold" color={colors.red}>
        {durationText(elapsedMs)}
      </Text>
      <Text size={13} color={colors.ink2} numberOfLines={1} style={styles.fill}>
        جارٍ التسجيل…
      </Text>
      <IconButton
        of={Square}
        size={20}
        label="إيقاف التسجيل للمراجعة"
        disabled={deleteProps.busy}
        onPress={onReview}
      />
      <DeleteButton {...deleteProps} />
    </Box>
  );
}

/**
 * The player is given only the file's address, so the file has to exist as long as this box is
 * shown.
 */
export function ReviewBox({ uri, ...deleteProps }: BoxProps & { uri: string }) {
  return (
    <Box style={[inputAreaStyle, styles.box]}>
      <Box style={styles.fill}>
        <AudioBubble uri={uri} />
      </Box>
      <DeleteButton {...deleteProps} />
    </Box>
  );
}

/**
 * Disabled while busy, so a note can't be deleted here in the middle of being sent.
 */
function DeleteButton({ busy, onDelete }: BoxProps) {
  return (
    <IconButton
      of={Trash}
      size={20}
      color={colors.red}
      label="حذف التسجيل"
      disabled={busy}
      onPress={onDelete}
    />
  );
}

/** 61999 → "1:01". */
function durationText(ms: number): string {
  // Rounds down, so 5500 gives "0:05" and a second counts only once it is complete.
  const seconds = Math.floor(ms / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

/**
 * The filling part takes the spare width and keeps the buttons at the end of the row.
 */
const styles = {
  box: { alignItems: 'center', gap: 8 },
  recording: { borderColor: colors.red },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.red },
  fill: { flex: 1 },
} as const;
