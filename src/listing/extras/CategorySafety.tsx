/*
 * Shows a short card of safety advice that leads to the full safety page. The category's slug
 * picks the tips and goes along to that page, so both are about the same category. The card has no
 * state and loads nothing.
 */
import { useRouter } from 'expo-router';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { Chevron } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { GENERAL_TIPS, tipsForCategory } from '@/support/safetyTips';
import { Tips } from '@/support/Tips';

/** The first safety tips for a category. A press opens all of them. */
export function CategorySafety({ cat }: { cat: string }) {
  const router = useRouter();
  // Has no value for a category without its own advice, which includes the empty slug that
  // ListingExtras passes when a listing has none. The title then names no category.
  const categoryAdvice = tipsForCategory(cat);
  // Takes three tips of the category, or two general ones. Shorter lists are shown whole, since
  // slice does not fail past the end.
  const tips = categoryAdvice ? categoryAdvice.tips.slice(0, 3) : GENERAL_TIPS.slice(0, 2);
  // The whole card is one press target, so the last row needs no handler.
  return (
    <Tap
      onPress={() => router.push({ pathname: '/safety', params: { cat } })}
      pressedColor={colors.light}
      style={styles.card}
    >
      <Box style={styles.title}>
        <Icon of={ShieldCheck} size={20} color={tones.green.icon} />
        <Text weight="bold">
          {categoryAdvice ? `نصائح أمان: ${categoryAdvice.title}` : 'نصائح أمان'}
        </Text>
      </Box>
      <Tips tips={tips} size={13} />
      <Box style={styles.more}>
        <Text weight="bold" size={13} color={colors.navy}>
          مركز الأمان
        </Text>
        <Chevron color={colors.navy} />
      </Box>
    </Tap>
  );
}

const styles = {
  card: { backgroundColor: colors.lightSoft, borderRadius: 18, padding: 16, gap: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
} as const;
