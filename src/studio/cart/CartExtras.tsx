import Coins from 'lucide-react-native/icons/coins';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useImperativeHandle, useState, type RefObject } from 'react';

import { commerce as shop } from '@/core/commerceApi';
import { readShopper } from '@/core/wire/shopper';
import type { CartOptions, StoreCommerceView } from '@/core/wire/studio/commerce';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Picker, type PickerItem } from '@/kit/controls/Picker';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { WHOLE_HELP } from '@/kit/forms/formModel';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readWhole } from '@/lib/digits';
import { counted } from '@/locale/counted';
import { GOVERNORATE_ITEMS } from '@/shop/rules/governorates';

import { useStudio } from '../studio';
import { StoreBox } from './StoreBox';
import {
  offeredAddons,
  slotChoices,
  slotItems,
  storesInCart,
  storesWithBranches,
  type StoresInCart,
} from './storeOptions';
import { lacksGovernorate } from './storeTotals';

/** The options for ordering the cart: governorate, delivery day, services, gift and points. */
export function CartExtras({ optionsRef }: Pick<OptionsProps, 'optionsRef'>) {
  const { state, offers } = useStudio();
  const stores = storesInCart(state.cart, offers);
  if (!state.commerce || !stores.size) return null;
  return <OptionsCard commerce={state.commerce} stores={stores} optionsRef={optionsRef} />;
}

const NO_GIFT = { wrap: false, message: '', to: '', hidePrices: true };

interface OptionsProps {
  commerce: StoreCommerceView;
  stores: StoresInCart;
  optionsRef: RefObject<OrderOptions | null>;
}

/** The order options as the checkout needs them. It gets them through `optionsRef`. */
export interface OrderOptions {
  /** Whether a store's shipping depends on the governorate and none is chosen. */
  lacksGovernorate: boolean;
  /** The stores with bulky goods that still need a delivery day. */
  undatedStores: UndatedStore[];
  /** Saves the options with all unsaved changes, and with the answers given at the checkout. */
  save: (answers: CheckoutAnswers) => Promise<void>;
}

export interface UndatedStore {
  key: string;
  name: string;
  /** The days to choose from for a delivery to this governorate. */
  daysFor: (governorate: string) => PickerItem<string>[];
}

export interface CheckoutAnswers {
  governorate?: string | null;
  /** By the key of a store. */
  slots?: CartOptions['slots'];
}

function OptionsCard({ commerce, stores, optionsRef }: OptionsProps) {
  const { state, act, send } = useStudio();
  const [options, setOptions] = useState<CartOptions>(commerce.cart);
  const [isGift, setIsGift] = useState(commerce.cart.gift !== undefined);
  const [points, setPoints] = useState(String(commerce.cart.points || ''));
  const { run, busy, error, notice } = useAction();
  const change = (changes: Partial<CartOptions>) =>
    setOptions((options) => ({ ...options, ...changes }));
  const { governorate = '', gift = NO_GIFT, addons, slots = {}, branches = {} } = options;

  const editedOptions = {
    governorate,
    // Choices for goods or stores that have left the cart would make every later save fail.
    addons: offeredAddons(addons, state.cart, commerce),
    gift: isGift ? gift : null,
    slots: choicesFor(slots, stores),
    branches: choicesFor(branches, storesWithBranches(stores, commerce)),
    points: readWhole(points) ?? 0,
  };
  const sendOptions = async (newOptions: typeof editedOptions) => {
    // Without this error an unreadable number would count as no points, and the order would cost more.
    if (Number.isNaN(newOptions.points)) throw new Error(WHOLE_HELP);
    await send('cart.options', newOptions);
  };
  useImperativeHandle(optionsRef, () => ({
    lacksGovernorate: [...stores.values()].some((lines) => lacksGovernorate(commerce, lines)),
    undatedStores: findUndatedStores(commerce, stores, options, state.now),
    async save(answers) {
      const answeredOptions = {
        governorate: answers.governorate || governorate,
        slots: { ...editedOptions.slots, ...answers.slots },
      };
      change(answeredOptions);
      const newOptions = { ...editedOptions, ...answeredOptions };
      const isSaved = JSON.stringify(newOptions) === JSON.stringify(savedOptions(commerce.cart));
      if (!isSaved) await sendOptions(newOptions);
    },
  }));
  const changeGovernorate = (newGovernorate: string) => {
    change({ governorate: newGovernorate });
    // Saved at once, because the totals above these options depend on it.
    void act('cart.options', { governorate: newGovernorate }, { inTurn: true });
  };

  return (
    <Card>
      <SectionTitle icon={Sparkles} title="خيارات الطلب" />
      <Text weight="medium">محافظة التوصيل</Text>
      <Picker
        label="محافظة التوصيل"
        value={governorate}
        items={GOVERNORATE_CHOICES}
        onChange={changeGovernorate}
      />
      {[...stores].map(([key, lines]) => (
        <StoreBox
          key={key}
          storeKey={key}
          lines={lines}
          commerce={commerce}
          options={options}
          onChange={change}
        />
      ))}
      <SwitchRow title="هذا الطلب هدية" on={isGift} onChange={setIsGift} />
      {isGift ? <GiftFields gift={gift} onChange={(next) => change({ gift: next })} /> : null}
      <SectionTitle icon={Coins} title="نقاط تافريو" />
      <PointsBalance constants={commerce.constants} />
      <AmountField
        read={readWhole}
        label="عدد النقاط المراد استخدامها"
        keyboardType="number-pad"
        maxLength={7}
        value={points}
        onChangeText={setPoints}
      />
      <Button
        outline
        title="حفظ خيارات الطلب"
        busy={busy}
        onPress={() =>
          void run(
            () => sendOptions(editedOptions),
            'حُفظت الخيارات؛ تظهر في السعر النهائي عند المراجعة.',
          )
        }
      />
      <Feedback error={error} notice={notice} />
    </Card>
  );
}

type Gift = NonNullable<CartOptions['gift']>;

function GiftFields({ gift, onChange }: { gift: Gift; onChange: (gift: Gift) => void }) {
  const change = (changes: Partial<Gift>) => onChange({ ...gift, ...changes });
  return (
    <>
      <SwitchRow
        title="تغليف هدية (حسب المتجر)"
        label="تغليف هدية"
        on={gift.wrap}
        onChange={(wrap) => change({ wrap })}
      />
      <Field
        label="اسم المُهدى إليه (اختياري)"
        maxLength={60}
        value={gift.to}
        onChangeText={(to) => change({ to })}
      />
      <Field
        multiline
        label="رسالة الهدية (تصل للبائع ليطبعها)"
        maxLength={250}
        value={gift.message}
        onChangeText={(message) => change({ message })}
      />
      <SwitchRow
        title="إخفاء الأسعار من الشحنة"
        label="إخفاء الأسعار"
        on={gift.hidePrices}
        onChange={(hidePrices) => change({ hidePrices })}
      />
    </>
  );
}

/** The stores without a valid delivery day. A chosen day may have passed or filled up. */
function findUndatedStores(
  commerce: StoreCommerceView,
  stores: StoresInCart,
  { governorate = '', slots = {} }: CartOptions,
  now: string,
): UndatedStore[] {
  return [...stores].flatMap(([key, lines]) => {
    const choicesIn = (place: string) => slotChoices(commerce, key, lines, place, now);
    const choices = choicesIn(governorate);
    const slot = slots[key];
    const isSlotFree = choices.some(({ id, date }) => id === slot?.id && date === slot.date);
    if (!choices.length || isSlotFree) return [];
    const { sellerName: name } = lines[0].offer;
    return { key, name, daysFor: (place: string) => slotItems(choicesIn(place || governorate)) };
  });
}

/** The saved options in the form in which they are sent, to see whether anything has changed. */
const savedOptions = ({ governorate, addons, gift, slots, branches, points }: CartOptions) => ({
  governorate: governorate ?? '',
  addons: addons ?? {},
  gift: gift ?? null,
  slots: slots ?? {},
  branches: branches ?? {},
  points: points ?? 0,
});

/** The choices for stores that are still in the cart. */
const choicesFor = <T,>(choices: Record<string, T>, stores: OptionsProps['stores']) =>
  Object.fromEntries(Object.entries(choices).filter(([key]) => stores.has(key)));

function PointsBalance({ constants }: Pick<StoreCommerceView, 'constants'>) {
  const { data, loading } = useResource(() => shop.me().then(readShopper));
  if (!constants) return null;
  if (!data) {
    return (
      <Text size={12} color={colors.ink2}>
        {loading ? TWO_LINES : 'سجّل الدخول لعرض رصيدك.'}
      </Text>
    );
  }
  const { pointValue, redeemMin, redeemMaxPercent } = constants;
  return (
    <Text size={12} color={colors.ink2}>
      {`رصيدك ${counted(data.points.balance, 'نقطة')} (النقطة = ${pointValue / 100} ج.م). الحد الأدنى ${redeemMin} نقطة، وحتى ${redeemMaxPercent}% من قيمة السلع، لطلبات الجنيه المصري.`}
    </Text>
  );
}

/** A placeholder as high as the text about the balance, while that loads. */
const TWO_LINES = '\u00A0\n\u00A0';

const GOVERNORATE_CHOICES = [{ value: '', label: 'اختر المحافظة' }, ...GOVERNORATE_ITEMS];
