/*
 * Draws the auction section of a listing. The panel calls useAuction once and hands the same
 * auction state and price formatter to the parts below it, so the standing, the form, the winner
 * and the history agree with one another. A bid goes from the form through placeBid into the hook,
 * which stores the new state, and the whole section is drawn again from it. HighestBid is shown
 * whenever an auction is loaded, while the other parts depend on whether it is open, who is
 * looking and what the state holds.
 */
import { useRouter } from 'expo-router';
import Gavel from 'lucide-react-native/icons/gavel';
import MessageCircle from 'lucide-react-native/icons/message-circle';

import type { AuctionState } from '@/core/wire/auction';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { IconTile } from '@/kit/controls/menu';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';

import { BidForm } from './BidForm';
import { BidHistory } from './BidHistory';
import { isOpen, statusText } from './model';
import { useAuction } from './useAuction';

/**
 * The auction itself is not passed in: the panel loads it by id.
 */
interface AuctionPanelProps {
  /** Id of the listing. */
  id: number;
  /**
   * A currency code such as EGP. It is turned into a translated sign before it reaches the parts.
   */
  currency: string;
  /**
   * True for the seller, who sees the standing but gets no bid form.
   */
  mine: boolean;
}

/** The state of an auction, with the form for bids. */
export function AuctionPanel({ id, currency, mine }: AuctionPanelProps) {
  const { auction, now, placeBid } = useAuction(id);
  // Nothing is drawn until the first load succeeds. Hooks must stay above this return, because
  // React needs the same hooks in the same order on every render.
  if (!auction) return null;
  // Worked out from the clock on each render, so the bid form can go away when the end time
  // passes, before a reload brings the new status.
  const open = isOpen(auction, now);
  const currencySign = translate(currencyLabel(currency));
  // Puts the grouped number before the sign: 8000 with EGP reads "8,000 ج.م" in Arabic.
  const formatPrice = (amount: number) => `${num(amount)} ${currencySign}`;

  return (
    <Section>
      <Box style={ui.between}>
        <Box style={styles.title}>
          <IconTile Icon={Gavel} tone="violet" size={36} />
          <Text accessibilityRole="header" weight="bold" size={17}>
            مزاد
          </Text>
        </Box>
        <Text weight="bold" size={13} color={open ? colors.ok : colors.ink2} style={styles.status}>
          {statusText(auction, now)}
        </Text>
      </Box>
      <HighestBid auction={auction} open={open} formatPrice={formatPrice} />
      {open && !mine ? (
        <BidForm
          auction={auction}
          formatPrice={formatPrice}
          currencySign={currencySign}
          placeBid={placeBid}
        />
      ) : null}
      <Winner auction={auction} formatPrice={formatPrice} />
      <BidHistory bids={auction.bids} formatPrice={formatPrice} />
    </Section>
  );
}

/**
 * What HighestBid and Winner have in common. The formatter is passed down so that they need not
 * know the currency.
 */
interface PartProps {
  auction: AuctionState;
  formatPrice: (amount: number) => string;
}

/**
 * Shows the start price under its own label until there is a current bid. With a reserve, viewers
 * learn whether it was reached, but the amount appears only if the state marks the viewer as owner
 * and carries the figure. The line about leading also needs an open auction, so it goes away at
 * the end.
 */
function HighestBid({ auction, open, formatPrice }: PartProps & { open: boolean }) {
  const { current, start_price, bids_count, bidders, reserve_price } = auction;
  return (
    <Box style={styles.standing}>
      <Text size={13} color={colors.ink2}>
        {current ? 'أعلى مزايدة' : 'سعر البداية'}
      </Text>
      <Box style={[ui.between, styles.wrap]}>
        <Text userContent weight="black" size={26} color={colors.navy}>
          {formatPrice(current ?? start_price)}
        </Text>
        <Text size={13} color={colors.ink2}>
          {`${counted(bids_count, 'مزايدة')} · ${counted(bidders, 'مزايد')}`}
        </Text>
      </Box>
      {auction.has_reserve ? (
        <Text size={13} weight="medium" color={auction.reserve_met ? colors.ok : tones.amber.text}>
          {auction.reserve_met ? 'تجاوز السعر الاحتياطي' : 'لم يبلغ السعر الاحتياطي بعد'}
        </Text>
      ) : null}
      {auction.is_owner && reserve_price !== undefined ? (
        <Text size={13} color={colors.ink2}>
          {`سعرك الاحتياطي (لا يراه غيرك): ${formatPrice(reserve_price)}`}
        </Text>
      ) : null}
      {auction.leading && open ? (
        <Text weight="bold" color={colors.ok}>
          أنت صاحب أعلى مزايدة الآن
        </Text>
      ) : null}
    </Box>
  );
}

/**
 * Shows nothing until the state has a winner. The router hook comes before that check so that the
 * order of hooks stays the same when a winner appears. The chat button needs a conversation id, so
 * a winner without one is shown as text alone.
 */
function Winner({ auction: { winner }, formatPrice }: PartProps) {
  const router = useRouter();
  if (!winner) return null;
  return (
    <>
      <Box style={styles.winner}>
        <Text weight="bold" color={colors.ok}>
          {`الفائز: ${asWritten(winner.name)} بمبلغ ${formatPrice(winner.final_price)}`}
        </Text>
      </Box>
      {winner.conv_id ? (
        <ActionButton
          title="افتح المحادثة لإتمام الصفقة"
          icon={MessageCircle}
          onPress={() => router.push(`/chat/${winner.conv_id}`)}
        />
      ) : null}
    </>
  );
}

/**
 * The const assertion keeps values such as 'row' as literal types. As plain strings they would not
 * fit the style props.
 */
const styles = {
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  status: { flexShrink: 1 },
  standing: { gap: 4 },
  wrap: { flexWrap: 'wrap' },
  winner: { backgroundColor: colors.okSoft, borderRadius: 12, padding: 12 },
} as const;
