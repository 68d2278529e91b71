/*
 * Shows the account's numbers side by side, each leading to the page it belongs to. The values
 * come from the caller and may arrive one by one, so the row is rebuilt from whatever is known at
 * each render.
 */
import { useRouter, type Href } from 'expo-router';

import { card } from '@/kit/controls/menu';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import type { ProfileCounts } from './model';

/** Four numbers about the account: dashes while they load, nothing for those that couldn't be loaded. */
export function ProfileStats({ stats, userId }: { stats: ProfileCounts; userId: number }) {
  const router = useRouter();
  // Only null is filtered out: undefined stays as a dash and 0 as a number. Filtering comes before
  // the index is used, so if the first two are null, the third takes the style without a border.
  const counters = [
    { value: stats.active, label: 'إعلانات نشطة', path: '/(tabs)/my-ads' },
    { value: stats.views, label: 'مشاهدات', path: '/(tabs)/my-ads' },
    { value: stats.saved, label: 'المحفوظة', path: '/favorites' },
    { value: stats.followers, label: 'متابعون', path: `/storefront?seller=${userId}` },
  ].filter(({ value }) => value !== null);
  if (!counters.length) return null;
  return (
    <Box style={[card, styles.strip]}>
      {counters.map(({ value, label, path }, index) => (
        <Tap
          key={label}
          userContent
          accessibilityLabel={`${translate(label)}: ${value ?? '—'}`}
          onPress={() => router.push(path as Href)}
          style={index ? styles.next : styles.first}
        >
          <Text size={20} weight="black" color={colors.navy} {...oneLine}>
            {num(value)}
          </Text>
          <Text size={11} color={colors.ink2} {...oneLine}>
            {label}
          </Text>
        </Tap>
      ))}
    </Box>
  );
}

const centred = { textAlign: 'center' } as const;
/**
 * Long numbers and labels shrink to fit their quarter of the row instead of wrapping.
 */
const oneLine = { numberOfLines: 1, adjustsFontSizeToFit: true, style: centred };

/**
 * Declared outside the styles so that the variant with a border can build on it.
 */
const first = { flex: 1, paddingVertical: 10, paddingHorizontal: 4 } as const;
const styles = {
  strip: { flexDirection: 'row', overflow: 'hidden' },
  first,
  next: { ...first, borderStartWidth: 1, borderStartColor: bgTone('#EEF2F4') },
} as const;
