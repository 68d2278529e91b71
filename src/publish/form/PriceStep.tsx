/*
 * Renders the price step as a controlled view: the values come from `form`, and each edit goes
 * back up through `set` as a partial change. The price, read once as a number, also feeds the
 * prices for other markets and the options. The requested price hint is the one piece of local
 * state. For a free item the price field is locked, and the hint and negotiable controls
 * disappear.
 */
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { regions } from '@/locale/markets';

import { PublishMarketPrices } from '../markets/PublishMarketPrices';
import { PublishOptions } from '../options/PublishOptions';
import { CheckedField } from './CheckedField';
import { priceOf } from './form';
import type { StepProps } from './formContext';
import { loadPriceHint } from './priceHint';

export function PriceStep({ form, context, set, action }: StepProps) {
  // Set after `loadPriceHint` resolves, so a failed request leaves the previous hint on screen.
  // Being outside the form, it doesn't count as a change to the listing.
  const [hint, setHint] = useState('');
  const { currency } = regions[form.country];
  // `priceOf` gives NaN for text such as "1e5". The children get 0 instead, while `checkedPrice`
  // reads the form itself and still refuses that text.
  const price = priceOf(form) || 0;
  const { free } = form.options;
  return (
    <>
      <CheckedField field="price">
        <Field
          label={`السعر (${currency})`}
          keyboardType="number-pad"
          suggested={false}
          maxLength={13}
          editable={!free}
          value={form.price}
          onChangeText={(price) => set({ price })}
        />
      </CheckedField>
      <PublishMarketPrices
        value={form.markets}
        price={price}
        onChange={(markets) => set({ markets })}
      />
      {free ? null : (
        <>
          <Button
            outline
            title="اقتراح نطاق السعر من إعلانات المنطقة"
            busy={action.busyWith('hint')}
            onPress={() =>
              void action.run('hint', async () =>
                setHint(await loadPriceHint(form, context.editedListing?.id)),
              )
            }
          />
          {hint ? (
            <Text accessibilityLiveRegion="polite" size={13} color={colors.ink2}>
              {hint}
            </Text>
          ) : null}
          <Box style={styles.row}>
            <Choice
              label="السعر قابل للتفاوض"
              selected={form.negotiable}
              onPress={() => set({ negotiable: !form.negotiable })}
            />
          </Box>
        </>
      )}
      <PublishOptions
        value={form.options}
        price={price}
        currency={currency}
        editing={context.editedListing !== undefined}
        cat={form.cat}
        sub={form.sub}
        onChange={(options) => set({ options })}
      />
    </>
  );
}

const styles = { row: { flexDirection: 'row' } } as const;
