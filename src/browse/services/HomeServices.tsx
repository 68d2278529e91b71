/*
 * Shows a selection of the services on the home page, with a link to all of them and a row of
 * shortcuts below. The tiles are picked by path from the shared service groups, so their titles
 * and icons are kept in one place. Each press pushes a route.
 */
import { useRouter, type Href } from 'expo-router';
import { useWindowDimensions } from 'react-native';

import { SectionTitle } from '@/kit/content/SectionTitle';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';

import { Grid } from '../Grid';
import { groups } from './groups';

export function HomeServices() {
  const router = useRouter();
  // The paths are plain strings, so the cast is needed for the router's type, and the compiler
  // doesn't check that such a route exists.
  const open = (path: string) => router.push(path as Href);
  // A window 649 wide gets 3 columns and one 650 wide gets 6, so six tiles fill two rows or one.
  const columns = useWindowDimensions().width >= 650 ? 6 : 3;
  return (
    <Box style={styles.column}>
      <SectionTitle title="خدمات تافريو">
        <Tap onPress={() => open('/services')}>
          <Text weight="bold" size={13} color={colors.navy}>
            كل الخدمات ←
          </Text>
        </Tap>
      </SectionTitle>
      <Grid columns={columns} gap={8}>
        {TILES.map(({ title, path, Icon: glyph }) => (
          <Tap key={path} accessibilityLabel={title} onPress={() => open(path)} style={styles.tile}>
            <Icon of={glyph} size={25} color={colors.navy} />
            <Text
              weight="bold"
              size={12}
              numberOfLines={2}
              maxFontSizeMultiplier={1.3}
              style={styles.centred}
            >
              {title}
            </Text>
          </Tap>
        ))}
      </Grid>
      <Grid columns={LINKS.length} gap={8}>
        {LINKS.map(({ title, path }) => (
          <Tap key={path} onPress={() => open(path)} style={styles.link}>
            <Text weight="bold" size={12} color={colors.navy} style={styles.centred}>
              {title}
            </Text>
          </Tap>
        ))}
      </Grid>
    </Box>
  );
}

/**
 * Has to stand before TILES, which reads it as soon as the module loads.
 */
const services = groups.flatMap(({ items }) => items);

/**
 * The order here is the order on screen. A path must equal the service's path exactly, including
 * what follows the question mark: one that matches no service adds no tile and raises no error, so
 * a path changed in the groups has to be changed here too.
 */
const TILES = [
  '/studio',
  '/specialists?section=jobs',
  '/specialists?section=properties',
  '/vehicles',
  '/specialists?section=devices',
  '/studio?section=company',
].flatMap((path) => services.filter((service) => service.path === path));

/**
 * The number of links is also the number of columns, so a further link narrows the others and
 * stays in the same row.
 */
const LINKS = [
  { title: 'إعلاناتي', path: '/(tabs)/my-ads' },
  { title: 'طلباتي', path: '/studio?section=orders' },
  { title: 'الخدمات والتوريد', path: '/workspace' },
];

const styles = {
  column: { gap: 12 },
  centred: { textAlign: 'center' },
  tile: {
    flexGrow: 1,
    minHeight: 94,
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: radius.surface,
    borderWidth: 1,
    borderColor: bgTone('#E8EEF0'),
    backgroundColor: colors.card,
  },
  link: {
    flexGrow: 1,
    padding: 6,
    borderRadius: radius.md,
    backgroundColor: colors.lightSoft,
  },
} as const;
