/*
 * Lists the trial auctions and lets members create, bid on and cancel them. What a card offers
 * follows from the auction's status and end, from who owns it and from who bid last. The forms
 * only collect values; the callbacks passed to them add the auction's id where needed and send the
 * action.
 */
import Gavel from 'lucide-react-native/icons/gavel';

import { money } from '@/core/amounts';
import type { HubAuction } from '@/core/wire/studio/hub';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { statusText } from '../statuses';
import { useWorkspace } from '../workspace';
import { auctionForm, bidForm } from './forms';

/** Trial auctions: they reserve no goods, and bids aren't binding. */
export function AuctionsSection() {
  const { state, myId, open, send } = useWorkspace();
  // The inventory can hold other sellers' goods, so it is narrowed to what this member sells
  // before the form offers a choice.
  const ownOffers = state.inventory.filter(({ seller }) => seller === myId);
  return (
    <CardList
      items={state.hub.auctions}
      keyOf={({ id }) => id}
      header={
        <>
          <Text color={colors.ink2}>
            المزايدات لا تحجز مخزونًا ولا تمثل عقد بيع. تظل السلعة متاحة للشراء من الكتالوج.
          </Text>
          <Button
            title="إنشاء مزاد تجريبي"
            onPress={() => open(auctionForm(ownOffers, (auction) => send('hub.auction', auction)))}
          />
        </>
      }
      empty={<Empty glyph={Gavel} title="لا مزادات معاينة الآن." />}
    >
      {(auction) => <AuctionCard auction={auction} />}
    </CardList>
  );
}

/**
 * An open auction offers one thing at most: a bid to others, a note to the highest bidder, or
 * cancelling to an owner whose auction has no bids yet. A closed one shows just the result.
 */
function AuctionCard({ auction }: { auction: HubAuction }) {
  const { state, myId, act, open, send, busyWith } = useWorkspace();
  const { id, title, status, owner, winner, currency, start, increment, ends, bids } = auction;
  // The last bid is taken as the highest, which relies on `bids` being in ascending order.
  const lastBid = bids.at(-1);
  // Undefined without bids. The bid form then begins at `start`; otherwise it begins one increment
  // higher: with a start of 100 and an increment of 5, the first bid begins at 100, and after a
  // bid of 120 the next begins at 125.
  const highestBid = lastBid?.amount;
  // The end is compared with the time in the loaded state, not with the device's clock. An auction
  // whose end has been reached counts as closed even while its status still says 'open'.
  const isOpen = status === 'open' && ends > state.now;
  return (
    <Card about={title}>
      <Text userContent accessibilityRole="header" weight="bold" size={17}>
        {joined([title, statusText(status)])}
      </Text>
      {/* Without `asWritten`, the count would move to the wrong side of the Latin currency code. */}
      <Text>
        {`أعلى عرض ${money(highestBid ?? start, currency)} · ${asWritten(counted(bids.length, 'مزايدة'))}`}
      </Text>
      <Text size={13} color={colors.ink2}>
        {`ينتهي ${momentText(ends)}`}
      </Text>
      {winner === myId ? (
        <Text weight="bold" color={colors.ok}>
          أنت صاحب العرض الفائز في المعاينة.
        </Text>
      ) : null}
      {isOpen && lastBid?.mine ? <Text color={colors.ok}>أنت صاحب أعلى عرض بالفعل.</Text> : null}
      {isOpen && owner !== myId && !lastBid?.mine ? (
        <Button
          title="إضافة مزايدة تجريبية"
          onPress={() =>
            open(
              bidForm(highestBid === undefined ? start : highestBid + increment, (bid) =>
                send('hub.bid', { id, ...bid }),
              ),
            )
          }
        />
      ) : null}
      {isOpen && owner === myId && !bids.length ? (
        <SmallButtons>
          <SmallButton
            danger
            title="إلغاء المزاد"
            busy={busyWith(id)}
            onPress={() => void act('hub.auction.cancel', { id }, { key: id })}
          />
        </SmallButtons>
      ) : null}
    </Card>
  );
}
