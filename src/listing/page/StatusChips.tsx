/*
 * Lays a row of small labels over the listing's photo. Each condition is tested by itself, so
 * several chips can stand side by side, and with none met the row is empty.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isReserved } from '@/classifieds/listing';
import { goneLabel } from '@/classifieds/sellingOptions';
import { Text } from '@/kit/look/Text';
import { lightColors } from '@/kit/look/theme';

import type { KnownListing } from './model';

/** The listing's status. Its colours are the same in dark mode, because it lies on a photo. */
export function StatusChips({ listing }: { listing: KnownListing }) {
  const { top } = useSafeAreaInsets();
  // Touches pass through to the photo below, because the row ignores pointer events. It starts 64
  // under the safe area: an inset of 47 puts it at 111.
  return (
    <View pointerEvents="none" style={[styles.row, { top: top + 64 }]}>
      {listing.status === 'sold' ? (
        <Chip label={goneLabel(listing.attrs)} color="#fff" background="#BA3038" />
      ) : null}
      {isReserved(listing) ? <Chip label="محجوز" color="#6B4300" background="#FFE7B3" /> : null}
      {listing.featured ? (
        <Chip label="مميز" color="#fff" background={lightColors.primary} />
      ) : null}
      {listing.inspected ? (
        <Chip label="تم الفحص" color={lightColors.ok} background={lightColors.okSoft} />
      ) : null}
    </View>
  );
}

function Chip({ label, color, background }: { label: string; color: string; background: string }) {
  return (
    <View style={[styles.chip, { backgroundColor: background }]}>
      <Text size={12} weight="bold" color={color}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The row uses start instead of left, so it follows the layout direction and sits on the right in
 * Arabic.
 */
const styles = {
  row: { position: 'absolute', start: 16, flexDirection: 'row', gap: 6 },
  chip: { borderRadius: 12, paddingHorizontal: 10, paddingVertical: 3 },
} as const;
