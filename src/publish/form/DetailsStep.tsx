import { BarcodeBlock } from '../barcode/BarcodeBlock';
import { PublishMarkets } from '../markets/PublishMarkets';
import { fieldsOf, type StepProps } from './setting';

export function DetailsStep({ form, setting, set }: StepProps) {
  return (
    <>
      <BarcodeBlock
        cat={form.cat}
        fields={fieldsOf(form, setting)}
        attrs={form.attrs}
        onChange={(attrs) => set({ attrs })}
      />
      <PublishMarkets
        value={form.markets}
        home={setting.home}
        cat={form.cat}
        business={setting.business}
        govs={setting.meta.govs}
        onChange={(markets) => set({ markets })}
      />
    </>
  );
}
