/*
 * Draws a sideways-scrolling row of links, each of which pushes its route. The entries come from a
 * constant list, in the order shown, and sellers get one more at the end.
 */
import { useRouter } from 'expo-router';

import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

/** Links to the shop's other pages. Sellers also get the link to their tools. */
export function ShopLinks({ seller = false }: { seller?: boolean }) {
  const router = useRouter();
  return (
    <HorizontalScroll>
      {(seller ? [...LINKS, SELLER_LINK] : LINKS).map(({ path, label }) => {
        // The deals link alone stands out, with red text on a soft red background.
        const loud = path === '/deals';
        return (
          <Tap
            key={path}
            accessibilityRole="link"
            onPress={() => router.push(path)}
            style={[styles.link, loud && styles.loud]}
          >
            <Text weight="bold" size={13} color={loud ? colors.red : colors.navy}>
              {label}
            </Text>
          </Tap>
        );
      })}
    </HorizontalScroll>
  );
}

/**
 * `as const` keeps each path a literal type, which typed routes can check. Paths also serve as
 * React keys, so they must be unique.
 */
const LINKS = [
  { path: '/deals', label: 'عروض البرق' },
  { path: '/rewards', label: 'نقاطي ومكافآتي' },
  { path: '/buy-again', label: 'اشترِ مجددًا' },
  { path: '/subscriptions', label: 'اشتراكاتي' },
  { path: '/my-space', label: 'غرفي وأجهزتي' },
  { path: '/trade-in', label: 'استبدل جهازك' },
] as const;

/**
 * Kept out of `LINKS` so that other shoppers don't get it.
 */
const SELLER_LINK = { path: '/seller-tools', label: 'أدوات البائع' } as const;

const styles = {
  link: {
    paddingHorizontal: 14,
    borderRadius: radius.md,
    backgroundColor: colors.lightSoft,
  },
  loud: { backgroundColor: colors.redSoft },
} as const;
