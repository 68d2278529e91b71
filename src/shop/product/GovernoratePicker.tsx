import type { ShopProduct } from '@/core/wire/shop/product';
import { Picker } from '@/kit/controls/Picker';

import type { ProductPage } from './productPage';

/** Chooses the governorate to deliver to, which decides the shipping fee and the delivery day. */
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
