import { Tap } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

interface SmallButtonProps {
  title: string;
  onPress: () => void;
  /** Where the title alone doesn't say what it is about. */
  accessibilityLabel?: string;
  busy?: boolean;
  disabled?: boolean;
}

/** One of several things to do with a card, in a wrapping row of them. */
export function SmallButton({ title, ...press }: SmallButtonProps) {
  return (
    <Tap {...press} style={styles.button}>
      <Text size={13} weight="medium" color={colors.navy} style={styles.title}>
        {title}
      </Text>
    </Tap>
  );
}

const styles = {
  button: {
    borderWidth: 1,
    borderColor: bgTone('#D9E0E6'),
    borderRadius: 12,
    paddingHorizontal: 14,
    paddingVertical: 6,
  },
  title: { textAlign: 'center' },
} as const;
