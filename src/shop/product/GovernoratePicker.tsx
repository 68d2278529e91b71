import type { ShopProduct } from '@/core/wire/shop/product';
import { Picker } from '@/kit/Picker';

export interface GovernoratePickerProps {
  data: ShopProduct;
  value: string;
  onChange: (slug: string) => void;
}

/** Shipping and promised days depend on where it goes. */
export function GovernoratePicker({ data, value, onChange }: GovernoratePickerProps) {
  return (
    <Picker
      label="محافظة التوصيل"
      value={value}
      items={governorateItems(data)}
      onChange={onChange}
    />
  );
}

export const governorateItems = ({ governorates }: ShopProduct) => [
  { value: '', label: 'اختر محافظتك لموعد التسليم والشحن' },
  ...governorates.map(({ slug, name }) => ({ value: slug, label: name })),
];
