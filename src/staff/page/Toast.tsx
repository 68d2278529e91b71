import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { radius } from '@/kit/look/theme';

/** The result of a form. The tone "ok" is green, all others are red. */
export interface ToastMessage {
  tone: string;
  text: string;
}

/** A message at the bottom of the screen. A press closes it. */
export function Toast({ message, hide }: { message: ToastMessage | null; hide: () => void }) {
  if (!message) return null;
  return (
    <Tap
      accessibilityLiveRegion="polite"
      onPress={hide}
      style={[styles.toast, message.tone === 'ok' ? styles.ok : styles.bad]}
    >
      <Text weight="bold" color="#fff" style={styles.text}>
        {message.text}
      </Text>
    </Tap>
  );
}

const styles = {
  toast: {
    position: 'absolute',
    bottom: 20,
    start: 16,
    end: 16,
    borderRadius: radius.md,
    paddingHorizontal: 16,
    paddingVertical: 12,
    elevation: 6,
  },
  ok: { backgroundColor: '#11573F' },
  bad: { backgroundColor: '#9B1C1C' },
  text: { textAlign: 'center' },
} as const;
