import { useRouter, type Href } from 'expo-router';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';

import { layoutDirection } from '@/platform/direction';

import { num } from '../look/format';
import { Icon, type Glyph } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { naturalStyle } from '../look/scale';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';
import { tones, type Tone } from '../look/tones';

export interface MenuItem {
  /** The path serves when absent. */
  key?: string;
  title: string;
  /** The title is somebody's own words, such as an address. */
  userContent?: boolean;
  subtitle?: string;
  Icon: Glyph;
  /** Where a press leads, unless there is an `onPress`. */
  path?: string;
  count?: number;
  tone?: Tone;
  /** Its words are red, too. */
  danger?: boolean;
  onPress?: () => void;
}

/** A titled card of rows; nothing at all without rows. */
export function MenuSection({ title, items }: { title: string; items: readonly MenuItem[] }) {
  if (!items.length) return null;
  return (
    <Box style={styles.section}>
      <Text
        accessibilityRole="header"
        size={13}
        weight="bold"
        color={colors.ink2}
        style={styles.sectionTitle}
      >
        {title}
      </Text>
      <Box style={[card, styles.clipped]}>
        {items.map((item, index) => (
          <MenuRow
            key={item.key ?? item.path ?? item.title}
            item={item}
            last={index === items.length - 1}
          />
        ))}
      </Box>
    </Box>
  );
}

/** About how tall a section with these rows is. */
export const menuHeight = (items: readonly MenuItem[]) => 29 + 60 * items.length;

export function MenuRow({ item, last = false }: { item: MenuItem; last?: boolean }) {
  const router = useRouter();
  // Our own words are short, and read to their end however large the letters are.
  const lines = item.userContent ? 2 : undefined;
  return (
    <Tap
      accessibilityLabel={item.title}
      accessibilityHint={item.subtitle}
      onPress={item.onPress ?? (() => router.push(item.path as Href))}
      pressedColor={bgTone('#F5F8F9')}
      style={last ? styles.lastRow : styles.row}
    >
      <IconTile Icon={item.Icon} tone={item.tone} />
      <Box style={styles.title}>
        <Text
          userContent={item.userContent}
          weight="medium"
          size={15}
          color={item.danger ? colors.red : undefined}
          numberOfLines={lines}
        >
          {item.title}
        </Text>
        {item.subtitle ? (
          <Text userContent size={13} color={colors.ink2} numberOfLines={lines}>
            {item.subtitle}
          </Text>
        ) : null}
      </Box>
      {item.count ? (
        <Box style={styles.badge}>
          <Text size={12} weight="bold" color={colors.navy}>
            {num(item.count)}
          </Text>
        </Box>
      ) : null}
      <Chevron />
    </Tap>
  );
}

interface IconTileProps {
  Icon: Glyph;
  tone?: Tone;
  size?: number;
}

export function IconTile({ Icon: drawing, tone = 'navy', size = 40 }: IconTileProps) {
  const { tile, icon } = tones[tone];
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: tile };
  return (
    <Box style={[styles.tile, circle]}>
      <Icon of={drawing} size={Math.round(size / 2)} color={icon} />
    </Box>
  );
}

/** Points to where the next screen comes from. */
export function Chevron({ color = colors.ink3, size = 18 }: { color?: string; size?: number }) {
  return (
    <Icon of={layoutDirection.isRtl() ? ChevronLeft : ChevronRight} size={size} color={color} />
  );
}

export const card = {
  backgroundColor: bgTone('#fff'),
  borderRadius: 18,
  borderWidth: 1,
  borderColor: bgTone('#E8EEF0'),
};

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 60,
  paddingHorizontal: 14,
  paddingVertical: 10,
  borderBottomWidth: 1,
  borderBottomColor: bgTone('#EEF2F4'),
} as const;

const styles = {
  section: { gap: 8 },
  sectionTitle: { paddingHorizontal: 4 },
  clipped: { overflow: 'hidden' },
  row: naturalStyle(row),
  lastRow: naturalStyle({ ...row, borderBottomWidth: 0 }),
  title: { flex: 1 },
  badge: {
    minWidth: 26,
    height: 22,
    borderRadius: 11,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightSoft,
  },
  tile: { alignItems: 'center', justifyContent: 'center' },
} as const;
