/*
 * Draws the part of the cart that belongs to one store: its name, notes on shipping and
 * preparation, and the controls for what it offers. `StoreBox` finds the store from the first
 * line, looks up its rules, and shows a section only where the rules, the goods or the branches
 * give it content. `Services` does the same for a single line. The chosen values arrive in
 * `options` and nothing is kept in local state; a control copies the record it changes, puts in
 * the new choice and passes it to `onChange`.
 */
import Truck from 'lucide-react-native/icons/truck';

import { money } from '@/core/amounts';
import type { CartOptions, StoreCommerceView } from '@/core/wire/studio/commerce';
import { Picker, type PickerProps } from '@/kit/controls/Picker';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';
import { rulesFor } from '@/shop/rules/stores';

import { useStudio } from '../studio';
import {
  pickupBranches,
  slotChoices,
  slotItems,
  slotOf,
  type StoreLine,
  type StoreLines,
} from './storeOptions';
import { goodsValue, lacksGovernorate } from './storeTotals';

interface StoreBoxProps {
  /** The store's key. */
  storeKey: string;
  /**
   * Not empty, by its type. The first line stands for the whole store, so lines of different
   * stores must not be mixed.
   */
  lines: StoreLines;
  commerce: StoreCommerceView;
  options: CartOptions;
  /**
   * Receives only the option that changed, but that option in full: a new `slots` record still
   * holds the slots of the other stores.
   */
  onChange: (change: Partial<CartOptions>) => void;
}

/** The options that one store offers for its goods in the cart; null if it has none. */
export function StoreBox({ storeKey, lines, commerce, options, onChange }: StoreBoxProps) {
  const { state } = useStudio();
  const [{ offer }] = lines;
  const { company, seller, currency, sellerName } = offer;
  // Options that were never set read as empty, so that the lookups and copies below need no
  // checks.
  const { governorate = '', slots = {}, branches = {} } = options;
  const rules = rulesFor({ commerce }, seller, company);
  // Data on one of the goods is enough to keep the box, even for a store without rules, because
  // services and branch stock are recorded per offer.
  if (!rules && !lines.some((line) => commerce.meta[line.offer.id])) return null;
  // `rules` may still be undefined here, when only the goods have data. The sections that depend
  // on it then drop out one by one.
  const { shipping, delivery, giftWrap } = rules ?? {};
  // `hasOwn` looks only at the record's own keys, so a company key that matches an inherited name
  // such as "constructor" doesn't count as official.
  const isOfficial = company !== undefined && Object.hasOwn(commerce.official, company);
  const formatAmount = (value: number) => money(value, currency);

  // Empty unless a line holds bulky goods, which hides the picker. The picker works with text: the
  // slot { id: 's', date: '2026-03-12' } becomes "s|2026-03-12", and `slotOf` splits it again when
  // the shopper chooses.
  const freeSlots = slotChoices(commerce, storeKey, lines, governorate, state.now);
  // A branch must hold the full quantity of every line, so adding one scarce item can empty this
  // list and hide the picker.
  const readyBranches = pickupBranches(state, lines);
  const slot = slots[storeKey];

  return (
    <Box style={styles.box}>
      <Text userContent weight="bold">
        {isOfficial ? `${sellerName} · ${translate('متجر رسمي')}` : sellerName}
      </Text>
      {shipping && shipping.freeAbove > 0 ? (
        <FreeShipping
          missing={shipping.freeAbove - goodsValue(lines, commerce.deals)}
          formatAmount={formatAmount}
        />
      ) : null}
      {lacksGovernorate(commerce, lines) ? (
        <Text color={colors.red}>يحسب هذا المتجر الشحن حسب المحافظة؛ اختر محافظتك.</Text>
      ) : null}
      {delivery ? (
        <Text size={13} color={colors.ink2}>
          {delivery.processingDays > 0
            ? `الطلب قبل ${delivery.cutoff} يُجهَّز في اليوم نفسه · التجهيز ${counted(delivery.processingDays, 'يوم')}`
            : `الطلب قبل ${delivery.cutoff} يُجهَّز في اليوم نفسه`}
        </Text>
      ) : null}
      {lines.map((line) => (
        <Services key={line.offer.id} {...{ line, commerce, options, onChange, formatAmount }} />
      ))}
      {freeSlots.length ? (
        <OptionPicker
          label="موعد توصيل القطع الكبيرة"
          value={slot ? `${slot.id}|${slot.date}` : ''}
          items={[{ value: '', label: 'اختر يومًا وفترة' }, ...slotItems(freeSlots)]}
          onChange={(value) => onChange({ slots: withChoice(slots, storeKey, slotOf(value)) })}
        />
      ) : null}
      {readyBranches.length ? (
        <OptionPicker
          label="الاستلام من فرع (عند اختيار الاستلام الشخصي)"
          value={branches[storeKey] ?? ''}
          items={[
            { value: '', label: 'لا — أو اختر فرعًا' },
            ...readyBranches.map((branch) => ({
              value: branch.id,
              label: `${branch.name} — ${branch.address}`,
            })),
          ]}
          onChange={(value) =>
            onChange({ branches: withChoice(branches, storeKey, value || undefined) })
          }
        />
      ) : null}
      {giftWrap === undefined ? null : (
        <Text size={13} color={colors.ink2}>
          {`تغليف الهدية لدى هذا المتجر: ${giftWrap ? formatAmount(giftWrap) : translate('مجانًا')}`}
        </Text>
      )}
    </Box>
  );
}

function FreeShipping({
  missing,
  formatAmount,
}: {
  /**
   * Zero or negative once the threshold is reached. With free shipping from 4900, goods worth 4797
   * leave 103 to add, and goods worth 4995 give -95.
   */
  missing: number;
  formatAmount: (value: number) => string;
}) {
  // Reaching the threshold exactly is enough, which agrees with the `>=` in `lacksGovernorate`.
  const isFree = missing <= 0;
  return (
    <Box style={ui.row}>
      <Icon of={Truck} size={18} color={isFree ? colors.ok : colors.ink2} />
      <Text size={13} color={isFree ? colors.ok : colors.ink2} style={styles.words}>
        {isFree
          ? 'طلبك مؤهل للشحن المجاني من هذا المتجر'
          : `أضف ${formatAmount(missing)} لتحصل على شحن مجاني`}
      </Text>
    </Box>
  );
}

interface ServicesProps extends Pick<StoreBoxProps, 'commerce' | 'options' | 'onChange'> {
  line: StoreLine;
  /**
   * Already bound to the store's currency, so that a line needs to know only numbers.
   */
  formatAmount: (value: number) => string;
}

/**
 * Each `kind` is both the key of the fee in the offer's data and the value stored in `addons`. `as
 * const` keeps the kinds as literal types, which the lookup by `kind` relies on. The switches
 * appear in this order.
 */
const SERVICES = [
  { kind: 'install', label: 'التركيب والتجميع' },
  { kind: 'haul', label: 'رفع الجهاز القديم' },
] as const;

/** Switches for the services that the store offers on delivery, priced per piece. */
function Services({ line, commerce, options, onChange, formatAmount }: ServicesProps) {
  const { id, title } = line.offer;
  const meta = commerce.meta[id];
  // Compares with undefined because a fee of 0 is a free service, which must still be shown.
  const services = SERVICES.filter(({ kind }) => meta?.[kind] !== undefined);
  // May still contain a service that the store has withdrawn. It gets no switch here and stays in
  // the list; `offeredAddons` is what filters it out.
  const chosenKinds = options.addons?.[id] ?? [];
  if (!services.length) return null;
  return (
    <>
      <Text userContent weight="medium">{`${title} × ${line.quantity}`}</Text>
      {services.map(({ kind, label }) => {
        // The filter above has ruled out undefined, but the type checker can't see that; the
        // fallback only satisfies it.
        const fee = meta?.[kind] ?? 0;
        const price = fee > 0 ? `${formatAmount(fee)} ${translate('للقطعة')}` : translate('مجانًا');
        return (
          <SwitchRow
            key={kind}
            title={`${translate(label)} (${price})`}
            label={label}
            on={chosenKinds.includes(kind)}
            onChange={(isOn) => {
              // Taking the kind out first means that switching on a service twice can't list it
              // twice.
              const otherKinds = chosenKinds.filter((chosenKind) => chosenKind !== kind);
              const kinds = isOn ? [...otherKinds, kind] : otherKinds;
              // Copies the choices for the other offers, which would otherwise be lost. Switching
              // off the last service leaves an empty list under this offer, not a missing key.
              onChange({ addons: { ...options.addons, [id]: kinds } });
            }}
          />
        );
      })}
    </>
  );
}

/** A picker with its label above, because an empty picker doesn't say what it is for. */
const OptionPicker = (props: PickerProps<string>) => (
  <Box style={styles.labelled}>
    <Text size={13} weight="medium">
      {props.label}
    </Text>
    <Picker {...props} />
  </Box>
);

/** Replaces the choice for a store, or removes it. */
function withChoice<T>(
  choices: Record<string, T>,
  key: string,
  choice: T | undefined,
): Record<string, T> {
  // Builds a new record without the key and leaves `choices` itself untouched, since it belongs to
  // the options passed in.
  const { [key]: _before, ...others } = choices;
  // Only undefined removes the choice; an empty string would be stored. That is why the branch
  // picker passes `value || undefined`, while `slotOf` already returns undefined for an empty
  // value.
  return choice === undefined ? others : { ...others, [key]: choice };
}

const styles = {
  box: { ...ui.box, gap: 10 },
  words: { flex: 1 },
  labelled: { gap: 6 },
} as const;
