/*
 * Turns the list of profile steps into a card with a progress bar and a pressable row for each
 * step that isn't done yet. The caller decides which steps count. Pressing a row pushes the path
 * that the step itself carries, so a new kind of step needs no change here. The component keeps no
 * state: the card shrinks or disappears when it is given other steps.
 */
import { useRouter, type Href } from 'expo-router';

import { Pill } from '@/kit/content/Pill';
import { card, Chevron, IconTile } from '@/kit/controls/menu';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import type { ProfileStep } from './model';

/** Lists what is missing in a profile. Renders nothing if it is complete. */
export function ProfileCompletion({ steps }: { steps: readonly ProfileStep[] }) {
  const router = useRouter();
  const missing = steps.filter(({ done }) => !done);
  // An empty list ends here too, so the division below can't divide by zero.
  if (!missing.length) return null;
  // With 4 steps of which 3 are missing, this is (1 - 3/4) * 100 = 25. The label, the width of the
  // bar and the value for screen readers share this number, so they can't disagree.
  const percent = Math.round((1 - missing.length / steps.length) * 100);
  return (
    <Box style={[card, styles.card]}>
      <Box style={styles.head}>
        <Box style={styles.title}>
          <Text weight="bold" size={16}>
            أكمل ملفك الشخصي
          </Text>
          <Pill label={ltr(`${percent}%`)} tone="mint" />
        </Box>
        <Text size={13} color={colors.ink2}>
          الملف المكتمل يكسب ثقة المشترين ويزيد التواصل.
        </Text>
        <Box
          accessible
          role="progressbar"
          accessibilityLabel={translate('أكمل ملفك الشخصي')}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          style={styles.bar}
        >
          <Box style={[styles.filled, { width: `${percent}%` }]} />
        </Box>
      </Box>
      {missing.map(({ key, title, icon, path }) => (
        <Tap
          key={key}
          onPress={() => router.push(path as Href)}
          pressedColor={bgTone('#F5F8F9')}
          style={styles.row}
        >
          <IconTile Icon={icon} tone="mint" size={36} />
          <Text weight="medium" numberOfLines={2} style={styles.words}>
            {title}
          </Text>
          <Chevron />
        </Tap>
      ))}
    </Box>
  );
}

/**
 * The card clips its content, which keeps the colour of a pressed row inside its outline.
 */
const styles = {
  card: { overflow: 'hidden' },
  head: { padding: 14, gap: 6 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: {
    height: 8,
    marginTop: 6,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: bgTone('#EDF0F4'),
  },
  filled: { height: 8, borderRadius: 4, backgroundColor: colors.accent },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: bgTone('#EEF2F4'),
  },
  words: { flex: 1 },
} as const;
