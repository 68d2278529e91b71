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
  /** The React key; by default the path or the title. */
  key?: string;
  title: string;
  /** The title was written by a user, such as an address, and isn't translated. */
  userContent?: boolean;
  subtitle?: string;
  Icon: Glyph;
  /** The route that a press opens, unless there is an `onPress`. */
  path?: string;
  count?: number;
  tone?: Tone;
  /** Shows the title in red. */
  danger?: boolean;
  onPress?: () => void;
}

/** A titled card of rows. Renders nothing without items. */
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

/** The approximate height of a `MenuSection` with these items. */
export const menuHeight = (items: readonly MenuItem[]) => 29 + 60 * items.length;

export function MenuRow({ item, last = false }: { item: MenuItem; last?: boolean }) {
  const router = useRouter();
  // Only users' texts are cut: the app's own are short and must stay readable in large letters.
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

export function IconTile({ Icon: glyph, tone = 'navy', size = 40 }: IconTileProps) {
  const { tile, icon } = tones[tone];
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: tile };
  return (
    <Box style={[styles.tile, circle]}>
      <Icon of={glyph} size={Math.round(size / 2)} color={icon} />
    </Box>
  );
}

/** The arrow at the end of a row that opens another page. */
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
