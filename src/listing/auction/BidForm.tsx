/*
 * Lets a signed-in user bid on an open auction, with an optional ceiling for automatic bids. The
 * texts of both fields are kept as typed and read as numbers when the button is pressed. From
 * there confirmBid checks them and asks the user, and send passes them to placeBid and deals with
 * the result. The action's busy flag locks the fields while a bid is on its way.
 */
import { useState } from 'react';

import { PROXY_BID_RULE } from '@/classifieds/sellingOptions';
import { useSession } from '@/core/SessionProvider';
import type { AuctionState } from '@/core/wire/auction';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Field } from '@/kit/forms/Field';
import { WHOLE_HELP } from '@/kit/forms/formModel';
import { Alert, confirm } from '@/kit/frames/Alert';
import { num } from '@/kit/look/format';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readWhole } from '@/lib/digits';

import { bidSummary, termsText } from './texts';
import type { useAuction } from './useAuction';

interface BidFormProps {
  auction: AuctionState;
  /** Formats an amount with the currency's sign. */
  formatPrice: (amount: number) => string;
  currencySign: string;
  /**
   * Taken from the hook's return type, so the form stops compiling if the arguments or the result
   * of placeBid change in a way it can't handle.
   */
  placeBid: ReturnType<typeof useAuction>['placeBid'];
}

/** The form for a single bid, or for automatic bids up to a ceiling. */
export function BidForm({ auction, formatPrice, currencySign, placeBid }: BidFormProps) {
  const { min_next: minBid, my_ceiling } = auction;
  const signedIn = useSession((session) => session.user !== null);
  const signInFirst = useSignInFirst();
  const { run, busy } = useAction({ alerts: true });
  /** Null until the user types. The field then shows the lowest allowed bid. */
  const [typedAmount, setTypedAmount] = useState<string | null>(null);
  // An empty ceiling is allowed and means a single bid.
  const [ceilingText, setCeilingText] = useState('');
  // An untouched field follows the auction: if a reload raises the minimum from 10200 to 10400, it
  // shows 10400. Once the user types, reloads leave the text alone.
  const amountText = typedAmount ?? String(minBid);

  // Nothing has to run after signing in, hence the empty callback: the form replaces this button
  // when the session gets a user.
  if (!signedIn) {
    return (
      <ActionButton
        title="سجّل دخولك للمزايدة"
        kind="outline"
        onPress={() => signInFirst(() => {})}
      />
    );
  }

  // Reads both fields once, before the question, so the numbers that the user confirms are the
  // ones that are sent. An amount that is missing, zero or unreadable stops here. For the ceiling
  // only NaN does, since null stands for no ceiling.
  async function confirmBid() {
    const amount = readWhole(amountText);
    const ceiling = readWhole(ceilingText);
    if (!amount || Number.isNaN(ceiling)) {
      notifyError(new Error(WHOLE_HELP));
      return;
    }
    const question = bidSummary(
      { amount, ceiling, minBid, hasReserve: auction.has_reserve },
      formatPrice,
    );
    // The action starts after the user agrees, so the form is not busy while the question is open.
    if (await confirm('تأكيد المزايدة', question)) void run(() => send(amount, ceiling));
  }

  // Clears the fields after placeBid succeeds. If it fails, the error leaves this function first,
  // and the typed amounts stay for another try.
  async function send(amount: number, ceiling: number | null) {
    // The alert below needs the auction from the reply, because the prop in this closure is still
    // the one from before the bid.
    const { leading, auction: newAuction } = await placeBid(amount, ceiling);
    setTypedAmount(null);
    setCeilingText('');
    if (leading === false) {
      Alert.alert(
        'سبقك سقف مزايد آخر',
        `المزايدة الأعلى الآن ${formatPrice(newAuction.current ?? 0)}. يمكنك المزايدة بمبلغ أعلى.`,
      );
    }
  }

  // Leaving the amount blank brings the suggestion back on blur. While typing, an empty text stays
  // empty, or users could not clear the field to enter their own number.
  return (
    <Box style={styles.column}>
      <Locked while={busy}>
        <Field
          label={`مزايدتك (أقل مبلغ ${num(minBid)} ${currencySign})`}
          keyboardType="number-pad"
          value={amountText}
          suggested={typedAmount === null}
          onChangeText={setTypedAmount}
          onBlur={() => typedAmount?.trim() === '' && setTypedAmount(null)}
        />
        <Button title="زايد الآن" busy={busy} onPress={() => void confirmBid()} />
        <Field
          label={`سقف تلقائي اختياري (${currencySign})`}
          keyboardType="number-pad"
          value={ceilingText}
          onChangeText={setCeilingText}
        />
      </Locked>
      {my_ceiling ? (
        <Text weight="medium" size={13}>
          {`سقفك الحالي: ${formatPrice(my_ceiling)}`}
        </Text>
      ) : null}
      <Text size={12} color={colors.ink2}>
        {PROXY_BID_RULE}
      </Text>
      <Text size={12} color={colors.ink2}>
        {termsText(auction, formatPrice)}
      </Text>
    </Box>
  );
}

const styles = { column: { gap: 10 } } as const;
