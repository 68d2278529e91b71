/*
 * Shows a block for each market other than the item's, where the seller either accepts a converted
 * price or types one. The choices live in the parent's `MarketsDraft`: each edit builds a new
 * draft with `withTarget` and hands it to `onChange`, and the new `value` then redraws the block.
 * Exchange rates feed only the conversion shown on screen, which isn't written into the draft.
 */
import { useFxRates } from '@/classifieds/exchangeRates';
import { groupDigits, marketPrice } from '@/classifieds/prices';
import { Choices } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { regions } from '@/locale/markets';
import { translate } from '@/locale/translate';

import { CheckedField } from '../form/CheckedField';
import type { MarketsDraft } from '../marketsDraft';
import { withTarget } from './model';

interface PublishMarketPricesProps {
  value: MarketsDraft;
  /** The listing's price in the currency of the item's market; 0 until one is typed. */
  price: number;
  onChange: (markets: MarketsDraft) => void;
}

/** Asks for the listing's prices in the markets other than the item's own. */
export function PublishMarketPrices({ value, price, onChange }: PublishMarketPricesProps) {
  // The item's own market is left out because the listing's main price already covers it. For an
  // item in EG with targets EG and SA, only SA remains.
  const otherMarkets =
    value.mode === 'home' ? [] : value.targets.filter(({ country }) => country !== value.item);
  // The hook has to run before the early return, since React needs the same hooks on every render.
  // Its argument is false when there is nothing to convert.
  const rates = useFxRates(otherMarkets.length > 0);
  if (!otherMarkets.length) return null;
  return (
    <CheckedField field="prices">
      <Box style={styles.box}>
        <Text weight="bold" size={16}>
          السعر في الدول الأخرى
        </Text>
        {otherMarkets.map(({ country, custom, price: ownPrice }) => {
          const { name, currency } = regions[country];
          // Without a conversion result, a dash takes the place of the amount.
          const converted = marketPrice(price, value.item, country, null, rates);
          // Each call changes either the choice or the typed price. Switching to automatic
          // conversion therefore sends no new price along with it.
          const set = (change: { custom: boolean } | { price: string }) =>
            onChange(withTarget(value, country, change));
          return (
            <Box key={country} style={styles.market}>
              <Box style={ui.between}>
                <Text weight="medium">{`السعر في ${name}`}</Text>
                {custom ? null : (
                  <Text weight="bold" color={colors.navy}>
                    {converted
                      ? `≈ ${groupDigits(converted.amount)} ${translate(converted.label)}`
                      : '—'}
                  </Text>
                )}
              </Box>
              <Choices
                value={custom}
                items={PRICE_CHOICES}
                onChange={(custom) => set({ custom })}
              />
              {custom ? (
                <Field
                  label={`السعر في ${name} (${currency})`}
                  keyboardType="number-pad"
                  suggested={false}
                  maxLength={13}
                  value={ownPrice}
                  onChangeText={(text) => set({ price: text })}
                />
              ) : null}
            </Box>
          );
        })}
        {price > 0 ? (
          <Text size={12} color={colors.ink2}>
            {`السعر الأصلي ${groupDigits(price)} ${regions[value.item].label}. التحويل تقريبي وتحدّثه الإدارة دوريًا، والمشتري يرى علامة «≈».`}
          </Text>
        ) : null}
      </Box>
    </CheckedField>
  );
}

/**
 * The values are those of a target's `custom` flag, so the selected choice can be passed on as it
 * is.
 */
const PRICE_CHOICES = [
  { value: false, label: 'تحويل تلقائي تقريبي' },
  { value: true, label: 'أحدد سعرًا خاصًا' },
];

const styles = {
  box: { ...ui.box, backgroundColor: colors.card },
  market: { gap: 8 },
} as const;
