/*
 * Lists the first bids of an auction with bidder, amount and time, and sets the viewer's own bids
 * in bold. It keeps no state and draws the array in the order it is given, so reloads and new bids
 * show up as soon as the panel passes new data.
 */
import type { AuctionState } from '@/core/wire/auction';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { dateText } from '@/lib/dates';
import { appLocale } from '@/locale/translate';

/**
 * Limits the rows on screen. The array itself may be longer.
 */
const MAX_BIDS = 10;

interface BidHistoryProps {
  bids: AuctionState['bids'];
  formatPrice: (amount: number) => string;
}

export function BidHistory({ bids, formatPrice }: BidHistoryProps) {
  // Without bids, the heading is left out too.
  if (!bids.length) return null;
  return (
    <Box style={styles.column}>
      <Text weight="bold">سجل المزايدات</Text>
      {bids.slice(0, MAX_BIDS).map(({ bidder, amount, at, mine }, index) => {
        const weight = mine ? 'bold' : 'regular';
        const color = mine ? colors.navy : colors.ink;
        // Keys count down from the total: three bids get 3, 2 and 1. When a fourth is added at the
        // front it gets 4, and the older rows keep their keys. Plain indexes would shift them all.
        return (
          <Box key={bids.length - index} style={ui.between}>
            <Text userContent size={13} weight={weight} color={color} style={styles.bidder}>
              {bidder}
            </Text>
            <Text userContent size={13} weight={weight} color={color}>
              {formatPrice(amount)}
            </Text>
            <Text userContent size={12} color={colors.ink2} style={styles.time}>
              {dateText(at, appLocale(), TIME_FORMAT)}
            </Text>
          </Box>
        );
      })}
    </Box>
  );
}

/**
 * Passed to dateText with the app's locale. There is no year, just day, short month and time.
 */
const TIME_FORMAT = { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' } as const;

const styles = {
  column: { gap: 8 },
  bidder: { flex: 1 },
  time: { minWidth: 110 },
} as const;
