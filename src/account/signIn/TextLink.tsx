/*
 * Shows bold text that can be pressed and is announced as a link, for actions that rank below a
 * page's buttons.
 */
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function TextLink({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Tap accessibilityRole="link" onPress={onPress} style={styles.link}>
      <Text weight="bold" size={15} color={colors.navy}>
        {title}
      </Text>
    </Tap>
  );
}

const styles = { link: { alignItems: 'center' } } as const;
