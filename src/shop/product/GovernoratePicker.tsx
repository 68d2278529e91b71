import type { ShopProduct } from '@/core/wire/shop/product';
import { Picker } from '@/kit/controls/Picker';

import type { ProductPage } from './page';

/** Shipping fees and delivery days depend on the governorate. */
export const GovernoratePicker = ({ page }: { page: ProductPage }) => (
  <Picker
    label="محافظة التوصيل"
    value={page.governorate}
    items={governorateItems(page.data)}
    onChange={page.setGovernorate}
  />
);

export const governorateItems = ({ governorates }: ShopProduct) => [
  { value: '', label: 'اختر محافظتك لموعد التسليم والشحن' },
  ...governorates.map(({ slug, name }) => ({ value: slug, label: name })),
];
