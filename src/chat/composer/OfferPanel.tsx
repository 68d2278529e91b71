/*
 * Takes an offer, either typed or picked from suggestions below the listing's price. Both write to
 * the same text, and the amount is read from that text on each render, so the field, the marked
 * suggestion and the button can't disagree. Sending is left to onSubmit.
 */
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { useAction } from '@/kit/data/useAction';
import { AmountField } from '@/kit/forms/AmountField';
import { num } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readAmount } from '@/lib/digits';
import { currencyLabel } from '@/locale/markets';

import { PanelShell } from './PanelShell';

interface OfferPanelProps {
  /** The listing's price; 0 if it has none. */
  price: number;
  currency: string;
  onSubmit: (amount: number) => Promise<void>;
  onClose: () => void;
}

export function OfferPanel({ price, currency, onSubmit, onClose }: OfferPanelProps) {
  const [text, setText] = useState('');
  const { busy, run } = useAction({ alerts: true });
  const sign = currencyLabel(currency);
  // Text that can't be read counts as 0, so the button needs just one check: "8.500" and "0" both
  // keep it disabled.
  const amount = readAmount(text) ?? 0;

  async function send() {
    await onSubmit(amount);
    // Skipped if onSubmit rejects, so the amount stays for another try.
    setText('');
  }

  // Suggestions are compared as text: pressing 213 puts "213" in the field. Rounding can make low
  // ones equal, and the Set then drops the double: a price of 5 gives 4.75, 4.5 and 4.25, which
  // become just 5 and 4.
  return (
    <PanelShell
      title="قدّم عرض سعر"
      busy={busy}
      onClose={onClose}
      footer={
        <Button
          title="إرسال العرض"
          busy={busy}
          disabled={!(amount > 0)}
          onPress={() => void run(send)}
        />
      }
    >
      {price > 0 ? (
        <>
          <Text color={colors.ink2}>{`سعر الإعلان: ${num(price)} ${sign}`}</Text>
          <Choices
            value={text}
            items={suggestedOffers(price).map((suggestion) => ({
              value: String(suggestion),
              label: `${num(suggestion)} ${sign}`,
            }))}
            onChange={setText}
          />
        </>
      ) : null}
      <AmountField
        placeholder={`عرضك (${sign})`}
        read={readAmount}
        value={text}
        onChangeText={setText}
        keyboardType="number-pad"
        // Without a price there are no suggestions, so people have to type.
        autoFocus={!(price > 0)}
      />
    </PanelShell>
  );
}

/** Suggested offers, a little below the price. */
const suggestedOffers = (price: number) => [
  ...new Set([95, 90, 85].map((percent) => Math.round((price * percent) / 100))),
];
