/*
 * Lets the owner start an auction, see that it is running or over, and cancel it while nobody has
 * bid. What is shown follows from the sale options in the props. Starting and cancelling both go
 * through save, whose reply brings new options, so this tool keeps no copy of the auction. Only
 * the unsent form has state of its own.
 */
import Gavel from 'lucide-react-native/icons/gavel';
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';
import { AUCTION_DURATIONS } from '@/publish/options';

import { defaultIncrement, readWholeNumbers } from './model';
import type { ToolProps } from './toolProps';
import { ToolTitle } from './ToolTitle';

/** The form that starts an auction for the listing, or the state of the current auction. */
export function AuctionTool(props: ToolProps) {
  const { sale, rules, busy, save } = props;
  const { auction, options } = sale;
  // Free listings have no price to start from, and the category's rules may not allow auctions.
  // The divider and title are then left out as well.
  if (options.free || !rules.allow.auction) return null;
  // An auction that has ended is still present in the options, so its presence alone does not mean
  // that it is running.
  const isLive = auction?.status === 'live';
  // The form appears only if there is no auction at all. The cancel button needs a live one with
  // zero bids, and sends null to remove it.
  return (
    <Box style={styles.column}>
      <Box style={ui.line} />
      <ToolTitle icon={Gavel} title="المزاد" />
      {auction ? (
        <Text>
          {isLive ? `مزاد قائم — ${counted(auction.bids_count, 'مزايدة')}.` : 'انتهى المزاد.'}
        </Text>
      ) : (
        <AuctionForm {...props} />
      )}
      {isLive && !auction.bids_count ? (
        <Button
          title="إلغاء المزاد"
          outline
          busy={busy}
          onPress={() => save(() => ({ auction: null }), 'أُلغي المزاد.')}
        />
      ) : null}
    </Box>
  );
}

/**
 * Amounts stay as text until the button is pressed, so half-typed numbers cause no errors.
 */
function AuctionForm({ sale: { price }, currencySign, busy, save }: ToolProps) {
  const [increment, setIncrement] = useState('');
  const [hours, setHours] = useState(72);
  const [reserve, setReserve] = useState('');
  // Shown as the placeholder and also sent if the field is left blank, so the owner gets the step
  // that was on display.
  const usualIncrement = defaultIncrement(price);

  // Builds the request body. With a price of 10000, a blank increment and a reserve of "12,000",
  // it gives increment 200, hours 72 and reserve 12000. A blank reserve adds no key, because
  // spreading an empty value adds nothing.
  function readForm() {
    const amounts = readWholeNumbers({ increment, reserve });
    return {
      increment: amounts.increment || usualIncrement,
      hours,
      ...(amounts.reserve && { reserve: amounts.reserve }),
    };
  }

  // The button passes readForm inside a function instead of its result. Save calls it within the
  // action, so an amount that can't be read is reported there and nothing is sent.
  return (
    <>
      <Text size={13} color={colors.ink2}>
        {`سعر البداية = سعر الإعلان الحالي (${num(price)} ${currencySign}). لا دفع عبر تافريو؛ تتم الصفقة مع الفائز مباشرة.`}
      </Text>
      <Field
        label="أقل زيادة لكل مزايدة"
        placeholder={String(usualIncrement)}
        keyboardType="number-pad"
        value={increment}
        onChangeText={setIncrement}
      />
      <Choices value={hours} items={AUCTION_DURATIONS} onChange={setHours} />
      <Field
        label="سعر احتياطي (اختياري — لا يُعرض للمزايدين)"
        keyboardType="number-pad"
        value={reserve}
        onChangeText={setReserve}
      />
      <Button
        title="ابدأ المزاد"
        busy={busy}
        onPress={() => save(() => ({ auction: readForm() }), 'بدأ المزاد.')}
      />
    </>
  );
}

const styles = { column: { gap: 10 } } as const;
