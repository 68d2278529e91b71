import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';

import { audioSource } from '@/core/media';
import { useAction } from '@/kit/data/useAction';
import { Icon } from '@/kit/look/Icon';
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { useVoicePlayer } from '@/platform/voicePlayer';

interface AudioBubbleProps {
  /** A server path, or a file of this phone. */
  uri: string;
  /** True on a dark bubble. */
  light?: boolean;
  onLongPress?: () => void;
}

/** A voice note. A press plays it, the next one pauses it. */
export function AudioBubble({ uri, light = false, onLongPress }: AudioBubbleProps) {
  const { playing, duration, play, pause } = useVoicePlayer(audioSource(uri));
  const { run } = useAction({ alerts: true });
  const color = light ? '#fff' : colors.navy;

  return (
    <Tap
      accessibilityLabel={playing ? 'إيقاف الصوت' : 'تشغيل الرسالة الصوتية'}
      onPress={() => void run(playing ? pause : play)}
      onLongPress={onLongPress}
      style={styles.row}
    >
      <Icon of={playing ? Pause : Play} size={22} color={color} />
      <Text color={color}>{`رسالة صوتية · ${Math.ceil(duration)} ث`}</Text>
    </Tap>
  );
}

const styles = { row: { flexDirection: 'row', gap: 10 } } as const;
