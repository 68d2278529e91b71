/*
 * Lets the seller switch on an auction or an automatic price drop, and edit its amounts. Switching
 * one on fills it with suggestions computed from the price; the field groups below then send
 * partial changes, which are merged into the current object and passed up through onChange.
 * Amounts stay as typed text at this stage, so half-finished input is allowed, and no range is
 * checked here.
 */
import { Choice, Choices } from '@/kit/controls/Choice';
import { AmountField } from '@/kit/forms/AmountField';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readWhole } from '@/lib/digits';
import { countedAfterPreposition } from '@/locale/counted';

import type { SaleOptionRules } from '../optionRules';
import { AUCTION_DURATIONS, type ListingOptions } from '../options';

export interface PublishOptionsProps {
  value: ListingOptions;
  onChange: (options: ListingOptions) => void;
  /** The listing's price in whole units of `currency`; 0 until one is typed. */
  price: number;
  currency: string;
  /** True for a published listing, whose auction or price drop is managed on the listing's page. */
  editing?: boolean;
  /**
   * Together with sub, selects the rules in PublishOptions. SaleMechanism receives those rules
   * ready-made and does not read either.
   */
  cat: string;
  sub: string;
}

/** Chooses an auction, an automatic price drop, or neither. */
export function SaleMechanism({
  value,
  onChange,
  price,
  currency,
  rules: { allow, label },
}: PublishOptionsProps & { rules: SaleOptionRules }) {
  // Presses here cannot switch both on: choosing the auction clears the price drop, and the
  // price-drop button is absent while an auction is set. This matters because validateOptions
  // refuses the pair.
  const { auction, priceDrop } = value;
  return (
    <>
      {allow.auction ? (
        <Box style={styles.row}>
          <Choice
            label={label.auction}
            selected={!!auction}
            onPress={() =>
              onChange({
                ...value,
                auction: auction ? undefined : { increment: shareOf(price, 0.02), hours: 72 },
                priceDrop: undefined,
              })
            }
          />
        </Box>
      ) : null}
      {auction ? (
        <AuctionFields
          auction={auction}
          currency={currency}
          onChange={(change) => onChange({ ...value, auction: { ...auction, ...change } })}
        />
      ) : null}
      {allow.priceDrop && !auction ? (
        <Box style={styles.row}>
          <Choice
            label={label.priceDrop}
            selected={!!priceDrop}
            onPress={() =>
              onChange({
                ...value,
                priceDrop: priceDrop ? undefined : { pct: 5, days: 7, floor: shareOf(price, 0.8) },
              })
            }
          />
        </Box>
      ) : null}
      {priceDrop ? (
        <PriceDropFields
          priceDrop={priceDrop}
          currency={currency}
          onChange={(change) => onChange({ ...value, priceDrop: { ...priceDrop, ...change } })}
        />
      ) : null}
    </>
  );
}

/**
 * A suggested amount, rounded and never below 1. At a price of 1200, a part of 0.02 suggests an
 * increment of 24, and 0.8 suggests a floor of 960. While the price is still 0, both come out as
 * 1. The suggestion is computed at the press, so typing another price later does not adjust it.
 */
const shareOf = (price: number, part: number) => Math.max(1, Math.round(price * part));

interface FieldsProps<T> {
  currency: string;
  /**
   * Carries only the fields that changed. The caller spreads them over the current object, so the
   * other amounts are kept.
   */
  onChange: (change: Partial<T>) => void;
}

/**
 * An absent auction means that the option is off. The fields are drawn only when there is one, so
 * undefined is excluded here.
 */
type Auction = NonNullable<ListingOptions['auction']>;

/**
 * Hours come from the fixed durations as numbers, whereas the two amounts arrive as text. An
 * emptied reserve becomes undefined, as if it had never been typed. A typed "0" is kept as text,
 * and validateOptions later reads it as no reserve.
 */
function AuctionFields({
  auction,
  currency,
  onChange,
}: FieldsProps<Auction> & { auction: Auction }) {
  return (
    <>
      <Amount
        label={`أقل زيادة لكل مزايدة (${currency})`}
        value={auction.increment}
        onChange={(increment) => onChange({ increment })}
      />
      <Choices
        value={auction.hours}
        items={AUCTION_DURATIONS}
        onChange={(hours) => onChange({ hours })}
      />
      <Amount
        label={`سعر احتياطي اختياري (${currency}) — لا يراه المزايدون`}
        value={auction.reserve}
        onChange={(reserve) => onChange({ reserve: reserve || undefined })}
      />
      <Text size={13} color={colors.ink2}>
        لا دفع عبر تافريو: عند انتهاء المزاد تُفتح محادثة مع الفائز لإتمام الصفقة بينكما.
      </Text>
    </>
  );
}

type PriceDrop = NonNullable<ListingOptions['priceDrop']>;

function PriceDropFields({
  priceDrop: { pct, days, floor },
  currency,
  onChange,
}: FieldsProps<PriceDrop> & { priceDrop: PriceDrop }) {
  // The floor can be raw text with Arabic digits or separators, so it is read as a number before
  // being formatted. An empty field shows as 0 in the sentence below.
  const lowest = num(readWhole(String(floor)) ?? 0);
  // The closing sentence restates the typed values as a promise to check. Switched on at a price
  // of 1000, it describes 5 percent off every 7 days down to 800.
  return (
    <>
      <Box style={styles.pair}>
        <Box style={styles.half}>
          <Amount label="النسبة ٪" value={pct} onChange={(pct) => onChange({ pct })} />
        </Box>
        <Box style={styles.half}>
          <Amount label="كل (أيام)" value={days} onChange={(days) => onChange({ days })} />
        </Box>
      </Box>
      <Amount
        label={`أقل سعر تقبله (${currency})`}
        value={floor}
        onChange={(floor) => onChange({ floor })}
      />
      <Text size={13} color={colors.ink2}>
        {`يُخفض السعر ${pct || 0}٪ كل ${countedAfterPreposition(Number(days) || 0, 'يوم')} حتى ${lowest} ${currency}، ويُبلَّغ من حفظ الإعلان في المفضلة.`}
      </Text>
    </>
  );
}

interface AmountProps {
  label: string;
  /**
   * Undefined, 0 and empty text all show as an empty field.
   */
  value: string | number | undefined;
  onChange: (typed: string) => void;
}

/** A field for a whole number. `onChange` gets the text as typed. */
const Amount = ({ label, value, onChange }: AmountProps) => (
  <AmountField
    read={readWhole}
    label={label}
    keyboardType="number-pad"
    suggested
    maxLength={13}
    value={value ? String(value) : ''}
    onChangeText={onChange}
  />
);

const styles = {
  // Lets a long label wrap within its button.
  row: { alignItems: 'flex-start' },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
