import { useRouter } from 'expo-router';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';

import { Icon } from '@/kit/Icon';
import { Box, Tap } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { bgTone, colors, radius } from '@/kit/theme';
import { translate } from '@/locale/translate';

import { badgeText } from './badge';

interface AdminEntryButtonProps {
  /** What waits for an answer. */
  waiting?: number;
  size?: number;
}

/** The way into the staff area. */
export function AdminEntryButton({ waiting = 0, size = 45 }: AdminEntryButtonProps) {
  const router = useRouter();
  const badge = badgeText(waiting);
  return (
    <Tap
      userContent
      accessibilityLabel={translate('لوحة التحكم') + (waiting ? ` — ${waiting}` : '')}
      onPress={() => router.replace('/admin')}
      pressedColor={colors.lightSoft}
      style={[
        styles.square,
        { width: size, height: size, borderColor: waiting ? colors.navy : colors.line },
      ]}
    >
      <Icon of={LayoutGrid} size={21} color={colors.navy} />
      {badge ? (
        <Box style={styles.badge}>
          <Text userContent size={10} weight="bold" color="#fff">
            {badge}
          </Text>
        </Box>
      ) : null}
    </Tap>
  );
}

const styles = {
  square: {
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
  },
  badge: {
    position: 'absolute',
    top: -6,
    end: -6,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#BA3038',
  },
} as const;
